/*
 * Holds sample help content: categories, articles, user questions and notices. Articles are
 * written as short tuples and expanded on load, where a draft's cid ties it to a category and its
 * position gives it its id. Favourites then refer to articles by those ids.
 */
import { dayFromNow } from '../core'

export const categories = [{ id: '11', name: '账户认证' }, { id: '12', name: '预约进港' }, { id: '13', name: '运单运输' }, { id: '14', name: '费用发票' }]

/**
 * Whatever follows the fourth string becomes a step. The tag string holds several tags separated
 * by commas, or is empty.
 */
type Draft = [cid: string, title: string, summary: string, tag: string, ...steps: string[]]

/**
 * Add drafts at the end: ids count from 3001 by position, so one put in front would shift the rest
 * and move the favourite of user 1001 to another article.
 */
const drafts: Draft[] = [
  ['12', '预约后车牌填错了怎么办？', '车辆进港前都可以修改，不用取消重约。', '预约,车牌', '打开“集装箱预约”，找到这条预约。', '点“修改车辆”，重新选择车牌后保存。', '闸口在保存后约一分钟内更新。'],
  ['12', '迟到了，预约还有效吗？', '超过预约时段两小时内仍可进港，之后需要重新预约。', '预约', '两小时以内直接到闸口即可。', '超过两小时，预约自动作废，不收费用。'],
  ['11', '实名认证一直不通过', '多数是证件反光或姓名与证件不一致。', '认证', '在光线均匀的地方重新拍摄证件。', '姓名中有生僻字时，请联系客服人工审核。'],
  ['11', '换了手机号，怎样登录？', '用密码登录后，在“我的信息”里修改手机号。', '', '没有设置密码时，请拨打客服电话核实身份。'],
  ['13', '没有信号时怎样确认提箱？', '照片会保存在手机里，有信号后自动上传。', '运单,离线', '照常拍摄发货单，继续行驶即可。', '不要退出登录，以免照片无法上传。'],
  ['14', '滞留费可以减免吗？', '因港方原因滞留的箱子可以申请减免。', '费用', '在“流程发起”中选择“滞留费减免”。', '附上现场照片和费用清单，由两级审批。'],
]

export const articles = drafts.map(([cid, title, summary, tag, ...steps], at) => ({
  id: String(3001 + at),
  cid,
  title,
  summary,
  tag,
  pageViews: 120 + at * 87,
  collect: 6 + at * 3,
  content: `<p>${summary}</p><ol>${steps.map(step => `<li>${step}</li>`).join('')}</ol>`,
}))

/** Ids of articles by user. */
export const favourites = new Map<string, string[]>([['1001', ['3001']]])

/**
 * A question without answerTime and answers, such as 4002, is still open.
 */
export const questions = [
  { id: '4001', questions: '夜间 3 号闸口检修的时候，已经预约的重箱可以从 5 号闸口进吗？', tag: '预约,闸口', pageViews: 64, createTime: dayFromNow(-2, '20:14:00'), answerTime: dayFromNow(-1, '09:02:00'), answersUserName: '客服小澜', answers: '<p>可以，出示原预约码即可，不用重新预约。</p>' },
  { id: '4002', questions: '冷藏箱在堆场插电的费用怎样计算？', tag: '', pageViews: 12, createTime: dayFromNow(-0.5) },
  { id: '4003', questions: '车队账户可以让两个调度员同时登录吗？', tag: '账户', pageViews: 31, createTime: dayFromNow(-6, '14:40:00'), answerTime: dayFromNow(-5, '10:30:00'), answersUserName: '客服小澜', answers: '<p>可以。请主账号在“我的信息”里添加子账号。</p>' },
]

export const notices = [
  { id: '1', title: '进港车辆须知', content: '<p>进港车辆限速 15 公里，等待吊装时司机请留在安全区。</p><ul><li>反光背心和安全帽必须穿戴。</li><li>堆场内禁止吸烟和拍摄。</li></ul>' },
  { id: '2', title: '收费项目说明', content: '<p>堆存、称重和查验费用以当月公布的价目为准。</p>' },
  { id: '3', title: '恶劣天气停工标准', content: '<p>阵风达到 9 级时岸桥停止作业，预约自动顺延。</p>' },
]
