/*
 * Serves the vehicle appointments of two kinds, `special` and `other`, plus void applications and
 * waste transfers. `cargo` registers the same endpoints for either kind: lists, creation, and the
 * steps and reads that `records` provides. Rows live in shared arrays that are changed in place,
 * so a step taken through one endpoint shows up in the others. Stored states are digits, which
 * `answerOf` translates on the way out.
 */
import type { Context, Hono } from 'hono'
import type { Family } from '../data/appointments'
import { accountOf, collection, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { cargoAppointment, cargoAppointments, visitLog, voidApplications, wasteTransfer, wasteTransfers } from '../data/appointments'
import { confirmingCompanies } from '../data/partners'
import { vehicles } from '../data/vehicles'
import { records } from '../records'

const pastPlaces = [{ zyplaceCode: 'B_ORE', zyplaceName: '矿石码头' }, { zyplaceCode: 'B_NORTH', zyplaceName: '北港散货码头' }]
const confirmLetters: Record<string, string> = { '0': 'U', '1': 'C', '-1': 'J' }

type Appointment = ReturnType<typeof cargoAppointment>
/**
 * Takes both states out of the row and adds them back in the form that screens expect:
 * `confirmState` '1' leaves as 'C', and `releaseState` '0' as `releaseStatus` 'P'. The visit log
 * is derived from status and creation time on request, not stored.
 */
function answerOf({ confirmState, releaseState, ...row }: Appointment) {
  return { ...row, confirmState: confirmLetters[confirmState], releaseStatus: releaseState === '0' ? 'P' : 'R', appointBulkLogVOList: visitLog(row.status, row.createTime) }
}

function cargo(app: Hono, family: Family) {
  const path = `/harbor/appoint/${family}`
  const rows = cargoAppointments[family]
  const list = (endpoint: string, which: (row: Appointment, account?: string) => boolean) => app.get(path + endpoint, (c: Context) => {
    // Filtering and paging work on stored rows, so the conditions below compare digits; the rows
    // of the chosen page are translated afterwards.
    const { data, ...reply } = page(c, rows.filter(row => which(row, accountOf(c)?.accountId)))
    return c.json({ ...reply, data: { ...data as object, records: (data as { records: Appointment[] }).records.map(answerOf) } })
  })
  list('/page', (row, account) => row.accountId === account)
  // The confirming company sees what was addressed to it, not what it created itself.
  list('/confirmPage', (row, account) => row.confirmCompId === account)
  list('/releasePage', (row, account) => row.confirmCompId === account && row.confirmState === '1')
  app.get(`${path}/auditComp/page`, c => c.json(page(c, confirmingCompanies)))
  app.get(`${path}/historyList`, c => c.json(ok(confirmingCompanies.slice(0, 2))))
  app.get(`${path}/historyPlaceList`, c => c.json(ok(pastPlaces)))
  app.post(path, async (c) => {
    const sent = await c.req.json()
    // Later parts win: sample values fill what the form left out, the sent fields replace them,
    // and number, id, owner and time are set here whatever was sent. The number derives from how
    // many rows exist.
    const row = { ...cargoAppointment(family, 0), ...sent, confirmCompId: sent.confirmCompCode, appointNo: cargoAppointment(family, rows.length).appointNo, id: idOf(), accountId: accountOf(c)?.accountId, createTime: dayFromNow(0) }
    rows.unshift(row)
    return c.json(ok(row.id))
  })
  // Comes after the fixed paths above, because Hono tries routes in order of registration and `GET
  // /:id` would otherwise take `/page` for an id.
  return records(app, rows)
    .steps({
      [`POST ${path}/confirm`]: { from: ['0', '00'], to: { status: '01', confirmState: '1', confirmStatus: '1' } },
      [`POST ${path}/refuse`]: { from: ['0', '00'], to: (_, { confirmRemark }) => ({ status: '-1', confirmState: '-1', confirmStatus: '1', confirmRemark }) },
      [`POST ${path}/release`]: { to: { status: '8', releaseState: '1' } },
      [`DELETE ${path}/:id`]: { from: ['0', '00', '01'], to: { status: '10', confirmStatus: '1' } },
    })
    .reads({ [`GET ${path}/confirm/:id`]: answerOf, [`GET ${path}/:id`]: answerOf })
}

export default (app: Hono) => {
  // For both kinds.
  const all = () => [...cargoAppointments.special, ...cargoAppointments.other]
  // `all` is passed as a function, so the joined list is rebuilt per request and includes
  // appointments created since. Its rows are the same objects as in the two arrays, so a departure
  // recorded here is seen there too.
  records(app, all)
    .steps({
      'POST /harbor/appoint/special/departures': { from: ['3', '4', '5', '6', '7', '8'], to: (_, { outHarborTime }) => ({ status: '9', outHarborTime }) },
    })
    .reads({
      'GET /harbor/appoint/special/release/:id': answerOf,
      'GET /harbor/appoint/special/getVehicleInfo': ({ vehicleId }) => vehicles.find(({ id }) => id === vehicleId),
    })

  const apply = '/harbor/appointBulkApply'
  app.get(`${apply}/getVoidApply`, c => c.json(page(c, voidApplications)))
  app.post(`${apply}/insertVoidApply`, async (c) => {
    // A new application starts in state '0' under the user's name, even if the body says
    // otherwise.
    voidApplications.unshift({ ...await c.req.json(), id: idOf(), state: '0', createUserName: userOf(c)!.name, createTime: dayFromNow(0) })
    return c.json(ok())
  })
  collection(app, apply, voidApplications)

  const waste = '/harbor/appointWasteTransfer'
  // Offers the account's own appointments with a status of one digit from 5 to 9; '10', '01' and
  // '-1' do not match.
  app.get('/harbor/appoint/other/getWasteTransferPage', c => c.json(page(c, cargoAppointments.other.filter(({ accountId, status }) => accountId === accountOf(c)?.accountId && /^[5-9]$/.test(status)))))
  app.post(waste, async (c) => {
    const sent = await c.req.json()
    // The transfer takes its defaults from this appointment, so an unknown `appointId` is refused
    // before anything is stored.
    const appointment = cargoAppointments.other.find(({ id }) => id === sent.appointId)
    if (!appointment)
      return c.json(refuse('预约不存在'))
    wasteTransfers.unshift({ ...wasteTransfer(0, appointment), ...sent, id: idOf(), createTime: dayFromNow(0) })
    return c.json(ok())
  })
  collection(app, waste, wasteTransfers)

  // Registered after the endpoints above, since the `GET /:id` of each kind would otherwise catch
  // `special/getVehicleInfo` and `other/getWasteTransferPage`.
  cargo(app, 'special')
  cargo(app, 'other')

  // What forms of container and bulk appointments offer from the past.
  app.get('/harbor/appoint/container/getAppointPlace', c => c.json(ok(['PSA', 'XDF'])))
  app.get('/harbor/appoint/bulk/getBulkQualifieyPage', c => c.json(page(c, confirmingCompanies)))
  // The second and third company, where the cargo kinds offer the first two.
  app.get('/harbor/appoint/bulk/historyCompList', c => c.json(ok(confirmingCompanies.slice(1, 3))))
  app.get('/harbor/appoint/bulk/historyPlaceList', c => c.json(ok(pastPlaces)))
}
