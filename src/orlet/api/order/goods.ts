import type { Id } from '../endpoint'
import { chosenPaths } from '../../config/chosenPaths'
import { answer, body, DELETE, GET, POST } from '../endpoint'

/** An order of goods from the mall. */
export interface GoodsOrder {
  id: Id
  order_sn: string
  /** Of the payment. */
  trade_no?: string
  shop?: { id: Id, name: string }
  consignee?: { name: string, mobile: string, address: string }
  create_time?: string
  paid_time?: string
  finish_time?: string
  /** There once an invoice was applied for. */
  invoice_id?: Id
  /** "unpaid", "closed" or another. */
  status: string
  /** Of a closed order: its money went back. */
  refunded?: boolean
  pay_fee: string | number
  pay_mode?: string
  /** What the buyer may do, such as "comment". */
  btns: string[]
  items?: GoodsOrderItem[]
  ext: {
    /** End of the time for paying; 0 is no limit. */
    expired_time: number
    /** Cash on delivery: "none", "disabled" or another when it is offered. */
    offline_status: string
  }
}

export interface GoodsOrderItem {
  id: Id
  goods_id?: Id
  /** 1 transport, 2 service. */
  goods_category?: number
  btns: string[]
  goods_image: string
  goods_title: string
  goods_sku_text: string
  goods_price: string | number
  goods_num: number
}

export interface GoodsComment {
  item_id: Id
  /** 1 to 5. */
  level: number
  content: string
  images: string[]
}

export interface GoodsInvoice {
  /** "unpaid", "waiting" or "finish". */
  status: string
  status_text: string
  amount: string | number
  /** "company" has a tax number. */
  type: string
  type_text: string
  name: string
  tax_no: string
  invoice_amount: string | number
  finish_time: string
  create_time: string
  download_urls?: string[]
  order_items: Omit<GoodsOrderItem, 'btns'>[]
  order: { status_text: string, order_sn: string, create_time: string }
}

export interface GoodsTracking {
  express_no: string
  /** Whom to ask about the delivery. */
  phone?: string
  /** Newest first. */
  nodes: { status: string, time: string, text: string }[]
}

const paths = chosenPaths.order

/** Orders of goods; these answer with `error` in place of `code`. */
export default {
  detail: GET(paths.detail, answer<GoodsOrder>()),
  remove: DELETE(paths.remove),
  comment: POST(paths.comment, body<{ comments: GoodsComment[] }>()),
  tracking: GET(paths.tracking, answer<GoodsTracking | null>()),
  invoice: GET(paths.invoice, answer<GoodsInvoice>()),
}
