/*
 * Turns short drafts into full notice records once, at load. Id and time follow from a draft's
 * position, so the list has to be written newest first, and inserting a draft renumbers those
 * after it.
 */
import { dayFromNow } from '../core'

/**
 * All strings after the title are paragraphs, and a draft may have just one.
 */
type Draft = [publicType: 0 | 1, title: string, ...paragraphs: string[]]

/** Where the titles of some lead. */
const links: Record<string, string> = {
  '运费险上线：每单最低 2 元': 'https://port.example/insurance?from=app',
  '云配货新客首单免服务费': '/pages/market/goods/list',
  '大风蓝色预警：堆场高空作业暂停': '/pages/index/news/notice-detail?id=1865000000000000010',
}

/** What the platform tells everybody, newest first: notices (0) and recommendations (1). */
const drafts: Draft[] = [
  [0, '澜汐集装箱码头春季检修期间的进港安排', '本周六 0:00 至 12:00，澜汐集装箱码头 2 号泊位停机检修，该时段不安排提箱与还箱。', '已预约的车辆顺延至当日 14:00 后进港，无需重新预约。'],
  [1, '河口内陆场站还空箱，本月免收吊装费', '本月内在河口场站归还空箱，每箱免收一次吊装费。', '六家船公司的空箱都可在此归还，凭还箱单自动减免。'],
  [0, '大风蓝色预警：堆场高空作业暂停', '今日 18:00 起阵风 8 级，堆场暂停四层以上的翻箱作业，提箱等候时间会延长。', '请司机在休息区等候叫号，不要在箱区内停留。'],
  [1, '云配货新客首单免服务费', '本季度内首次在云配货发布货源，成交后免收平台服务费。'],
  [1, '运费险上线：每单最低 2 元', '运输途中货损、延误均可理赔，三个工作日内到账。', '<img src="/admin/picture/truck-1-运费险">'],
  ...['北港集装箱码头预约时段调整', '危险品集港须提前 48 小时申报', '国庆假期闸口作业时间', '散货码头过磅系统升级', '冷藏箱插电费标准公示', '疏港路夜间封闭施工', '电子设备交接单全面启用', '望澜码头空箱限收通知']
    .map((title): Draft => [0, title, `${title}的具体安排已在码头公告栏公布，请相关单位和司机提前做好准备。`, '如有疑问，请致电港区客服。']),
]

/**
 * The title is also the key to its link, so rewording a title in one place only leaves titleUrl
 * empty. Paragraphs are wrapped in p tags without escaping, which lets a draft carry an img tag.
 */
export const notices = drafts.map(([publicType, title, ...paragraphs], at) => ({
  id: `18650000000000000${10 + at}`,
  publicType,
  title,
  titleUrl: links[title] ?? '',
  publicStatus: 0,
  createTime: dayFromNow(-0.1 - at * 1.9),
  publicContent: paragraphs.map(text => `<p>${text}</p>`).join(''),
}))
