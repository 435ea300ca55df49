import type { Id, Page } from './endpoint'
import { anyPage } from './answers'
import { answer, body, DELETE, GET, POST, query, quiet } from './endpoint'

export interface ShopTag {
  id: Id
  tagName: string
}

export interface ShopRow {
  id: Id
  shopName: string
  /** Stored path. */
  logoUrl: string
  score: number
  orderNumber: number
  shopTagEntities?: ShopTag[]
}

export interface Shop {
  id: Id
  shopName: string
  /** Stored path. */
  logoUrl: string
  belongAccount: Id
  createAccountName: string
  deposit: unknown
}

/** One of a shop's transport lines; they serve as its goods categories. */
export interface ShopCategory {
  id: Id
  desc: string
  category: string | number
  businessType: string
}

export interface PublicNotice {
  id: Id
  title: string
  titleUrl?: string
  publicStatus: string | number
  createTime: string
  /** Rich text. */
  publicContent: string
}

export interface MessageEvent {
  id: Id
  eventTitle: string
  /** Rich text. */
  eventContent: string
  createTime?: string
  receiverTime: string
  status: string | number
  /** Code of a screen in the list `app_path`. */
  titleUrl?: string
  /** What that screen is given, as "{key:value}". */
  jumpParam?: string
}

export interface Merchant {
  sysCompany: {
    compCode: string
    compName: string
    licenseNo: string
    licenseAddress: string
    legalWay: string
    legalPersonName: string
    status: string | number
    licenseScope: string
  }
  /** Codes of the qualifications that the account holds. */
  qualifyList: string[]
}

interface ShopQuery {
  current?: number
  size?: number
  shopName?: string
}

export default {
  getIndexShop: POST('/search/shopInfo/getByBusinessId', answer<ShopRow[]>(), quiet),
  detail: GET('/shop/shopInfo/getById/{shopId}', answer<Shop>(), quiet),
  getFavNum: GET('/shop/shopCollection/getAmountByShopId/{shopId}', answer<number>(), quiet),
  getShopTag: GET('/shop/shopTag/getByShopIdForUser/{shopId}', answer<{ tagDetails?: ShopTag[] } | null>(), quiet),
  getFavStatus: GET('/shop/shopCollection/getByShopId/{shopId}', answer<{ status: number } | null>(), quiet),
  favShop: POST('/shop/shopCollection', body<{ shopInfoId: Id }>(), quiet),
  cancelFavShop: DELETE('/shop/shopCollection/deleteByShopId', body<Id[]>(), quiet),
  getShopMenu: GET('/sku/skuTransportLine/getShopTransportList/{shopId}', answer<ShopCategory[]>(), quiet),
  getShopGoods: GET('/sku/skuMain/shop/page', query(), anyPage, quiet),
  getFavShop: GET('/shop/shopCollection/getShopByUserId', query<ShopQuery>(), answer<Page<ShopRow>>(), quiet),
  getAllShopList: GET('/search/shopInfo/getShopInfo', query<ShopQuery>(), answer<Page<ShopRow>>(), quiet),

  getAllInfo: GET('/event/messageEvent/AllInfo', quiet),
  getPublicList: GET('/event/messagePublic/pageUser', query(), answer<Page<PublicNotice>>(), quiet),
  getEventList: GET('/event/messageEvent/getMessage', query(), answer<Page<MessageEvent>>(), quiet),
  allRead: POST('/event/messageEvent/markAppRead'),
  getEventUnread: GET('/event/messageEvent/notReadEvent', answer<number>(), quiet),
  getPublicDetail: GET('/event/messagePublic/{id}', answer<PublicNotice>(), quiet),
  getEventDetail: GET('/event/messageEvent/{id}', answer<MessageEvent>(), quiet),
  readPublic: POST('/event/messagePublicReaded', body<Id[]>(), quiet),
  readEvent: POST('/event/messageEvent/markAsReadOne/{id}', quiet),

  getShopTeam: GET('/chat/imShopGroup/getByShopId', query('shopId'), answer<{ yxTeamId?: string } | null>(), quiet),
  getNimToken: GET('/chat/imAccid/getTokenByID'),
  /** A team for a company's account, the peer's own messaging account for a person's. */
  getTeamByAccountId: GET('/chat/imShopGroup/getByAccountId', query('userId', 'accountId'), answer<{ yxTeamId?: string, receiverAccid?: string } | null>()),
}

export const getNotice = GET('/event/messagePublic/pageAdmin', query(), answer<Page<PublicNotice>>())
export const getSingleNotice = GET('/event/messagePublic/{id}', answer<PublicNotice>())
export const getShopLicense = GET('/admin/account/getMerchantInfo/{accountId}', answer<Merchant>())
export const getTeamNewCuName = GET('/chat/imShopGroup/getNickByTeamId', query<{ teamId: string }>())
/** By messaging account: true for whoever opened the conversation with the shop, false for the shop's people. */
export const judgeUser = GET('/chat/imShopGroup/isInitiator', query<{ accIds: string[] }>(), answer<Record<string, boolean>>())
