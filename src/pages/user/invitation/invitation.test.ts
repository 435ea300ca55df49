/*
 * Checks row by row that `readInvitation` drops the vehicle fields and gives undefined for a
 * missing name, a value that is no string, or no object.
 */
import { expect, it } from 'vitest'
import { readInvitation } from './invitation'

it.each([
  [{ compName: '澜汐顺达车队', accountId: '2002' }, { compName: '澜汐顺达车队', accountId: '2002' }],
  [{ compName: '澜汐顺达车队', isCarJoin: 'true', vehicleIds: '1' }, { compName: '澜汐顺达车队' }],
  [{ accountId: '2002' }, undefined],
  [{ compName: { text: '澜汐顺达车队' } }, undefined],
  [null, undefined],
  ['澜汐顺达车队', undefined],
])('takes from a code what an invitation may say (%#)', (source, invitation) => {
  expect(readInvitation(source)).toEqual(invitation)
})
