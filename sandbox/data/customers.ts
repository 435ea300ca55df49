/*
 * Makes up the business relations between one company of the sandbox and a list of others, which
 * are its buyers or its sellers by their place in the list.
 */
import { dayFromNow } from '../core'

const names = [
  '望澜远洋贸易有限公司',
  '星河口钢联物资有限公司',
  '潮平粮油集团有限公司',
  '东篱建材有限公司',
  '云帆化工进出口有限公司',
  '鹤洲煤炭运销有限公司',
  '白鹭湾冷链食品有限公司',
  '沙屿汽车部件有限公司',
  '雁归纸业有限公司',
  '潮平盐业贸易有限公司',
  '金沙嘴矿产资源有限公司',
  '青螺果蔬合作社',
  '望澜电子科技有限公司',
  '星河口自行车制造有限公司',
  '东篱农产品有限公司',
  '云帆石化储运有限公司',
  '鹤洲船舶配件有限公司',
  '白鹭湾水产加工有限公司',
  '沙屿家居进出口有限公司',
  '雁归医药物流有限公司',
  '潮平机械设备有限公司',
  '金沙嘴棉纺织有限公司',
  '青螺国际货运代理有限公司',
]

const own = { id: '2003', name: '青螺进出口贸易有限公司' }

export type Customer = ReturnType<typeof customer>

function customer(name: string, at: number) {
  // Two of three buy: index 0 is a seller and 'SUPPLIER', indexes 1 and 2 are buyers and
  // 'PROVIDER'. The own company takes the other side.
  const isBuyer = at % 3 > 0
  const other = { id: String(3001 + at), name }
  const [buyer, seller] = isBuyer ? [other, own] : [own, other]
  return {
    id: `18937455201180${String(46001 + at)}`,
    partnerRelationship: isBuyer ? 'PROVIDER' : 'SUPPLIER',
    buyerAccountId: buyer.id,
    buyerAccountName: buyer.name,
    sellerAccountId: seller.id,
    sellerAccountName: seller.name,
    buyerParentAccountId: '0',
    buyerParentAccountName: '',
    sellerParentAccountId: '0',
    sellerParentAccountName: '',
    license: `91120116MA0${String(50001 + at * 37)}X`,
    customerAccountName: name,
    remark: at % 4 ? '' : '月结，对账日为每月 25 日',
    createType: at % 5 ? 0 : 1,
    createUserName: at % 5 ? '李经理' : '系统',
    createTime: dayFromNow(-3 * at - 1),
  }
}

/**
 * Each name is three days older than the one before, so the list runs from the newest to the
 * oldest.
 */
export const customers = names.map(customer)
