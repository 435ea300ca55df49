/*
 * Supplies advert slides and opens what they lead to. Until initAdvertisement has filled the map
 * of adverts, and for places without a picture from the platform, slides show built-in ones.
 * banner and longBanner are computed from that map, so they follow once it is replaced.
 */
import type { AdMaterial } from '@/orlet/api/app'
import { computed, ref } from 'vue'
import { getMaterialUrl } from '@/orlet/api/app'
import login from '@/orlet/api/login'
import { failureText, gatewayAddress, isOk } from '@/orlet/api/request'
import { webViewPage } from '@/orlet/config/pages'
import { toast } from '@/orlet/platform/dialogs'
import { storage } from '@/orlet/platform/storage'
import { go } from '@/orlet/router'
import { openAgreement } from '@/orlet/utils/openAgreement'

export interface Slide {
  picture: string
  /** Shows when the picture can't be had. */
  ownPicture: string
  advert?: AdMaterial
}

const ownPicture = (name: string) => `/static/index/advs/${name}.jpg`

/** The platform's adverts; places without one show a picture of the application's own. */
export function useAdverts() {
  const advMap = ref<Record<string, AdMaterial>>({})

  function slide(location: string, name: string): Slide {
    const advert = advMap.value[location]
    // An advert without a picture keeps its link, as just the picture falls back.
    const picture = advert?.adMaterialUrl ? gatewayAddress() + advert.adMaterialUrl : ownPicture(name)
    return { picture, ownPicture: ownPicture(name), advert }
  }

  const banner = computed(() => [1, 2, 3].map(place => slide(`Carousel${place}`, `banner${place}_new`)))
  // Both places fall back to the same picture, so the second one appears just when it has its own.
  const longBanner = computed(() => [1, 2].map(place => slide(`Banner${place}`, 'hengfu')).filter(({ advert }, at) => at === 0 || advert?.adMaterialUrl))

  async function initAdvertisement() {
    const reply = await getMaterialUrl({ belongSiteId: storage.get('currentSiteId') ?? '', adEntryPage: '/index', showType: 'KJXH_YAJ' })
    // A failed or empty answer leaves the former adverts. If two share a location, the later one
    // wins.
    if (isOk(reply) && reply.data.length)
      advMap.value = Object.fromEntries(reply.data.map(advert => [advert.locationCode, advert]))
  }

  return { banner, longBanner, initAdvertisement }
}

/**
 * A missing type, 0 or text that is no number means no link.
 */
export const hasLink = ({ advert }: Slide) => Boolean(Number(advert?.materialLinkType ?? 0))

/** Opens what an advert leads to: a web page, or an agreement. */
export async function handleAdvNavigateTo({ advert }: Slide) {
  // Needs a slide with an advert, which hasLink confirms; the ! does no check at run time.
  const { materialLinkType, materialLinkPage = '', materialName = '' } = advert!
  // Encoded so that characters such as & in the address don't break the page's own query.
  if (Number(materialLinkType) === 1)
    return go(webViewPage, { url: encodeURIComponent(materialLinkPage), title: encodeURIComponent(materialName) })
  // Types other than 1 lead here, and the first agreement found is opened. An answer without one
  // ends in a message, too.
  const reply = await login.fetchProtocolListByUrl(materialLinkPage)
  const agreement = isOk(reply) && reply.data?.[0]
  if (agreement)
    openAgreement(agreement)
  else
    void toast(failureText(reply, '内容暂时无法显示'))
}
