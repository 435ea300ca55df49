import { callGateway } from './request'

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
export const isAccepted = (answer: CaptchaAnswer) => answer.repCode === '0000'

/** Visitors ask too, and none of it may wait for a new token. */
const header = { skipToken: 'true' }

export default {
  create: (clientUid: string) => callGateway({
    url: '/auth/code/create',
    params: { captchaType, clientUid, ts: Date.now() },
    header,
  }) as Promise<CaptchaAnswer<Puzzle>>,
  check: (pointJson: string, token: string) => callGateway({
    url: '/auth/code/check',
    method: 'POST',
    data: { captchaType, pointJson, token },
    header,
  }) as Promise<CaptchaAnswer>,
}
