/*
 * Runs useTransportChoice against the sandbox's lines and its planned failures, without a
 * component. Each test begins a choice, writes fields as a form would, and waits for prices to be
 * defined before it compares them. The tests cover the opening choice, late and lost answers,
 * merged ways, and offers that have no price to search.
 */
import type { TransportLine } from '@/orlet/api/goods'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { effectScope, reactive } from 'vue'
import { loadDict } from '@/orlet/hooks/getDictData'
import { transportLines } from '../../../sandbox/data/mall'
import { planFailure } from '../../../sandbox/failures'
import { offerText } from './offers'
import { useTransportChoice } from './useTransportChoice'

const [rail, sea, road] = ['4011', '4002', '4001'].map(id => transportLines.get(id) as TransportLine)

// The code lists must be there before a choice is made: boxes and kinds of cage train are read
// from them.
beforeEach(async () => {
  setActivePinia(createPinia())
  await Promise.all([loadDict('ctn_type'), loadDict('train_type')])
})

function choose(line: TransportLine) {
  // The scope owns the computed values, as a component would.
  const choice = effectScope().run(() => useTransportChoice(line))!
  choice.begin()
  const fees = () => choice.prices.value?.map(({ skuPriceDetailEntity }) => skuPriceDetailEntity.unitPriceTake)
  // reactive unwraps the fields, so an assignment to values.ctnType runs the setter and starts a
  // new search. An empty list of prices counts as priced; undefined means still searching or
  // failed.
  return { ...choice, values: reactive(choice.fields), fees, priced: () => vi.waitFor(() => expect(fees()).toBeDefined(), 15_000) }
}

it('opens with the first way, the first priced box and the first ship', async () => {
  const { values, offers, kind, fees, priced } = choose(sea!)
  await priced()
  expect(values).toMatchObject({ cargoType: 'C', ctnType: '40HQ', offer: 0 })
  expect(offerText(kind.value!, offers.value[0]!)).toMatch(/^潮平之星 - \d{4}-\d\d-\d\d - 261E$/)
  expect(offers.value.at(-1)).toEqual({ vessel: '其他' })
  expect(fees()).toEqual([185000, 12000, 3500, -1])
})

it('never shows the price of another choice, whichever answer comes last', async () => {
  const { values, fees, priced } = choose(road!)
  await priced()
  planFailure({ path: '/skuPriceDetail/search', kind: 'slow', delay: 200 })
  values.ctnType = '20GP'
  // ask clears the prices before its first await, so they are gone right after the assignment.
  expect(fees()).toBeUndefined()
  await new Promise(resolve => setTimeout(resolve, 50))
  values.ctnType = '40HQ'
  await priced()
  expect(fees()).toEqual([268000, 12000])
  // Together with the 50 ms above this outlasts the delay of 200, so the answer for 20GP has come
  // in. Its question number is no longer the latest, and it is dropped.
  await new Promise(resolve => setTimeout(resolve, 250))
  expect(fees()).toEqual([268000, 12000])
})

it.each(['/ctnTypeList', '/shipDate', '/skuPriceDetail/search'])('has no price after %s was lost, and asks again from there', async (path) => {
  planFailure({ path, kind: 'drop' })
  const { values, fees, failure, retry, priced } = choose(sea!)
  await vi.waitFor(() => expect(failure.value).toBeTruthy(), 15_000)
  expect(fees()).toBeUndefined()
  // begin left 'cargo' as the last step, so for each of the three paths the retry runs through
  // cargo, offers and prices.
  void retry()
  await priced()
  expect([failure.value, values.ctnType, fees()![0]]).toEqual(['', '40HQ', 185000])
})

it('takes ways that differ in their duration alone for one, with the cargo of each', () => {
  const [way] = sea!.typeList
  // One copy takes boxes alone and the other loose goods alone; together they offer both.
  const { cargoTypes } = choose({ ...sea!, typeList: [{ ...way!, supportCargoS: 0 }, { ...way!, prescription: '3', supportCargoC: 0 }] })
  expect(cargoTypes.value).toEqual(['C', 'S'])
})

it('leaves the price of any other day to the seller', async () => {
  const { values, offers, fees, priced } = choose(rail!)
  await priced()
  expect(fees()).not.toEqual([])
  values.offer = offers.value.length - 1
  // No waiting is needed: this offer has no query, so ask reaches the empty list without an await.
  expect(fees()).toEqual([])
})

it('asks nothing of a cage car before its box is chosen, and whole trains by their kind', async () => {
  const { values, offers, fees, priced } = choose(rail!)
  values.tpType = 'CKD'
  await priced()
  // With CKD no box is preselected, and without a box neither offers nor prices are searched.
  expect([values.ctnType, fees(), offers.value]).toEqual(['', [], []])
  values.cargoType = 'S'
  await priced()
  // These come from the train_type list, not from a search.
  expect(offers.value).toEqual([{ trainType: 'X1' }, { trainType: 'X2' }])
  expect(fees()).toHaveLength(1)
})
