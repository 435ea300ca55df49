import { apiRequest } from './request'

export interface Puzzle {
  token: string
  /** Encrypts the answer when it is there. */
  secretKey?: string
  /** Both PNG in Base64; the piece is a strip as high as the picture. */
  pictureBase64: string
  pieceBase64: string
}

/** Answers with `repCode` in place of `code`: "0000" is success. */
interface CaptchaAnswer<T = unknown> {
  repCode?: string
  repData?: T
}

export const captchaType = 'blockPuzzle'
export const isAccepted = (answer: CaptchaAnswer | false | undefined) => Boolean(answer) && (answer as CaptchaAnswer).repCode === '0000'

/** Visitors ask too, and none of it may wait for a new token. */
const header = { skipToken: 'true' }
const custom = { showError: false }

export default {
  create: (clientUid: string) => apiRequest({
    url: '/auth/code/create',
    params: { captchaType, clientUid, ts: Date.now() },
    header,
    custom,
  }) as Promise<CaptchaAnswer<Puzzle> | false | undefined>,
  check: (pointJson: string, token: string) => apiRequest({
    url: '/auth/code/check',
    method: 'POST',
    data: { captchaType, pointJson, token },
    header,
    custom,
  }) as Promise<CaptchaAnswer | false | undefined>,
}
