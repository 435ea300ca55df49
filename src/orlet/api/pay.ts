import type { ShopPage, ShopPageQuery } from './endpoint'
import type { WithdrawalAccount } from './user'
import { chosenPaths } from '../config/chosenPaths'
import { answer, body, GET, POST, query } from './endpoint'

const paths = chosenPaths.pay

export interface WithdrawalRules {
  min_amount: string | number
  max_amount: string | number
  max_num: number
  /** "day", else a month. */
  num_unit: string
  charge_rate: string | number
  charge_rate_format: string
  auto_arrival: number | boolean
  /** Kinds of accounts that money may go to. */
  methods?: string[]
}

export interface WithdrawalEntry {
  withdraw_sn: string
  withdraw_type: string
  amount: string | number
  charge_fee: string | number
  status: number
  status_text: string
  /** The account's texts by their captions, masked. */
  withdraw_info_hidden?: Record<string, string>
  create_time: string
}

export default {
  /** What the payment provider wants to know; nothing where the gateway itself pays. */
  prepare: POST('/pay/prepare', body<{ method: string, orderType: string, orderSN: string }>(), answer<unknown>()),
  withdraw: {
    /** Answers with `error` -1 when no WeChat account is bound. */
    apply: POST(paths.withdraw, body<WithdrawalAccount & { money: string | number }>()),
    rules: GET(paths.withdrawRules, answer<WithdrawalRules>()),
    list: GET(paths.withdraw, query<ShopPageQuery>(), answer<ShopPage<WithdrawalEntry>>()),
  },
}
