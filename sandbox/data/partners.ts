/*
 * Lists the companies and reference data that port forms choose from: partners, confirming
 * companies, invoice titles, charge types and ports. All of it is built at load, with ids mostly
 * counted up from a position, so new entries belong at the end of a list if existing ids are to
 * stay.
 */
import { dayFromNow } from '../core'

function partner(id: string, partnerAccountName: string, partnerName: string, partnerPhone: string) {
  // The last two digits of the id set the age, six days for each: 6101 is 6 days old and 6105 is
  // 30. They must be digits, or the date cannot be computed. The partner's own account is the id
  // with a 4 before it, here 46101.
  return { id, accountId: '2002', partnerAccountId: `4${id}`, partnerAccountName, partnerName, partnerPhone, licenseNo: `91120116MA0${id}3X8Q`, createTime: dayFromNow(-Number(id.slice(-2)) * 6) }
}

/** Companies that an account works with at the port: carriers, and those who see to invoices. */
export const partners = [
  partner('6101', '澜汐顺达车队', '王调度', '13800000002'),
  partner('6102', '青螺进出口贸易有限公司', '李经理', '13800000003'),
  partner('6103', '雁归通达运输有限公司', '高调度', '13700002001'),
  partner('6104', '沙屿联运车队', '白队长', '13700002002'),
  partner('6105', '望澜湾危化品运输有限公司', '范安全', '13700002003'),
]

/** Companies that confirm appointments. */
export const confirmingCompanies = [
  { accountId: '2005', accountName: '北港集装箱码头' },
  ...['北港散货码头有限公司', '矿石码头作业部', '粮油码头有限公司', '鹤洲油品仓储有限公司', '雁归罐区管理有限公司', '白鹭湾场站', '云帆场站', '沙屿堆场', '港口物资供应公司', '港口工程维护公司', '北港拖轮服务公司', '港区生活服务公司']
    .map((accountName, at) => ({ accountId: String(5101 + at), accountName })),
]

/**
 * An account may have several titles, as 2002 does, so accountId does not single one out; id and
 * invoiceAccountId do. The empty defaults keep both fields typed as strings, because the rows are
 * plain string arrays.
 */
export const invoiceTitles = [
  ['2002', '澜汐顺达车队'],
  ['2002', '澜汐顺达车队鹤洲分公司'],
  ['2002', '雁归通达运输有限公司'],
  ['2003', '青螺进出口贸易有限公司'],
  ['2004', '望澜航运有限公司'],
].map(([accountId = '', invoiceAccountName = ''], at) => ({
  id: String(6301 + at),
  accountId,
  invoiceAccountId: String(4001 + at),
  invoiceAccountName,
  nsrSbh: `91120116MA07${String(41001 + at * 311)}`,
  khBank: '青螺银行鹤洲支行',
  receiptAccount: `62022100${String(31001 + at)}`,
  phone: '022-25780001',
  address: '临港路 18 号',
  access: at % 2,
  recipient: '王会计',
  recipientContact: '13800002001',
  recipientPostcode: '300450',
  recipientAddress: '临港路 18 号 2 楼',
}))

/**
 * Id, code and rate all hang on the position: the first is FM01 at 9%, the next two are at 6%, and
 * the fourth is at 9% again. Padding to two digits keeps the codes sortable as text up to 99.
 */
export const chargeTypes = ['提箱费', '送箱费', '堆存费', '装卸费', '过磅费', '港口设施保安费', '长期卡工本费', '调箱门费', '熏蒸费', '查验移箱费', '停车费', '罐区作业费']
  .map((nameChargeType, at) => ({ id: String(6401 + at), nameChargeType, codeChargeType: `FM${String(at + 1).padStart(2, '0')}`, rate: at % 3 ? '6%' : '9%' }))

/**
 * The ports have no id, so the names must stay distinct.
 */
export const ports = ['澜汐', '望澜', '白鹭湾', '青螺', '沙屿', '星河口', '云帆', '鹤洲', '雁归', '潮平', '东篱', '金沙嘴'].map(name => ({ nodeName: `${name}港`, nodeType: '1' }))
