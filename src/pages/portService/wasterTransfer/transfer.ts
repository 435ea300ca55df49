import type { FiledWasteTransfer } from '@/orlet/api/portService'

/** What the port says of a transfer. A returned one can only be found without a filter. */
export const transferStates = [
  { value: '0', label: '待确认', tone: 'wait' },
  { value: '1', label: '已确认', tone: 'good' },
  { value: '-1', label: '已驳回', tone: 'bad' },
]
const returned = { label: '退回修改', tone: 'bad' }

export function transferState({ status }: FiledWasteTransfer) {
  return transferStates.find(({ value }) => value === String(status)) ?? (status === 2 ? returned : undefined)
}

/** In the order of the screens that show them. */
export const transferPhotos = {
  imgWeight: '过磅信息',
  imgConfirmation: '成交确认书',
  imgEmptyTruck: '空车车箱照片',
  imgLoadingTruck: '装货车箱照片',
  imgVehicleHead: '车头照片',
  imgPayment: '支付信息',
}
