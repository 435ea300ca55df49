/*
 * Runs container appointments from booking to gate, on arrays shared with the rest of the sandbox.
 * A booking starts at 00 (waiting for the terminal), 05 (waiting for payment) or 01 (good).
 * Confirmation or payment leads to 01, the gate to 02 and then 03, cancelling to 04 and rejection
 * to 10. These changes go through move, which keeps the log in step with the status. Door
 * turnings, weights and fee refunds hang on the same appointments and find them by id or number.
 */
import type { Hono } from 'hono'
import type { Appointment } from '../data/containers'
import { accountOf, dayFromNow, idOf, ok, page, refuse, userOf } from '../core'
import { bookingOrder, containerAppointments, contracts, entrustNumbers, gateRecords, refundResults, refunds, typesInWords } from '../data/containers'
import { portOrders } from '../data/portOrders'
import { records } from '../records'

/**
 * Accepts the internal id or the appointment number, since the endpoints send either. A missing
 * value becomes the text "undefined" and matches nothing.
 */
const find = (id: unknown) => containerAppointments.find(one => [one.id, one.appointNo].includes(String(id)))

/**
 * Change a status only through here, so that the update time and the log, newest first, agree with
 * it.
 */
function move(one: Appointment, status: string) {
  const time = dayFromNow(0)
  Object.assign(one, { status, updateTime: time })
  one.logVOList!.unshift({ status, createTime: time })
}

/** How a terminal answers a booking: some confirm it, one wants to be paid first. */
const firstStatus: Record<string, string> = { PSA: '00', LYGKY: '00', XDF: '05' }

/** A booked operation has one or two boxes; the appointment keeps them one by one. */
function boxesOf(operation: Record<string, any>, zyplace: string) {
  const { zyType, entrustNo, verCode, billno, markFoodBox, ctnNum, amount } = operation
  // Reads the numbered fields: a ctnNum of 2 takes ctnNo1 and ctnNo2. Only the first box carries
  // the amount, so an operation priced at 100 with two boxes still adds up to 100.
  return [1, 2].slice(0, ctnNum).map(at => ({
    id: idOf(),
    zyType,
    entrustNo,
    verCode,
    billno,
    markFoodBox,
    zyplace,
    amount: at === 1 ? amount : undefined,
    ctnNo: operation[`ctnNo${at}`],
    ctnType: operation[`ctnType${at}`],
    ctnWeight: operation[`ctnWeight${at}`],
    ctnTrade: operation[`ctnTrade${at}`],
    ctnOwn: operation[`ctnOwn${at}`],
  }))
}

const marks: Record<string, string> = { U: '0', C: '1', J: '-1' }
/**
 * Gives one row for each box of an appointment that has a confirmation mark. Appointment 7 with
 * boxes 1 and 2 yields the ids 7-1 and 7-2, while appointId and detailId keep the parts that
 * confirm and reject ask for.
 */
const confirmable = () => containerAppointments.flatMap(one => one.markConfirm ? one.detailVOList!.map(({ id, entrustNo }) => ({ ...one, id: `${one.id}-${id}`, appointId: one.id, detailId: id, appointTime: one.createTime, entrustNo, confirmState: marks[one.markConfirm!] })) : [])

const turnings: Record<string, any>[] = []

export default (app: Hono) => {
  const path = '/harbor/appoint/container'
  // A payment makes the booking good.
  app.use(`${path}/*`, async (_, next) => {
    // Runs before the handlers below, so they already see a paid booking as 01. It can notice the
    // payment because the appointment holds the same order object that was put into portOrders.
    containerAppointments.filter(({ status, orderMainVO }) => status === '05' && orderMainVO?.orderStatus === '1').forEach(one => move(one, '01'))
    await next()
  })

  app.get(`${path}/getAppointEntrustNo`, c => c.json(ok(c.req.query('zyPlace') === 'XYT' ? [] : entrustNumbers)))
  for (const [endpoint, key] of [['queryContractInfo', 'entrustNo'], ['queryContractInfo2', 'billno']] as const) {
    app.get(`${path}/${endpoint}`, (c) => {
      // Both endpoints match either number; they differ only in the name of the query field.
      const found = contracts.find(one => [one.contractno, one.billno].includes(c.req.query(key)!))
      return c.json(found ? ok({ data: JSON.stringify(found) }) : refuse('未查询到委托信息'))
    })
  }
  app.get(`${path}/getCabinOrderInfo`, (c) => {
    const found = contracts.find(({ box }) => [c.req.query('ctnNo1'), c.req.query('ctnNo2')].includes(box))
    // An unknown box gives an empty text and no refusal.
    return c.json(ok(found ? JSON.stringify(found) : ''))
  })
  // 60 for each box and a flat 20 for food boxes: two food boxes cost 140.
  app.get(`${path}/appointCharging`, c => c.json(ok(60 * Number(c.req.query('ctnnum')) + (c.req.query('isfoodbox') === '1' ? 20 : 0))))

  app.post(path, async (c) => {
    const { appointContainerDetails, ...booking } = await c.req.json()
    // Blocks a second booking of the same truck at the same terminal while one from today is
    // unconfirmed. The times are compared as text.
    if (containerAppointments.some(({ vehicle, zyplace, status, createTime }) => vehicle === booking.vehicle && zyplace === booking.zyplace && status === '00' && createTime >= dayFromNow(0, '00:00:00')))
      return c.json(refuse('该车辆今日在此码头已有待确认的预约'))
    // A terminal that is not listed takes the booking at once.
    const status = firstStatus[booking.zyplace] ?? '01'
    const detailVOList = appointContainerDetails.flatMap((one: object) => boxesOf(one, booking.zyplace))
    const id = idOf()
    const createTime = dayFromNow(0)
    const price = status === '05' ? 120 : 0
    // Only a booking that waits for payment gets an order; its number is built from the end of the
    // appointment's id.
    const order = price ? bookingOrder(id.slice(-8), accountOf(c)!.accountId, price, '0') : undefined
    if (order)
      portOrders.unshift(order)
    const createUserName = userOf(c)?.name ?? ''
    // The sent fields come first so that the computed ones win. The amount is the fixed price or,
    // without one, the sum over the boxes. A box with a number sets tzflag to 1 until its weight
    // is recorded.
    containerAppointments.unshift({
      ...booking,
      id,
      appointNo: `JZX${id.slice(-10)}`,
      accountId: accountOf(c)?.accountId,
      status,
      markConfirm: status === '00' ? 'U' : undefined,
      zyTypeList: typesInWords(detailVOList),
      amount: price || detailVOList.reduce((sum: number, { amount }: { amount?: number }) => sum + Number(amount ?? 0), 0),
      glyhType: Number(booking.glyhType),
      applyGkyh: Number(booking.glyhType) ? 1 : 0,
      tzflag: detailVOList.some(({ ctnNo }: { ctnNo?: string }) => ctnNo) ? '1' : '0',
      tkflag: '1',
      createUserName,
      createTime,
      updateTime: createTime,
      logVOList: [{ status, createTime }],
      detailVOList,
      inoutVOList: [],
      orderMainVO: order ?? null,
      orderRefundVOList: [],
    })
    // The client needs the order number to pay; the list is empty when nothing is due.
    return c.json(ok({ orderNoList: order ? [order.orderNo] : [] }, status === '00' ? '预约成功，请等待码头确认' : '预约成功'))
  })

  app.get(`${path}/confirm/page`, c => c.json(page(c, confirmable(), 'appointTime')))
  for (const [endpoint, markConfirm, status] of [['confirm', 'C', '01'], ['reject', 'J', '10']] as const) {
    app.post(`${path}/${endpoint}`, (c) => {
      const one = find(c.req.query('appointId'))
      // The box only has to belong to the appointment. The decision covers the appointment as a
      // whole, so its other rows change too, and a second answer is refused because the status is
      // no longer 00.
      if (one?.status !== '00' || !one.detailVOList!.some(({ id }) => id === c.req.query('detailId')))
        return c.json(refuse('该预约已处理，请刷新'))
      one.markConfirm = markConfirm
      move(one, status)
      return c.json(ok())
    })
  }

  app.get(`${path}/obtainOrderCtno`, c => c.json(ok(find(c.req.query('appointId'))?.detailVOList?.filter(({ ctnNo }) => ctnNo))))
  app.get(`${path}/unitTurningQuery`, c => c.json(ok(JSON.stringify(turnings.filter(({ appointId }) => appointId === c.req.query('appointId'))))))
  app.post(`${path}/unitTurningApply`, async (c) => {
    const turning = await c.req.json()
    // A box can have one open request across all appointments, which is why cancelling needs only
    // its number.
    if (turnings.some(({ unitNo }) => unitNo === turning.unitNo))
      return c.json(refuse('该箱已申请调箱门'))
    turnings.push(turning)
    return c.json(ok())
  })
  app.post(`${path}/unitTurningCancel`, async (c) => {
    const { unitNo } = await c.req.json()
    const at = turnings.findIndex(one => one.unitNo === unitNo)
    // Without this check, splice would take -1 as the last entry and remove another box's request.
    if (at < 0)
      return c.json(refuse('该箱没有调箱门申请'))
    turnings.splice(at, 1)
    return c.json(ok())
  })
  app.post(`${path}/recordCtnWeight`, async (c) => {
    const { orderno, ctnInfos } = await c.req.json()
    const one = find(orderno)
    if (!one)
      return c.json(refuse('预约不存在'))
    // Each number sent must belong to a box of this appointment, as the lookup has no fallback.
    for (const { ctnno, weight } of ctnInfos)
      one.detailVOList!.find(({ ctnNo }) => ctnNo === ctnno)!.ctnWeight = weight
    one.tzflag = '0'
    return c.json(ok())
  })
  // Splits the type after two characters, so 40HQ becomes 40 and HQ. The positions count up from
  // B12-03-2, and only the first box carries a note.
  app.get(`${path}/getZyGuide`, c => c.json(ok(find(c.req.query('appointNo'))?.detailVOList?.map(({ zyType, ctnNo, ctnType = '', entrustNo }, at) => ({
    workTypeName: typesInWords([{ zyType }]),
    unitNo: ctnNo,
    unitOperatorCode: 'HCX',
    unitSizeCode: ctnType.slice(0, 2),
    unitTypeCode: ctnType.slice(2),
    orderNo: entrustNo,
    unitPosition: `B${12 + at}-0${3 + at}-2`,
    notes: at ? '' : '走3号通道',
    printTime: dayFromNow(0),
  })))))

  records(app, containerAppointments, { own: ['accountId'] })
    .pages({ [`GET ${path}/page`]: true })
    .reads({ [`GET ${path}/:id{\\d+}`]: one => one })
  app.delete(`${path}/:id`, (c) => {
    const one = find(c.req.param('id'))
    // Cancelling is possible only before the truck has entered; finished, rejected and cancelled
    // appointments are refused as well.
    if (!one || !['00', '01', '05'].includes(one.status))
      return c.json(refuse('车辆已进港，不能作废'))
    move(one, '04')
    return c.json(ok())
  })

  // The terminal's gate: a truck drives in, then out.
  app.post('/sandbox/gate', async (c) => {
    const one = find((await c.req.json()).appointNo)
    // A good booking drives in and anything else counts as driving out; the next check then leaves
    // only 02 for that.
    const way = one?.status === '01' ? 'I' : 'O'
    if (!one || !['01', '02'].includes(one.status))
      return c.json(refuse('There is no such truck at the gate'))
    one.inoutVOList!.push(...gateRecords(one, way))
    move(one, way === 'I' ? '02' : '03')
    return c.json(ok(one))
  })

  const refundPath = '/harbor/appoint/glyhRefundApply'
  app.get(`${refundPath}/getGlyhInfo`, (c) => {
    const one = find(c.req.query('appointNo'))
    const way = c.req.query('inOut') === '1' ? 'in' : 'out'
    // The entry can be claimed once the truck is inside or has left, the exit only after it has
    // left. An appointment with glyhType 0 gets null.
    if (!one?.glyhType || !(way === 'in' ? ['02', '03'] : ['03']).includes(one.status))
      return c.json(ok(null))
    const [first, second] = one.detailVOList!
    const picture = (what: string) => `/admin/sys-file/show?fileName=${what}.jpg`
    return c.json(ok({
      glyhType: one.glyhType,
      gateTime: one.updateTime,
      gateName: way === 'in' ? '港城东入口3道' : '港城东出口2道',
      container1: first?.ctnNo,
      container1Size: first?.ctnType,
      container2: second?.ctnNo,
      container2Size: second?.ctnType,
      truckPic: picture(one.vehicle),
      container1Pic: first?.ctnNo && picture(first.ctnNo),
      container2Pic: second?.ctnNo && picture(second.ctnNo),
      tailTruckPic: '',
    }))
  })
  records(app, refunds, { own: ['accountId'] })
    .pages({ [`GET ${refundPath}/page`]: true })
    .reads({ [`GET ${refundPath}/:id`]: one => one })
  app.post(refundPath, async (c) => {
    const claim = await c.req.json()
    // One claim for each appointment and first box.
    if (refunds.some(({ appointNo, c1No }) => appointNo === claim.appointNo && c1No === claim.c1No))
      return c.json(refuse('该箱已申请退费'))
    // Spreading an empty or missing c2No adds nothing, so a claim for one box has no audits for a
    // second.
    const audits = { c1StationAudit: 0, c1WharfAudit: 0, ...claim.c2No && { c2StationAudit: 0, c2WharfAudit: 0 } }
    // The audits follow the claim, so those set here start at 0 whatever was sent.
    refunds.unshift({ ...claim, ...audits, id: idOf(), accountId: accountOf(c)?.accountId, glyhType: Number(claim.glyhType), createAccountName: userOf(c)?.name, createTime: dayFromNow(0) })
    return c.json(ok())
  })
  app.get('/harbor/appoint/glyhRefundApplyResult/page', c => c.json(page(c, refundResults.map(one => ({ ...one, ctnNo: `${one.ctn1No} ${one.ctn2No}` })), 'exitTime')))
}
