import type { Id, Paged, ShopPage, ShopPageQuery } from './endpoint'
import { chosenPaths } from '../config/chosenPaths'
import { answer, body, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

export interface Goods {
  id: string
  /** 1 transport, 2 service. */
  category: number
  skuName: string
  /** Pictures: paths under the gateway's address. */
  skuAttachmentList?: { attachmentUrl: string }[]
  /** A tag of type 2 is the platform's own. */
  skuTagList?: { id?: string, tagType: number, tagName: string }[]
  sysTag?: string
  /** Lowest price in fen; 0 when it is to be negotiated. */
  showPrice?: string | number
  showPriceCurrencyCode?: string
  salesVolume?: number
  createAccountName?: string
  shopId?: string
  /** Can only be ordered at a desk. */
  platformBuilt?: boolean
}

/** One way in which a transport line can be ordered. */
export interface LineType {
  businessType: string
  businessName: string
  /** Days. */
  prescription: Id
  tpType: string
  /** 1 where loose cargo is taken, and where containers are. */
  supportCargoS: number
  supportCargoC: number
}

type End<Side extends string> = Record<`${Side}CountryCode` | `${Side}CountryName` | `${Side}AreaCode` | `${Side}AreaName` | `${Side}Address`, string | undefined>

export interface TransportLine extends End<'start'>, End<'end'> {
  id: string
  typeList: LineType[]
}

export interface GoodsDetail extends Goods {
  /** JSON text: a list of `key` and `value`. */
  attributeList?: string
  /** Rich text. */
  skuDetail?: string
  effectiveDate?: string
  expiringDate?: string
  /** There when the user collected it. */
  skuCollectVO?: unknown
  transportLine?: TransportLine
  skuServiceVo?: { businessType: string, businessName: string, fees?: { unitPriceTake: number }[] }
}

/** A favourite, or one that the user looked at. */
export interface KeptGoods {
  id: string
  skuId: string
  skuName?: string
  createTime?: string
  skuDetail?: Goods
}

export interface GoodsFilter {
  name?: string
  keyword?: string
  category?: string
  businessType?: string
  addTime?: string
  startCode?: string
  startCodeLv?: Id
  startName?: string
  endCode?: string
  endCodeLv?: Id
  endName?: string
  orderType?: string
  siteId?: Id
}

/** What the prices of a transport line depend on. */
export interface LineQuery {
  skuTransportLineId: Id
  cargoType?: string
  cargoCode?: string
  ctnType?: string
  /** "W" sea, "R" inland river, "T" railway, "L" road, "A" air. */
  businessType?: string
  tpType?: string
}

/** One departure or vehicle; which fields it has follows from the kind of transport. */
export interface LineChoice {
  vessel?: string
  voyage?: string
  shipDate?: string
  shipLength?: Id
  draft?: Id
  dwt?: Id
  scheduleDate?: string
  shiftNo?: string
  takeTime?: string
  landingTime?: string
  vehicleName?: string
  vehicleCode?: string
  vehicleLength?: Id
}

export interface PriceEntry {
  skuPriceDetailEntity: {
    feeCategoryName: string
    feeName: string
    currencyName: string
    /** Fen; -1 without a fixed price. */
    unitPriceTake: Id
    unitName: string
  }
}

type OrderEnd<Side extends string> = Record<`${Side}CountryCode` | `${Side}CountryName` | `${Side}AreaCode` | `${Side}AreaName` | `${Side}Addr` | `${Side}Code` | `${Side}Name` | `${Side}Coordinate`, string> & Record<`${Side}AreaCode1`, []>

export interface NewOrderLine extends OrderEnd<'start'>, OrderEnd<'end'> {
  prescription: number
  siteId: number
  pid: number
  seqencing: number
  businessType: string
  tpType: string
  priceList: PriceEntry['skuPriceDetailEntity'][]
  /** One of them is filled, by the mode of transport. */
  waterage: Pick<LineChoice, 'vessel' | 'voyage' | 'shipDate'>
  railway: { scheduleDate?: string, trainType?: string }
  land: Pick<LineChoice, 'vehicleCode' | 'vehicleName' | 'vehicleLength'>
}

export interface NewTransportOrder {
  skuId: Id
  skuImageUrl?: string
  orderSource: '1'
  /** "C" containers, "S" loose. */
  cargoType: string
  sendName: string
  sendMobile: string
  receiveName: string
  receiveMobile: string
  remark: string
  /** How the goods arrive where they are packed: "L", "T", "R" or "W". */
  tfig?: string
  cargoDTO: {
    planTrip: number | ''
    totalWeight: number | ''
    ctnNum: number
    amount: number
    goodName: string
    ctnType: string
    cargoCode: string
    cargoName: string
    remark: string
    packCode: string
    packName: string
  }
  lineList: NewOrderLine[]
}

/** A port or a station. */
export interface MainNode {
  id: string
  nodeName: string
  /** Longitude and latitude, joined by ",". */
  areaCoordinate: string
  address: string
}

export interface RoutePlace {
  nodeName?: string
  areaName: string
  areaCode: string
  countryCode: string
  countryName: string
  address?: string
  point?: { lat: number, lon: number }
}

export interface RouteFee {
  feeCategoryName: string
  feeName: string
  /** Fen; -1 without a fixed price. */
  unitPriceTake: Id
  unitName: string
  currencyCode: string
  currencyName: string
  /** Percent; -1 when exempt. */
  taxPoints?: Id
  /** Goes on with the order, as it came. */
  [key: string]: unknown
}

export interface RouteOffer extends LineChoice {
  ctnType?: string
  businessType: string
  tpType?: string
  cargoType?: string
  trainType?: string
  vehicleName?: string
  shipName?: string
  priceDetails?: RouteFee[]
}

export interface RouteLeg {
  /** "W" sea, "R" inland river, "T" railway, "L" road. */
  businessTypeEnum: string
  days?: number
  distances?: number
  /** In fen, like that of the goods behind the leg. */
  showPrice?: Id
  skuMain?: Pick<Goods, 'showPrice'>
  useSku?: boolean
  skuTransportDetailAndPriceVos?: RouteOffer[]
}

/** Begins and ends with a node; nodes and lines take turns. */
export type Route = ({ type: 'node', nodeData: RoutePlace } | { type: 'line', lineData: RouteLeg })[]

export default {
  recommendGoodsList: GET('/sku/skuMain/public/page', query<Paged<{ siteId?: Id }>>(), pageOf<Goods>()),
  searchNoLoginGoodsList: GET('/sku/skuMain/buyer/page', query<Paged<GoodsFilter>>(), pageOf<Goods>()),
  searchLoginGoodsList: GET('/sku/skuMain/buyer/pageAll', query<Paged<GoodsFilter>>(), pageOf<Goods>()),
  detail: POST('/sku/skuMain/getSkuIdDetail?skuId={skuId}', answer<GoodsDetail>()),
  getRecommendList: GET('/sku/skuMain/leftRecommend/{shopId}', query<Paged>(), pageOf<Goods>()),
  doCollect: POST('/sku/skuCollect/skuId/{skuId}'),
  cancelCollect: PUT('/sku/skuCollect/cancel/{skuId}'),
  getPeFavGoods: GET('/sku/skuCollect/page', query<Paged<{ skuName?: string }>>(), pageOf<KeptGoods>()),
  getGoodsType: GET('/sku/sysGoodsType/list', listOf<{ currentCode: string, goodsName: string }>()),
  getShipDate: GET('/sku/skuTransportDetail/shipDate', query<LineQuery>(), listOf<LineChoice>()),
  getScheduleDate: GET('/sku/skuTransportDetail/getScheduleDate', query<LineQuery>(), listOf<string>()),
  getShiftNo: GET('/sku/skuTransportDetail/getShiftNo', query<LineQuery>(), listOf<LineChoice>()),
  getPeHistoryGoods: GET('/sku/skuHistory/page', query<Paged<{ shopId?: Id, skuName?: string }>>(), pageOf<KeptGoods>()),
  privateSku: GET('/sku/skuMain/privateSku', query<Paged<{ skuName?: string }>>(), pageOf<Goods>()),
  getskuPriceDetail: GET('/sku/skuPriceDetail/search', query<LineQuery & LineChoice>(), listOf<PriceEntry>()),
  getVehicleData: GET('/sku/skuTransportDetail/vehicleData', query<LineQuery>(), listOf<LineChoice>()),
  placeOrder: POST('/order/orderMain', body<NewTransportOrder>(), answer<{ orderId: string }>()),
  comment: GET(chosenPaths.goods.comment, query<ShopPageQuery & { type?: string }>(), answer<ShopPage<unknown>>()),
}

export const getCtnTypeList = GET('/sku/skuTransportDetail/ctnTypeList', query<{ transportLineId: Id, businessType?: string, tpType?: string }>(), listOf<string>())
export const getMainNode = GET('/sku/sysMainNode/getByAreaCode/{areaCode}', listOf<MainNode>())
export const getPath = GET('/sku/PathSearch', query(), listOf<Route>())
