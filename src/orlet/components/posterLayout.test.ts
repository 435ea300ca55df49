/*
 * Checks the price text, the places of poster items and the breaking of titles without drawing
 * anything. `layout` fixes the width at 400, so a share of 0.03 must come out as 12.
 */
import type { ShareInfo, SharePoster } from '../platform/share'
import { expect, it } from 'vitest'
import { breakLines } from '../platform/paintPoster'
import { posterLayout, posterPrice } from './posterLayout'

const sender = { nickname: '王调度', avatar: '/face.png' }

function layout(poster: SharePoster, backgrounds = {}) {
  const info: ShareInfo = { title: '', desc: '', image: '', link: 'https://harbour.example/#/pages/goods/index?id=1', poster }
  return posterLayout(info, 400, sender, backgrounds)
}

it.each([
  [{ price: 0, currency: 'CNY' }, '￥面议'],
  [{ price: '-1', currency: 'USD' }, '$面议'],
  [{ price: 123456, currency: 'CNY' }, '￥1,234.56'],
  [{ price: '5', currency: 'EUR' }, '0.05'],
])('prices goods %o as %s', (price, text) => {
  // Prices are in hundredths: 123456 becomes 1,234.56. Zero and negative ones read 面议, and EUR
  // shows no sign.
  expect(posterPrice({ type: 'goods', ...price })).toBe(text)
})

it('places what belongs to each kind of poster in proportion to its width', () => {
  const goods = layout({ type: 'goods', title: '四十尺高柜', image: '/box.jpg', price: 100, currency: 'CNY' })
  // Numbers are compared exactly, so a reordered multiplication that rounds differently can fail
  // here.
  expect(goods.items).toContainEqual({ kind: 'image', src: '/box.jpg', x: 12, y: 84, width: 376, height: 260, radius: 10 })
  expect(goods.items.at(-1)).toMatchObject({ kind: 'code', text: expect.stringContaining('id=1'), x: 304, y: 412, size: 80 })

  const user = layout({ type: 'user' }, { user: '/own.png' })
  expect(user.background).toBe('/own.png')
  expect(user.items).toContainEqual({ kind: 'image', src: '/face.png', x: 160, y: 64, width: 80, height: 80, radius: 40 })

  expect(layout({ type: 'groupon', price: '12.50' }).items).toContainEqual(expect.objectContaining({ text: '￥12.50', x: 16, y: 520 }))
})

it.each([
  ['短名', ['短名']],
  ['澜汐至保定公路运输', ['澜汐至保定', '公路运输']],
  ['澜汐至保定公路集装箱运输', ['澜汐至保定', '公路集装…']],
])('breaks %s into at most two lines', (title, lines) => {
  // Each letter measures 1 and a line holds 5. Nine letters fit as 5 and 4; of twelve, the second
  // line keeps four and gives its fifth place to the ellipsis.
  expect(breakLines(title, 5, 2, text => text.length)).toEqual(lines)
})
