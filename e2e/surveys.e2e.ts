/*
 * A driver fills in one questionnaire while storing it loses its answer, a required question is
 * left out and the first submission breaks off. What is on the screen must outlive each of these
 * until the gateway has accepted it.
 */
import { expect, it } from 'vitest'
import { openSignedIn, planFailures, screen, usePhones } from './phone'

usePhones()

it('answers a questionnaire over a lost connection, and loses nothing of it', async () => {
  const page = await openSignedIn('driver', '/pages/survey/list')
  const button = (name: string) => screen(page).getByRole('button', { name })
  const idea = screen(page).locator('textarea')
  const row = screen(page).getByText('北港闸口服务满意度调查')
  await row.tap()
  await screen(page).getByRole('radio', { name: '5 号闸口' }).tap()
  await idea.fill('夜间多开一个闸口')

  // Stored, though its answer is lost; what is typed afterwards is newer than what was stored.
  await planFailures({ path: '/temporaryStorage', kind: 'lost' })
  await button('暂存问卷').tap()
  await page.getByText('网络连接失败').waitFor()
  await idea.fill('夜间多开两个闸口')
  await button('暂存问卷').tap()
  // The first attempt counted although its answer was lost, so the second one meets the limit. The
  // newer text must stay in the field all the same.
  await page.getByText('暂存次数已达上限').waitFor()
  expect(await idea.inputValue()).toBe('夜间多开两个闸口')

  await button('提交问卷').tap()
  await screen(page).getByText('请填写此题').waitFor()
  await screen(page).getByRole('radio', { name: '4 比较满意' }).tap()
  // Aborted in the browser, this request never reaches the gateway, so sending it again is right.
  await page.route('**/surveyAnswer/submit', route => route.abort('connectionreset'), { times: 1 })
  await button('提交问卷').tap()
  await page.getByText('网络连接失败').waitFor()
  const sent = page.waitForRequest('**/surveyAnswer/submit')
  await button('提交问卷').tap()
  // The number in front of an option is only shown: 4 比较满意 is sent as 比较满意.
  expect((await sent).postDataJSON()).toMatchObject([{ optionChoose: '5 号闸口' }, { optionChoose: '比较满意' }, { answerContent: '夜间多开两个闸口' }])
  await page.getByText('提交成功,感谢您的配合').waitFor()
  // Another questionnaire has to be listed first, or a count of zero could come from a list still
  // loading.
  await screen(page).getByText('预约功能使用反馈').waitFor()
  expect(await row.count()).toBe(0)
})
