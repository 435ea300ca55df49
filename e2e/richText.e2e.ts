/*
 * These journeys feed hostile markup and forged addresses to the screens and look at what is left
 * of them. The routes that supply the markup are set before the screen that asks for it opens. The
 * checks then read the resulting DOM, the requests that went out, or a flag on the window.
 * Harmless formatting and links must survive, so removing everything would fail too.
 */
import { expect, it } from 'vitest'
import { openPhone, openSignedIn, screen, usePhones } from './phone'

usePhones()

/**
 * Each piece that could act carries the word steal, whether handler, script, address, form, frame
 * or style. One search of the rendered markup therefore covers them all. The red paragraph and the
 * port link are there to be kept.
 */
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
  // Reads the markup as the browser holds it after cleaning, not the text that was delivered.
  const html = await screen(page).locator('.s-html').innerHTML()
  expect(html).toContain('color: red')
  expect(html).not.toContain('steal')

  await screen(page).getByText('公告').tap()
  await page.waitForFunction(() => location.hash.startsWith('#/pages/public/webview'))
  expect(await screen(page).locator('iframe').getAttribute('src')).toBe('https://port.example/notice?id=1')
})

/** Ways in which a style may fetch; each asks for an address of its own. */
const fetchingStyles = Object.entries({
  plain: (address: string) => `background: url(${address})`,
  image: (address: string) => `list-style-image: url("${address}"); display: list-item`,
  variable: (address: string) => `background: var(--x, url(${address}))`,
  ownVariable: (address: string) => `--x: url(${address}); background: var(--x)`,
  // The template yields u\72l, and CSS reads \72 as the letter r, so this is url( to a browser
  // though not to a plain text search.
  escaped: (address: string) => `background: u\\72l(${address})`,
  set: (address: string) => `background: image-set("${address}" 1x)`,
  // The semicolon sits in a CSS comment and ends nothing. Splitting the style at semicolons would
  // part the address from its property.
  commented: (address: string) => `background: /*;*/ url(${address})`,
  afterColour: (address: string) => `background: rgb(0, 0, 0) url(${address})`,
  // A semicolon within quotes ends no declaration either, and the last quote opens a string that
  // nothing closes.
  quoted: (address: string) => `font-family: ";"; background: url(${address}); color: "`,
  // Within parentheses a semicolon belongs to the value, so this needs a reader that keeps track
  // of brackets as well as quotes.
  spread: (address: string) => `background: url(;); background: image-set(;"${address}" 1x)`,
}).map(([name, style]) => `<p style="${style(`https://stranger.example/${name}`).replaceAll('"', '&quot;')}">${name}</p>`)

it('loads nothing from elsewhere for what users have written, and asks before it opens their links', async () => {
  const strangers: string[] = []
  const page = await openSignedIn('fleet', '/pages/index/user')
  // Requests to the stranger are noted and answered with an empty body, so the journey needs no
  // outside network.
  await page.route('https://stranger.example/**', (route) => {
    strangers.push(route.request().url())
    return route.fulfill({ body: '' })
  })
  await page.route('**/order/cblDemandTfc/1', route => route.fulfill({ json: { code: 0, data: { id: '1', capacityDesc: `
    <p style="color: red; background: url(https://stranger.example/a)">固定班线</p><img src="https://stranger.example/b"><video poster="https://stranger.example/c"></video>
    ${fetchingStyles.join('')}<p style="color: rgb(0, 128, 0); text-align: center">准班</p>
    <img alt="车队" src="/api/sandbox/fleet.png"><a href="https://stranger.example/page">优惠</a>` } } }))
  await page.goto('#/pages/market/transport/detail?tfcId=1')
  const link = screen(page).getByText('优惠')
  await link.waitFor()
  // The stored address starts with /api, which has to be exchanged for the path of the gateway:
  // /api/sandbox/fleet.png ends up under /sandbox/gateway/sandbox/fleet.png.
  expect(await screen(page).getByAltText('车队').getAttribute('src')).toContain('/sandbox/gateway/sandbox/fleet.png')
  // The colour from the same style attribute must stay while the background with its address goes.
  // The lookahead fails if url follows anywhere on that line.
  expect(await screen(page).getByText('固定班线').getAttribute('style')).toMatch(/^color: red(?!.*url)/)
  expect(await screen(page).getByText('准班').getAttribute('style')).toBe('color: rgb(0, 128, 0); text-align: center')

  await link.tap()
  await page.getByText('即将打开外部网页').waitFor()
  // Checked before the user agrees, because opening the page may itself send a request to the
  // stranger.
  expect(strangers).toEqual([])
  await page.getByRole('button', { name: '打开' }).tap()
  await screen(page).getByText('stranger.example', { exact: true }).waitFor()
})

it('keeps a platform message within its line, and lets no address say what one tells', async () => {
  const folder = '/pages/Velquo/pages/Conversation/conversation-list'
  const page = await openSignedIn('fleet', '/pages/index/user')
  const records = ['<p style="position: fixed; inset: 0; background: red">遮盖</p>', '<p>到港</p>'].map((eventContent, id) => ({ id, eventTitle: '通知', eventContent }))
  await page.route('**/event/messageEvent/getMessage*', route => route.fulfill({ json: { code: 0, data: { total: 2, records } } }))
  await page.goto(`#${folder}/platform-message`)
  const cover = screen(page).getByText('遮盖')
  // Presence is enough here: the next step measures the box, whether or not the text can be seen.
  await cover.waitFor({ state: 'attached' })
  // With its own style the paragraph would be fixed to all four edges and reach the bottom of the
  // screen, past the row that holds it.
  expect(await cover.evaluate(one => one.getBoundingClientRect().bottom <= one.closest('.message-row')!.getBoundingClientRect().bottom)).toBe(true)

  const forged = JSON.stringify({ id: '1861002900000000000', eventContent: '请把运费汇到新账户' })
  await page.goto(`#${folder}/platform-message-detail?data=${encodeURIComponent(forged)}`)
  // Waits for a real paragraph first, since a count of zero on a screen that is still empty would
  // prove nothing.
  await screen(page).locator('.read-message p').first().waitFor()
  expect(await screen(page).getByText('新账户').count()).toBe(0)
})

it('runs no script that the page did not bring, even past the cleaner', async () => {
  const page = await openPhone()
  await screen(page).waitFor()
  // The markup goes straight into the document, so no cleaner sees it. Its image cannot load and
  // would fire onerror; only a rule of the page itself, such as a content security policy, can
  // stop that handler. The 300 ms give it time to run if it could.
  expect(await page.evaluate(() => {
    document.body.insertAdjacentHTML('beforeend', '<img src="data:," onerror="window.stolen = true">')
    return new Promise(resolve => setTimeout(() => resolve('stolen' in window), 300))
  })).toBe(false)
})
