import type { ShopPage, ShopPageQuery } from './endpoint'
import { chosenPaths } from '../config/chosenPaths'
import { answer, body, GET, POST, query } from './endpoint'

const paths = chosenPaths.trade

export interface RechargeOrder {
  order_sn: string
  pay_fee: string | number
  /** "unpaid", "closed", or another text once it is paid. */
  status: string
  /** 0: no time limit. */
  ext?: { expired_time?: number }
}

export interface RechargeEntry {
  order_sn: string
  pay_fee: string | number
  /** -1 failed, 2 done, others are pending. */
  status: number
  status_text: string
  platform_text: string
  paid_time: string
}

export interface RechargeRules {
  /** 0 while recharging is closed. */
  status: number
  custom_status?: number
  quick_amounts: { money: string | number, gift?: string | number }[]
  /** "money", or another kind of bonus. */
  gift_type?: string
}

export default {
  order: GET(paths.order, answer<RechargeOrder>()),
  recharge: POST(paths.recharge, body<{ recharge_money: string | number }>(), answer<{ order_sn: string }>()),
  rechargeRules: GET(paths.rechargeRules, answer<RechargeRules>()),
  orderLog: GET(paths.orderLog, query<ShopPageQuery & { type: 'recharge' }>(), answer<ShopPage<RechargeEntry>>()),
}
