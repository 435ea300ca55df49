/*
 * Serves tally clerks at a harbour: they inspect trucks, bind entrusts to themselves or hand them
 * over, and confirm loads. Trucks, bindings, inspections and confirmations are shared arrays that
 * the handlers change in place. An entrust's wtno links its bindings, inspections and
 * confirmations, while a truck points at the entrust object itself. Voided inspections and
 * cancelled confirmations leave a trace instead of vanishing, so histories and current state have
 * to be read apart.
 */
import type { Context, Hono } from 'hono'
import { dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { bindings, clerks, confirmations, entrusts, handovers, inspection, inspections, trucks, weighings } from '../data/tally'

const path = '/harbor/tallyConfirm'
const boundTo = (c: Context) => bindings.filter(({ username }) => username === userOf(c)?.username)
/**
 * Voided inspections, with markDelete other than '0', don't count towards an entrust.
 */
const inspectedFor = (wtno: string) => inspections.filter(one => one.wtno === wtno && one.markDelete === '0')

/**
 * Describes a truck's load together with the progress of its entrust. The truck must have an
 * entrust, which getConfirmInfo checks beforehand.
 */
function loadOf({ entrust, ...truck }: (typeof trucks)[number]) {
  const { wtno, ship, client, cargo, billNumber, direction, planWeight } = entrust!
  // Compares objects, not numbers, so trucks of one entrust have to share the same entrust object;
  // a copy would fall out of the count. A cancelled confirmation is the empty text and so isn't
  // counted.
  const finished = trucks.filter(one => one.entrust === entrust && one.confirm)
  // Takes a flat 30 per finished truck instead of its weighed load. With a plan of 1000, three
  // finished trucks and an allocWeight of 32, 90 is done, 910 remains, and 878 is the guess once
  // this truck is through.
  const finishWeight = finished.length * 30
  return {
    ...truck,
    consignNo: wtno,
    ship,
    client,
    cargo,
    billNumber,
    consignTypeDisplay: direction,
    ticket: `P26${truck.id}`,
    finishTruckCount: finished.length,
    planWeight,
    finishWeight,
    remainWeight: planWeight - finishWeight,
    guessRemainWeight: planWeight - finishWeight - truck.allocWeight,
    weight: Number((truck.weight2 - truck.weight1).toFixed(1)),
    record1: dayFromNow(-0.04).replace(' ', 'T'),
    record2: dayFromNow(-0.01).replace(' ', 'T'),
  }
}

export default (app: Hono) => {
  // Inspection
  app.get(`${path}/getDidEveRavEnterDoorTruckNoList`, c => c.json(ok(trucks.map(({ truck }) => truck.slice(0, -1)))))
  app.get(`${path}/getPassInfoByVehicle`, (c) => {
    const truck = trucks.find(one => one.truck === c.req.query('vehicle'))
    if (!truck?.entrust)
      return c.json(ok(null))
    // The remainder keeps the first argument between 0 and 4, and the same truck gets the same one
    // each time. Picking the fields by name keeps the rest of the inspection out of the answer.
    const { vehicle, wtno, vessel, voyage, cargo, department, blno, client, remark } = inspection(Number(truck.id) % 5, truck, '', '')
    return c.json(ok({ vehicle, wtno, vessel, voyage, cargo, department, blno, client, remark }))
  })
  app.post(`${path}/addOrUpdateTallyConfirm`, (c) => {
    const truck = trucks.find(one => one.truck === c.req.query('vehicle'))
    if (!truck?.entrust)
      return c.json(refuse('该车辆无放行信息'))
    // Only a valid inspection blocks a new one, so a truck can be inspected again after the
    // earlier record was voided.
    if (inspections.some(one => one.vehicle === truck.truck && one.markDelete === '0'))
      return c.json(refuse('该车辆已查验，请勿重复查验'))
    inspections.unshift(inspection(inspections.length * 7, truck, userOf(c)!.name, dayFromNow(0)))
    return c.json(ok())
  })
  app.get(`${path}/getTallyConfirmPage`, (c) => {
    const entrustNo = c.req.query('entrustNo') ?? ''
    // Voided inspections stay on this page, unlike in the counts of inspectedFor.
    return c.json(page(c, inspections.filter(({ wtno }) => wtno.includes(entrustNo)), 'confirmTimeOne'))
  })
  app.get(`${path}/getTallyConfirmInfoById`, c => c.json(ok(inspections.find(({ id }) => id === c.req.query('id')) ?? null)))
  app.delete(`${path}/deleteTallyConfirm`, (c) => {
    const record = inspections.find(({ id }) => id === c.req.query('id'))
    // An unknown id gives undefined here and is refused just like a record that is already voided.
    if (record?.markDelete !== '0')
      return c.json(refuse('该记录已作废'))
    record.markDelete = '1'
    return c.json(ok())
  })
  app.get(`${path}/countLhWtInfo`, c => c.json(ok(boundTo(c).map(({ wtno }) => ({ text: wtno, sumNum: inspectedFor(wtno).length })))))

  // Entrusts of a clerk
  app.get(`${path}/tallyWtnoBindPage`, c => c.json(page(c, boundTo(c))))
  app.get(`${path}/getUnfinishedConsign`, c => c.json(ok(entrusts.map(({ consign, ship, cargo, wtno }) => ({ consign, consignInfo: `${ship}|${cargo}|${wtno}` })))))
  app.post(`${path}/addConfirmWtBind`, (c) => {
    const { wtno } = c.req.query()
    const entrust = entrusts.find(one => one.wtno === wtno)
    // An entrust belongs to one clerk at a time, whoever asks, so the search goes over all
    // bindings and not just the caller's.
    const holder = bindings.find(one => one.wtno === wtno)
    // The holder decides which message is given: a bound entrust names its clerk, an unknown one
    // is reported as missing.
    if (!entrust || holder)
      return c.json(refuse(holder ? `${wtno}已由${holder.name}绑定` : '委托不存在'))
    const { username, name } = userOf(c)!
    bindings.unshift({ id: idOf(), username, ...entrust, vesselVoyage: entrust.ship, name, createTime: dayFromNow(0) })
    return c.json(ok())
  })
  app.put(`${path}/cancelWtBind`, (c) => {
    const at = bindings.findIndex(({ id }) => id === c.req.query('id'))
    if (at < 0)
      return c.json(refuse('该委托已解绑'))
    bindings.splice(at, 1)
    return c.json(ok())
  })
  app.get(`${path}/selectConfirmUsername`, c => c.json(ok(clerks.filter(({ username }) => username !== userOf(c)?.username))))
  app.post(`${path}/changeConfirmWtBind`, async (c) => {
    const items = await c.req.json<{ id: string, username: string, name: string }[]>()
    const bound = boundTo(c)
    // Checks the whole list before anything changes, so one binding that is gone or belongs to
    // somebody else stops the handover of all.
    if (!items.every(({ id }) => bound.some(one => one.id === id)))
      return c.json(refuse('委托已解绑，请刷新后重试'))
    for (const { id, username, name } of items) {
      const binding = bound.find(one => one.id === id)!
      // Has to come before the assignment below: the record takes the old clerk's name from the
      // binding, which would already be the new one afterwards.
      handovers.unshift({ ...binding, id: idOf(), createUserName: binding.name, name, createTime: dayFromNow(0) })
      // The found binding is the stored object, so this moves the entrust from the old clerk's
      // list to the new one's.
      Object.assign(binding, { username, name })
    }
    return c.json(ok())
  })
  app.get(`${path}/getLhChangeRecord`, (c) => {
    const entrustNo = c.req.query('entrustNo') ?? ''
    return c.json(page(c, handovers.filter(({ wtno }) => wtno.includes(entrustNo))))
  })

  // Loads that were shipped or received
  app.get(`${path}/getUnfinishedTruckByConsign`, c => c.json(ok(trucks.filter(({ entrust }) => entrust?.consign === c.req.query('cosignId')).map(({ truck }) => truck))))
  app.get(`${path}/getConfirmInfo`, (c) => {
    const truck = trucks.find(one => one.truck === c.req.query('truck'))
    return c.json(ok(truck?.entrust ? loadOf(truck) : null))
  })
  // Registers one endpoint for one of two confirmations: 'SG' works on the truck's field confirm,
  // 'JG' on confirm2. The two are independent, but only confirm counts as finished in loadOf.
  const confirm = (endpoint: string, type: 'SG' | 'JG', operateType: 'confirm' | 'cancel') => app.post(path + endpoint, async (c) => {
    const { confirmId } = await c.req.json()
    const truck = trucks.find(({ id }) => id === confirmId)
    const state = operateType === 'confirm' ? '1' : ''
    const key = type === 'SG' ? 'confirm' : 'confirm2'
    // A truck that already has the wanted state is refused, so a confirmation sent twice leaves
    // one entry in the history.
    if (!truck?.entrust || truck[key] === state)
      return c.json(refuse('该车状态已变化，请重新查询'))
    truck[key] = state
    const { wtno: consignNo, billNumber, ship, cargo, client } = truck.entrust
    // Cancelling adds an entry of its own and leaves the earlier one, so the list is a history;
    // the present state is on the truck.
    confirmations[type].unshift({ id: idOf(), truck: truck.truck, operateType, consignNo, billNumber, ship, cargo, client, createUserName: userOf(c)!.name, createTime: dayFromNow(0) })
    return c.json(ok())
  })
  confirm('/didEveRavFhConfirm', 'SG', 'confirm')
  confirm('/didEveRavFhCancel', 'SG', 'cancel')
  confirm('/didEveRavShConfirm', 'JG', 'confirm')
  confirm('/didEveRavShCancel', 'JG', 'cancel')
  const history = (endpoint: string, type: 'SG' | 'JG') => app.get(path + endpoint, (c) => {
    const wtno = c.req.query('wtno') ?? ''
    return c.json(page(c, confirmations[type].filter(({ consignNo }) => consignNo.includes(wtno))))
  })
  history('/getTallyShipPage', 'SG')
  history('/getTallyReceivePage', 'JG')

  // Figures
  app.get(`${path}/retrieveDailyDataRecords`, c => c.json(ok(JSON.stringify(weighings))))
  app.get(`${path}/getSummaryDataInfo`, (c) => {
    const own = boundTo(c).map(({ wtno }) => wtno)
    // Only the exact text 'true' limits the figures to the caller's entrusts; anything else, or
    // nothing, gives all of them.
    const lines = entrusts.filter(({ wtno }) => c.req.query('onlyUser') !== 'true' || own.includes(wtno)).map(({ wtno, ship, billNumber, cargo, planWeight }) => {
      const trips = inspectedFor(wtno)
      // Rounding to one decimal removes the traces of adding fractions, such as 0.1 + 0.2 giving
      // 0.30000000000000004. sumTruckCount lies a fixed 20 above the inspected trucks: 3 become
      // 23.
      return { ship, billNumber, cargo, plan_Weight: planWeight, sumNetWeight: Number(trips.reduce((sum, { netweight }) => sum + netweight, 0).toFixed(1)), truckCount: trips.length, sumTruckCount: trips.length + 20 }
    })
    // The lines go out as JSON text inside the answer, so the client parses the data once more.
    return c.json(ok(JSON.stringify(lines)))
  })
}
