/*
 * Seeds a ship owner's bound barges and cargo declarations, and makes new declarations in the same
 * shape. The samples go through declaration() as well, so seeded and later ones draw on a single
 * number series held in this module. A sample names its ship by innerShipId, which has to match an
 * id in boundShips.
 */
import { dayFromNow } from '../core'

type Row = Record<string, any>

const file = (fileName: string) => ({ fileName, fileUrl: `/admin/sys-file/show?fileName=${encodeURIComponent(fileName)}` })

/** Barges that ship owners have bound to themselves. */
export const boundShips: Row[] = [
  ['8101', '汐远驳6', 1800, 0],
  ['8102', '汐远驳9', 2400, 1],
  ['8103', '澜江运21', 1200, 0],
  ['8104', '澜江运35', 3000, 1],
].map(([id, shipName, shipLoad, shipType]) => ({ id, accountId: '2004', shipName, shipLoad, shipType, files: [file('船舶登记证书.jpg')] }))

let lastNumber = 26090
/** A declaration as the gateway keeps it. `auditFlag` is the staff's decision. */
export function declaration(form: Row, accountId = '2004', days = 0): Row {
  // The increment has to come before the id is read: the first sample gets orderNo BG26091 and id
  // 26091.
  const orderNo = `BG${++lastNumber}`
  // A form may replace the id, but owner, order number and creation time come after the spread and
  // win over it.
  return { id: String(lastNumber), ...form, accountId, orderNo, wtno: orderNo, createTime: dayFromNow(days) }
}

/**
 * Samples that set no files of their own share this one array, since a spread copies only the
 * reference.
 */
const usual = { name: '赵船东', phone: '13800000004', agentCompCode: '000', agentCompName: '汐远船务代理', remark: '', wherefrom: '', whereabouts: '', isUseElectricity: 0, electricityTime: '', files: [file('船舶签证.jpg')] }
/**
 * Written oldest first so that numbers rise with time, then reversed to put the newest on top.
 */
export const declarations: Row[] = [
  declaration({ ...usual, innerShipId: '8101', cargoName: '河沙', workType: 1, weight: '1500', wherefrom: '澜江上游码头', auditFlag: '1' }, '2004', -9),
  declaration({ ...usual, innerShipId: '8103', cargoName: '钢卷', workType: 0, weight: '900', whereabouts: '江汐港区', auditFlag: '1', isUseElectricity: 1, electricityTime: dayFromNow(-6, '10:00:00') }, '2004', -7),
  declaration({ ...usual, innerShipId: '8102', cargoName: '空箱', workType: 1, weight: '400', wherefrom: '江汐港区', auditFlag: '-1', files: [] }, '2004', -5),
  declaration({ ...usual, innerShipId: '8101', cargoName: '袋装化肥', workType: 0, weight: '1200', whereabouts: '澜江中游码头', auditFlag: '1' }, '2004', -4),
  declaration({ ...usual, innerShipId: '8104', cargoName: '大豆', workType: 0, weight: '2800', whereabouts: '江汐港区', auditFlag: '1' }, '2004', -2),
  declaration({ ...usual, innerShipId: '8101', cargoName: '河沙', workType: 1, weight: '1600', wherefrom: '澜江上游码头' }, '2004', -1),
].toReversed()
