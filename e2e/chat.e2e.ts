/*
 * Plays conversations between separately opened phones and compares what each side sees. A test
 * acts on one phone and then waits for the effect on the other; those waits are what keep the two
 * in step. The tests cover an interrupted connection, a message recalled while being forwarded, a
 * first message to a shop, the scroll position and touches beside an open panel. Texts within a
 * conversation differ, since a message is found by what it says.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone, openSignedIn, planFailures, screen, usePhones } from './phone'

usePhones()

/**
 * A conversation id follows: `p2p-` with the other person's id, or `team-` with the group's. The
 * driver opens `p2p-im1002` to reach the fleet, and the fleet opens `p2p-im1001` to reach the
 * driver.
 */
const chat = '/pages/Velquo/pages/Chat/index?id='

async function say(page: Page, text: string) {
  await screen(page).getByPlaceholder('说点什么呢~').fill(text)
  await screen(page).getByRole('button', { name: '发送', exact: true }).tap()
}
/**
 * Text matches as a substring. Two bubbles holding the same words would make a wait on this
 * locator fail, so narrow it with `first()` where several can match.
 */
const bubble = (page: Page, text: string | RegExp) => screen(page).locator('.bubble', { hasText: text })

it('two people talk, one loses the connection, and nothing is lost or doubled', async () => {
  const [fleet, shipper] = await Promise.all([
    openPhone({ at: '/pages/Velquo/pages/Conversation/index', user: 'fleet' }),
    openPhone({ at: `${chat}p2p-im1002`, user: 'shipper' }),
  ])
  const row = screen(fleet).locator('.conversation', { hasText: '李经理' })
  // Seeing one unread message first proves that the list has loaded, so the later change to two
  // comes from the new message.
  await row.getByLabel('1 条未读').waitFor()
  await screen(shipper).getByText('定了两台').waitFor()
  await say(shipper, '车到闸口了吗？')
  await row.getByLabel('2 条未读').waitFor()
  await row.tap()
  await bubble(fleet, '车到闸口了吗？').waitFor()
  await say(fleet, '已经在排队')
  await bubble(shipper, '已经在排队').waitFor()

  await shipper.context().setOffline(true)
  await screen(shipper).getByText('当前网络不可用').waitFor()
  await say(shipper, '请走五号闸口')
  const again = screen(shipper).getByRole('button', { name: '重新发送' })
  await again.waitFor()
  // Written while the other side is offline, so it can reach that phone only by catching up after
  // the connection returns.
  await say(fleet, '司机问走哪个口')

  await shipper.context().setOffline(false)
  await bubble(shipper, '司机问走哪个口').waitFor()
  // Reloading before the resend shows that the unsent message and its button outlive the page's
  // memory.
  await shipper.reload()
  await again.tap()
  await bubble(fleet, '请走五号闸口').waitFor()
  await again.waitFor({ state: 'detached' })

  await shipper.reload()
  await bubble(shipper, '请走五号闸口').waitFor()
  // Comparing the whole lists checks wording, order, gaps and duplicates at once. Neither read
  // waits, hence the bubble awaited just before.
  expect(await screen(shipper).locator('.said').allTextContents()).toEqual(await screen(fleet).locator('.said').allTextContents())
  await fleet.goBack()
  await row.getByText('请走五号闸口').waitFor()
  expect(await row.getByLabel(/未读/).count()).toBe(0)
})

it('hands on nothing that its author takes back meanwhile', async () => {
  const [driver, fleet] = await Promise.all([
    openPhone({ at: `${chat}p2p-im1002`, user: 'driver' }),
    openPhone({ at: `${chat}p2p-im1001`, user: 'fleet' }),
  ])
  const choose = async (page: Page, ...names: string[]) => {
    await bubble(page, '走三号闸口').click({ button: 'right' })
    // Names are tapped in the given order. `last()` picks the button latest in the document, which
    // matters for 撤回, given twice: once for the menu and once for the confirmation. `exact` keeps
    // 转发 from also matching 转发到个人.
    for (const name of names)
      await page.getByRole('button', { name, exact: true }).last().tap()
  }
  await say(driver, '走三号闸口')
  await choose(fleet, '转发', '转发到个人')
  await screen(fleet).getByText('赵船东').tap()
  // The recall comes after the receiver is chosen but before 发送 is tapped. The forwarding phone
  // then waits until it has learned of the recall, so the refusal does not depend on timing.
  await choose(driver, '撤回', '撤回')
  await fleet.getByText('此消息已撤回').waitFor({ state: 'attached' })
  await fleet.getByRole('button', { name: '发送', exact: true }).tap()
  await fleet.getByText('该消息已撤回或删除').waitFor()
})

it('writes to a shop for the first time, before the service has told of their group', async () => {
  const page = await openSignedIn('shipper', '/pages/Velquo/pages/Conversation/index')
  await screen(page).locator('.conversation').first().waitFor()
  await page.goto('#/pages/shop/detail?id=3002')
  // Both answers are held for 1500 ms so that the screen is inspected before they arrive. `as
  // const` keeps `kind` a literal type, which `map` would otherwise widen to string.
  await planFailures(...['history', 'read'].map(name => ({ path: `/messaging/${name}`, kind: 'slow' as const, delay: 1500 })))
  await screen(page).getByRole('button', { name: '联系客服' }).tap()
  await screen(page).getByText('投诉/举报').waitFor()
  expect(await screen(page).getByText('您已不在该群聊中').count()).toBe(0)
  await say(page, '周五有船吗？')
  await bubble(page, '周五有船吗？').waitFor()
})

it('opens at the newest message, and stays where one reads while others write', async () => {
  const [fleet, shipper] = await Promise.all(['fleet', 'shipper'].map(user => openPhone({ at: `${chat}team-t1`, user })))
  await bubble(fleet!, '约￥2,680.00').waitFor()
  const list = screen(fleet!).getByRole('log')
  // Offsets here run negative from the newest message at 0. Minus the full height overshoots, and
  // the browser stops at the oldest end.
  await list.evaluate(one => one.scrollTo(0, -one.scrollHeight))
  const read = bubble(fleet!, /（第 1\d 条）/).first()
  await read.waitFor()
  const place = () => read.evaluate(one => one.getBoundingClientRect().top)
  await fleet!.waitForTimeout(500)
  // The pauses on both sides let scrolling and late layout settle, so the two positions are
  // comparable. The limit of one pixel leaves room for fractional rounding.
  const before = await place()
  await say(shipper!, '新消息')
  await bubble(shipper!, '新消息').waitFor()
  await fleet!.waitForTimeout(500)
  expect(Math.abs(await place() - before)).toBeLessThan(1)
})

it('a tap beside an open panel hits the message under the finger', async () => {
  const page = await openPhone({ at: `${chat}team-t1`, user: 'fleet' })
  await bubble(page, '约￥2,680.00').waitFor()
  const emoji = screen(page).getByRole('button', { name: '表情' })
  await emoji.tap()
  const { x, y } = (await screen(page).getByRole('button', { name: '查看图片' }).boundingBox())!
  const client = await page.context().newCDPSession(page)
  // Raw touch events keep the finger down for 100 ms between start and end, which `tap()` does
  // not. The point is measured while the panel is open, so a layout that moved under the finger
  // would make the touch miss the picture.
  await client.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 90, y: y + 60 }] })
  await page.waitForTimeout(100)
  await client.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await page.locator('.van-image-preview').waitFor()
  expect(await emoji.getAttribute('aria-expanded')).toBe('false')
})
