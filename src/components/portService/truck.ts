import type { Vehicle } from '@/orlet/api/vehicle'

/** All that a booking holds of its truck: another truck leaves nothing of the former one. */
export function ofTruck({ id, vehicle, plateColorCode, plateColorName, contacts, contactPhone }: Partial<Vehicle>) {
  return {
    vehicleId: id,
    vehicle: vehicle ?? '',
    plateColorCode: String(plateColorCode ?? ''),
    plateColorName: plateColorName ?? '',
    contacts: contacts ?? '',
    contactPhone: contactPhone ?? '',
  }
}

export function emptyAsNull<Body extends object>(body: Body) {
  return Object.fromEntries(Object.entries(body).map(([key, value]) => [key, value === '' ? null : value])) as Body
}
