import { dayFromNow } from '../core'

const names = [
  '滨海远洋贸易有限公司',
  '华北钢联物资有限公司',
  '津沽粮油集团有限公司',
  '燕山建材有限公司',
  '渤海化工进出口有限公司',
  '太行煤炭运销有限公司',
  '海津冷链食品有限公司',
  '顺达汽车部件有限公司',
  '北辰纸业有限公司',
  '长芦盐业贸易有限公司',
  '冀东矿产资源有限公司',
  '蓟州果蔬合作社',
  '武清电子科技有限公司',
  '静海自行车制造有限公司',
  '宝坻农产品有限公司',
  '大港石化储运有限公司',
  '塘沽船舶配件有限公司',
  '汉沽水产加工有限公司',
  '东丽家居进出口有限公司',
  '西青医药物流有限公司',
  '津南机械设备有限公司',
  '宁河棉纺织有限公司',
  '河东国际货运代理有限公司',
]

const own = { id: '2003', name: '海河进出口贸易有限公司' }

export type Customer = ReturnType<typeof customer>

function customer(name: string, at: number) {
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

export const customers = names.map(customer)
