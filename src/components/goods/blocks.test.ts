/*
 * Mounts two goods components and checks the text and the bar style that they render from props
 * alone.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import DetailProgress from './detail-progress.vue'
import SGoodsItem from './s-goods-item.vue'

it.each([
  [{ price: 12 }, ''],
  [{ unit: '约￥', price: '123.45', num: 2 }, '约￥123.45 x 2'],
  [{ unit: '￥', price: '0', score: 100 }, '￥0 100 积分'],
  [{ unit: '￥', price: 10, score: 100 }, '￥10+ 100 积分'],
  [{ orderNumber: 57, skuText: ['40HQ', '整箱'] }, '40HQ,整箱成单量：57'],
])('tells of %j what is known', (props, text) => {
  expect(mount(SGoodsItem, { props }).get('small').text()).toBe(text)
})

// At 0 and 5 percent the bar's style still says 10%, while the text keeps the true number; 60 is
// drawn as it is.
it.each([[0, '10%'], [5, '10%'], [60, '60%']])('shows the first sales of a limited stock, too (%i)', (percent, share) => {
  const view = mount(DetailProgress, { props: { percent } })
  expect(view.text()).toBe(`已抢${percent}%`)
  expect(view.get('i').attributes('style')).toContain(share)
})
