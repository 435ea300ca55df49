/*
 * Supplies the sandbox with a ready address book, built once when the module loads.
 */
import { dayFromNow } from '../core'

/**
 * The id must be a numeric text, as it also sets the age: "3" was created three days ago. "1" is
 * the default address. `country` holds code and name, in this order.
 */
function address(id: string, name: string, phone: string, areaCode: string, areaName: string, place: string, country = ['CN', '中国']) {
  return { id, name, phone, countryCode: country[0], countryName: country[1], areaCode, areaName, address: place, lng: '', lat: '', coordinate: '', type: '', createTime: dayFromNow(-Number(id)), fullAddress: '', is_default: id === '1' }
}

/** The shipper's address book; whoever has none of their own begins with the same. */
export const addresses = [
  address('1', '李经理', '13800000003', '120116', '天津市-市辖区-滨海新区', '北港物流园 2 号库'),
  address('2', '周先生', '13900002222', '130102', '河北省-石家庄市-长安区', '城南物流园 A 区'),
  address('3', '吴女士', '13900003333', '130108', '河北省-石家庄市-裕华区', '东货场 7 号门'),
  address('4', '郑先生', '13900004444', '310115', '上海市-市辖区-浦东新区', '东海路 118 号'),
  address('5', '朴先生', '13900005555', '', '', '青屿物流园 12 号', ['KR', '韩国']),
]
