/*
 * Takes an earlier cargo appointment through bookAgain and then bookingBody, to see what a
 * repeated booking keeps.
 */
import type { CargoAppointmentDetail } from '@/orlet/api/portService'
import { expect, it } from 'vitest'
import { bookAgain, bookingBody } from './cargoBooking'

it('books again what an earlier truck came for, as a new appointment', () => {
  const earlier = { id: '93001', appointNo: 'TZ1', status: '9', vehicle: '津C51807', vehicleId: '7401', zyplaceCode: 'B_ORE', inType: 2, inCargoType: 3, inCargo: '甲醇 UN1230', outType: 1, outCargo: null, bulkWeight: 0, bulkAmount: 24 }
  const body = bookingBody(bookAgain(earlier as unknown as CargoAppointmentDetail))
  // A weight of 0 becomes an empty text in the form and null when sent, while 24 survives both
  // steps.
  expect(body).toMatchObject({ vehicle: '津C51807', vehicleId: '7401', startAreaName: null, inType: 2, inCargoType: 3, inCargo: '甲醇 UN1230', outType: 1, outCargoType: null, outCargo: null, bulkWeight: null, bulkAmount: 24 })
  // Cargo is sent only with inType 2, so changing it to 1 drops type and name.
  expect(bookingBody({ ...bookAgain(earlier as unknown as CargoAppointmentDetail), inType: 1 })).toMatchObject({ inCargoType: null, inCargo: null })
  expect(body).not.toHaveProperty('id')
  expect(body).not.toHaveProperty('status')
})
