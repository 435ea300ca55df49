import type { Id } from '@/orlet/api/endpoint'
import type { Capacity, CapacityForm, CargoShip, Truck } from '@/orlet/api/order'
import type { DictItem } from '@/orlet/store/dict'
import dayjs from 'dayjs'
import { gatewayAddress } from '@/orlet/api/request'
import { gatewayPicture } from '@/orlet/api/storedFile'
import { codeLabels } from './market'
import { emptyRoute } from './route'

type Dicts = Record<'vehicle_model' | 'ship_type', DictItem[]>

/** The first two of a list, and how many more there are. */
function firstTwo(labels: string[]) {
  return labels.length > 2 ? [...labels.slice(0, 2), `${labels.length - 2} + `] : labels
}

/** Both lists travel with every offer, the one that it isn't about with an entry that nobody has filled in. */
export function offered({ truckList, shipList }: Capacity) {
  return {
    trucks: (truckList ?? []).filter(({ vehicleCode }) => vehicleCode),
    ships: (shipList ?? []).filter(({ shipTypeCode }) => shipTypeCode),
  }
}

/** The kinds of lorries and ships that are offered, in short. */
export function capacityTags(capacity: Capacity, { vehicle_model: models, ship_type: types }: Dicts) {
  const { trucks, ships } = offered(capacity)
  return [
    { label: '车型', names: firstTwo(trucks.map(({ vehicleCode }) => codeLabels(models, vehicleCode))) },
    { label: '船型', names: firstTwo(ships.map(({ shipTypeCode }) => codeLabels(types, shipTypeCode))) },
  ]
}

export const isExpired = ({ deadline }: Capacity) => Boolean(deadline) && dayjs(deadline).isBefore(dayjs())

/** The web editor writes pictures relative to its own page, four characters ("/api") before the gateway's path. */
export function describedPicture(address: string) {
  const path = address.replaceAll('..', '')
  return /^(?:https?:)?\/\/|^data:/.test(path) ? gatewayPicture(path) : gatewayAddress() + path.slice(4)
}

export const newTruck = (): Truck => ({ vehicleCode: '', vehicleLength: 0, amount: 1 })
export const newShip = (): CargoShip => ({ shipTypeCode: '', cabinCapacity: '', shipLength: '', shipWidth: '', dwt: '', minLoadage: '', amount: 1 })

export function newCapacity(): CapacityForm {
  return {
    ...emptyRoute,
    capacityType: 1,
    truckList: [newTruck()],
    shipList: [newShip()],
    deadline: '',
    returnSign: '0',
    contacts: '',
    contactMobile: '',
    attachmentUrl: '',
    attachmentName: '',
    capacityDesc: '',
    remark: '',
    orderSource: '1',
  }
}

/** The form as the gateway takes it: measures are numbers, 0 where none was given. */
export function capacityBody(capacity: CapacityForm): CapacityForm {
  const number = (value: Id) => Number(value) || 0
  return {
    ...capacity,
    truckList: (capacity.truckList ?? []).map(truck => ({ ...truck, vehicleLength: number(truck.vehicleLength), amount: number(truck.amount) })),
    shipList: (capacity.shipList ?? []).map(ship => ({
      ...ship,
      cabinCapacity: number(ship.cabinCapacity),
      shipLength: number(ship.shipLength),
      shipWidth: number(ship.shipWidth),
      dwt: number(ship.dwt),
      minLoadage: number(ship.minLoadage),
    })),
  }
}
