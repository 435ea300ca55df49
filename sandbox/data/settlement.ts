/*
 * Turns one table of deals into bills, account payments, advance payments and pay records for four
 * months. A loop at load fills the four exported arrays; the papers of one deal and month share a
 * number, and payments point at their bill through its id. The current month shows each deal as
 * the table has it, partly paid or waiting, while older months are settled in full. `billItems` is
 * called later and derives the lines of a bill from the bill itself.
 */
import type { AccountPayment, AccountPaymentItem } from '../../src/orlet/api/accountPayment'
import type { Bill, BillItem } from '../../src/orlet/api/bill'
import type { PaymentRecord } from '../../src/orlet/api/payrecord'
import { dayFromNow } from '../core'
import { users } from './users'

/**
 * What companies owe each other. Bills, account payments and pay records are made from one list of
 * deals, so that they agree whichever side reads them.
 */
interface Sides { sellerAccountId: string, buyerAccountId: string, sellerAccountName: string, buyerAccountName: string }

/**
 * One row of the table, from which the papers of every month are made.
 */
interface Deal {
  seller: string
  buyer: string
  businessType: string
  feeName: string
  /** Money is in fen. */
  price: number
  /** How much of it was asked for, has been paid, and stands on invoices. */
  asked: number
  /**
   * This and `invoiced` hold for the current month only; older months use the full price instead.
   */
  paid: number
  invoiced: number
  /** Who made out the papers that still wait for the other side. */
  waitsSince?: 'seller' | 'buyer'
  currency?: string
  remarks?: string
}

/**
 * Companies without a user of their own. They are looked up first, before the accounts of `users`.
 */
const outsiders: Record<string, string> = { 5201: '雁归纸业有限公司', 5202: '鹤洲冷链仓储有限公司', 5203: 'Harbour Sample Trading' }
/**
 * An id found in neither place throws, and as the loop below asks for every deal, it does so while
 * the module loads.
 */
const nameOf = (id: string) => outsiders[id] ?? users.flatMap(({ accounts }) => accounts).find(({ accountId }) => accountId === id)!.accountName

/**
 * 1_860_050 fen is 18,600.50. The position becomes part of every id, so new deals belong at the
 * end.
 */
const deals: Deal[] = [
  { seller: '2002', buyer: '2003', businessType: 'L', feeName: '公路运费', price: 1_860_050, asked: 1_860_050, paid: 0, invoiced: 0, waitsSince: 'seller' },
  { seller: '2002', buyer: '2003', businessType: 'L', feeName: '公路运费', price: 942_000, asked: 942_000, paid: 942_000, invoiced: 942_000, remarks: '九月短驳，共 12 车' },
  { seller: '2002', buyer: '5201', businessType: 'L', feeName: '短驳费', price: 356_780, asked: 356_780, paid: 200_000, invoiced: 0, waitsSince: 'buyer' },
  { seller: '2003', buyer: '5201', businessType: 'S', feeName: '代理报关费', price: 68_050, asked: 68_050, paid: 30_000, invoiced: 0, waitsSince: 'buyer' },
  { seller: '2004', buyer: '2003', businessType: 'W', feeName: '海运费', price: 12_450_000, asked: 12_450_000, paid: 6_000_000, invoiced: 6_000_000, remarks: '分两次付清' },
  { seller: '2004', buyer: '5203', businessType: 'W', feeName: '海运费', price: 865_005, asked: 865_005, paid: 865_005, invoiced: 865_005, currency: '美元' },
  { seller: '2004', buyer: '2002', businessType: 'R', feeName: '驳船费', price: 478_900, asked: 478_900, paid: 0, invoiced: 0, waitsSince: 'buyer' },
  { seller: '2005', buyer: '2002', businessType: 'S', feeName: '堆存费', price: 86_400, asked: 86_400, paid: 86_400, invoiced: 0 },
  { seller: '2005', buyer: '2004', businessType: 'S', feeName: '装卸费', price: 3_268_000, asked: 3_000_000, paid: 0, invoiced: 0, waitsSince: 'seller' },
  { seller: '2005', buyer: '2003', businessType: 'T', feeName: '铁路装车费', price: 720_000, asked: 720_000, paid: 720_000, invoiced: 300_000, waitsSince: 'seller' },
  { seller: '2006', buyer: '2004', businessType: 'S', feeName: '理货费', price: 154_320, asked: 154_320, paid: 54_320, invoiced: 0, waitsSince: 'seller' },
  { seller: '5202', buyer: '2002', businessType: 'S', feeName: '冷藏箱插电费', price: 49_001, asked: 49_001, paid: 0, invoiced: 0, waitsSince: 'seller' },
  { seller: '5202', buyer: '2006', businessType: 'S', feeName: '查验场地费', price: 32_000, asked: 32_000, paid: 32_000, invoiced: 32_000 },
]
/**
 * Months back from now, each counted as 30 days; 0 is the current one.
 */
const months = [0, 1, 2, 3]

export type SettlementBill = Bill & Sides & { id: string }
export type SettlementPayment = AccountPayment & Sides & { items: AccountPaymentItem[] }
export type SettlementRecord = PaymentRecord & Sides & { id: string }

/**
 * These arrays are filled once by the loop below, and importers share them, so a change made by
 * one is seen by the others.
 */
export const bills: SettlementBill[] = []
export const accountPayments: SettlementPayment[] = []
export const advancePayments: SettlementPayment[] = []
export const payRecords: SettlementRecord[] = []

/** 0 nothing, 1 a part, 2 all. */
const stateOf = (part: number, whole: number) => part === 0 ? '0' : part < whole ? '1' : '2'

for (const month of months) {
  deals.forEach(({ seller, buyer, businessType, feeName, price, asked, paid, invoiced, waitsSince, currency: priceUnitName = '人民币', remarks }, at) => {
    // The ninth deal one month back gives '209'. Padding keeps the month and the position apart.
    const number = `${month + 1}${String(at + 1).padStart(2, '0')}`
    const sides = { sellerAccountId: seller, buyerAccountId: buyer, sellerAccountName: nameOf(seller), buyerAccountName: nameOf(buyer) }
    // What waits is of this month; what is older has been agreed on and paid.
    const waits = month === 0 && waitsSince
    // Undefined in the current month, so that each `done ?? x` below falls back to the deal's own
    // figure, and the full price in older months.
    const done = month ? price : undefined
    // Each later deal is one day older: position 4 two months back lies 64 days in the past.
    const createTime = dayFromNow(-30 * month - at, '09:30:00')
    // Spread first into each paper, so that a paper can still replace a field. When nothing waits,
    // the seller counts as the one who made it out.
    const common = {
      ...sides,
      businessType,
      priceUnitName,
      remarks,
      createTime,
      status: waits ? 0 : 1,
      createAccountId: waits === 'buyer' ? buyer : seller,
      buyerParentAccountId: buyer,
    }
    // Kept apart because the payments' items must carry the same id as `billId`.
    const id = `71${number}`
    // The third deal this month has 200,000 of 356,780 paid and nothing invoiced, so its pay state
    // is '1' and its invoice state '0'.
    bills.push({
      ...common,
      id,
      billNo: `ZD2026${number}`,
      price,
      invoicePrice: done ?? invoiced,
      sumVerificateAmount: done ?? asked,
      feeName,
      billMonth: dayFromNow(-30 * (month + 1), '00:00:00'),
      payStatus: stateOf(done ?? paid, price),
      invoiceStatus: stateOf(done ?? invoiced, price),
    })
    // The pay state is measured against what was asked for, not against the price: for the ninth
    // deal 3,000,000 of 3,268,000 would already count as all.
    accountPayments.push({
      ...common,
      id: `72${number}`,
      price: done ?? asked,
      hasFlowPrice: done ?? paid,
      payStatus: stateOf(done ?? paid, done ?? asked),
      items: [{ id: `73${number}`, billType: 'R', billId: id, price: done ?? asked, priceUnitName }],
    })
    const amount = done ?? paid
    // Where nothing has been paid there is no record at all, rather than one of zero.
    if (amount) {
      // While the papers still wait for the other side, none of the amount counts as matched to
      // bills.
      payRecords.push({
        ...common,
        id: `74${number}`,
        flowNumber: `LS2026${number}`,
        // Whoever pays registers that; railways do it for their customers.
        createAccountId: businessType === 'T' ? seller : buyer,
        parentPayerAccountId: buyer,
        amount,
        billVerificateAmount: waits ? 0 : amount,
        paymentMeans: businessType === 'S' ? '71' : '32',
        paymentTime: createTime,
        payer: sides.buyerAccountName,
        payerBankAccount: `6200 0000 0000 ${buyer}`,
        partners: sides.sellerAccountName,
        partnersBankAccount: `6200 0000 0000 ${seller}`,
        remarks: remarks ?? '',
      })
    }
    // Long routes are paid in part before the work begins.
    if (businessType === 'W' || feeName === '公路运费') {
      // A tenth and a fifth, rounded down to keep whole fen: 865_005 gives 86,500 and 173,001.
      const parts = [Math.floor(price / 10), Math.floor(price / 5)]
      // The price is the sum of the two rounded parts, so it always equals its items, even where
      // 30 percent of the deal would differ by a fen.
      advancePayments.push({
        ...common,
        id: `75${number}`,
        price: parts[0]! + parts[1]!,
        items: parts.map((part, place) => ({ id: `76${number}${place}`, billType: 'R', billId: id, price: part, priceUnitName })),
      })
    }
  })
}

/** What a bill was made out for; the kind of transport decides which fields there are. */
export function billItems({ id, businessType, buyerAccountName, sellerAccountName, feeName, createTime }: SettlementBill): BillItem[] {
  // The fields that every kind of transport shares; numbers are derived from the bill's id, so
  // repeated calls agree.
  const item = {
    id: `${id}1`,
    businessType,
    accountNameParta: buyerAccountName,
    accountNamePartb: sellerAccountName,
    cargoName: '纸浆',
    ioFlag: '进口',
    tradeType: '外贸',
    waybillNo: `YD${id}`,
  }
  // Built anew for each call because some fields take their value from the bill.
  const own: Record<string, Partial<BillItem>> = {
    L: { truckno: '津C70315', receiveTime: createTime, HBoxInfo: 'HCSU1000017 / 40HQ' },
    W: { vessel: '望澜之星', voyage: '026E', blno: `TD${id}`, businessNo: `DC${id}`, ctntrans: 'CY-CY', SBoxInfo: 'HCSU1000017 / 40HQ' },
    T: { scheduleDate: createTime?.slice(0, 10) },
    S: { waybillDesc: feeName },
  }
  // Two lines for each bill, told apart by the end of their id and waybill number. A kind without
  // an entry, such as 'R', spreads undefined, which adds nothing.
  return [item, { ...item, id: `${id}2`, waybillNo: `YD${id}B` }].map(one => ({ ...one, ...own[businessType ?? ''] }))
}
