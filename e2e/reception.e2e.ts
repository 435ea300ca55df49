/*
 * Three journeys check how screens bear answers that fail to arrive, come without data, or lack
 * one field. Each signs in as a sandbox user, changes what the page receives through Playwright
 * routes, moves on by hash and waits for text that proves the screen stands. A route has to be in
 * place before the navigation whose requests it alters.
 */
import { expect, it } from 'vitest'
import { openPhone, screen, settled, usePhones } from './phone'

usePhones()

it('offers another try for what was lost on the way', async () => {
  const page = await openPhone({ user: 'fleet' })
  const shown = screen(page)
  await shown.getByRole('button', { name: '司机管理' }).waitFor()
  const places = [
    { path: '/pages/index/index', retry: /资讯暂时加载不了/, then: '北港码头 3 号闸口' },
    { path: '/pages/Velquo/pages/Conversation/index', retry: /部分消息加载失败/, then: '运输订单已派车' },
    { path: '/pages/index/app/addFunction', retry: '重新加载', then: '运力管理' },
    { path: '/pages/index/app', retry: '重新加载', then: '运力管理' },
  ]
  for (const { path, retry, then } of places) {
    // A new page of the same context shares its storage, while the aborting route belongs to this
    // page alone and disappears with it.
    const lostHere = await page.context().newPage()
    await lostHere.route(/\/sandbox\//, route => route.abort())
    await lostHere.goto(`#${path}`)
    const button = screen(lostHere).getByRole('button', { name: retry })
    await button.waitFor()
    // The route has to go before the tap; otherwise the second try would be aborted like the
    // first.
    await lostHere.unroute(/\/sandbox\//)
    await button.tap()
    await screen(lostHere).getByText(then).first().waitFor()
    await lostHere.close()
  }
})

it('stands answers without data', async () => {
  const page = await openPhone({ user: 'fleet' })
  await screen(page).getByRole('button', { name: '司机管理' }).waitFor()
  // Listening starts once the home screen stands, so faults of the first load are not counted.
  const faults: string[] = []
  page.on('pageerror', ({ message }) => faults.push(message))
  page.on('console', message => message.type() === 'error' && faults.push(message.text()))
  // The lookahead lets auth and the message stream through to the gateway. Any other gateway path,
  // such as order/list, gets a successful code with null data.
  await page.route(/\/sandbox\/gateway\/(?!auth|event\/messagePublic\/sse)/, route => route.fulfill({ json: { code: 0, data: null } }))
  const paths = ['index/index', 'index/user', 'user/info', 'index/app', 'Velquo/pages/Conversation/index', 'Velquo/pages/Conversation/list', 'user/companyQualify/index', 'user/auth/enterprise-info', 'user/auth/human']
  for (const path of paths) {
    await page.goto(`#/pages/${path}`)
    // Going to an address that differs only in its hash loads no new document. The reload makes
    // the screen start from nothing, with empty answers.
    await page.reload()
    await settled(page)
  }
  await page.goto('#/pages/index/user')
  await screen(page).getByRole('button', { name: '切换账户' }).tap()
  await page.getByText('无更多账户').waitFor()
  expect(faults).toEqual([])
})

it('loses no screen and no list to a field that the gateway does not know', async () => {
  const places = [
    { user: 'fleet', path: 'shop/detail?id=3004', field: 'logoUrl', shown: '粉丝数' },
    { user: 'shipper', path: 'oa/flow-list', field: 'logo', shown: '滞留费减免' },
    { user: 'fleet', path: 'shipSchedule/shipSchedule', field: 'startArea', shown: '--' },
    { user: 'shipper', path: 'business/workOrder/list_dispatching', field: 'createTime', shown: '创建时间' },
    { user: 'fleet', path: 'haiHeTransport/index', field: 'shipDate', shown: '查看任务' },
    { user: 'fleet', path: 'business/order/transport_list', field: 'createAccountName', shown: '买方：--' },
  ]
  for (const { user, path, field, shown } of places) {
    const page = await openPhone({ user })
    await page.route(/\/sandbox\/gateway\/(?!auth|event)/, async (route) => {
      const response = await route.fetch()
      // The real status and headers stay and only the body changes: "logo":"a.png" becomes
      // "logo":null. Values that are not strings do not match and stay as they are.
      await route.fulfill({ response, body: (await response.text()).replace(new RegExp(`"${field}":"[^"]*"`, 'g'), `"${field}":null`) })
    })
    await page.goto(`#/pages/${path}`)
    await screen(page).getByText(shown).first().waitFor()
    // Handlers may still be fetching when the text appears; their late failures must not fail the
    // journey.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
  }
})
