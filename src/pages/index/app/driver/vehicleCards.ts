/*
 * Prepares a stored vehicle for display: titled cards of labelled rows and a list of pictures.
 * Both exported functions read the record as it was stored, with its freight or routine part, and
 * don't go through the form values. They compare vehicleType as text, so 1 and "1" count the same.
 * Small helpers format days and units and give empty text for missing values.
 */
import type { Vehicle } from '@/orlet/api/vehicle'
import type { DetailRow } from '@/orlet/components/detail'
import type { DictItem } from '@/orlet/store/dict'
import { labelOf } from '@/orlet/hooks/getDictData'
import { noEnd, ownerDocuments } from './vehicle'

export interface Card {
  title: string
  rows: DetailRow[]
}

/**
 * Zero counts as a value, so a weight of 0 shows as "0 吨" instead of blank.
 */
const filled = (value: unknown) => value !== undefined && value !== null && value !== ''
const inUnit = (value: unknown, unit: string) => filled(value) ? `${value} ${unit}` : ''
const day = (value: unknown) => value ? String(value).slice(0, 10) : ''

/** The cards of a vehicle's detail after the first: what it is decides which. */
export function vehicleCards(vehicle: Vehicle, axleClasses: DictItem[]): Card[] {
  const { vehicleType, vehicleCategoryCode: category = '' } = vehicle
  // A missing part is replaced by an empty object, so its rows still appear, without values.
  const freight = vehicle.vehicleFreightVO ?? {}
  const routine = vehicle.vehicleRoutineVO ?? {}
  // The time is cut off before the comparison with noEnd below, which is a day alone.
  const permitEnd = day(freight.transportPermitDeadline)
  if (String(vehicleType) === '1') {
    return [
      { title: '交强险信息', rows: [{ label: '保险截止时间', value: day(vehicle.insureEnd) }] },
      {
        title: '车主信息',
        rows: [
          { label: '车主姓名', value: routine.vehicleOwnerName },
          { label: '车主电话', value: routine.vehicleOwnerPhone },
          { label: '车主地址', value: routine.vehicleOwnerAddress },
          { label: '证件类型', value: ownerDocuments.find(({ value }) => value === String(routine.certificateType))?.label },
          { label: '证件号码', value: routine.certificateNo },
        ],
      },
    ]
  }
  // A type other than 0 or 1, or none, gives no cards; the category is not consulted for it.
  if (String(vehicleType) !== '0')
    return []

  // The last argument names the fields in a fixed order: insurer, number, begin, amount, end. They
  // are plain strings, so the compiler does not notice a swap. amount is a label, while value is
  // the name of the field that holds the sum: 20 in it shows as "20 万元".
  const insurance = (title: string, amount: string, part: Record<string, unknown>, [insurer, no, begin, value, end]: string[]): Card => ({
    title,
    rows: [
      { label: '保险公司', value: part[insurer!] },
      { label: '保单号', value: part[no!] },
      { label: '保险开始时间', value: day(part[begin!]) },
      { label: amount, value: inUnit(part[value!], '万元') },
      { label: '保险截止时间', value: day(part[end!]) },
    ],
  })

  // Category 02 gets six cards, 01 five and the others four. The two conditions repeat
  // hasLicenceDetails and isContainerTruck of traitsOf, so change them together. Compulsory
  // insurance is read from the vehicle itself, the other two from its freight part.
  return [
    {
      title: '车辆详情',
      rows: [
        { label: '车型类别', value: freight.vehicleTypeName },
        { label: '车辆长度', value: inUnit(freight.vehicleLength, '米') },
        { label: '车型轴数', value: labelOf(axleClasses, freight.vehicleAttribute) },
        { label: '额定载重', value: inUnit(freight.vehicleLoadWeight, '吨') },
        { label: '车轴数', value: freight.axleNum },
        { label: '驾驶员从业资格证号', value: freight.driverCertNo },
        { label: '车头道路运输证号', value: freight.transportPermitNo },
        { label: '车头道路运输证截止日期', value: permitEnd === noEnd ? '长期' : permitEnd },
        { label: '行驶证有效期', value: day(freight.drivingPermitDeadline) },
      ],
    },
    ...(['01', '02'].includes(category)
      ? [{
          title: '补充信息',
          rows: [
            { label: '满载车辆质量', value: inUnit(freight.vehicleFullLoadWeight, '吨') },
            { label: '所有人', value: freight.owner },
            { label: '使用性质', value: freight.userCharacter },
            { label: 'VIN码', value: freight.vin },
            { label: '发证机关', value: freight.issuingOrganizations },
            { label: '注册日期', value: day(freight.registerDate) },
            { label: '发证日期', value: day(freight.issueDate) },
            { label: '年审有效期', value: day(freight.vehicleExaminedExpirationDate) },
          ],
        }]
      : []),
    ...(category === '02'
      ? [{
          title: '挂车信息',
          rows: [
            { label: '挂车车牌', value: freight.trailerPlate },
            { label: '挂车道路运输证号', value: freight.trailerTransportPermitNo },
            { label: '挂车道路运输证截止日期', value: day(freight.trailerTransportPermitDeadline) },
            { label: '挂车自重', value: inUnit(freight.trailerWeight, '吨') },
            { label: '挂车长度', value: inUnit(freight.trailerLength, '米') },
            { label: '挂车宽度', value: inUnit(freight.trailerWidth, '米') },
            { label: '挂车高度', value: inUnit(freight.trailerHight, '米') },
            { label: '挂车栏高', value: freight.trailerRailHigh },
          ],
        }]
      : []),
    insurance('交强险信息', '交强险金额', { ...vehicle }, ['insurer', 'insureNo', 'insureBegin', 'insureAmount', 'insureEnd']),
    insurance('商业险信息', '商业险金额', freight, ['bizInsurer', 'bizInsureNo', 'bizInsureBegin', 'bizPremiumAmount', 'bizInsureEnd']),
    insurance('货运险信息', '货运险金额', freight, ['cargoInsurer', 'cargoInsureNo', 'cargoInsureBegin', 'cargoInsurance', 'cargoInsureEnd']),
  ]
}

/**
 * Pictures are listed in the order of these keys, which must match the field names of the freight
 * part, as they are looked up there.
 */
const freightPictures = {
  imgDrivingPermit: '行驶证图片',
  imgTransportPermit: '车头道路运输证',
  imgTrailerTransportPermit: '挂车道路运输证',
  imgRelyProtocol: '挂靠协议',
  imgTrailer: '挂车图片',
  imgVehicleHead: '车头照片',
  imgVehicleTail: '车尾照片',
  imgHazmatDriverCert: '驾驶员资格证',
  imgHazmatEscortCert: '押运员资格证',
  imgInsurePolicy: '交强险保单照片',
  imgBizInsurePolicy: '商业险保单照片',
  imgCargoInsurePolicy: '货运险保单照片',
}
const routinePictures = {
  imgDrivingPermit: '行驶证图片',
  imgVehicleBody: '车身照片',
  imgDriverLicense: '司机驾驶证照片',
  imgVehicleRegister: '车辆备案函',
  imgInsurePolicy: '交强险保单照片',
}

/**
 * A picture that was not stored still gets its entry, without a path. Types other than 1 are
 * treated as freight here.
 */
export function vehiclePictures({ vehicleType, vehicleFreightVO, vehicleRoutineVO }: Vehicle) {
  const [part, names] = String(vehicleType) === '1' ? [vehicleRoutineVO, routinePictures] : [vehicleFreightVO, freightPictures]
  return Object.entries(names).map(([field, label]) => ({ label, path: part?.[field] as string | undefined }))
}
