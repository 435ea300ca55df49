import { choicesOf } from '@/orlet/ui/choose'

/** What a vehicle is used for, by the codes that records keep. */
export const vehicleCategories = choicesOf({
  '01': '件散货车',
  '02': '集装箱车',
  '03': '其他货运',
  '04': '危险品车辆',
  '05': '普货油罐车',
  '06': '事务性车辆',
  '07': '辅助生产车辆',
})

/** "1" for vehicles that only visit the port, "0" for those that carry freight. */
export const vehicleTypeOf = (category = '') => Number(category) > 5 ? '1' : '0'
