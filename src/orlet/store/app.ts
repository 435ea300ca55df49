/*
 * Keeps the start-up data of the application, with built-in values that hold until the gateway has
 * answered. `init` takes everything for a shop template and then sets the theme and refreshes a
 * signed-in user; `loadPlatform` takes only the platform part, for screens that need the payment
 * methods without it. Both merge through `withoutGaps`, so a field missing from the reply leaves
 * the built-in value alone. The state is persisted except for `baseURL`, which has its own storage
 * key.
 */
import type { ApiReply } from '../api/request'
import { defineStore } from 'pinia'
import appApi from '../api/app'
import { failureText, gatewayAddress, isOk } from '../api/request'
import { settings } from '../config/settings'
import { isOnline } from '../platform/device'
import { storage } from '../platform/storage'
import { error } from '../utils/errorPage'
import { useSysStore } from './sys'
import { useUserStore } from './user'

export interface TabbarItem {
  text: string
  url: string
  inactiveIcon: string
  activeIcon: string
  /**
   * Starts as the string '0' on the messages tab and becomes a number with the first
   * `setMessageBadge`.
   */
  badge?: string | number
}

export interface Tabbar {
  mode: number
  layout: number
  inactiveColor: string
  activeColor: string
  list: TabbarItem[]
  background: { type: string, bgImage: string, bgColor: string }
}

const tabbarLook = {
  mode: 1,
  layout: 1,
  inactiveColor: '#8C8C8C',
  activeColor: '#0081ff',
  background: { type: 'color', bgImage: '', bgColor: '#FFFFFF' },
}

/**
 * Derives both icons from one name: 'news' gives `/static/news.png` and `/static/news-active.png`.
 * `more` is spread last, so it can override any of the fields.
 */
function mainTab(text: string, url: string, icon: string, more = {}): TabbarItem {
  return { text, url, inactiveIcon: `/static/${icon}.png`, activeIcon: `/static/${icon}-active.png`, ...more }
}

/**
 * The same icon serves both states, so only the text colour can tell the active tab.
 */
function marketTab(text: string, url: string, icon: string): TabbarItem {
  return { text, url, inactiveIcon: `/static/icons/svg/${icon}.svg`, activeIcon: `/static/icons/svg/${icon}.svg` }
}

/**
 * Position of the messages tab in the `tabbar` list below, counted from zero. It must change
 * together with the order of that list, or the badge lands on another tab.
 */
const messagesItem = 2

export const marketTabbarConfig: Tabbar = {
  ...tabbarLook,
  list: [
    marketTab('找运力', '/pages/market/transport/list', 'zyl'),
    marketTab('找货源', '/pages/market/goods/list', 'zhy'),
    marketTab('我的', '/pages/market/personal', 'mytrucks'),
  ],
}

/** What the start-up data lacks stays as the application has it, where a patch with nothing would take it away. */
const withoutGaps = <T>(data: T): T => JSON.parse(JSON.stringify(data))

export const useAppStore = defineStore('app', {
  state: () => ({
    info: {
      name: '禾川商城',
      logo: '',
      version: '1.0.0',
      cdnurl: '',
      filesystem: '',
      user_protocol: { title: '禾川智运用户协议' },
      privacy_protocol: { title: '禾川智运隐私协议' },
      about_us: {},
      copyright: settings.copyright,
      copytime: '',
      copyicp: settings.registrationNumber,
      comp: settings.copyrightLine,
    },
    platform: {
      payment: [] as string[],
      recharge_payment: [] as string[],
      share: {
        methods: ['poster'],
        forwardInfo: {},
        posterInfo: {} as { user_bg?: string, groupon_bg?: string },
        linkAddress: '',
      },
      auto_login: 0,
      bind_mobile: 0,
    },
    chat: {},
    baseURL: gatewayAddress(),
    template: { basic: {}, home: { style: {}, data: [] }, user: { style: {}, data: [] } } as object,
    tabbar: {
      ...tabbarLook,
      list: [
        mainTab('首页', '/pages/index/index', 'index'),
        mainTab('资讯', '/pages/index/news/news', 'news'),
        mainTab('消息', '/pages/Velquo/pages/Conversation/index', 'messages', { badge: '0' }),
        mainTab('应用', '/pages/index/app', 'apps'),
        mainTab('我的', '/pages/index/user', 'user'),
      ],
    } as Tabbar,
    shareInfo: {},
    has_wechat_trade_managed: 0,
    jPushInfo: {},
  }),
  actions: {
    setMessageBadge(count: number) {
      this.tabbar.list[messagesItem]!.badge = count
    },
    /** Takes effect at the next start. */
    setBaseUrl(address: string) {
      this.baseURL = address
      // The build's own is not kept, so that a new build can move it.
      if (address === settings.gateway)
        storage.remove('BASE_URL')
      else
        storage.set('BASE_URL', address)
    },
    setJPushInfo(info: object) {
      this.jPushInfo = info
      storage.set('jPushInfo', info)
    },
    /** What can be paid with comes with the start-up data, which only the home page loads. */
    async loadPlatform(): Promise<ApiReply<unknown>> {
      // One filled list is enough to show that the data have come, and a ready-made success is
      // returned without a request. While both are empty, each call asks again.
      if (this.platform.payment.length || this.platform.recharge_payment.length)
        return { code: 0, data: true }
      const reply = await appApi.init()
      // A failed reply changes nothing and goes back to the caller, who can tell it by its code.
      if (isOk(reply) && reply.data)
        this.$patch(withoutGaps({ platform: reply.data.platform }))
      return reply
    },
    /** Takes the start-up data of a shop template; true when there was an answer to take them from. */
    async init(templateId?: string) {
      // Reports without returning: the request below is still made.
      if (!isOnline())
        error('NetworkError')
      if (!gatewayAddress())
        error('EnvError')
      const reply = await appApi.init(templateId)
      // `error` returns nothing here, so callers can tell a failed start from the true at the end.
      if (!isOk(reply) || !reply.data)
        return error('InitError', failureText(reply, '加载失败'))
      const { app, platform, template, has_wechat_trade_managed, chat } = reply.data
      // `$patch` merges nested objects, so a reply without `logo` keeps the present one. The next
      // line replaces its fields whole instead, so nothing of an earlier template is left mixed
      // into the new one.
      this.$patch(withoutGaps({ info: app, platform }))
      Object.assign(this, { template, has_wechat_trade_managed, chat })
      // Covers a template that is missing as well as one without keys.
      if (!Object.keys(template ?? {}).length)
        error('TemplateError')
      useSysStore().setTheme()
      const user = useUserStore()
      // Not awaited, so the start does not wait for the user's own data.
      if (user.isLogin)
        void user.loginAfter()
      return true
    },
  },
  persist: { key: 'app-store', omit: ['baseURL'] },
})
