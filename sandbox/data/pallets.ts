/*
 * Supplies cargo offers, the claims carriers make on them, the drivers sent out for a claim, and
 * separate lists of entrusts, appointments and declarations. Offers come first, because the sample
 * claims copy their fields from one of them, and the dispatches in turn name a claim by id. Copies
 * are taken once: a claim does not follow later changes to its offer.
 */
import { dayFromNow } from '../core'

/**
 * Derived from the function, so a field added to its result is in the type at once. Fields passed
 * through more are not, since that parameter is a bare object.
 */
export type Offer = ReturnType<typeof offer>

/** An offer of cargo by the shipper; carriers claim it with `palletCode`. */
export function offer(id: string, palletType: 'C' | 'S' | 'J', status: number, entrusts: { entrustNo: string, remark?: string, amount?: number, ctnInfo?: string, checkCode?: string }[], more: object = {}) {
  // Type C means containers and sets place, cargo, owner and weight; S and J are both bulk and
  // differ in the cargo name. The id must end in two digits, as they give the age in days: 1003 is
  // three days old, has palletCode 71003 and, being odd, jsflag J. What more holds overrides
  // everything before it.
  const isBox = palletType === 'C'
  // The entrusts are kept as the array passed in, while entrustInfo is text joined once from their
  // numbers. Changing the array later leaves entrustInfo as it was; an empty array gives an empty
  // text.
  return {
    id,
    accountId: '2003',
    palletType,
    palletCode: `7${id}`,
    status,
    zyplaceCode: isBox ? 'HP_NORTH' : 'B_ORE',
    zyplaceName: isBox ? '北港货盘场' : '矿石码头',
    cargoName: isBox ? '汽车配件' : palletType === 'S' ? '铁矿粉' : '钢卷',
    cargoDescribe: '',
    jsflag: Number(id) % 2 ? 'J' : 'S',
    ctnOwner: isBox ? 'BHL' : '',
    ctnInfo: isBox ? '40HQx2;20GPx1' : '',
    palletEntrust: entrusts,
    entrustInfo: entrusts.map(({ entrustNo }) => entrustNo).join(';'),
    contacts: '李经理',
    contactPhone: '13800000003',
    startAreaCode: '130200',
    startAreaName: '唐山市',
    startAddress: '',
    endAreaCode: '120100',
    endAreaName: '天津市',
    endAddress: '',
    deadline: dayFromNow(20, '18:00:00'),
    palletWeight: isBox ? '52' : '3000',
    palletUnit: '吨',
    consignee: '',
    consigneePhone: '',
    remark: '',
    createUserName: '李经理',
    createAccountName: '青螺进出口贸易有限公司',
    createTime: dayFromNow(-Number(id.slice(-2))),
    ...more,
  }
}

/**
 * Positions count here: bulkClaim takes the third offer, so one inserted before it would change
 * all sample claims. The generated offers run from 1006 to 1014, going through statuses 0 to 5 and
 * alternating between bulk and containers.
 */
export const offers = [
  offer('1001', 'C', 0, [{ entrustNo: 'WT7001', remark: '汽车配件出口', amount: 26, ctnInfo: '40HQ×2' }]),
  offer('1002', 'S', 0, [{ entrustNo: 'WT8001', remark: '铁矿粉疏港', amount: 3000 }]),
  offer('1003', 'J', 2, [{ entrustNo: 'WT8002', remark: '钢卷集港', amount: 800 }]),
  offer('1004', 'C', 4, []),
  offer('1005', 'S', 0, [{ entrustNo: 'WT8003', remark: '铁矿粉疏港', amount: 1500 }]),
  ...Array.from({ length: 9 }, (_, at) => offer(String(1006 + at), at % 2 ? 'C' : 'S', at % 6, [{ entrustNo: `WT81${10 + at}`, amount: 100 * (at + 1) }])),
]

/** What the shipper may make offers from. */
export const ownEntrusts = [
  { id: '1', wtNo: 'WT7101', remark: '家具出口', amount: 18, ctnInfo: '40HQ×1', checkCod: '3381' },
  { id: '2', wtNo: 'WT7102', remark: '冷冻水产', amount: 44, ctnInfo: '40RH×2', checkCod: '5520' },
  { id: '3', wtNo: 'WT7103', remark: '机械设备', amount: 60, ctnInfo: '20GP×2;40HQ×1', checkCod: '1904' },
]
/** Somebody else's, by their verification code or their voyage. */
export const foreignEntrusts = [{ id: '9', wtNo: 'WT9001', remark: '棉纱进口', amount: 22, ctnInfo: '40HQ×1', checkCod: '8888', eShipNam: 'HAI HE STAR', voyage: '026E', billNo: 'HHL260001' }]

/**
 * accountId is the claiming account, while palletAccountName is the company that made the offer.
 * Only the first entrust is carried over, and an offer without any, such as 1004, gives an empty
 * entrustNo.
 */
export function claimOf(offer: Offer, accountId: string, id: string) {
  const { palletCode, palletType, cargoName, cargoDescribe, zyplaceName, zyplaceCode, jsflag, createAccountName } = offer
  return { id, accountId, palletId: offer.id, nbwtno: `NB${offer.id}`, palletCode, palletType, entrustNo: offer.palletEntrust[0]?.entrustNo ?? '', cargoName, cargoDescribe, zyplaceName, zyplaceCode, jsflag, palletAccountName: createAccountName, remark: '', createTime: dayFromNow(-2) }
}
/**
 * All of these come from the same offer, so nbwtno is rebuilt from the claim's own id; otherwise
 * each would read NB1003. The change is spread last and may replace any field.
 */
const bulkClaim = (id: string, change: Partial<ReturnType<typeof claimOf>>) => ({ ...claimOf(offers[2]!, '2002', id), nbwtno: `NB${id}`, ...change })
export const claims = [
  bulkClaim('7001', {}),
  bulkClaim('7002', { entrustNo: 'WT8011', cargoName: '铁矿粉', jsflag: 'S', remark: '需苫盖' }),
  bulkClaim('7003', { entrustNo: 'WT8012', cargoName: '焦炭', jsflag: 'S', zyplaceCode: 'B_NORTH', zyplaceName: '北港散货码头' }),
  bulkClaim('7004', { entrustNo: 'WT8013', cargoName: '玉米', jsflag: 'S', zyplaceCode: 'B_GRAIN', zyplaceName: '粮油码头' }),
  bulkClaim('7005', { entrustNo: 'WT8014', cargoName: '水泥熟料', jsflag: 'S', zyplaceCode: '2200', zyplaceName: '潮平散货码头' }),
]
/**
 * Both belong to claim 7001. The cast widens the type so that an empty string may be stored as
 * well. The dates fit the validity: made one day ago and valid for 3 days, they end in two.
 */
export const dispatches = ['刘师傅', '陈师傅'].map((dispatchDriverUserName, at) =>
  ({ id: String(7501 + at), bulkPalletId: '7001', dispatchDriverUserName, validityDays: 3 as number | '', createTime: dayFromNow(-1), deadline: dayFromNow(2), remark: '' }))

/**
 * The order sets which entrust gets which status: index 4 gets 5, and index 6 starts again at 0.
 */
const states = [0, 2, 3, 4, 5, 1]
function entrust(kind: 'container' | 'bulk', at: number) {
  // The kind is part of the id, so container0 and bulk0 stay distinct though both lists count from
  // 0. Index 0, 6 and 12 have no carrier, null rather than an empty text.
  return {
    id: `${kind}${at}`,
    entrustNo: `${kind === 'container' ? 'WTC' : 'WTB'}${5001 + at}`,
    status: states[at % states.length]!,
    zyplace: kind === 'container' ? ['PSA', 'XDF'][at % 2]! : ['B_ORE', 'B_NORTH'][at % 2]!,
    appointCarrierName: at % 6 ? '澜汐顺达车队' : null,
    entrustDescribe: at % 2 ? '汽车配件出口' : '',
    palletId: '1001',
    palletAccountName: '青螺进出口贸易有限公司',
    totalBox: 12,
    alreadyJob: at,
    appointBox: at + 2,
  }
}
export const entrusts = {
  container: Array.from({ length: 13 }, (_, at) => entrust('container', at)),
  bulk: Array.from({ length: 6 }, (_, at) => entrust('bulk', at)),
}
/**
 * The plate grows by 137 each time, from 70315 to 73329 for the last, so plates differ and keep
 * five digits. The status is a text of two digits; comparing it with a number would fail.
 */
export const entrustAppointments = Array.from({ length: 23 }, (_, at) => ({
  id: String(7601 + at),
  vehicle: `津C${70315 + at * 137}`,
  plateColorCode: '2',
  status: ['01', '00', '10'][at % 3]!,
  appointNo: `YY2026${7601 + at}`,
  createAccountName: '澜汐顺达车队',
  createTime: dayFromNow(-at),
}))

const photo = '/admin/sys-file/show?fileName=样本.jpg'
/**
 * One declaration for each audit status, 20 days apart. Only the refused one, -1, has an
 * auditRemark, and all papers show the same sample picture.
 */
export const declarations = [0, 1, 2, -1].map((auditStatus, at) => ({
  id: String(7701 + at),
  applyAccountId: '2002',
  applyAccountName: '澜汐顺达车队',
  contactPhone: '13800000002',
  address: '临港路 18 号',
  certFront: photo,
  certBack: photo,
  licenseFile: photo,
  transLicenseFile: photo,
  remark: '',
  auditStatus,
  markCancel: 0,
  auditRemark: auditStatus === -1 ? '营业执照不清晰' : '',
  createTime: dayFromNow(-at * 20),
}))
