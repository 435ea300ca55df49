/*
 * Plays the question form through the running sandbox app, from typing to the stored question. The
 * app starts once, and each test begins with the form opened over the home page. Drafts and
 * `questions` outlive a form, so the first test ends by declining its draft and the second
 * compares counts with `known`.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { homePage } from '@/orlet/config/pages'
import { navigateTo, reLaunch, topPage } from '@/orlet/platform/pageStack'
import { questions } from '../../../../../sandbox/data/help'
import { planFailure } from '../../../../../sandbox/failures'
import { answer, screen, see, startApp, tap } from '../../../../../sandbox/testScreen'

const page = '/pages/user/helpcenter/asks/add'
const closed = () => vi.waitFor(() => expect(topPage.value!.path).toBe(homePage), 15_000)

async function field() {
  return vi.waitFor(() => {
    const found = screen().querySelector('textarea')
    expect(found).toBeTruthy()
    return found!
  }, 15_000)
}
async function write(text: string) {
  const input = await field()
  input.value = text
  // Setting `value` from a script fires no event, so the form would not notice the text.
  input.dispatchEvent(new Event('input'))
}

beforeAll(() => startApp(homePage, page), 60_000)
beforeEach(() => {
  reLaunch(homePage)
  navigateTo(page)
})

it('saves to the drafts what it says it saves, and offers it again', async () => {
  await write('空箱可以还到河口场站吗')
  tap('返回')
  await answer('确定')
  await closed()

  navigateTo(page)
  expect((await field()).value).toBe('空箱可以还到河口场站吗')
  tap('返回')
  await answer('取消')
  await closed()

  navigateTo(page)
  expect((await field()).value).toBe('')
})

it('sends a question that is one, and keeps it until that has succeeded', async () => {
  const known = questions.length
  // Blanks alone count as no text, however many.
  await write('          ')
  tap('发布')
  await see('请输入问题描述')
  await write('闸口几点开门？')
  tap('发布')
  await see('请至少输入10个字')
  await write('节假日三号闸口几点开门？')
  planFailure({ path: '/questionsAndAnswers/question', kind: 'refuse', msg: '提问过于频繁' })
  tap('发布')
  await see('提问过于频繁')
  expect(questions).toHaveLength(known)
  // Nothing is typed again: the refused text must still be there.
  tap('发布')
  await see('客服将在1~2个工作日内回复')
  await answer('确定')
  await closed()
  expect(questions).toHaveLength(known + 1)
})
