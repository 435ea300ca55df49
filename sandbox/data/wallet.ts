/*
 * Keeps wallets, recharges and mall orders in memory. A wallet is made on the first walletOf() for
 * its account, and move() and withdraw() go through that call, so no setup is needed. A recharge
 * starts unpaid in addRecharge() and then is either booked by payRecharge() through move(), or
 * closed by statusOf() once its 15 minutes are over. move() changes the balance and withdraw() the
 * commission; new rows go to the front of their lists.
 */
import type { AdvanceRecord } from '../../src/orlet/api/advance'
import type { WithdrawalEntry } from '../../src/orlet/api/pay'
import type { WithdrawalAccount } from '../../src/orlet/api/user'
import { dayFromNow, idOf } from '../core'
import { users } from './users'

/** What an account has with the platform. Money is in fen; it moves only by the functions below, which write the ledger. */
export interface Wallet {
  /** Pays for value-added services. */
  balance: number
  movements: AdvanceRecord[]
  /** Earned on the platform; can be withdrawn. */
  commission: number
  withdrawals: WithdrawalEntry[]
  accounts: WithdrawalAccount[]
}

export interface Recharge {
  accountId: string
  order_sn: string
  fee: number
  /** "unpaid" until money arrives or the time is over. */
  status: 'unpaid' | 'paid' | 'closed'
  expires: number
  platform_text: string
  paid_time: string
}

export const yuan = (fen: number) => (fen / 100).toFixed(2)

export const recharges: Recharge[] = []

function goodsOrder(id: string, fee: number, offline_status: string, status = 'unpaid') {
  const goods = { id: `${id}1`, btns: ['comment'], goods_image: '/admin/picture/ship-1', goods_title: '近洋航线订舱服务', goods_sku_text: '20GP，整箱', goods_price: yuan(fee), goods_num: 1 }
  return { id, order_sn: `SP${id}`, fee, status, pay_mode: '', btns: ['comment'], items: [goods], ext: { expired_time: 0, offline_status } }
}

/** Orders of the mall, as far as they are paid for. */
export const goodsOrders = [goodsOrder('8801', 53_000, 'disabled'), goodsOrder('8802', 1_200, 'enabled'), goodsOrder('8803', 8_800, 'none', 'closed'), goodsOrder('8804', 126_000, 'none', 'paid')]
const wallets = new Map<string, Wallet>()

/** Typed amounts: nothing for what is no amount of money. */
export function fenOf(text: unknown) {
  // A sign, a space or a third decimal gives undefined. Digits are joined as text, since 1.15 *
  // 100 is not exactly 115: "1.5" becomes "1" + "50", so 150.
  const [, whole, part = ''] = /^(\d{1,9})(?:\.(\d{1,2}))?$/.exec(String(text)) ?? []
  return whole === undefined ? undefined : Number(whole + part.padEnd(2, '0'))
}

/** "0" income, "1" expense, "2" refund. */
export function move(accountId: string, type: string, amount: number, createTime = dayFromNow(0)) {
  const wallet = walletOf(accountId)
  // The amount comes without a sign; the type decides it. The balance changes first, because the
  // ledger row records the balance after the move.
  wallet.balance += type === '1' ? -amount : amount
  wallet.movements.unshift({ id: idOf(), createTime, type, amount, balance: wallet.balance })
}

export function addRecharge(accountId: string, fee: number): Recharge {
  const recharge: Recharge = { accountId, order_sn: idOf('CZ'), fee, status: 'unpaid', expires: Date.now() + 15 * 60_000, platform_text: '', paid_time: '' }
  recharges.unshift(recharge)
  return recharge
}

/** The gateway closes what was not paid in time. */
export function statusOf(recharge: Recharge) {
  // Closing happens when someone asks, not by a timer, so read the status through this function
  // rather than from the field.
  if (recharge.status === 'unpaid' && recharge.expires < Date.now())
    recharge.status = 'closed'
  return recharge.status
}

export function payRecharge(recharge: Recharge, platform_text: string, paid_time = dayFromNow(0)) {
  // A second payment of the same recharge stops here, so the balance isn't credited twice; an
  // overdue one is closed by the check itself.
  if (statusOf(recharge) !== 'unpaid')
    return
  Object.assign(recharge, { status: 'paid', platform_text, paid_time })
  move(recharge.accountId, '0', recharge.fee, paid_time)
}

/**
 * Rounded to whole fen: 100_000 gives 600, and 83 gives 0.
 */
export const withdrawalFee = (fen: number) => Math.round(fen * 0.006)

export function withdraw(accountId: string, amount: number, { type, account_header = '', account_name = '', account_no = '' }: WithdrawalAccount) {
  const wallet = walletOf(accountId)
  // The full amount leaves the commission at once, while the entry still waits for approval; the
  // fee is only noted there.
  wallet.commission -= amount
  // Stars each character with four or more after it, so the last four stay readable.
  const hidden = account_no.replace(/.(?=.{4})/g, '*')
  const entry: WithdrawalEntry = {
    withdraw_sn: idOf('TX'),
    withdraw_type: type,
    amount: yuan(amount),
    charge_fee: yuan(withdrawalFee(amount)),
    status: 0,
    status_text: '待审核',
    withdraw_info_hidden: type === 'bank' ? { 开户行: account_header, 银行卡号: hidden } : type === 'alipay' ? { 支付宝账户: hidden } : { 真实姓名: account_name },
    create_time: dayFromNow(0),
  }
  wallet.withdrawals.unshift(entry)
  return entry
}

export function walletOf(accountId: string): Wallet {
  const known = wallets.get(accountId)
  if (known)
    return known
  // These are the accounts without a company in users. A new one of that kind has to be added
  // here, or it gets a bank account and past withdrawals.
  const isCompany = !['2001', '2007', '2012'].includes(accountId)
  const holder = users.find(({ accounts }) => accounts.some(one => one.accountId === accountId))?.name ?? ''
  const bankAccount = { type: 'bank', account_header: '青螺银行', account_name: holder, account_no: `620000000000${accountId}` }
  const wallet: Wallet = { balance: 0, movements: [], commission: isCompany ? 618_000 : 10_000, withdrawals: [], accounts: isCompany ? [bankAccount] : [] }
  // Must come before withdraw(), which calls walletOf() again: without the entry in the map the
  // two would call each other without end.
  wallets.set(accountId, wallet)
  if (isCompany) {
    // withdraw() returns the stored entry itself, so assigning to it rewrites the wallet's row.
    Object.assign(withdraw(accountId, 100_000, bankAccount), { status: 2, status_text: '已到账', create_time: dayFromNow(-25) })
    Object.assign(withdraw(accountId, 50_000, { type: 'alipay', account_name: holder, account_no: 'settle@example.com' }), { status: -1, status_text: '已驳回', create_time: dayFromNow(-9) })
    // The rejected amount goes back: 618_000 - 100_000 - 50_000 + 50_000 leaves 518_000.
    wallet.commission += 50_000
  }
  return wallet
}
