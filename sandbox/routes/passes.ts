/*
 * Handles the papers a company needs to enter the port: routine vehicle passes, long-term cards,
 * commitments, agreements and white lists. Uploaded papers are kept per account, while
 * applications go into shared arrays with the newest first. A card application waits in status '0'
 * until it is approved or withdrawn. Approval also creates an offer that the port order routes
 * list for payment.
 */
import type { Context, Hono } from 'hono'
import type { User } from '../data/users'
import { accountOf, collection, dayFromNow, idOf, ok, refuse, userOf } from '../core'
import { cardApplications, cardFiles, fleetWhiteList, papers, routineFiles, routines, vehicleWhiteList } from '../data/passes'
import { cardOffers } from '../data/portOrders'
import { vehicles } from '../data/vehicles'
import { records } from '../records'
import { registerReview } from './review'

/**
 * Creates the account's record on first use and stores it at once. Callers get the stored object
 * itself, so what they assign to it is kept.
 */
const papersOf = (c: Context) => papers[accountOf(c)?.accountId ?? ''] ??= { agreements: [] }

/**
 * Needs a waiting application for this account. It picks the card with the same test as find
 * below, so the one looked up is the one approved; with several waiting, that is the first in the
 * array.
 */
function approveCard(user: User) {
  const card = cardApplications.find(({ accountId, status }) => accountId === user.accountId && status === '0')!
  card.status = '5'
  cardOffers.unshift({ id: idOf(), accountId: user.accountId, vehicle: card.vehicle, plateColorCode: card.plateColorCode, orderType: 'BC', cardType: 1, mtCompName: card.mtCompName, unitPrice: 100 })
}

export default (app: Hono) => {
  registerReview('LONG_TERM_CARD', {
    find: user => cardApplications.find(({ accountId, status }) => accountId === user.accountId && status === '0'),
    approved: approveCard,
  })

  const path = '/harbor/appoint'
  app.get(`${path}/routine/viewFile`, c => c.json(ok(papersOf(c))))
  app.get(`${path}/routine/appointFile`, c => c.json(ok(routineFiles)))
  app.post(`${path}/routine/uploadFile`, (c) => {
    const { commitmentFile, businessFile } = c.req.query()
    // One file per call: if both are sent, the commitment is stored and the business file is not.
    Object.assign(papersOf(c), commitmentFile ? { imgRoutineCommitment: commitmentFile } : { imgRoutineBusiness: businessFile })
    return c.json(ok())
  })
  app.post(`${path}/routine`, async (c) => {
    const sent = await c.req.json()
    // Plate colour and insurance date are taken from the stored vehicle, so the pass cannot be
    // made without it.
    const vehicle = vehicles.find(({ id }) => id === sent.vehicleId)
    if (!vehicle)
      return c.json(refuse('车辆不存在'))
    // Later spreads win: the first routine fills the gaps, the sent fields replace it, and the
    // values below replace both. On an empty array routines[0] is undefined, which spreads to
    // nothing.
    routines.unshift({
      ...routines[0]!,
      ...sent,
      id: idOf(),
      accountId: accountOf(c)!.accountId,
      attributeType: Number(sent.attributeType),
      plateColorCode: vehicle.plateColorCode,
      markExpired: 0,
      status: 0,
      statusName: '待审核',
      auditRemark: '',
      createUserName: userOf(c)!.name,
      createTime: dayFromNow(0),
      vehicleVO: { insureEnd: vehicle.insureEnd, vehicleCategoryName: sent.vehicleCategoryName },
    })
    return c.json(ok())
  })
  app.delete(`${path}/routine`, (c) => {
    routines.splice(routines.findIndex(({ id }) => id === c.req.query('id')), 1)
    return c.json(ok())
  })
  records(app, routines, { own: ['accountId'] })
    .pages({ [`GET ${path}/routine/page`]: true })
    .reads({ [`GET ${path}/routine/:id`]: one => one })

  collection(app, `${path}/vehicleWhitelist`, vehicleWhiteList)
  collection(app, `${path}/bulkCompWhitelist`, fleetWhiteList)

  const cards = `${path}/bulkLongTremCard`
  app.get(`${cards}/getCommitment`, (c) => {
    const { commitment } = papersOf(c)
    return c.json(commitment ? ok(commitment) : refuse('未上传承诺书'))
  })
  app.post(`${cards}/uploadCommitment`, (c) => {
    papersOf(c).commitment = c.req.query('commitmentFile')
    return c.json(ok())
  })
  app.get(`${cards}/getPortAgreement`, (c) => {
    const code = c.req.query('clientCode')
    return c.json(ok(papersOf(c).agreements.filter(({ clientCode }) => !code || clientCode === code)))
  })
  app.post(`${cards}/uploadDockXy`, async (c) => {
    const agreement = { ...await c.req.json(), createTime: dayFromNow(0) }
    const own = papersOf(c)
    // Keeps one agreement per clientCode. With A and B stored, a new A replaces the old one and
    // goes to the end, giving B, A.
    own.agreements = [...own.agreements.filter(({ clientCode }) => clientCode !== agreement.clientCode), agreement]
    return c.json(ok())
  })
  app.get(`${cards}/getFile`, c => c.json(ok(cardFiles)))
  app.post(cards, async (c) => {
    // Shared by the cards of one request and spread after the sent fields, so a card cannot bring
    // its own status or account. The status is the string '0', which the searches for waiting
    // cards compare strictly.
    const common = { accountId: accountOf(c)!.accountId, status: '0', markDue: 0, markRead: 0, markCard: 0, auditRemark: '', hcAuditUserName: '', hcAuditTime: '', createUserName: userOf(c)!.name, createAccountName: accountOf(c)!.accountName, createTime: dayFromNow(0) }
    for (const card of await c.req.json())
      cardApplications.unshift({ ...card, ...common, id: idOf() })
    return c.json(ok())
  })
  // The digits in the pattern leave words under the same path, such as availableAppoint, to their
  // own routes.
  records(app, cardApplications, { own: ['accountId'] })
    .pages({ [`GET ${cards}/page`]: true })
    .reads({ [`GET ${cards}/:id{\\d+}`]: one => one })
  app.delete(cards, async (c) => {
    const [id] = await c.req.json()
    const card = cardApplications.find(one => one.id === id)
    // Refuses an unknown id too. An approved card has status '5' and can no longer be withdrawn.
    if (card?.status !== '0')
      return c.json(refuse('该申请已进入审核，不能作废'))
    // The withdrawn card stays in the list under its new status.
    card.status = '6'
    return c.json(ok())
  })

  app.get('/harbor/templateManage/:code', c => c.json(ok({ templateUrl: `/harbor/templateFile/${c.req.param('code')}`, templateName: c.req.param('code') === 'guarantee_template' ? '保函模板.txt' : '承诺书模板.txt' })))
  // Gives the same text for every code, whatever templateName the route above has announced.
  app.get('/harbor/templateFile/:code', c => c.text('承诺书\n\n本单位承诺遵守港口车辆进出管理规定。\n\n单位（盖章）：\n'))
}
