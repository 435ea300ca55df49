/*
 * Builds the menu of functions that an account may open in the sandbox. The account's type, id and
 * qualifications are first turned into a set of kinds, and then a fixed table of sections is
 * filtered: an entry stays when one of its own kinds is in that set, and a section stays when at
 * least one entry is left. The table itself is only read, and each call returns new objects, so
 * callers can change a menu without touching the next one. The order of the table is the order of
 * the menu.
 */
import type { Account } from './users'

/** Who works with a function; "all" is everybody. */
type Kind = 'all' | 'company' | 'driver' | 'fleet' | 'shipper' | 'shipOwner' | 'terminal' | 'tally'

/**
 * The last element holds one or more kinds parted by single spaces, as in 'fleet shipper'. It is
 * typed as a plain string, so the compiler doesn't check its words against Kind; a word that
 * kindsOf never yields matches no account. The path may be empty, and is then passed on as it is.
 */
type Entry = [name: string, icon: string, path: string, kinds: string]

/**
 * To let another kind see an entry, add its word to the last string; nothing else has to change.
 * The code of a section ends up as the path of that section in the menu, while the second element
 * of an entry is an icon name that iconOf completes.
 */
const sections: [name: string, code: string, entries: Entry[]][] = [
  ['运输作业', 'transport', [
    ['扫码接单', 'saomajiedan', '', 'driver'],
    ['运单列表', 'gongluyundan', '/pages/driver/index', 'driver'],
    ['水路运单', 'sea', '/pages/driver/shipIndex', 'shipOwner'],
    ['我的任务', 'task', '/pages/haiHeTransport/index', 'shipOwner'],
    ['派工单列表', 'dispatch', '/pages/business/workOrder/list_dispatching', 'shipper'],
    ['接工单列表', 'dispatch', '/pages/index/app/driver/list_dispatching', 'fleet shipOwner'],
    ['公路运单', 'gongluyundan', '/pages/business/wayBill/list_highway_waybill', 'fleet shipper'],
    ['铁路运单', 'railway', '/pages/business/wayBill/list_railway_waybill', 'shipper'],
    ['海运运单', 'sea', '/pages/business/wayBill/list_sea_waybill', 'shipOwner shipper'],
    ['内河运单', 'river', '/pages/business/wayBill/list_river_waybill', 'shipOwner shipper'],
  ]],
  ['运力管理', 'capacity', [
    ['车辆管理', 'common-cheliangguanli', '/pages/index/app/driver/list_vehiclemanagement', 'driver fleet'],
    ['司机管理', 'common-sijiguanli', '/pages/index/app/driverManagement/list', 'fleet'],
    ['船舶管理', 'anchor', '/pages/index/app/driver/list_shipmanagement', 'shipOwner'],
    ['载具管理', 'shorthaul', '/pages/index/app/driver/transportenter', 'driver'],
  ]],
  ['云配货', 'market', [
    ['云配货', 'common-yunpeihuo', '/pages/market/index', 'driver fleet shipper shipOwner'],
    ['我的货源', 'cargo', '/pages/market/goods/my_goods', 'shipper'],
    ['我的运力', 'shorthaul', '/pages/market/transport/my_transport', 'driver fleet shipOwner'],
    ['我的抢单', 'quote', '/pages/market/order/myQuote', 'driver fleet shipOwner'],
    ['路径规划', 'route', '/pages/query/search', 'shipper fleet'],
    ['路径规划订单', 'records', '/pages/business/order/route_transport_list', 'shipper fleet'],
  ]],
  ['商家服务', 'business', [
    ['运输类订单', 'order', '/pages/business/order/transport_list', 'fleet shipper shipOwner'],
    ['服务类订单', 'records', '/pages/business/order/service_list', 'fleet shipper terminal'],
    ['分订单列表', 'suborder', '/pages/business/subOrder/subOrder', 'fleet shipper shipOwner'],
    ['交易评价', 'review', '/pages/business/rev/shop-rev', 'fleet shipper shipOwner terminal'],
    ['客户管理', 'customer', '/pages/user/customer/list', 'fleet shipper shipOwner'],
  ]],
  ['短倒运输', 'shortHaul', [
    ['短倒接单', 'shorthaul', '/pages/shortHaul/dispatch/index', 'driver'],
    ['我的短倒运单', 'statistics', '/pages/shortHaul/staticsToDriver/index', 'driver'],
    ['短倒订单', 'order', '/pages/shortHaul/order/index', 'fleet'],
    ['短倒车辆', 'common-cheliangguanli', '/pages/shortHaul/vehicle/index', 'fleet'],
    ['短倒运输明细', 'records', '/pages/shortHaul/waybill/index', 'fleet'],
    ['短倒统计', 'statistics', '/pages/shortHaul/statics/index', 'fleet'],
  ]],
  ['港口预约', 'port', [
    ['集装箱预约', 'container', '/pages/portService/container/index', 'driver fleet shipper'],
    ['散货预约', 'bulk', '/pages/portService/bulk/index', 'driver fleet'],
    ['特种货运预约', 'special', '/pages/portService/special/list', 'driver fleet'],
    ['其他货运预约', 'cargo', '/pages/portService/other/list', 'driver fleet'],
    ['事务车辆预约', 'appointment', '/pages/portService/routine/appoint', 'driver fleet'],
    ['长期卡申领', 'card', '/pages/portService/longTermCard/index', 'driver fleet'],
    ['长期卡申购', 'card', '/pages/portService/longTermCard/buyList', 'driver fleet'],
    ['资质申报', 'common-yewuzizhi', '/pages/portService/qualification/index', 'fleet'],
    ['高速优惠退费', 'highway', '/pages/portService/highway/index', 'driver fleet'],
    ['高速核实情况', 'inspection', '/pages/portService/highway/verify', 'fleet'],
    ['预约委托', 'entrust', '/pages/portService/entrust/index', 'fleet shipper'],
    ['我的货盘', 'pallet', '/pages/portService/pallet/my', 'shipper'],
    ['货盘认领', 'pallet', '/pages/portService/pallet/claim', 'fleet'],
    ['废料转运', 'waste', '/pages/portService/wasterTransfer/index', 'fleet'],
    ['港口订单', 'order', '/pages/portService/order/index', 'driver fleet shipper'],
    ['开票管理', 'bill', '/pages/portService/invoice/index', 'fleet shipper'],
    ['开票申请', 'enter', '/pages/portService/invoice/applyList', 'fleet shipper'],
    ['客户关系', 'customer', '/pages/portService/custom/index', 'fleet shipper terminal'],
  ]],
  ['码头作业', 'terminal', [
    ['集装箱预约确认', 'container', '/pages/portService/container/confirmList', 'terminal'],
    ['散货预约确认', 'bulk', '/pages/portService/bulk/confirmList', 'terminal'],
    ['特种货运确认', 'special', '/pages/portService/special/confirm', 'terminal'],
    ['特种车辆放行', 'release', '/pages/portService/special/release', 'terminal'],
    ['其他货运确认', 'confirm', '/pages/portService/other/confirm', 'terminal'],
    ['其他车辆放行', 'release', '/pages/portService/other/release', 'terminal'],
    ['预约白名单', 'whitelist', '/pages/portService/whiteList/index', 'terminal'],
  ]],
  ['理货查验', 'tally', [
    ['现场查验', 'inspection', '/pages/portService/tallyingInspection/onSiteInspection/index', 'tally'],
    ['查验记录', 'records', '/pages/portService/tallyingInspection/checkRecords/index', 'tally terminal'],
    ['委托绑定', 'binding', '/pages/portService/tallyingInspection/delegateBinding/index', 'tally'],
    ['发货确认', 'outbound', '/pages/portService/tallyingInspection/shipmentConfirmation/index', 'tally'],
    ['收货确认', 'inbound', '/pages/portService/tallyingInspection/receiptConfirmation/index', 'tally'],
    ['24小时数据', 'hours', '/pages/portService/tallyingInspection/dayData/index', 'tally terminal'],
    ['当班统计', 'summary', '/pages/portService/tallyingInspection/summaryData/index', 'tally'],
  ]],
  ['船舶服务', 'ship', [
    ['船舶申报', 'declaration', '/pages/shipDeclaration/index', 'shipOwner'],
    ['船舶动态', 'position', '/pages/shipTrend/index', 'shipOwner shipper terminal tally'],
    ['船期查询', 'appointment', '/pages/shipSchedule/shipSchedule', 'shipOwner shipper'],
  ]],
  ['数据看板', 'chart', [
    ['网格化', 'yard', '/pages/chart/grid/index', 'terminal'],
    ['班列', 'railway', '/pages/chart/express/index', 'terminal'],
    ['物流控股', 'summary', '/pages/chart/logistics/index', 'terminal'],
    ['船舶作业', 'sea', '/pages/chart/boats/index', 'terminal'],
  ]],
  ['账务结算', 'settlement', [
    ['预付账款', 'prepaid', '/pages/accountPayment/APList', 'company'],
    ['预收账款', 'prepaid', '/pages/accountPayment/ARList', 'company'],
    ['应付账款', 'payable', '/pages/accountPayment/PList', 'company'],
    ['应收账款', 'receivable', '/pages/accountPayment/RList', 'company'],
    ['应付流水', 'flow', '/pages/payrecord/downList', 'company'],
    ['应收流水', 'flow', '/pages/payrecord/upList', 'company'],
    ['应付账单', 'bill', '/pages/bill/downList', 'company'],
    ['应收账单', 'bill', '/pages/bill/upList', 'company'],
    ['开票资料', 'common-kaipiaoziliao', '/pages/user/bill/list', 'company'],
    ['发票申请', 'enter', '/pages/index/app/invoicing/index', 'shipper'],
    ['充值余额', 'prepaid', '/pages/pay/recharge', 'driver company'],
    ['申请提现', 'payable', '/pages/pay/withdraw', 'driver company'],
    ['收支记录', 'records', '/pages/index/record/recordInfo', 'driver company'],
  ]],
  ['增值服务', 'service', [
    ['增值服务', 'common-zengzhifuwu', '/pages/addedService/index', 'driver company'],
    ['我的订单', 'order', '/pages/addedService/myOrder', 'driver company'],
    ['我的权益', 'rights', '/pages/addedService/myRights', 'driver company'],
  ]],
  ['通用服务', 'common', [
    ['常用功能', 'enter', '/pages/index/user/basefunction_list', 'company'],
    ['资质认证', 'common-getizizhi', '/pages/user/qualify/index', 'all'],
    ['实名认证', 'identity', '/pages/user/auth/human', 'all'],
    ['企业认证', 'company', '/pages/user/auth/enterprise', 'all'],
    ['商品搜索', 'cargo', '/pages/index/search', 'all'],
    ['平台消息', 'task', '/pages/Velquo/pages/Conversation/conversation-list/platform-message', 'all'],
    ['调查问卷', 'survey', '/pages/survey/list', 'all'],
    ['帮助中心', 'help', '/pages/user/helpcenter/index', 'all'],
    ['港口须知', 'records', '/pages/public/faq', 'all'],
  ]],
]

/**
 * Several qualifications may lead to the same kind: SHIP_OWNER, SHIP_COMPANY and SHIP_AGENCY all
 * give 'shipOwner', and the set in kindsOf merges them. The kinds 'all', 'company' and 'tally'
 * don't come from here; kindsOf adds them by other rules.
 */
const kindsByQualification: Record<string, Kind> = {
  TRUCKER: 'driver',
  FLEET: 'fleet',
  FREIGHT_FORWARDER: 'shipper',
  SHIP_OWNER: 'shipOwner',
  SHIP_COMPANY: 'shipOwner',
  SHIP_AGENCY: 'shipOwner',
  STATION: 'terminal',
  QUAY: 'terminal',
}
/** Tallying needs no qualification: the port names the companies. */
const tallyAccounts = ['2006']

/**
 * The kinds add up and don't exclude each other. An account of type 'C' with the qualifications
 * FLEET and QUAY gets 'fleet', 'terminal', 'all' and 'company', and so sees the entries of all
 * four.
 */
function kindsOf({ accountId, accountType, qualifyList }: Account) {
  // A qualification without a mapping gives undefined, which is why the set admits it. It does no
  // harm there, since menuOf asks only for strings cut out of the table.
  const kinds = new Set<string | undefined>(qualifyList.map(type => kindsByQualification[type]))
  kinds.add('all')
  // This doesn't depend on qualifications: an account of type 'C' with an empty qualifyList still
  // sees the entries for 'company', such as most of the settlement section.
  if (accountType === 'C')
    kinds.add('company')
  // The id is compared as a string, so the list has to hold strings too. The other rules still
  // apply to such an account, which gets 'tally' on top of what it has.
  if (tallyAccounts.includes(accountId))
    kinds.add('tally')
  return kinds
}

/**
 * Yields two names parted by a space, the family and the full icon name. 'common-sijiguanli' keeps
 * its prefix and becomes 'common common-sijiguanli'; 'railway' gets one and becomes 'service
 * service-railway'.
 */
const iconOf = (name: string) => name.startsWith('common-') ? `common ${name}` : `service service-${name}`

/** The functions of an account, in their sections; nobody's account has none. */
export function menuOf(account?: Account) {
  // Without an account the set is empty and lacks even 'all', so every section drops out and the
  // result is an empty array. An account with no qualifications is different: through 'all' it
  // still sees eight entries of the last section.
  const kinds = account ? kindsOf(account) : new Set()
  // Entries are filtered before sections, because the last filter counts the children that are
  // left. For an account whose kinds are 'driver' and 'all', the business section has no match and
  // disappears. Kinds are compared as whole words with their case, not as parts of the string. In
  // the inner map, name and path are those of the entry and hide the section's.
  return sections
    .map(([name, path, entries]) => ({
      name,
      path,
      children: entries
        .filter(entry => entry[3].split(' ').some(kind => kinds.has(kind)))
        .map(([name, icon, path]) => ({ name, path, meta: { icon: iconOf(icon) } })),
    }))
    .filter(section => section.children.length)
}
