import { expect, it } from 'vitest'
import { insist, openPhone, planFailures, screen, stay, usePhones } from './phone'

usePhones()

/** Opens a screen whose gates wait for the profile. */
async function openAt(user: string, name: string, path: string) {
  const page = await openPhone({ at: '/pages/index/user', user })
  await screen(page).getByText(name).first().waitFor()
  await page.evaluate(address => location.hash = `#${address}`, path)
  return page
}

it('keeps the search while scrolling, and a new customer until it is stored', async () => {
  const page = await openAt('shipper', '李经理', '/pages/user/customer/list')
  const shown = screen(page)
  const cards = shown.locator('.s-detail')
  await shown.getByRole('searchbox').fill('有限公司')
  await shown.getByRole('searchbox').press('Enter')
  for (const loaded of [10, 20, 22]) {
    await cards.nth(loaded - 1).waitFor()
    await shown.locator('.s-layout__body').evaluate(body => body.scrollTop = body.scrollHeight)
  }
  await shown.getByText('没有更多数据了').waitFor()
  expect(await cards.count()).toBe(22)
  expect(await shown.getByText('青螺果蔬合作社').count()).toBe(0)

  await shown.getByRole('button', { name: '新 增' }).click()
  await shown.getByPlaceholder('请选择合作关系').click()
  await page.getByText('确定', { exact: true }).click()
  await shown.getByPlaceholder('请输入营业执照').fill('91120116MA0TEST01X')
  await shown.getByPlaceholder('请输入客户企业名称').fill('新港仓储有限公司')
  await planFailures({ path: '/settlement/customerManage', kind: 'broken' })
  await shown.getByRole('button', { name: '保存' }).click()
  await stay(page)
  expect(await shown.getByPlaceholder('请输入客户企业名称').inputValue()).toBe('新港仓储有限公司')
  await shown.getByRole('button', { name: '保存' }).click()
  await insist(page)
  await shown.getByText('新港仓储有限公司').waitFor()
  expect(await cards.first().textContent()).toContain('上游货主')
})

const invitation = `?compName=${encodeURIComponent('澜汐顺达车队')}&accountId=2002&vehicleIds=7103`

it('joins a fleet with the vehicles that the driver chose, hidden ones included', async () => {
  const page = await openAt('driver', '陈师傅', `/pages/user/invitation/driverInvitation${invitation}`)
  const shown = screen(page)
  await shown.getByRole('button', { name: '携车加入' }).click()
  await shown.getByRole('button', { name: '津C·12345' }).click()
  await shown.getByRole('searchbox').fill('ad0')
  await shown.getByRole('button', { name: '津C·12345' }).waitFor({ state: 'detached' })
  await shown.getByRole('button', { name: '津A·D08816' }).click()
  const [request] = await Promise.all([
    page.waitForRequest('**/driverInvitation/accept'),
    shown.getByRole('button', { name: '携车加入' }).click(),
  ])
  expect(request.postDataJSON()).toEqual({ compName: '澜汐顺达车队', accountId: '2002', isCarJoin: true, vehicleIds: ['7101', '7102'] })
  await page.waitForURL('**/#/pages/index/user')
})

it.each([
  ['newcomer', 'odd', '您还未进行实名认证'],
  ['newcomer', 'refuse', '邀请已失效'],
  ['newcomer', 'broken', '服务器开小差啦'],
  ['driver', 'odd', '邀请已失效'],
] as const)('tells %s after the answer "%s" to an invitation: %s', async (user, kind, text) => {
  const page = await openAt(user, user === 'driver' ? '陈师傅' : user, `/pages/user/invitation/innerInvitation${invitation}`)
  await planFailures({ path: 'acceptInvitation', kind, msg: '邀请已失效' })
  await screen(page).getByRole('button', { name: '接受邀请' }).tap()
  await page.getByText(text).waitFor()
})

it('tells a person without a driver qualification, but not one whose connection was lost', async () => {
  await planFailures({ path: 'userExistQualifyApply', kind: 'broken' })
  const page = await openAt('newcomer', 'newcomer', `/pages/user/invitation/driverInvitation${invitation}`)
  await page.getByText('服务器开小差啦').waitFor()
  expect(await page.getByText('您还没有司机资质').count()).toBe(0)
  await page.goBack()
  await page.evaluate(address => location.hash = `#${address}`, `/pages/user/invitation/driverInvitation${invitation}`)
  await page.getByText('您还没有司机资质').waitFor()
  await page.getByRole('button', { name: '取消' }).click()
  await page.waitForURL('**/#/pages/index/user')
})

it('changes the password and asks to sign in with it', async () => {
  const page = await openAt('tally', '周理货', '/pages/user/change-password')
  const shown = screen(page)
  const enter = async (password: string) => {
    await shown.getByPlaceholder('请输入新密码').fill(password)
    await shown.getByPlaceholder('请再次输入新密码').fill(password)
  }
  const send = () => shown.getByRole('button', { name: '确认修改' }).click()
  await shown.getByPlaceholder('请输入原密码').fill('Harbour#2025')
  for (const refused of ['Quay 2027#x', 'Quay2027!', 'Quay#2027Quay2027']) {
    await enter(refused)
    await send()
    await page.getByText('新密码不符合要求').waitFor()
  }
  await enter('Quay#2027!')
  await send()
  await page.getByText('原密码错误').waitFor()
  await shown.getByPlaceholder('请输入原密码').fill('Harbour#2026')
  await send()
  await page.waitForURL('**/#/pages/index/login/login')
  expect(await page.evaluate(() => localStorage.getItem('token'))).toBeNull()
})

it('offers another account although the phone knows none before the profile has come', async () => {
  const page = await openPhone({ at: '/pages/user/info', user: 'fleet' })
  await screen(page).getByText('切换', { exact: true }).waitFor()
})
