import type { Site } from '@/orlet/api/site'
import { ref } from 'vue'
import { isOk } from '@/orlet/api/request'
import siteApi from '@/orlet/api/site'
import { onShow } from '@/orlet/platform/pageStack'
import { storage } from '@/orlet/platform/storage'

/** The sites to choose from and the one that all requests work in. */
export function useSites() {
  const siteList = ref<Site[]>([])
  const currentSite = ref<Partial<Site>>({ name: '选择站点' })

  function take(sites: Site[]) {
    siteList.value = sites
    const stored = storage.get<Site['id']>('currentSiteId')
    const site = sites.find(({ id }) => id === stored) ?? sites[0]
    if (!site)
      return
    currentSite.value = site
    storage.set('currentSiteId', site.id)
  }

  async function loadSites() {
    const reply = await siteApi.list()
    if (!isOk<Site[] | null>(reply))
      return console.warn('Sites were not loaded', reply)
    const sites = reply.data
    storage.set('siteList', sites)
    take(sites)
  }

  // Those of the last time name the site until the gateway has answered.
  take(storage.get<Site[]>('siteList') ?? [])
  // Other screens change the site, too.
  onShow(() => take(siteList.value))
  return { siteList, currentSite, loadSites }
}
