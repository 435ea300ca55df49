/*
 * Declares the general endpoints of the shop app, such as version check, menus, templates, points
 * shop and live rooms, with the shapes of their answers. Most entries are built straight from a
 * method, a path and a description of arguments and answer. Both uploads run through
 * `uploadInSight`, which looks after the busy indicator and the failure message, so that callers
 * only handle a path or `false`.
 */
import type { AnyRecord } from './answers'
import type { Id } from './endpoint'
import { chosenPaths } from '../config/chosenPaths'
import { settings } from '../config/settings'
import { hideLoading, showLoading, toast } from '../platform/dialogs'
import { anyList, anyPage, anyRecord } from './answers'
import { answer, body, GET, listOf, POST, query } from './endpoint'
import { uploadFile } from './storedFile'

/**
 * `isforce` may come as a number or as text, so a strict comparison with 1 alone would miss "1".
 */
export interface ClientVersion {
  verName: string
  /** Under the gateway's address. */
  appPath: string
  describe: string
  /** 1 when nobody may go on without it. */
  isforce: number | string
}

/**
 * Nests to any depth through `children`; an entry without them is a leaf.
 */
export interface AppMenu {
  name: string
  path: string
  children?: AppMenu[]
  meta?: { icon?: string }
}

/**
 * The `AnyRecord` parts are unchecked: a misspelt key inside them compiles and reads as undefined.
 */
export interface ShopTemplate {
  app: AnyRecord
  platform: AnyRecord
  template: AnyRecord
  has_wechat_trade_managed: number
  chat: AnyRecord
}

export interface Feedback {
  type: string
  content: string
  phone: string
  images: string[]
}

export interface AdMaterial {
  /** Where it shows: "Carousel1" to "Carousel3", "Banner1", "Banner2". */
  locationCode: string
  /** Under the gateway's address; it needs no token. */
  adMaterialUrl: string
  materialLinkType?: string
  materialLinkPage?: string
  materialName?: string
}

/** Paid for with points, or with points and money. */
interface ScorePrice {
  /** Yuan. */
  price?: string | number
  score?: number
  original_price?: string | number
}

/**
 * Keeps the single `price` of `ScorePrice`, whereas the goods themselves carry a list.
 */
export interface ScoreSku extends ScorePrice {
  id: Id
  goods_sku_text: string
}

/**
 * `price` is taken out of the base before it is declared again, since an interface can't extend
 * another and give a field an incompatible type.
 */
export interface ScoreGoods extends Omit<ScorePrice, 'price'> {
  id: Id
  title: string
  subtitle?: string
  images: string[]
  /** Yuan; the first one counts. */
  price?: (string | number)[]
  sales?: number
  /** "exact" tells the number; any other, about how many. */
  sales_show_type?: string
  stock: number
  skus?: ScoreSku[]
  service?: { name: string }[]
  params?: { title: string, content: string }[]
  /** Rich text. */
  content?: string
}

export interface ScoreOrder {
  order_type: 'score'
  goods_list: { goods_id: Id, goods_num: number, goods_sku_price_id?: Id }[]
}

/** Uploads with the busy indicator and tells a failure; gives the stored path, or false. */
async function uploadInSight(file: Blob, ossNo: string) {
  // Not awaited, so the upload starts without waiting for the dialog.
  void showLoading('上传中')
  const result = await uploadFile(file, { ossNo })
  // Reached only when `uploadFile` resolves: it has to report failures as `ok: false`, for a
  // rejection would leave the indicator showing.
  void hideLoading()
  if (!result.ok)
    void toast(result.msg)
  // Gives `false` itself when `ok` is false, otherwise the path, for example "/f?fileName=a".
  return result.ok && result.path
}

/**
 * Takes the ids as one text; the wrapper in `mplive` accepts an array and joins it.
 */
const getRoomList = GET('/app/mplive/getRoomList', query('ids'), anyList)

export default {
  checkUpdate: POST('/admin/sysClientVersionInfo/checkVersion', body<{ appCode: string, verCode: string }>(), answer<ClientVersion | null>()),
  getAppMenus: GET('/admin/menu/app', listOf<AppMenu>()),
  init: GET('/init', query('templateId'), answer<ShopTemplate>()),
  pageSync: POST('/pageSync', body('pages')),
  sendSms: GET('/admin/mobile/{mobile}', query('code', 'randomStr', 'type')),
  sendEmail: GET('/admin/sysUserConfig/sendUserEmail', query('emailPath'), { showSuccess: true, showLoading: true, loadingMsg: '发送中' }),
  feedback: POST('/feedback', body<Feedback>()),
  page: GET('/page/{id}', anyRecord),
  scoreShop: {
    list: GET('/app/scoreShop', query(), anyPage),
    ids: GET('/app/scoreShop/ids', query(), anyList),
    detail: GET('/app/scoreShop/{id}', answer<ScoreGoods>()),
    exchange: POST(chosenPaths.goods.exchange, body<ScoreOrder>()),
  },
  mplive: {
    // [3, 5] goes out as "3,5", and an empty array as an empty text.
    getRoomList: (ids: Id[]) => getRoomList(ids.join(',')),
    getMpLink: GET('/app/mplive/getMpLink'),
  },
  // The default storage applies when `ossNo` is left out or undefined, but not when it is null.
  upload: (file: Blob, ossNo: string = settings.storage.general) => uploadInSight(file, ossNo),
  // Differs from `upload` only in the storage it falls back on.
  uploadAvatar: (file: Blob, ossNo: string = settings.storage.avatar) => uploadInSight(file, ossNo),
}

export const getMaterialUrl = GET('/advertisement/adMaterial/getMaterialUrl', query<{ belongSiteId: Id, adEntryPage: string, showType: string }>(), listOf<AdMaterial>())
