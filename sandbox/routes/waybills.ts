/*
 * Lists waybills by transport type and party, and describes the steps that move them along.
 * Accepting leads from waybillStatus 1 to 2, delivering to 3 and completing to 5, which also sets
 * checkStatus to 1 and so opens the audit. Each step builds a change from the waybill and the
 * request body and adds a log entry. The audit is registered separately because it goes by
 * checkStatus and covers bills as well.
 */
import type { Context, Hono } from 'hono'
import type { SampleWaybill } from '../data/waybills'
import { accountOf, dayFromNow, page, userOf } from '../core'
import { bills } from '../data/orders'
import { waybills } from '../data/waybills'
import { records } from '../records'

type Changes = Partial<SampleWaybill>

/**
 * Returns a new array and leaves the waybill's own logs untouched. The entry is signed by party B
 * unless another name is passed.
 */
function logged(waybill: Pick<SampleWaybill, 'logs' | 'accountNamePartb'>, logName: string, remark = '', updateAccountName = waybill.accountNamePartb) {
  return [...waybill.logs, { logName, updateTime: dayFromNow(0), updateAccountName, remark }]
}

/** At its start and its end the waybill comes with the voyage, the cargo as it was loaded, and photos. */
function proved(waybill: SampleWaybill, { attachmentList = [], ...entered }: Changes): Changes {
  // New files are numbered on from the existing ones: with id W1 and two attachments present, the
  // next two become W12 and W13. The merged list comes after the entered fields, so attachments in
  // the body cannot replace it.
  return {
    ...entered,
    attachments: [...waybill.attachments, ...attachmentList.map((file, at) => ({ ...file, id: `${waybill.waybillId}${waybill.attachments.length + at}`, createAccountName: waybill.accountNamePartb }))],
  }
}

/**
 * The fixed fields follow the spread, so a body that carries its own status, time or logs cannot
 * override them.
 */
const start = (waybill: SampleWaybill, body: Changes): Changes => ({ ...proved(waybill, body), waybillStatus: 3, sendTime: dayFromNow(0), logs: logged(waybill, '开始运输') })
/**
 * Setting checkStatus back to 1 lets a rejected waybill be audited again.
 */
const end = (waybill: SampleWaybill, body: Changes): Changes => ({ ...proved(waybill, body), waybillStatus: 5, checkStatus: 1, receiveTime: dayFromNow(0), logs: logged(waybill, '运输完成') })

export default (app: Hono) => {
  // Each path has its own test for a row. Party A's lists compare the issuer, the driver's list
  // the user and the shipowner's list the carrier, where both W and R count.
  const lists: Record<string, (row: SampleWaybill, c: Context) => boolean> = {
    'waybillLand/pagePartA': ({ businessType, issuer }, c) => businessType === 'L' && issuer === accountOf(c)?.accountId,
    'waybillRailway/pagePartA': ({ businessType, issuer }, c) => businessType === 'T' && issuer === accountOf(c)?.accountId,
    'waybillWaterage/oceanPagePartA': ({ businessType, issuer }, c) => businessType === 'W' && issuer === accountOf(c)?.accountId,
    'waybillWaterage/riverPagePartA': ({ businessType, issuer }, c) => businessType === 'R' && issuer === accountOf(c)?.accountId,
    'waybillMain/workOrderWaybillPartA': ({ issuer }, c) => issuer === accountOf(c)?.accountId,
    'waybillLand/getDriverWaybill': ({ businessType, driverUserId }, c) => businessType === 'L' && driverUserId === userOf(c)?.userId,
    'waybillWaterage/getShipownerWaybill': ({ businessType, carrier }, c) => 'WR'.includes(businessType!) && carrier === accountOf(c)?.accountId,
  }
  for (const [path, isListed] of Object.entries(lists))
    app.get(`/order/${path}`, c => c.json(page(c, waybills.filter(row => isListed(row, c)))))

  const keys = ['waybillId', 'waybillNo']
  records(app, waybills, { keys, state: 'waybillStatus' })
    .reads({
      'GET /order/waybillLand/getWaybillLandDetail/:id': waybill => waybill,
      'GET /order/waybillRailway/getWaybillRialWayDetail/:id': waybill => waybill,
      'GET /order/waybillWaterage/getWaybillWaterDetail/:id': waybill => waybill,
      'GET /order/waybillLand/getDriverWaybillDetail/:id': waybill => waybill,
      'GET /order/waybillCargo/:id': waybill => waybill.waybillCargoList,
      'GET /order/waybillPrice/getWaybillPrice/:id': waybill => waybill.workOrderPriceList,
      'GET /order/waybillAttachment/list': waybill => waybill.attachments,
      'GET /order/waybillLog/list': waybill => waybill.logs,
    })
    .steps({
      'POST /order/waybillLand/accept': { from: [1], to: (waybill, { truckno }) => ({ waybillStatus: 2, truckno, logs: logged(waybill, '接单') }) },
      'POST /order/waybillLand/deliver': { from: [2], to: start },
      'POST /order/waybillWaterage/deliver': { from: [2], to: start },
      // A completed transport ends once more when its proof was rejected.
      'POST /order/waybillLand/competed': { from: [3, 5], to: end },
      'POST /order/waybillWaterage/competed': { from: [3, 5], to: end },
    })
  // Passed as a function because a list joined once at registration would miss waybills added
  // later. The joined array holds the same objects, so changes reach the originals.
  records<SampleWaybill | typeof bills[number]>(app, () => [...waybills, ...bills], { keys, state: 'checkStatus' })
    .steps({
      'PUT /order/waybillMain/waybillAudit': {
        from: [1],
        // The decision is compared as text but stored as a number. The text 3 is logged as
        // approval and anything else as rejection, signed by party A.
        to: (waybill, { checkStatus, remark = '' }) => ({
          checkStatus: Number(checkStatus),
          checkRemark: remark,
          logs: logged(waybill, checkStatus === '3' ? '审核通过' : '审核驳回', remark, waybill.accountNameParta),
        }),
      },
    })
}
