import type { PageQuery } from './platform/pageStack'
import { gatewayAddress } from './api/request'
import { homePage, pageMetaTable, signInPage, tabPageList, webViewPage } from './config/pages'
import { hideLoading, modal, showLoading, toast } from './platform/dialogs'
import { awaitAnswer, navigateBack, navigateTo, openPages, parseAddress, redirectTo, reLaunch, startPages, switchTab, toAddress, topPage } from './platform/pageStack'
import { decodedText, webAddress } from './platform/webView'
import { useModalStore } from './store/modal'
import { useUserStore } from './store/user'
import { error } from './utils/errorPage'

type Params = Record<string, unknown>
export type Target = string | { url: string, params?: Params }

interface Way {
  redirect?: boolean
  /** A copy goes along apart from the address, where it would be seen and kept: `usePage().record`. */
  record?: unknown
}

function toQuery(params: Params = {}): PageQuery {
  return Object.fromEntries(Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => [key, String(value)]))
}

/** Values reach the page exactly as they stand here: nothing is decoded on the way. */
function splitQuery(text = ''): PageQuery {
  return Object.fromEntries(text.split('&').filter(Boolean).map((pair) => {
    const [key = '', value = ''] = pair.split(/=(.*)/s)
    return [key, value]
  }))
}

/** What a target stands for, without opening it. */
export function resolve(target: Target, params: Params = {}) {
  if (typeof target !== 'string')
    return { path: target.url, query: toQuery(target.params) }
  if (target.startsWith('http'))
    return { path: webViewPage, query: { url: encodeURIComponent(target), ...toQuery(params) } }
  const [path = '', text] = target.split('?')
  return { path, query: { ...splitQuery(text), ...toQuery(params) } }
}

async function offerCertification(content: string, page: string) {
  if (await modal({ title: '温馨提示', content, confirmText: '前往认证', cancelText: '暂不认证' }))
    go(page)
}

/** The first gate that keeps the user out of a page, as the way to pass it. */
function closedGate(path: string, returnTo?: string): (() => void) | undefined {
  const { auth, personalAuth, enterpriseAuth } = pageMetaTable.get(path)?.meta ?? {}
  const user = useUserStore()
  if (auth && !user.isLogin)
    return () => openLogin(returnTo ?? (topPage.value && toAddress(topPage.value)))
  if (personalAuth && !user.isPersonalAuth)
    return () => void offerCertification('实名认证后方可使用更多功能', '/pages/user/auth/human')
  if (enterpriseAuth && !user.isEnterpriseAuth)
    return () => void offerCertification('企业认证后方可使用更多功能', '/pages/user/auth/enterprise')
}

function open(path: string, query: PageQuery, replace: boolean, record?: unknown) {
  if (tabPageList.includes(path))
    switchTab(path, query)
  else if (replace)
    redirectTo(path, query, record)
  else
    navigateTo(path, query, record)
}

/**
 * Nobody can tell right after the start who is certified, nor who has been certified since: a closed gate asks once more.
 * False when nobody answered, or the user has gone on.
 */
async function askProfile() {
  const user = useUserStore()
  const page = topPage.value
  void showLoading()
  await user.updateUserData()
  await hideLoading()
  if (page !== topPage.value)
    return false
  const isKnown = Boolean(user.userInfo.userId)
  if (!isKnown && user.isLogin)
    void toast('网络连接失败，请稍后重试')
  return isKnown
}

/** Opens a screen, or offers the way through the gate that keeps the user out. An open gate holds nobody up. */
async function enter(path: string, query: PageQuery, { redirect = false, record }: Way = {}, returnTo?: string) {
  if (useUserStore().isLogin && closedGate(path) && !await askProfile())
    return
  const passGate = closedGate(path, returnTo)
  if (passGate)
    passGate()
  else
    open(path, query, redirect, record)
}

/**
 * Opens a screen by path, a web address in the web view, or an action ("action:…").
 * What is no registered screen is ignored; a closed gate offers the way through it instead.
 */
export function go(target: Target, params: Params = {}, { redirect, record }: Way = {}) {
  if (typeof target === 'string' && target.startsWith('action:')) {
    if (target.split(':')[1] === 'showShareModal')
      useModalStore().share = true
    return
  }
  const { path, query } = resolve(target, params)
  if (pageMetaTable.has(path))
    void enter(path, query, { redirect, record: record && JSON.parse(JSON.stringify(record)) })
}

/** As `go`, in place of the screen on top. */
export function redirect(target: Target, params?: Params, way?: Way) {
  go(target, params, { ...way, redirect: true })
}

export function back(argument: number | { delta: number } = 1) {
  navigateBack(Math.abs(typeof argument === 'number' ? argument : argument.delta) || 1)
}

/** Ends a piece of work at a screen: the one right below when it is that, else anew in place of the one on top. Who may not see it goes back. */
export function returnTo(path: string, params?: Params) {
  const isKept = useUserStore().userInfo.userId && closedGate(path)
  if (isKept || openPages.at(-2)?.path === path)
    back()
  else
    redirect(path, params)
}

/** One sign-in at a time: several refused requests open it once. */
export function openLogin(returnPath?: string) {
  if (topPage.value?.path !== signInPage)
    navigateTo(signInPage, returnPath ? { redirectUrl: returnPath } : {})
}

/** By path; filled in `src/picks.d.ts`. */
export interface PickAnswers {}
export type PickingScreen = keyof PickAnswers

/**
 * Opens a picking screen and waits for what is chosen there (`answerPick`).
 * Resolves with nothing when the user turns back, or when a gate is closed.
 */
export async function pick<Path extends PickingScreen>(path: Path, params?: Params, way?: Way): Promise<PickAnswers[Path] | undefined> {
  const user = useUserStore()
  // A gate that has to ask who the user is would open the screen when nobody waits for it any more.
  if (user.isLogin && closedGate(path))
    await user.updateUserData()
  const before = topPage.value
  go(path, params, way)
  const picker = topPage.value
  if (!picker || picker === before || picker.path !== path)
    return
  awaitAnswer()
  return new Promise(done => picker.whenClosed.add(() => done(picker.answer as PickAnswers[Path] | undefined)))
}

/** On a picking screen, which it names: hands the choice to the screen that asked and returns to it. */
export function answerPick<Path extends PickingScreen = never>(choice: PickAnswers[Path]) {
  if (topPage.value)
    topPage.value.answer = choice
  back()
}

const signInPages = [signInPage, '/pages/index/login/bindPhone', '/pages/index/register/register', '/pages/index/findpassword/findpassword', '/pages/public/contract-text']
/** Nor does a sign-in end on a foreign page, which would ask for the password again. */
const isReturn = (path: string) => !signInPages.includes(path) && path !== webViewPage

/**
 * Leaves the sign-in for the page that asked for it: that very screen when it is still open
 * below, with its query and input, else the page anew. Nothing stays open for a new user.
 */
export function leaveLogin(returnPath = '', { newUser = false } = {}) {
  const asked = parseAddress(returnPath)
  const target = asked && isReturn(asked.path) ? asked : { path: homePage, query: {} }
  const below = openPages.findLastIndex(page => !signInPages.includes(page.path))
  const closing = openPages.length - 1 - below
  if (newUser)
    reLaunch(homePage)
  // The user turned back while the sign-in was under way.
  else if (!closing)
    return
  else if (openPages[below]?.path === target.path && (!Object.keys(target.query).length || toAddress(openPages[below]) === toAddress(target)))
    return navigateBack(closing)
  else if (closing > 1)
    navigateBack(closing - 1)

  // The way through a closed gate is offered over a screen, not over the sign-in.
  if (closedGate(target.path))
    redirect(homePage)
  go({ url: target.path, params: target.query }, {}, { redirect: !newUser })
}

/** Opens a page of somebody else that the application has not named itself. */
export async function openWebsite(address: string) {
  const website = webAddress(address)
  if (website && await modal({ title: '即将打开外部网页', content: website.href, confirmText: '打开' }))
    go(website.href)
}

/**
 * The road for addresses from the address bar, links and notifications. Anybody can write one: it names what
 * a screen shows. What is to be sent, agreed to or said in the application's name comes as a `record`.
 */
export function openAddress(address: string, record?: unknown) {
  const target = parseAddress(address)
  if (target?.path === webViewPage)
    void openWebsite(decodedText(target.query.url))
  else if (target)
    void enter(target.path, target.query, { record }, address)
}

export function startRouter() {
  startPages(openAddress, path => !closedGate(path))
  if (!gatewayAddress())
    error('EnvError')
}
