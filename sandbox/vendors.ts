import type { Vendors } from '../src/orlet/platform/vendors'
import { faceCheck } from './faceCheck'

/** What plays the part of the makers' SDKs in development. */
export const sandboxVendors: Partial<Vendors> = {
  face: faceCheck,
  wechat: {
    authorize: async () => ({ code: 'sandbox-wechat-user' }),
    async shareLink(link) {
      // eslint-disable-next-line no-console -- there is no WeChat here that could show it
      console.info('[sandbox] shared by WeChat:', link)
    },
  },
}
