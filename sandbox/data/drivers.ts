/*
 * Builds the drivers of one company account from a few arguments each, and lists qualified people
 * who belong to no company.
 */
import { dayFromNow } from '../core'

function driver(id: string, accountId: string, name: string, tel: string, driverUserId: string) {
  // The last two digits of the id set the age: 8101 was added 9 days ago, 8113 117 days ago. A
  // four-digit id brings idNumber to 18 characters.
  return { id, accountId, driver: name, tel, driverUserId, idNumber: `12011319800101${id}`, personType: '1', createTime: dayFromNow(-Number(id.slice(-2)) * 9) }
}

/** The first one is the sample user `driver`. */
export const drivers = [
  driver('8101', '2002', '陈师傅', '13800000001', '1001'),
  ...['刘师傅', '何师傅', '马师傅', '许师傅', '宋师傅', '郑师傅', '梁师傅', '谢师傅', '韩师傅', '唐师傅', '冯师傅', '于师傅']
    .map((name, at) => driver(String(8102 + at), '2002', name, `1390000${1001 + at}`, String(1101 + at))),
]

/** Approved as drivers, but no company's yet. */
export const qualifiedDrivers = [
  { name: '郭师傅', phone: '13900002001', userId: '1201', certNo: '120102198503120018' },
  { name: '罗师傅', phone: '13900002002', userId: '1202', certNo: '120103199107250035' },
]
