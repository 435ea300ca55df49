import { ref, watch } from 'vue'
import { getEffectiveBiddingNum } from '@/orlet/api/order'
import { isOk } from '@/orlet/api/request'
import { homePage } from '@/orlet/config/pages'
import { holdBackKey, onLoad, topPage, usePage } from '@/orlet/platform/pageStack'
import { go } from '@/orlet/router'

export interface MarketEntry {
  name: string
  /** Among the icons of `/static/icons/svg`. */
  icon: string
  path: string
  badge?: number
}

const entry = (name: string, icon: string, path: string): MarketEntry => ({ name, icon, path: `/pages/market/${path}` })

export const marketEntries = {
  postSource: entry('发布货源', 'fbhy', 'goods/post_goods'),
  sources: entry('我的货源', 'wdhy', 'goods/my_goods'),
  orders: entry('我的订单', 'xqfb', 'order/list'),
  postCapacity: entry('发布运力', 'fbyl', 'transport/post_transport'),
  capacities: entry('我的运力', 'clgl', 'transport/my_transport'),
  quotes: entry('我的抢单', 'wdqd', 'order/myQuote'),
  carriages: entry('运力订单', 'sjdd', 'order/driver_list'),
}

/** The number of quotes that wait for the account; asked once, and only for an account that can have any. */
export function useQuoteCount(hasAccount: () => unknown) {
  const count = ref(0)
  onLoad(async () => {
    const reply = hasAccount() ? await getEffectiveBiddingNum() : undefined
    if (isOk(reply))
      count.value = Number(reply.data) || 0
  })
  return count
}

/** The market's tab pages lead back home, whatever was open before. */
export function useBackToHome() {
  const page = usePage()
  watch(() => topPage.value === page, (onTop, _, whenOver) => {
    if (onTop)
      whenOver(holdBackKey(() => go(homePage)))
  }, { immediate: true })
}
