import { choicesOf } from '@/orlet/ui/choose'

/** Measures and counts by their fields, with their units as screens write them. */
export const shipMeasures = {
  shipLength: '船长(m)',
  width: '船宽(m)',
  proDepth: '型深(m)',
  draft: '满载吃水(m)',
  hatchenum: '舱口数',
  cabinCapacity: '舱容(m³)',
  dwt: '参考载货量(T)',
  minLoadage: '最低载货量(T)',
  grt: '船舶总吨(T)',
  nt: '船舶净吨(T)',
}

export const linerMarks = choicesOf({ 0: '轮班', 1: '非轮班' })
export const bargeMarks = choicesOf({ 0: '非驳船', 1: '驳船', 2: '港驳', 3: '长航驳' })

export const shipCertificates = {
  cbsyqdjzs: '船舶所有权登记证书',
  gnhxhcaqhbzs: '安全与环保证书',
  cbgjzs: '船舶国籍证书',
  shzs: '适航证书',
  cbyyzs: '船舶营运证书',
  gnhxhcaqhbsbjl: '安全与环保设备记录',
}
