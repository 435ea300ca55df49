import type { Vendors } from '../src/orlet/platform/vendors'
import { faceCheck } from './faceCheck'
import { messagingService } from './messaging'
import { placeService } from './placeService'
import { speechEngine } from './speech'

/** What plays the part of the makers' SDKs in development. */
export const sandboxVendors: Partial<Vendors> = {
  calls: {
    /** The service puts a record of each call into the conversation. */
    async start({ remoteUserAccid, type, remoteShowName }) {
      const { modal } = await import('../src/orlet/platform/dialogs')
      const isTaken = await modal({ title: type === 1 ? '沙箱语音通话' : '沙箱视频通话', content: remoteShowName, confirmText: '接通' })
      const { messaging } = await import('../src/orlet/messaging/messaging')
      await messaging.store?.send(`p2p-${remoteUserAccid}`, { type: 'g2', attach: isTaken ? { type, status: 1, durations: [{ duration: 65 }] } : { type, status: 2 } }).catch(() => {})
    },
  },
  face: faceCheck,
  im: messagingService,
  payment: {
    offers: method => method !== 'apple',
    async pay(method, parameters) {
      const { modal } = await import('../src/orlet/platform/dialogs')
      if (!await modal({ title: `沙箱 ${method}`, content: '确认支付？' }))
        return 'cancelled'
      await fetch('/sandbox/gateway/sandbox/paid', { method: 'POST', body: JSON.stringify(parameters) })
      return 'ended'
    },
  },
  places: placeService,
  speech: speechEngine,
  wechat: {
    authorize: async () => ({ code: 'sandbox-wechat-user' }),
    async shareLink(link) {
      // eslint-disable-next-line no-console -- there is no WeChat here that could show it
      console.info('[sandbox] shared by WeChat:', link)
    },
  },
}
