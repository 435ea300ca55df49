/*
 * Runs the trade in pallet offers: accounts publish them, carriers claim them and send drivers,
 * and entrusts can be looked up along the way. An offer's status guards the flow, since it can be
 * claimed or edited only while it is 0. Claims and dispatches are separate arrays that point back
 * by id. Qualification declarations follow a similar pattern with a state field of their own.
 */
import type { Hono } from 'hono'
import { accountOf, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { claimOf, claims, declarations, dispatches, entrustAppointments, entrusts, foreignEntrusts, offer, offers, ownEntrusts } from '../data/pallets'
import { users } from '../data/users'
import { records } from '../records'

export default (app: Hono) => {
  const path = '/harbor/appoint/pallet'
  // Looks for the text in number and remark joined together; without wtType the empty search text
  // matches every entrust.
  app.get(`${path}/getMyWtInfo`, c => c.json(ok(ownEntrusts.filter(({ wtNo, remark }) => (wtNo + remark).includes(c.req.query('wtType') ?? '')))))
  app.get(`${path}/getWtInfoByVerCode`, (c) => {
    const { wtNo, wtCode } = c.req.query()
    const found = [...ownEntrusts, ...foreignEntrusts].find(one => one.wtNo === wtNo && one.checkCod === wtCode)
    return c.json(found ? ok(found) : refuse('未查询到该委托'))
  })
  app.get(`${path}/getWtInfoByVoyage`, (c) => {
    const { wtNo, eShipNam, voyage, billNo } = c.req.query()
    // All four values must match exactly, and only foreign entrusts are searched.
    const found = foreignEntrusts.find(one => one.wtNo === wtNo && one.eShipNam === eShipNam && one.voyage === voyage && one.billNo === billNo)
    return c.json(found ? ok(found) : refuse('未查询到该委托'))
  })

  // Carriers claim offers, and send drivers for them.
  const ownClaims = (account?: string) => claims.filter(({ accountId }) => accountId === account)
  app.get(`${path}/claim/getEntrustPage`, c => c.json(page(c, ownClaims(accountOf(c)?.accountId))))
  // Who is sent for one books for it, too.
  app.get(`${path}/claim/page`, (c) => {
    // A dispatch holds the driver's user name and no account, so the name is what links a user to
    // it.
    const sent = dispatches.filter(({ dispatchDriverUserName }) => dispatchDriverUserName === userOf(c)?.name)
    return c.json(page(c, claims.filter(({ id, accountId }) => accountId === accountOf(c)?.accountId || sent.some(({ bulkPalletId }) => bulkPalletId === id))))
  })
  app.get(`${path}/claim/getEntrustInfo`, (c) => {
    const { entrustNo, palletCode } = c.req.query()
    const found = offers.find(one => one.palletCode === palletCode && one.palletEntrust.some(entrust => entrust.entrustNo === entrustNo))
    if (!found)
      return c.json(refuse(''))
    // Looks at the visitor's own claims, so an offer claimed by another account still reports
    // claimStatus 0.
    const isClaimed = ownClaims(accountOf(c)?.accountId).some(({ palletId }) => palletId === found.id)
    return c.json(ok({ palletMainVO: found, bulkPalletVO: null, claimStatus: isClaimed ? 1 : 0 }))
  })
  app.post(`${path}/claim`, async (c) => {
    const { palletId } = await c.req.json()
    const found = offers.find(({ id }) => id === palletId)
    // Covers an unknown palletId as well, since undefined is not 0 either.
    if (found?.status !== 0)
      return c.json(refuse('该货盘已被认领或关闭'))
    // Nothing is awaited between the check and this line, so two requests for one offer cannot
    // both pass: the second one finds status 2.
    found.status = 2
    claims.unshift(claimOf(found, accountOf(c)!.accountId, idOf()))
    return c.json(ok())
  })
  app.get(`${path}/dispatch/getDispatchPage`, c => c.json(page(c, dispatches)))
  app.post(`${path}/dispatch`, async (c) => {
    const { bulkPalletId, dispatchList } = await c.req.json()
    // Makes one dispatch per driver, newest first. With validityDays 3 the deadline is
    // dayFromNow(3); without it the deadline stays empty.
    for (const { dispatchDriverUserName, validityDays = '', remark = '' } of dispatchList)
      dispatches.unshift({ id: idOf(), bulkPalletId, dispatchDriverUserName, validityDays, remark, createTime: dayFromNow(0), deadline: validityDays && dayFromNow(validityDays) })
    return c.json(ok())
  })
  app.delete(`${path}/dispatch/:id`, (c) => {
    dispatches.splice(dispatches.findIndex(({ id }) => id === c.req.param('id')), 1)
    return c.json(ok())
  })

  // Turns what the form sends into the shape offers are kept in. Three 20GP and one 40HQ become
  // "20GPx3;40HQx1", and entrustDescribe becomes remark. The list must end up in palletEntrust,
  // because getEntrustInfo searches there.
  const stored = ({ palletEntrusts, ctnInfoList, ...sent }: any) => ({
    ...sent,
    ctnInfo: ctnInfoList.map(({ ctnType, ctnNum }: any) => `${ctnType}x${ctnNum}`).join(';'),
    palletEntrust: palletEntrusts.map(({ entrustDescribe, ...entrust }: any) => ({ ...entrust, remark: entrustDescribe })),
    entrustInfo: palletEntrusts.map(({ entrustNo }: any) => entrustNo).join(';'),
  })
  app.post(path, async (c) => {
    // The fields after the spread win over sent ones of the same name, so id, account and creator
    // come from the server. With 12 offers stored, the first argument is "2012".
    offers.unshift(offer(String(2000 + offers.length), 'C', 0, [], { ...stored(await c.req.json()), id: idOf().slice(-6), accountId: accountOf(c)!.accountId, createUserName: userOf(c)!.name, createAccountName: accountOf(c)!.accountName, createTime: dayFromNow(0) }))
    return c.json(ok())
  })
  app.put(path, async (c) => {
    const sent = await c.req.json()
    const found = offers.find(({ id }) => id === sent.id)
    if (found?.status !== 0)
      return c.json(refuse('该货盘已被认领，不能修改'))
    // Changes the stored object in place; fields that were not sent keep their values.
    Object.assign(found, stored(sent))
    return c.json(ok())
  })
  // Deleting an offer sets its status to 1 and leaves it in the array.
  records(app, offers, { own: ['accountId'] })
    .pages({ [`GET ${path}/page`]: true })
    .reads({ [`GET ${path}/:id`]: one => one })
    .steps({ [`DELETE ${path}/:id`]: { from: [0, 4, 5], to: { status: 1 } } })

  for (const kind of ['container', 'bulk'] as const) {
    app.get(`/harbor/appoint/${kind}/getEntrustPage`, c => c.json(page(c, entrusts[kind])))
    app.get(`/harbor/appoint/${kind}/getEntrustDetailPage`, c => c.json(page(c, entrustAppointments)))
  }

  const apply = '/harbor/appointBulkQualifiedApply'
  // The state is read from auditStatus here, not from status. Asking to cancel leads from 2 back
  // to 0, and markCancel 1 then tells the declaration from a newly saved one, which starts with 0.
  records(app, declarations, { state: 'auditStatus', own: ['applyAccountId'] })
    .pages({ [`GET ${apply}/page`]: true })
    .reads({ [`GET ${apply}/:id`]: one => one })
    .steps({
      [`PUT ${apply}/update`]: { from: [0], to: (_, sent) => sent },
      [`POST ${apply}/cancellationApply`]: { from: [2], to: { markCancel: 1, auditStatus: 0 } },
    })
  app.post(`${apply}/save`, async (c) => {
    declarations.unshift({ ...await c.req.json(), id: idOf(), auditStatus: 0, markCancel: 0, auditRemark: '', createTime: dayFromNow(0) })
    return c.json(ok())
  })
  app.delete(`${apply}/:id`, (c) => {
    declarations.splice(declarations.findIndex(({ id }) => id === c.req.param('id')), 1)
    return c.json(ok())
  })
  // Accounts of a type other than C get a null company. The licence file is borrowed from the
  // newest declaration, if there is one.
  app.get('/admin/sysCompany/getCompanyInfo', c => c.json(ok({ sysCompany: accountOf(c)?.accountType === 'C' ? { licenseAddress: '临港路 18 号', licenseFile: declarations[0]?.licenseFile } : null })))
  app.get('/admin/account/getAccountInfo', (c) => {
    // The first test keeps accounts without a name from matching a request that sends no name.
    const found = users.flatMap(({ accounts }) => accounts).find(({ accountName }) => accountName && accountName === c.req.query('accountName'))
    return c.json(ok(found && { id: found.accountId, licenseNo: `91120116MA${found.compId}` }))
  })
}
