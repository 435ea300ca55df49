import type { Id, Paged } from './endpoint'
import type { Goods } from './goods'
import { answer, body, DELETE, GET, listOf, pageOf, POST, query } from './endpoint'

export interface ShopTag {
  id: Id
  tagName: string
}

export interface ShopRow {
  id: Id
  shopName: string
  /** Stored path. */
  logoUrl?: string
  score: number
  orderNumber: number
  shopTagEntities?: ShopTag[]
}

export interface Shop {
  id: Id
  shopName: string
  /** Stored path. */
  logoUrl?: string
  belongAccount: Id
  createAccountName: string
  /** Yuan. */
  deposit?: Id
}

/** Goods of a kind, or of one business type within it; without either, all of the shop's. */
export interface ShopCategory {
  id: Id
  desc: string
  category?: Id
  businessType?: string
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

type ShopQuery = Paged<{ shopName?: string }>

export interface ShopFilter {
  shopName?: string
  qualification?: string
  /** 1 from 4.8, 2 from 4.5, 3 from 4.0, 4 below. */
  score?: Id
  /** The order of the list is asked for with one of these: 0 descending, 1 ascending. */
  orderNumber?: Id
  scoreOrder?: Id
  shopOpenTime?: Id
}

export default {
  getIndexShop: POST('/search/shopInfo/getByBusinessId', listOf<ShopRow>()),
  detail: GET('/shop/shopInfo/getById/{shopId}', answer<Shop>()),
  getFavNum: GET('/shop/shopCollection/getAmountByShopId/{shopId}', answer<number>()),
  getShopTag: GET('/shop/shopTag/getByShopIdForUser/{shopId}', answer<{ tagDetails?: ShopTag[] } | null>()),
  getFavStatus: GET('/shop/shopCollection/getByShopId/{shopId}', answer<{ status: number } | null>()),
  favShop: POST('/shop/shopCollection', body<{ shopInfoId: Id }>()),
  cancelFavShop: DELETE('/shop/shopCollection/deleteByShopId', body<Id[]>()),
  getShopMenu: GET('/sku/skuTransportLine/getShopTransportList/{shopId}', listOf<ShopCategory>()),
  getShopGoods: GET('/sku/skuMain/shop/page', query<Paged<{ shopId: Id, category?: Id, businessType?: string }>>(), pageOf<Goods>()),
  getFavShop: GET('/shop/shopCollection/getShopByUserId', query<ShopQuery>(), pageOf<ShopRow>()),
  getAllShopList: GET('/search/shopInfo/getShopInfo', query<Paged<ShopFilter>>(), pageOf<ShopRow>()),

  getAllInfo: GET('/event/messageEvent/AllInfo'),
  getPublicList: GET('/event/messagePublic/pageUser', query(), pageOf<PublicNotice>()),
  getEventList: GET('/event/messageEvent/getMessage', query(), pageOf<MessageEvent>()),
  allRead: POST('/event/messageEvent/markAppRead'),
  getEventUnread: GET('/event/messageEvent/notReadEvent', answer<number>()),
  getPublicDetail: GET('/event/messagePublic/{id}', answer<PublicNotice>()),
  getEventDetail: GET('/event/messageEvent/{id}', answer<MessageEvent>()),
  readPublic: POST('/event/messagePublicReaded', body<Id[]>()),
  readEvent: POST('/event/messageEvent/markAsReadOne/{id}'),

  getShopTeam: GET('/chat/imShopGroup/getByShopId', query('shopId'), answer<{ yxTeamId?: string } | null>()),
  getNimToken: GET('/chat/imAccid/getTokenByID'),
  /** A team for a company's account, the peer's own messaging account for a person's. */
  getTeamByAccountId: GET('/chat/imShopGroup/getByAccountId', query('userId', 'accountId'), answer<{ yxTeamId?: string, receiverAccid?: string } | null>()),
}

export const getNotice = GET('/event/messagePublic/pageAdmin', query(), pageOf<PublicNotice>())
export const getSingleNotice = GET('/event/messagePublic/{id}', answer<PublicNotice>())
export const getShopLicense = GET('/admin/account/getMerchantInfo/{accountId}', answer<Merchant>())
export const getTeamNewCuName = GET('/chat/imShopGroup/getNickByTeamId', query<{ teamId: string }>())
/** By messaging account: true for whoever opened the conversation with the shop, false for the shop's people. */
export const judgeUser = GET('/chat/imShopGroup/isInitiator', query<{ accIds: string[] }>(), answer<Record<string, boolean>>())
