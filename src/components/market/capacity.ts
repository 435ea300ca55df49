import type { Capacity } from '@/orlet/api/order'
import type { DictItem } from '@/orlet/store/dict'
import dayjs from 'dayjs'
import { gatewayAddress } from '@/orlet/api/request'
import { gatewayPicture } from '@/orlet/api/storedFile'
import { codeLabels } from './market'

type Dicts = Record<'vehicle_model' | 'ship_type', DictItem[]>

/** The first two of a list, and how many more there are. */
function firstTwo(labels: string[]) {
  return labels.length > 2 ? [...labels.slice(0, 2), `${labels.length - 2} + `] : labels
}

/** The kinds of lorries and ships that are offered, in short. */
export function capacityTags({ truckList, shipList }: Capacity, { vehicle_model: models, ship_type: types }: Dicts) {
  return [
    { label: '车型：', names: firstTwo((truckList ?? []).map(({ vehicleCode }) => codeLabels(models, vehicleCode))) },
    { label: '船型：', names: firstTwo((shipList ?? []).map(({ shipTypeCode }) => codeLabels(types, shipTypeCode))) },
  ]
}

export const isExpired = ({ deadline }: Capacity) => Boolean(deadline) && dayjs(deadline).isBefore(dayjs())

/** The web editor writes pictures relative to its own page, four characters ("/api") before the gateway's path. */
export function describedPicture(address: string) {
  const path = address.replaceAll('..', '')
  return /^(?:https?:)?\/\/|^data:/.test(path) ? gatewayPicture(path) : gatewayAddress() + path.slice(4)
}
