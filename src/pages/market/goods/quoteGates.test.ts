/*
 * Runs passGates over a table of accounts and cargo, and compares its verdict with the messages
 * that it shows. The dialogs are replaced by mocks, so no one has to answer.
 */
import type { CargoSource } from '@/orlet/api/order'
import { beforeEach, expect, it, vi } from 'vitest'
import { modal, toast } from '@/orlet/platform/dialogs'
import { passGates } from './quoteGates'

// The user declines every question. Agreeing to the first would end passGates early, and the
// second row could not see both messages.
vi.mock('@/orlet/platform/dialogs', () => ({ modal: vi.fn(async () => false), toast: vi.fn(async () => {}) }))
beforeEach(() => void vi.clearAllMocks())

const valid = (qualifyType: string) => ({ qualifyType, isExpired: false })
const expired = (qualifyType: string) => ({ qualifyType, isExpired: true })
const noShip = '当前账户下没有船信息，请前往网页管理端进行添加'

// The columns after the title are the transport type, company or not, the qualifications, whether
// there is a vehicle, and the messages expected. The type comes as 1 and as '1', since both must
// work.
it.each([
  ['a driver with a lorry', 1, false, [valid('TRUCKER')], true, []],
  ['a person with neither', 1, false, [], false, ['未进行司机认证，不可报价，是否前往认证？', '当前账户下没有车信息，是否前往添加？']],
  ['a driver with one of two expired', 1, false, [valid('TRUCKER'), expired('TRUCKER')], true, ['司机认证已过期，不可报价，是否前往重新认证？']],
  ['a fleet', '1', true, [valid('FLEET')], true, []],
  ['a ship owner without a ship', 2, false, [valid('SHIP_OWNER')], false, [noShip]],
  ['a fleet on a ship\'s cargo', 2, true, [valid('FLEET')], true, ['未进行船公司认证，不可报价，是否前往认证？']],
  ['anyone where either will do', 3, false, [], true, []],
] as const)('lets quote, or tells what is missing: %s', async (_, capacityType, isCompany, qualifications, hasVehicle, told) => {
  const passed = await passGates({ capacityType } as CargoSource, isCompany, { qualifications: [...qualifications], hasVehicle })
  // The account passes exactly when nothing was told.
  expect(passed).toBe(!told.length)
  expect([...vi.mocked(modal).mock.calls.map(([{ content }]) => content), ...vi.mocked(toast).mock.calls.map(([text]) => text)]).toEqual(told)
})
