/*
 * Holds code lists by type, written as compact text and expanded on load into entries of value,
 * label and remarks. Values stay strings, so 0 and 00 are separate codes in bulk_appoint_status. A
 * code has meaning only within its own list: 10 is a rejected booking in container_appoint_status
 * but a cancelled one in bulk_appoint_status. Settings differ from place to place, and glyhType
 * occurs both as an array and as a string, so a reader has to cope with absent keys and with both
 * forms.
 */
import type { DictEntry } from '../../src/orlet/api/dict'

/** Entries as "code label"; where the gateway keeps settings with an entry, they follow as a record. */
type Row = string | [text: string, settings: object]

/**
 * Expects each text to hold a code, a space and a label. Without a space indexOf gives -1, and the
 * value would lose its last character while the label kept the whole text.
 */
function entries(...rows: Row[]): DictEntry[] {
  return rows.map((row) => {
    // A bare string is wrapped in a one-element array, so settings comes out undefined for it.
    const [text, settings] = typeof row === 'string' ? [row] : row
    // Only the first space divides, so a label may contain spaces but a code may not.
    const gap = text.indexOf(' ')
    // Settings travel as JSON text: PSA in short_haul_node gets the remarks
    // {"canBook":1,"bookingCode":"PSA"}. An entry without settings gets undefined remarks, a key
    // that JSON output leaves out.
    return { value: text.slice(0, gap), label: text.slice(gap + 1), remarks: settings && JSON.stringify(settings) }
  })
}

/** Code lists by type; add what a screen asks for. */
export const dicts: Record<string, DictEntry[]> = {
  plate_color: entries('1 蓝', '2 黄', '3 绿', '4 黄绿', '5 澜汐-白'),
  ctn_type: entries('20GP 20尺普箱', '40GP 40尺普箱', '40HQ 40尺高箱', '45HQ 45尺高箱', '20RF 20尺冷藏箱', '40RH 40尺冷藏高箱', '20TK 20尺罐箱', '40OT 40尺开顶箱'),
  container_appoint_place: entries(
    ['PSA 北港集装箱码头', { glyh: '1', glyhType: ['0', '1', '2'], coordinates: '117.7932,38.9846' }],
    ['XDF 望澜码头', { glyh: '1', glyhType: ['0', '1'], coordinates: '117.8125,38.9761' }],
    ['C_YYYQ 云帆场站', { glyh: '0', coordinates: '117.7518,38.9923' }],
    ['C_DONGH 白鹭湾场站', { glyh: '0', coordinates: '117.7386,39.0014' }],
    'XYT 沙屿堆场',
    ['LYGKY 鹤洲码头', { glyh: '1', coordinates: '117.8302,38.9688' }],
    ['LYGDT 青螺码头', { coordinates: '117.8411,38.9712' }],
    ['KXZX 空箱中心', { coordinates: '117.7442,38.9867' }],
    ['XSL 雁归堆场', { glyh: '1', glyhType: '01', coordinates: '117.7620,39.0051' }],
  ),
  short_haul_node: entries(
    ['PSA 北港集装箱码头', { canBook: 1, bookingCode: 'PSA' }],
    ['XDF 望澜码头', { canBook: 1, bookingCode: 'XDF' }],
    ['C_DONGH 白鹭湾场站', { canBook: 1 }],
    ['KXZX 空箱中心', { canBook: 0 }],
    'GT 铁路换装场',
  ),
  short_haul_fleet_level: entries('A 一级车队', 'B 二级车队', 'C 三级车队'),
  glyh_country: entries('KZ 哈萨克斯坦', 'UZ 乌兹别克斯坦', 'KG 吉尔吉斯斯坦', 'TM 土库曼斯坦', 'TJ 塔吉克斯坦', 'MN 蒙古', 'RU 俄罗斯'),
  container_appoint_status: entries('00 待确认', '01 预约成功', '02 已进港', '03 已完成', '04 已作废', '05 待支付', '10 已驳回', '-1 已过期'),
  bulk_appoint_place: entries(
    ['B_NORTH 北港散货码头', { coordinates: '117.8043,38.9657', multiple: 1 }],
    ['B_ORE 矿石码头', { coordinates: '117.8279,38.9534', multiple: 1 }],
    ['B_GRAIN 粮油码头', { coordinates: '117.7855,38.9702' }],
    ['2200 潮平散货码头', { wingPort: 1 }],
  ),
  bulk_appoint_status: entries('0 待确认', '00 待审核', '01 预约成功', '1 已进港', '2 已报到', '3 空车过磅', '4 装卸中', '5 装卸完成', '6 重车过磅', '7 待放行', '8 已放行', '9 已离港', '10 已作废', '-1 已驳回'),
  vehicle_type: entries('H01 普通货车', 'H02 厢式货车', 'H03 集装箱半挂车', 'H04 平板半挂车', 'H05 自卸车', 'H06 罐式车', 'H07 冷藏车'),
  vehicle_model: entries('H01 普通货车', 'H02 厢式货车', 'H03 集装箱半挂车', 'H04 平板半挂车', 'H05 自卸车', 'H06 罐式车', 'H07 冷藏车'),
  vehicle_length: entries('4.2 4.2米', '6.8 6.8米', '9.6 9.6米', '13 13米', '13.75 13.75米', '17.5 17.5米'),
  vehicle_attribute: entries('2 2轴-载货汽车-18吨', '3 3轴-载货汽车-25吨', '4 4轴-铰接列车-36吨', '5 5轴-铰接列车-43吨', '6 6轴-铰接列车-49吨'),
  ship_type: entries('S01 集装箱船', 'S02 散货船', 'S03 杂货船', 'S04 液货船', 'S05 滚装船', 'S06 驳船'),
  longcard_comp: entries('2005 北港集装箱码头', '5101 北港散货码头有限公司', '5103 粮油码头有限公司'),
  hp_place: entries('HP_NORTH 北港货盘场', 'HP_ORE 矿石货盘场', 'HP_EAST 白鹭湾货盘场'),
  ctn_owner: entries('BHL 望澜联合航运', 'YHS 云帆集运', 'LGL 鹤洲租箱', 'SOC 货主自备箱'),
  insure_comp: entries('I01 潮平财产保险', 'I02 星河口保险', 'I03 东篱财险', 'I04 雁归互助保险'),
  code_note_template: entries('S 增值税专用发票', 'C 增值税普通发票', 'E 电子普通发票'),
  routine_business_cooperation: entries('R01 港口工程维护公司', 'R02 港口物资供应公司', 'R03 港区生活服务公司'),
  /** Screens that messages may lead to, by codes that the gateway knows them under. */
  app_path: entries('/pages/order/transport_detail TRANSPORT_ORDER', '/pages/market/goods/my_detail CARGO', '/pages/user/auth/human-info CERTIFICATION', '/pages/goods/index GOODS'),
  packing: entries('BOX 箱', '01 袋', 'PALLET 托盘', 'BULK 裸装', '15 笼车'),
  tp_type: entries('CY 场到场', 'DOOR 门到门', 'CKD 笼车', 'STC 散改集'),
  train_type: entries('X1 普通班列', 'X2 快速班列'),
  tax_points: entries('9 9%', '6 6%', '3 3%', '0 免税'),
  business_type: entries('W 海运', 'R 内河', 'T 铁路', 'L 公路', 'A 空运', 'S 服务'),
  ivas_deduction_method: entries('TIMES 按次扣减', 'PERIOD 按期扣减'),
  account_payment_status: entries('0 待确认', '1 已确认', '2 已驳回'),
  payrecord_status: entries('0 待确认', '1 已确认', '2 已驳回'),
  bill_status: entries('0 待确认', '1 已确认', '2 已驳回'),
  bill_pay_status: entries('0 未支付', '1 部分支付', '2 已支付'),
  bill_invoice_status: entries('0 未申请', '1 部分开票', '2 已开票'),
  payment_means: entries('32 银行转账', '72 微信支付', '71 支付宝'),
}
