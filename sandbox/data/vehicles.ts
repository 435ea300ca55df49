import { dayFromNow } from '../core'

const categories = { '01': '件散货车', '02': '集装箱车', '03': '其他货运', '04': '危险品车辆', '05': '普货油罐车', '06': '事务性车辆', '07': '辅助生产车辆' }

function vehicle(id: string, accountId: string, plate: string, plateColorCode: string, contacts: string, contactPhone: string, category: keyof typeof categories = '01') {
  return {
    id,
    accountId,
    vehicle: plate,
    plateColorCode,
    plateColorName: { 1: '蓝色', 2: '黄色', 3: '绿色', 4: '黄绿色' }[plateColorCode] ?? '',
    vehicleCategoryCode: category,
    vehicleCategoryName: categories[category],
    contacts,
    contactPhone,
    insureEnd: dayFromNow(240, '00:00:00'),
    createTime: dayFromNow(-Number(id.slice(-2)) * 5),
  }
}

export const vehicles = [
  vehicle('7101', '2001', '津C12345', '2', '陈师傅', '13800000001'),
  vehicle('7102', '2001', '津AD08816', '4', '陈师傅', '13800000001'),
  vehicle('7103', '2001', '津B6K218', '1', '陈师傅', '13800000001', '06'),
  vehicle('7104', '2001', '津C60518', '2', '陈师傅', '13800000001', '02'),
  vehicle('7301', '2002', '津C88301', '2', '刘师傅', '13900001001', '02'),
  vehicle('7302', '2002', '津AD20617', '4', '何师傅', '13900001002', '02'),
  vehicle('7401', '2002', '津C51807', '2', '范师傅', '13900001004', '04'),
  vehicle('7402', '2002', '津AD30265', '3', '吕师傅', '13900001005', '05'),
  vehicle('7501', '2002', '津C46092', '2', '刘师傅', '13900001001', '03'),
  vehicle('7502', '2002', '津AF71530', '4', '何师傅', '13900001002', '03'),
  vehicle('7601', '2002', '津B2H590', '1', '王调度', '13800000002', '06'),
  ...Array.from({ length: 14 }, (_, at) => vehicle(String(7201 + at), '2002', `津C${70315 + at * 137}`, at % 4 ? '2' : '3', ['刘师傅', '何师傅', '马师傅'][at % 3]!, `1390000${String(1001 + at)}`)),
]
