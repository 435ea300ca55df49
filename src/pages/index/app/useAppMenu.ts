import type { AppMenu } from '@/orlet/api/app'
import type { Shortcut } from '@/pages/index/shortcuts'
import { computed, ref, shallowRef, watch } from 'vue'
import appApi from '@/orlet/api/app'
import { failureText, isOk } from '@/orlet/api/request'
import { useUserStore } from '@/orlet/store/user'

export interface MenuSection {
  name: string
  code: string
  entries: Shortcut[]
}

/** The functions that the gateway grants the signed-in user. */
export function useAppMenu() {
  const user = useUserStore()
  const menu = shallowRef<AppMenu[]>([])
  const loading = ref(false)
  const failure = ref('')
  let session = 0

  /** Two functions go by their name, whatever path the gateway gives them. */
  function pathOf({ name, path }: AppMenu) {
    if (name === '扫码接单')
      return ''
    if (name === '资质认证')
      return user.accountInfo.accountType === 'C' ? '/pages/user/companyQualify/index' : '/pages/user/qualify/index'
    return path
  }

  const sections = computed<MenuSection[]>(() => menu.value.map(({ name, path, children }) => ({
    name,
    code: path,
    entries: (children ?? []).map(entry => ({ name: entry.name, icon: entry.meta?.icon ?? '', path: pathOf(entry) })),
  })))

  // Neither a menu nor an answer under way may reach the next user.
  watch(() => user.isLogin, () => {
    session += 1
    menu.value = []
    loading.value = false
    failure.value = ''
  }, { flush: 'sync' })

  async function load() {
    if (!user.isLogin || loading.value)
      return
    const own = session
    loading.value = true
    const reply = await appApi.getAppMenus()
    if (own !== session)
      return
    loading.value = false
    failure.value = ''
    if (isOk(reply))
      menu.value = reply.data
    else
      failure.value = failureText(reply, '加载失败')
  }

  return { sections, loading, failure, load }
}
