/*
 * Checks the plain functions behind the refund claim: which texts pass as an amount, how an
 * appointment fills a claim, and what body goes out for one box or two. Claims are built by
 * merging objects, where the later one wins, so the order of each merge is part of what is tested.
 */
import type { ContainerAppointment } from '@/orlet/api/portService'
import { expect, it } from 'vitest'
import { claimBody, dropSecondBox, emptyClaim, isAmount, ofAppointment } from './claim'

it.each([['86.05', true], ['1', true], ['0', false], ['0.00', false], ['-5', false], ['abc', false], ['12abc', false], ['1e3', false], ['1.999', false], ['', false]])('takes "%s" for an amount: %s', (text, passes) => {
  expect(isAmount(text)).toBe(passes)
})

const appointment = { id: '1', appointNo: 'J1', vehicle: '津C1', glyhType: 2 } as ContainerAppointment

it('files boxes under the appointment that they came with', () => {
  // The box fields must come last, because ofAppointment empties both boxes and would wipe them.
  const claim = { ...emptyClaim(), ...ofAppointment(appointment), c1No: 'HCXU4120317', c1StationType: 1, deductAmountNum: '86.5' }
  const single = claimBody(claim)
  expect(single).toMatchObject({ appointNo: 'J1', plateColorName: null, glyhType: '2', deductAmountNum: '86.5', deductAmountWords: '捌拾陆元伍角', c1AppointNo: 'J1', c2AppointNo: null, c2No: null })
  expect(single).not.toHaveProperty('hasSecond')
  expect(claimBody(Object.assign({ ...claim }, { hasSecond: true })).c2AppointNo).toBe('J1')

  // Merging another appointment over a filled claim empties c1No and resets hasSecond. The amount
  // stays, since ofAppointment returns no such field.
  const another = Object.assign({ ...claim, hasSecond: true }, ofAppointment({ ...appointment, id: '2', appointNo: 'J2' }))
  expect(claimBody(another)).toMatchObject({ appointNo: 'J2', c1AppointNo: 'J2', c1No: null, c1StationType: null, c2AppointNo: null, deductAmountNum: '86.5' })
})

it('empties a second box that is taken back', () => {
  const claim = Object.assign(emptyClaim(), { c2No: 'HCXU4120317', c2StationId: '7', hasSecond: true })
  dropSecondBox(claim)
  // The round trip through JSON loses keys that are undefined, so a match here proves that
  // c2StationId goes out as an explicit null.
  expect(JSON.parse(JSON.stringify(claimBody(claim)))).toMatchObject({ c2No: null, c2StationId: null })
  expect(claim.hasSecond).toBe(false)
})
