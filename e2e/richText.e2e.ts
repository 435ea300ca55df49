import { expect, it } from 'vitest'
import { openPhone, screen, usePhones } from './phone'

usePhones()

const hostile = `
  <p onclick="steal()" style="color: red">正文</p>
  <script>steal()</script><img src="x" onerror="steal()"><a href="javascript:steal()">骗局</a>
  <form action="//steal"><input name="steal"></form><iframe src="//steal"></iframe><style>.steal {}</style>
  <a href="https://port.example/notice?id=1">公告</a>`

it('shows rich text from outside without anything that could act, and opens its web links', async () => {
  const page = await openPhone()
  await page.route('**/sysPlatformProtocol/open/detail*', route => route.fulfill({ json: { code: 0, data: [{ id: '1', protocolContent: hostile }] } }))
  await page.route('https://port.example/**', route => route.fulfill({ body: '' }))
  await page.goto('#/pages/public/contract-text?type=single&needAgree=false')
  await screen(page).getByText('正文').waitFor()
  const html = await screen(page).locator('.s-html').innerHTML()
  expect(html).toContain('color: red')
  expect(html).not.toContain('steal')

  await screen(page).getByText('公告').tap()
  await page.waitForFunction(() => location.hash.startsWith('#/pages/public/webview'))
  expect(await screen(page).locator('iframe').getAttribute('src')).toBe('https://port.example/notice?id=1')
})
