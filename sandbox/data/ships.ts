/*
 * Makes the ships of one shipping company. Each row gives only what differs, and the builder
 * derives registration numbers, type name, marks and age from the id and the type code.
 */
import { dayFromNow } from '../core'

/**
 * A code missing here leaves a ship without a type name.
 */
const types: Record<string, string> = { S01: '集装箱船', S02: '散货船', S06: '驳船' }
const picture = (name: string) => `/admin/sys-file/show?fileName=${encodeURIComponent(name)}.jpg`

function ship(id: string, accountId: string, shipCode: string, shipTypeCode: string, [shipNameCn, shipNameEn]: [string, string], shipLength: string, dwt: string) {
  // The last two characters of the id must be digits, as they set the age: '9103' was created 90
  // days ago. The marks follow the type: S01 alone has `markLiner` '0', S06 alone `markBarge` '2'.
  return {
    id,
    accountId,
    shipCode,
    shipTypeCode,
    shipTypeName: types[shipTypeCode],
    cusNo: `90${id}18`,
    registryPort: '澜汐港',
    shipNameCn,
    shipNameEn,
    shipCompany: '望澜航运有限公司',
    shipNationality: 'CN',
    shipNationalityName: '中国',
    shipLength,
    width: '16.2',
    draft: '5.8',
    dwt,
    callsign: `BX${id}`,
    mmsi: `41300${id}`,
    shipTel: '13800000004',
    markLiner: shipTypeCode === 'S01' ? '0' : '1',
    markBarge: shipTypeCode === 'S06' ? '2' : '0',
    buileddate: '2016-04-18',
    cbgjzs: picture('船舶国籍证书'),
    shzs: picture('适航证书'),
    createTime: dayFromNow(-Number(id.slice(-2)) * 30),
  }
}

/**
 * Ids must differ, since `cusNo`, `callsign` and `mmsi` are built from them.
 */
export const ships = [
  ship('9101', '2004', 'BHLH1', 'S01', ['望澜联航1', 'WANG LAN LIAN HANG 1'], '118.6', '8200'),
  ship('9102', '2004', 'BHLH2', 'S01', ['望澜联航2', 'WANG LAN LIAN HANG 2'], '118.6', '8200'),
  ship('9103', '2004', 'BHCF6', 'S02', ['望澜晨风6', 'WANG LAN CHEN FENG 6'], '142.3', '12500'),
  ship('9104', '2004', 'BHCF8', 'S02', ['望澜晨风8', 'WANG LAN CHEN FENG 8'], '142.3', '12500'),
  ship('9105', '2004', 'BHGB3', 'S06', ['望澜港驳3', 'WANG LAN GANG BO 3'], '68.5', '1800'),
  ship('9106', '2004', 'BHGB5', 'S06', ['望澜港驳5', 'WANG LAN GANG BO 5'], '68.5', '1800'),
]
