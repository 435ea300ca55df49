/*
 * Checks whom a bill or a payment record waits for and how each side sees that, then whether the
 * sample data adds up.
 */
import type { DictItem } from '@/orlet/store/dict'
import { expect, it } from 'vitest'
import { accountPayments, advancePayments, bills, payRecords } from '../../../sandbox/data/settlement'
import { payRecordWaitsFor, standing, waitsFor } from './settlement'

/**
 * Only status 1 has a label here, so status 9 shows how an unknown one comes out: as an empty
 * text.
 */
const statuses = [{ value: '1', label: '已确认' }] as DictItem[]
/**
 * The ids are texts while the rows give `createAccountId` as a number: 20 has to match "20".
 */
const buyer = { buyerParentAccountId: '20', parentPayerAccountId: '20' }

it.each([
  // Made out by the seller: the buyer has to agree.
  [{ status: 0, createAccountId: 10 }, '待买家确认', '待我确认'],
  [{ status: '0', createAccountId: 20 }, '待我确认', '待卖家确认'],
  [{ status: 1, createAccountId: 20 }, '已确认', '已确认'],
  [{ status: 9, createAccountId: 20 }, '', ''],
])('tells both sides whom %o waits for', (paper, seller, buyerSees) => {
  const bill = { ...buyer, ...paper }
  expect(standing(bill, waitsFor(bill), 'seller', statuses).status).toBe(seller)
  expect(standing(bill, waitsFor(bill), 'buyer', statuses).status).toBe(buyerSees)
})

// Account 20 pays. Its own record waits for the seller and one made by account 10 for the buyer,
// but with business type "T" the seller is asked even then.
it('lets the seller agree to what was paid, and on railways to all', () => {
  expect(payRecordWaitsFor({ ...buyer, createAccountId: 20, businessType: 'L' })).toBe('seller')
  expect(payRecordWaitsFor({ ...buyer, createAccountId: 10, businessType: 'L' })).toBe('buyer')
  expect(payRecordWaitsFor({ ...buyer, createAccountId: 10, businessType: 'T' })).toBe('seller')
})

it('has sample books that agree', () => {
  // An empty list adds up to 0, so a bill without any items must carry the number 0.
  const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + Number(amount), 0)
  for (const payment of [...accountPayments, ...advancePayments])
    expect(payment.price).toBe(sum(payment.items.map(({ price }) => price)))
  // Items are gathered from the account payments alone, and `billId` must equal the bill's id in
  // type as well as value.
  for (const { id, sumVerificateAmount } of bills)
    expect(sumVerificateAmount).toBe(sum(accountPayments.flatMap(({ items }) => items).filter(({ billId }) => billId === id).map(({ price }) => price)))
  expect(sum(accountPayments.map(({ hasFlowPrice }) => hasFlowPrice))).toBe(sum(payRecords.map(({ amount }) => amount)))
})
