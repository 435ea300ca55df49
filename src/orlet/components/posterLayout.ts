/*
 * Turns what is shared into a list of items for the poster painter, without painting itself.
 * `posterLayout` picks the arrangement by the poster's type and builds it with small helpers that
 * scale shares to pixels. Heights are shares of the width too, so `y` may exceed 1: 1.3 on a
 * poster 400 wide is 520.
 */
import type { PosterItem, PosterLayout } from '../platform/paintPoster'
import type { ShareInfo, SharePoster } from '../platform/share'
import { settings } from '../config/settings'
import { goodsAmount, unitConversion } from '../helper/money'

export interface PosterSender {
  nickname: string
  avatar: string
}

/** Addresses of the pictures that the shop chose to stand behind. */
export interface PosterBackgrounds {
  user?: string
  groupon?: string
}

const red = '#ff0000'
const font = 'OPPOSANS, sans-serif'

export function posterPrice({ price, currency }: SharePoster) {
  return unitConversion(currency) + goodsAmount(price)
}

/** Places are told as shares of the poster's width `w`, sizes of letters in pixels. */
export function posterLayout({ link, poster }: ShareInfo, w: number, { nickname, avatar }: PosterSender, backgrounds: PosterBackgrounds = {}): PosterLayout {
  // Only `x` and `y` are scaled. What comes in `more` is taken as it is and must already be in
  // pixels.
  const text = (content: string, x: number, y: number, size: number, more = {}): PosterItem =>
    ({ kind: 'text', text: content, x: x * w, y: y * w, size, ...more })
  // `radius` is in pixels, unlike the four measures before it.
  const image = (src: string, x: number, y: number, width: number, height: number, radius: number): PosterItem =>
    ({ kind: 'image', src, x: x * w, y: y * w, width: width * w, height: height * w, radius })
  const code = (x: number, y: number, size: number): PosterItem =>
    ({ kind: 'code', text: link, x: x * w, y: y * w, size: size * w })
  // Half the side as radius makes a circle: 0.2 of 400 is 80 wide with a radius of 40.
  const face = (x: number, y: number, size: number) => image(avatar, x, y, size, size, size * w / 2)
  // Scales `maxWidth` itself, because `text` does not: 364 on a width of 400.
  const title = (y: number) => text(poster.title ?? '', 0.04, y, 14, { maxWidth: 0.91 * w, lines: 2, gap: 5 })

  switch (poster.type) {
    case 'user':
      // With `||` an empty address falls back to the built-in picture, too.
      return {
        background: backgrounds.user || '/static/shop/bg-user.png',
        items: [
          text(nickname, 0.5, 0.4, 14, { align: 'center' }),
          face(0.4, 0.16, 0.2),
          code(0.35, 0.84, 0.3),
        ],
      }
    case 'goods':
      return {
        background: '/static/shop/bg.png',
        items: [
          text(nickname, 0.22, 0.06, 16),
          text('推荐一个好物给你，请查收！', 0.22, 0.13, 12),
          face(0.04, 0.04, 0.14),
          image(poster.image ?? '', 0.03, 0.21, 0.94, 0.65, 10),
          title(0.9),
          text(posterPrice(poster), 0.04, 1.03, 20, { color: red, font }),
          text(`使用${settings.applicationName}APP扫码`, 0.04, 1.13, 12, { font }),
          text('更多品质宝贝等着你', 0.04, 1.19, 12, { font }),
          code(0.76, 1.03, 0.2),
        ],
      }
    case 'groupon':
      return {
        background: backgrounds.groupon ?? '',
        items: [
          text(nickname, 0.22, 0.06, 16),
          face(0.04, 0.04, 0.14),
          image(poster.image ?? '', 0.03, 0.21, 0.94, 0.94, 10),
          title(1.18),
          text(`￥${poster.price}`, 0.04, 1.3, 20, { color: red, font }),
          text('2人团', 0.3, 1.32, 10, { color: red, font }),
          code(0.75, 1.3, 0.2),
        ],
      }
  }
}
