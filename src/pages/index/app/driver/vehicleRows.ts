/*
 * Describes the vehicle form as a list of rows, computed from the values entered so far. traitsOf
 * tells whether the routine or the freight form applies and which sections and checks it gets.
 * Choosers write straight into the values, often several fields at once, and these can change the
 * traits: a category sets the type, an axle class the load. The list reflects the values at the
 * time of the call, so it has to be built again after such a change.
 */
import type { VehicleValues } from './vehicle'
import type { FormField, FormRow } from '@/orlet/components/form'
import type { Check } from '@/orlet/config/formRules'
import type { DictItem } from '@/orlet/store/dict'
import dayjs from 'dayjs'
import { plateCheck } from '@/components/plate/plate'
import { vehicleTypeOf } from '@/components/vehicle/categories'
import { must, required } from '@/orlet/config/formRules'
import { settings } from '@/orlet/config/settings'
import { labelOf } from '@/orlet/hooks/getDictData'
import { pick } from '@/orlet/router'
import { chooseOption } from '@/orlet/ui/choose'
import { fullPlate, noEnd, ownerDocuments, parseAxleClass, traitsOf } from './vehicle'

type Row = FormRow<VehicleValues>
type Key = FormField<VehicleValues>['key']
/**
 * insure_comp serves the three insurer rows; vehicle_length and vehicle_attribute turn stored
 * codes into labels.
 */
type Lists = Record<'plate_color' | 'vehicle_length' | 'vehicle_attribute' | 'insure_comp', DictItem[]>

/** The star and what it stands for. */
const needed = (message: string, ...checks: Check[]) => ({ required: true, rule: [required(message), ...checks] })
/**
 * Lets an empty value through, so that a field is checked just when it holds something.
 */
const filled = (check: Check): Check => value => value ? check(value) : undefined
/**
 * Give it patterns without the g flag: test would keep its position between calls and could turn
 * down a good value.
 */
const matches = (pattern: RegExp, message: string) => must(value => pattern.test(String(value)), message)

const samples = '/static/driver'
const longTermCard = '（申请长期卡时需要上传）'

/**
 * The sample name becomes a path: "driving_permit" gives /static/driver/img_driving_permit.png.
 * more comes last, so it can add the star, rules and a hint, or replace what is set before it.
 */
function photo(key: Key, label: string, sample: string, more: object = {}): Row {
  return { key, label, kind: 'photo', sample: `${samples}/img_${sample}.png`, ossNo: settings.storage.vehicle, ...more } as Row
}

/** A choice on a screen of its own, one for all port services. */
function chosenOn(screen: 'vehicleCategory' | 'vehicleAttribute' | 'vehicleType' | 'vehicleLength' | 'insurer' | 'cooperation', take: (choice: DictItem) => Partial<VehicleValues>) {
  // The field's current value is ignored. Without a choice the values stay as they are; otherwise
  // take says which fields to set, and they change together, so a code and its name stay in step.
  return async (_: unknown, values: VehicleValues) => {
    const choice = await pick(`/pages/portService/components/${screen}`)
    if (choice)
      Object.assign(values, take(choice))
  }
}

/** The rows that a vehicle needs, as far as it is known. */
export function vehicleRows(values: VehicleValues, lists: Lists, choosePlateColor: () => void): Row[] {
  const { isFreight, isBulkTruck, isContainerTruck, isHazardous, isTanker, hasLicenceDetails, isHeavy } = traitsOf(values)
  // A new vehicle has an empty id. Once stored, its category, plate colour and plate are
  // read-only.
  const isStored = Boolean(values.id)

  // Name and code are kept in paired fields: for "bizInsurer" the label goes into bizInsurer and
  // the value into bizInsurerCode. A further insurer needs a Code field named the same way.
  function insurer(key: 'insurer' | 'bizInsurer' | 'cargoInsurer', more: object = {}): Row {
    return {
      key,
      label: '保险公司',
      kind: 'pick',
      async choose(_, values) {
        const choice = await chooseOption('保险公司', lists.insure_comp, values[`${key}Code`])
        if (choice)
          Object.assign(values, { [key]: choice.label, [`${key}Code`]: choice.value })
      },
      ...more,
    }
  }

  // Both forms begin with these rows. plateCheck receives a function and not the colour itself, so
  // the check can read the colour that is set when it runs. A contact's name is two to four
  // Chinese characters, optionally followed by · and two to four more.
  const identity: Row[] = [
    { title: '基础信息' },
    {
      key: 'vehicleCategoryCode',
      label: '车辆类型',
      kind: 'pick',
      readonly: isStored,
      ...needed('请选择车辆类型'),
      // The field holds the code, so the row shows the name stored beside it. The chooser also
      // sets vehicleType, which can switch the form between freight and routine.
      text: (_, { vehicleCategoryName }) => vehicleCategoryName,
      choose: chosenOn('vehicleCategory', ({ label, value }) => ({ vehicleCategoryCode: value, vehicleCategoryName: label, vehicleType: vehicleTypeOf(value) })),
    },
    { key: 'plateColorCode', label: '车牌颜色', kind: 'pick', readonly: isStored, ...needed('请选择车牌颜色'), text: (_, { plateColorName }) => plateColorName, choose: choosePlateColor },
    {
      key: 'vehicle',
      label: '车牌号',
      ...(isStored ? { kind: 'pick', readonly: true, text: (_: unknown, values: VehicleValues) => fullPlate(values) } : { kind: 'custom' }),
      ...needed('车牌号不能为空', plateCheck(() => values.plateColorCode)),
    },
    { key: 'contacts', label: '联系人', kind: 'text', maxlength: 30, ...needed('联系人不能为空', matches(/^[\u4E00-\u9FA5]{2,4}(?:·[\u4E00-\u9FA5]{2,4})?$/, '请输入正确联系人')) },
    { key: 'contactPhone', label: '联系电话', kind: 'mobile', maxlength: 30, ...needed('联系电话不能为空', matches(/^1[2-9]\d{9}$/, '手机号格式错误')) },
  ]
  const remark: Row = { key: 'remark', label: '备注', kind: 'textarea', maxlength: 150 }

  // The routine form asks for the end of the compulsory insurance but not for insurer, number or
  // amount. The earliest day it offers is today as of this call. Category 07 adds one more photo.
  if (!isFreight) {
    return [
      ...identity,
      { key: 'contactCertNo', label: '联系人身份证号', kind: 'text', maxlength: 30, placeholder: '请输入身份证号', ...needed('联系人身份证号不能为空', matches(/^\d{17}[\dX]$/i, '身份证号格式错误')) },
      remark,
      { title: '交强险信息' },
      { key: 'insureEnd', label: '保险截止时间', kind: 'day', min: dayjs().format('YYYY-MM-DD'), ...needed('请选择保险截止时间') },
      { title: '车主信息' },
      { key: 'vehicleOwnerName', label: '车主姓名', kind: 'text', maxlength: 30, ...needed('车主姓名不能为空') },
      { key: 'vehicleOwnerPhone', label: '车主电话', kind: 'mobile', maxlength: 30, ...needed('车主电话不能为空', matches(/^1[3-9]\d{9}$/, '手机号格式错误')) },
      { key: 'vehicleOwnerAddress', label: '车主地址', kind: 'text', maxlength: 50, ...needed('车主地址不能为空') },
      { key: 'certificateType', label: '证件类型', kind: 'select', options: ownerDocuments, ...needed('请选择证件类型') },
      { key: 'certificateNo', label: '证件号码', kind: 'text', maxlength: 30, ...needed('证件号码不能为空') },
      { title: '附件信息', hint: '事务性车辆附件' },
      photo('imgDrivingPermit', '行驶证图片', 'driving_permit', needed('请上传行驶证图片')),
      photo('imgVehicleBody', '车身照片', 'vehicle_body', { hint: '（车身照片需要显示完整车牌号）', ...needed('请上传车身照片') }),
      photo('imgDriverLicense', '司机驾驶证照片', 'driver_license', needed('请上传司机驾驶证')),
      photo('imgInsurePolicy', '保单照片', 'insure_policy', needed('请上传保单照片')),
      ...(values.vehicleCategoryCode === '07' ? [photo('imgVehicleRegister', '车辆备案函', 'vehicle_register', needed('请上传车辆备案函'))] : []),
    ]
  }

  // Bulk trucks see this hint at three photos: compulsory insurance, transport permit and
  // affiliation agreement. For others the empty object adds nothing.
  const forLongTermCard = isBulkTruck ? { hint: longTermCard } : {}
  // Spreading a false condition adds nothing, so isHeavy and the like put the star and its rules
  // on a row or leave them off: a load of 25 makes the permit number and type compulsory, 4.5 does
  // not. The start and end of the compulsory insurance are compared as text, which is correct for
  // YYYY-MM-DD days; the same day for both passes.
  return [
    ...identity,
    remark,
    { title: '车辆详情' },
    {
      key: 'vehicleTypeCode',
      label: '车型类别',
      kind: 'pick',
      ...needed('请选择车型类别'),
      text: (_, { vehicleTypeName }) => vehicleTypeName,
      choose: chosenOn('vehicleType', ({ label, value }) => ({ vehicleTypeCode: value, vehicleTypeName: label })),
    },
    {
      key: 'vehicleLength',
      label: '车辆长度',
      kind: 'pick',
      ...needed('请选择车辆长度'),
      // The length has no name field of its own, so its label is looked up from the code.
      text: length => labelOf(lists.vehicle_length, length),
      choose: chosenOn('vehicleLength', ({ value }) => ({ vehicleLength: value })),
    },
    {
      key: 'vehicleAttribute',
      label: '车型轴数',
      kind: 'pick',
      ...needed('请选择车轴数'),
      placeholder: '请选择车型轴数',
      // Choosing an axle class also fills the two read-only rows below. The load set this way
      // decides whether the vehicle is heavy, and so whether the permit rows are compulsory.
      text: axleClass => labelOf(lists.vehicle_attribute, axleClass),
      choose: chosenOn('vehicleAttribute', ({ label, value }) => ({ vehicleAttribute: value, ...parseAxleClass(label) })),
    },
    { key: 'vehicleLoadWeight', label: '额定载重(吨)', kind: 'decimal', readonly: true, placeholder: '请选择车型轴数' },
    { key: 'axleNum', label: '车轴数', kind: 'digits', readonly: true, placeholder: '请选择车型轴数' },
    { key: 'driverCertNo', label: '驾驶员从业资格证号', kind: 'text', maxlength: 30, placeholder: '请输入资格证号', ...(isBulkTruck && needed('请填写从业资格证号')) },
    { key: 'transportPermitNo', label: '车头道路运输证号', kind: 'text', maxlength: 30, placeholder: '请输入运输证号', ...(isHeavy && needed('车头道路运输证号不能为空')) },
    {
      key: 'transportPermitType',
      label: '车头运输证截止日期',
      kind: 'pick',
      placeholder: '请选择长期/短期',
      ...(isHeavy && needed('请选择运输证截止日类型')),
      text: type => permitEnds.find(({ value }) => value === type)?.label,
      async choose(type, values) {
        const choice = await chooseOption('运输证截止日类型', permitEnds, type)
        // Choosing the same type again keeps the day. A switch to "long" stores noEnd; a switch to
        // "short" empties the day, so that 2099-12-31 is not left behind as a real one.
        if (choice && choice.value !== type)
          Object.assign(values, { transportPermitType: choice.value, transportPermitDeadline: choice.value === 'long' ? noEnd : '' })
      },
    },
    ...(values.transportPermitType === 'short'
      ? [{ key: 'transportPermitDeadline', label: '截止日期', kind: 'day', placeholder: '请选择车头运输证截止日期', ...(isHeavy && needed('请选择车头运输证截止日期')) } satisfies Row]
      : []),
    { key: 'drivingPermitDeadline', label: '行驶证有效期', kind: 'day', ...needed('请选择行驶证有效期') },

    { title: '交强险信息' },
    insurer('insurer', needed('保险公司不能为空')),
    { key: 'insureNo', label: '保单号', kind: 'text', maxlength: 30, ...needed('保单号不能为空') },
    { key: 'insureAmount', label: '保险金额(万元)', kind: 'decimal', placeholder: '请输入交强险金额', ...needed('交强险金额不能为空') },
    {
      key: 'insureBegin',
      label: '保险开始时间',
      kind: 'day',
      required: true,
      rule: [...(isTanker ? [required('请选择保险开始时间')] : []), filled(must(begin => !values.insureEnd || String(begin) <= values.insureEnd, '保险开始时间不能大于保险截止时间'))],
    },
    {
      key: 'insureEnd',
      label: '保险截止时间',
      kind: 'day',
      min: dayjs().format('YYYY-MM-DD'),
      ...needed('请选择保险截止时间', must(end => !values.insureBegin || String(end) >= values.insureBegin, '保险截止时间不能早于开始时间')),
    },
    photo('imgInsurePolicy', '交强险保单照片', 'insure_policy', { ...forLongTermCard, ...needed('请上传保单照片') }),

    { title: '商业险信息' },
    insurer('bizInsurer'),
    { key: 'bizInsureNo', label: '保单号', kind: 'text', maxlength: 30, placeholder: '请输入商业险保单号' },
    { key: 'bizPremiumAmount', label: '保险金额(万元)', kind: 'decimal', placeholder: '请输入商业险金额' },
    { key: 'bizInsureBegin', label: '保险开始时间', kind: 'day', placeholder: '请选择商业险开始时间' },
    { key: 'bizInsureEnd', label: '保险截止时间', kind: 'day', placeholder: '请选择商业险截止时间' },
    photo('imgBizInsurePolicy', '商业险保单照片', 'insure_policy'),

    { title: '货运险信息' },
    insurer('cargoInsurer'),
    { key: 'cargoInsureNo', label: '保单号', kind: 'text', maxlength: 30, placeholder: '请输入货运险保单号' },
    { key: 'cargoInsurance', label: '货运险金额（万元）', kind: 'decimal', placeholder: '请输入货运险金额' },
    { key: 'cargoInsureBegin', label: '保险开始时间', kind: 'day', placeholder: '请选择货运险开始时间' },
    { key: 'cargoInsureEnd', label: '保险截止时间', kind: 'day', placeholder: '请选择货运险截止时间' },
    photo('imgCargoInsurePolicy', '货运险保单照片', 'insure_policy'),

    ...(hasLicenceDetails ? licenceRows : []),
    ...(isContainerTruck ? trailerRows : []),

    { title: '附件信息' },
    photo('imgDrivingPermit', '行驶证图片', 'driving_permit', needed('请上传行驶证图片')),
    photo('imgTransportPermit', '车头道路运输证', 'transport_permit', { ...forLongTermCard, ...((isHeavy || isTanker) && needed('请上传道路运输证')) }),
    photo('imgRelyProtocol', '挂靠协议', 'rely_protocol', forLongTermCard),
    photo('imgVehicleHead', '车头照片', 'vehicle_head'),
    photo('imgVehicleTail', '车尾照片', 'vehicle_tail'),
    ...(isHazardous
      ? [
          photo('imgHazmatDriverCert', '驾驶员资格证', 'hazmat_driver_cert', needed('请上传驾驶员资格证')),
          photo('imgHazmatEscortCert', '押运员资格证', 'hazmat_escort_cert', needed('请上传押运员资格证')),
        ]
      : []),
  ]
}

/**
 * Stands below vehicleRows, which works as long as that function is not called before this module
 * has finished loading. The same goes for licenceRows and trailerRows.
 */
const permitEnds = [{ label: '长期', value: 'long' }, { label: '短期', value: 'short' }]
/** Stored in words. */
const railHeights = ['低', '中', '高'].map(height => ({ label: height, value: height }))

/**
 * None of these rows is required. They are built once and shared by the lists of successive calls,
 * so don't change the row objects in place.
 */
const licenceRows: Row[] = [
  { title: '补充信息', hint: '请参照行驶证内容，准确填写补充信息。' },
  { key: 'vehicleFullLoadWeight', label: '满载车辆质量(吨)', kind: 'decimal', placeholder: '请输入满载车辆质量' },
  { key: 'owner', label: '所有人', kind: 'text', maxlength: 50, placeholder: '请输入行驶证所有人' },
  { key: 'userCharacter', label: '使用性质', kind: 'text', maxlength: 50, placeholder: '请输入行驶证使用性质' },
  { key: 'vin', label: 'VIN码', kind: 'text', maxlength: 50, placeholder: '请输入行驶证VIN码' },
  { key: 'issuingOrganizations', label: '发证机关', kind: 'text', maxlength: 100, placeholder: '请输入行驶证发证机关' },
  { key: 'registerDate', label: '注册日期', kind: 'day', placeholder: '请选择行驶证注册日期' },
  { key: 'issueDate', label: '发证日期', kind: 'day', placeholder: '请选择行驶证发证日期' },
  { key: 'vehicleExaminedExpirationDate', label: '年审有效期', kind: 'day', placeholder: '请选择行驶证年审有效期' },
]

/**
 * Inserted for category 02 alone. photo is called while the module loads, so this list must stay
 * below samples and railHeights.
 */
const trailerRows: Row[] = [
  { title: '挂车信息' },
  { key: 'trailerPlate', label: '挂车车牌', kind: 'text', maxlength: 30 },
  { key: 'trailerTransportPermitNo', label: '挂车道路运输证号', kind: 'text', maxlength: 30, placeholder: '请输入运输证号' },
  { key: 'trailerTransportPermitDeadline', label: '挂车运输证截止日', kind: 'day' },
  { key: 'trailerWeight', label: '挂车自重(吨)', kind: 'decimal', placeholder: '请输入挂车自重' },
  { key: 'trailerLength', label: '挂车长度(米)', kind: 'decimal', placeholder: '请输入挂车长度' },
  { key: 'trailerWidth', label: '挂车宽度(米)', kind: 'decimal', placeholder: '请输入挂车宽度' },
  { key: 'trailerHight', label: '挂车高度(米)', kind: 'decimal', placeholder: '请输入挂车高度' },
  { key: 'trailerRailHigh', label: '挂车栏高', kind: 'select', options: railHeights },
  photo('imgTrailer', '挂车图片', 'car'),
  photo('imgTrailerTransportPermit', '挂车道路运输证', 'transport_permit'),
]
