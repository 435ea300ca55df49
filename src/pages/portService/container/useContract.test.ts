/*
 * Runs useContract against the sandbox depot: completing numbers and fee, taking back what was
 * found, failed requests and answers that overtake one another. What was found and which look-up
 * was lost is remembered inside useContract, so every test gets a new operation and a new depot.
 * Within a test the order of steps matters, as each look-up builds on what earlier ones left.
 */
import type { Operation } from '@/orlet/api/portService'
import { beforeEach, expect, it } from 'vitest'
import { ref } from 'vue'
import { freshOperation } from '@/components/portService/container/operations'
import { planFailure } from '../../../../sandbox/failures'
import { useContract } from './useContract'

let operation = ref<Operation>(freshOperation('02'))
let depot = useContract(operation, 'C_YYYQ')
beforeEach(() => {
  operation = ref<Operation>(freshOperation('02'))
  depot = useContract(operation, 'C_YYYQ')
})

it('completes an operation by entrust number, by bill and by box, with its fee', async () => {
  operation.value.entrustNo = 'WT265001'
  await depot.lookUp('entrustNo')
  expect(operation.value).toMatchObject({ billno: 'BL267001', amount: 60 })
  expect(depot.contract.info).toBe('青螺之星/2611E/BL267001/40HQ/HCX')

  // Replacing the whole operation, not just its fields, makes the depot forget which numbers it
  // had found.
  operation.value = { ...freshOperation('02'), billno: 'BL267002' }
  await depot.lookUp('billno')
  expect(operation.value).toMatchObject({ entrustNo: 'WT265002', amount: 60 })
  // What the user has typed stays when they take back what it has found.
  operation.value.entrustNo = ''
  await depot.lookUp('entrustNo')
  expect(operation.value.billno).toBe('BL267002')
  operation.value = { ...freshOperation('02'), billno: 'BL267009' }
  await depot.lookUp('billno')
  // The bill number was typed and not found, so a look-up that fails must leave it alone.
  operation.value.entrustNo = 'WT000000'
  await depot.lookUp('entrustNo')
  expect(operation.value.billno).toBe('BL267009')

  operation.value = { ...freshOperation('04', 2), ctnNo1: 'JGSU4136155' }
  await depot.findByBoxes()
  // The fee covers both boxes, 60 for each.
  expect(operation.value).toMatchObject({ entrustNo: 'WT265003', amount: 120 })
  // The second box is not asked for: the depot would refuse.
  planFailure({ path: 'getCabinOrderInfo', kind: 'refuse' })
  operation.value.ctnNo2 = 'H'
  await depot.findByBoxes()
  expect(operation.value).toMatchObject({ entrustNo: 'WT265003', amount: 120 })
  // With ten characters this is no longer the box that told the entrust number, so that number
  // goes too.
  operation.value.ctnNo1 = 'JGSU413615'
  await depot.findByBoxes()
  expect(operation.value.entrustNo).toBeUndefined()

  // For type 03 the depot isn't asked, so a known bill number completes nothing.
  operation.value = { ...freshOperation('03'), billno: 'BL267002' }
  await depot.lookUp('billno')
  expect(operation.value.entrustNo).toBeUndefined()
})

it('keeps an entrust number that was typed after a box had told the same one to another operation', async () => {
  operation.value = { ...freshOperation('04'), ctnNo1: 'JGSU4136155' }
  await depot.findByBoxes()
  // The number is the same, but in a new operation it counts as typed, so changing the box
  // afterwards must not remove it.
  operation.value = { ...freshOperation('02'), entrustNo: operation.value.entrustNo }
  await depot.lookUp('entrustNo')
  operation.value.ctnNo1 = 'H'
  await depot.findByBoxes()
  expect(operation.value).toMatchObject({ entrustNo: 'WT265003', amount: 60 })
})

it('leaves the fee empty when the depot knows no such number, or can\'t be reached', async () => {
  operation.value.entrustNo = 'WT265001'
  await depot.lookUp('entrustNo')
  operation.value.entrustNo = 'WT000000'
  await depot.lookUp('entrustNo')
  expect(operation.value.amount).toBeUndefined()
  expect(depot.contract).toMatchObject({ shown: true, loading: false, info: '未查询到数据' })

  operation.value.entrustNo = 'WT265001'
  // No answer differs from an unknown number: the info stays empty, and the look-up is kept for
  // repeatLost.
  planFailure({ path: 'queryContractInfo', kind: 'drop' })
  await depot.lookUp('entrustNo')
  expect(operation.value.amount).toBeUndefined()
  expect(depot.contract).toMatchObject({ loading: false, info: '' })

  // The repeated look-up now finds the contract but loses the fee, so a second repeat is needed to
  // get the 60.
  planFailure({ path: 'appointCharging', kind: 'drop' })
  await depot.repeatLost()
  expect(operation.value).toMatchObject({ billno: 'BL267001', amount: undefined })
  await depot.repeatLost()
  expect(operation.value.amount).toBe(60)
})

it('keeps the answer to the latest number, however late an earlier one comes', async () => {
  planFailure({ path: 'queryContractInfo', kind: 'slow', delay: 300 })
  operation.value.entrustNo = 'WT265001'
  const first = depot.lookUp('entrustNo')
  await Promise.resolve()
  operation.value.entrustNo = 'WT265002'
  await depot.lookUp('entrustNo')
  // The slow first answer arrives only after the second look-up is done; waiting for it gives it
  // the chance to overwrite before the checks.
  await first
  expect(operation.value.billno).toBe('BL267002')
  expect(depot.contract.info).toContain('望澜晨光')
  expect(depot.contract.loading).toBe(false)
})
