/*
 * Handles bulk cargo appointments, kept in one shared array with the newest first. A posted batch
 * is matched with pallet claims and stored whole or not at all; confirming, rejecting and
 * cancelling are declared as steps on the same array. Stored rows hold confirmState as a digit,
 * and answerOf turns it into a letter on the way out.
 */
import type { Context, Hono } from 'hono'
import { accountOf, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { visitLog } from '../data/appointments'
import { bulkAppointment, bulkAppointments } from '../data/bulk'
import { claims } from '../data/pallets'
import { records } from '../records'

type Appointment = ReturnType<typeof bulkAppointment>
const letters: Record<string, string> = { '0': 'U', '1': 'C', '-1': 'J' }
/**
 * Builds a new object, so the stored row keeps its digit, which the steps below write as well.
 */
const answerOf = (row: Appointment) => ({ ...row, confirmState: letters[row.confirmState], appointBulkLogVOList: visitLog(row.status, row.createTime) })

export default (app: Hono) => {
  const path = '/harbor/appoint/bulk'
  // One array serves both sides: accountId picks the bookings an account made, confirmCompId those
  // addressed to it.
  const list = (endpoint: string, own: 'accountId' | 'confirmCompId') => app.get(path + endpoint, (c: Context) => {
    const { data, ...reply } = page(c, bulkAppointments.filter(row => row[own] === accountOf(c)?.accountId))
    return c.json({ ...reply, data: { ...data as object, records: (data as { records: Appointment[] }).records.map(answerOf) } })
  })
  list('/page', 'accountId')
  list('/getConfirmPage', 'confirmCompId')
  app.get(`${path}/getConsignBalance`, (c) => {
    // Derives the weights from the last two digits of the number: 05 gives 550 done, 2450 balance
    // and 2250 left.
    const done = Number(c.req.query('cgno')?.slice(-2)) * 110
    return c.json(ok({ balanceWeight: done, allWeight: 3000 - done, leftWeight: 2800 - done, declarationWeight: 3000 }))
  })
  app.get('/harbor/appoint/bulkLongTremCard/checkLongTermCard', c => c.json(ok(c.req.query('vehicle') === '津C70452')))

  app.post(path, async (c) => {
    const sent: Partial<Appointment & { bulkPalletId: string }>[] = await c.req.json()
    const own = sent.map(({ bulkPalletId }) => claims.find(({ id }) => id === bulkPalletId))
    // One unknown claim refuses the whole batch before anything is stored.
    if (!own.every(Boolean))
      return c.json(refuse('委托不存在'))
    // The spread order matters: generated defaults first, then the sent fields, then those the
    // client may not choose. The length is read before the batch is added, so with 20 rows stored,
    // two new ones end in 50021 and 50022.
    bulkAppointments.unshift(...sent.map((one, at) => ({
      ...bulkAppointment(one.confirmCompCode ? 0 : 2, own[at]!),
      ...one,
      id: idOf(),
      appointNo: `SH2026${50001 + bulkAppointments.length + at}`,
      accountId: accountOf(c)!.accountId,
      confirmCompId: one.confirmCompCode ?? '',
      createUserName: userOf(c)!.name,
      createTime: dayFromNow(0),
    }) as Appointment))
    return c.json(ok())
  })
  // The id pattern accepts digits only, so that words such as page are not taken for an id.
  records(app, bulkAppointments, { keys: ['id', 'appointId'] })
    .steps({
      [`POST ${path}/confirm`]: { from: ['0'], to: { status: '01', confirmState: '1', confirmStatus: '1' } },
      [`POST ${path}/reject`]: { from: ['0'], to: (_, { confirmRemark }) => ({ status: '-1', confirmState: '-1', confirmStatus: '1', confirmRemark }) },
      [`DELETE ${path}/:id{\\d+}`]: { from: ['0', '00', '01'], to: { status: '10', confirmStatus: '1' } },
    })
    .reads({ [`GET ${path}/:id{\\d+}`]: answerOf })
}
