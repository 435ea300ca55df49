/*
 * Keeps the approval forms of the sandbox and the processes started from them, along with the
 * departments whose people a form can name. A flow is a template: starting a process copies its
 * fields with the applicant's values and queues two deciders, and each decision either wakes the
 * next step or ends the process. The samples go through the same two functions while the module
 * loads, so they obey the same rules as later processes. Ids come from one counter shared by all
 * processes, which makes the ids of the samples depend on the order in which they are started.
 */
import type { User } from './users'
import { dayFromNow } from '../core'
import { users } from './users'

type Item = Record<string, any> & { id: string, type: string, name: string, props: Record<string, any> }

/**
 * Keys follow the place, so choices('一般', '紧急', '停机') has the keys k1, k2 and k3. Reordering the
 * names gives them other keys.
 */
const choices = (...names: string[]) => names.map((value, at) => ({ key: `k${at + 1}`, value }))

/** Fields of a form: editable unless told otherwise, and named by their place. */
function form(...fields: [type: string, name: string, more?: Record<string, any>][]): Item[] {
  // options and value go into props, and whatever else a field brings is spread last, so it
  // overrides perm and required. The third field becomes f3; inserting a field before it shifts
  // the ids, and the sample values further down, which are keyed by these ids, have to shift
  // along.
  return fields.map(([type, name, { options, value, ...more } = {}], at) =>
    ({ id: `f${at + 1}`, type, name, perm: 'E', required: false, props: { options, value }, ...more }))
}

const must = { required: true }

export interface Flow { flowId: string, name: string, logo: string, items: Item[] }

const flow = (flowId: string, name: string, sign: string, items: Item[]): Flow => ({ flowId, name, logo: `/admin/picture/logo-${sign}`, items })

/**
 * The ninth field has perm 'H', which startProcess preserves, while the other fields turn from 'E'
 * to 'R' in a process.
 */
const waiver = flow('81', '滞留费减免', '减', form(
  ['Description', '说明', { value: '箱子因港方原因滞留时可以申请，超过 30 天的费用不再受理。' }],
  ['Input', '提单号', { ...must, placeholder: '如 LXG2605180' }],
  ['Money', '申请减免', must],
  ['SingleSelect', '滞留原因', { ...must, options: choices('查验排队', '堆场拥堵', '天气停工') }],
  ['Textarea', '情况说明', must],
  ['UploadImage', '现场照片', must],
  ['UploadFile', '费用清单'],
  ['Sign', '申请人签名', must],
  ['Number', '内部评分', { perm: 'H', value: '3' }],
))

/**
 * The value of the Layout field is a list of rows, each a form of its own. Its inner fields are
 * numbered from f1 again, so their ids repeat those of the outer form and are unique only within
 * their row.
 */
const heavy = flow('82', '大件货物进港', '大', form(
  ['Sequence', '申请单号', { ...must, value: '提交后自动生成' }],
  ['Input', '货物名称', must],
  ['Number', '单件重量（吨）', must],
  ['Money', '货物价值'],
  ['Date', '进港日期', must],
  ['Time', '预计到闸口'],
  ['DateTime', '计划装船'],
  ['SingleSelect', '运输车辆', { ...must, options: choices('低平板', '液压轴线车', '普通平板') }],
  ['MultiSelect', '需要配合', { options: choices('交警护送', '夜间照明', '岸吊', '绑扎队') }],
  ['Area', '起运地', must],
  ['SelectUser', '现场负责人', must],
  ['SelectUser', '安全监护人', must],
  ['SelectDept', '协办部门'],
  ['Layout', '货物明细', { ...must, value: [form(['Input', '部件', { value: '主变压器' }], ['Number', '件数', { value: '1' }])] }],
  ['UploadFile', '装载图'],
  ['Textarea', '备注'],
))

const repair = flow('83', '设备维修', '修', form(
  ['Input', '设备名称', { ...must, placeholder: '如 3 号岸桥' }],
  ['SingleSelect', '紧急程度', { ...must, options: choices('一般', '紧急', '停机') }],
  ['Money', '预计费用', must],
  ['Textarea', '故障现象', must],
  ['UploadImage', '故障照片'],
))

const nightWork = flow('84', '夜间作业', '夜', form(['Date', '作业日期', must], ['Time', '开始时刻', must], ['Textarea', '作业内容', must]))
const seal = flow('85', '合同用印', '印', form(['Input', '合同名称', must], ['Money', '合同金额'], ['UploadFile', '合同文本', must], ['Sign', '经办人签名', must]))
const leave = flow('86', '请假', '假', form(['Date', '开始日期', must], ['Date', '结束日期', must], ['Textarea', '事由', must]))
const purchase = flow('87', '物资采购', '购', form(['Input', '物资名称', must], ['Number', '数量', must], ['Money', '预算', must]))

export const flowGroups = [
  { name: '进港作业', items: [heavy, nightWork] },
  { name: '费用与合同', items: [waiver, seal] },
  { name: '设备与物资', items: [repair, purchase] },
  { name: '人事', items: [leave] },
]
/**
 * The same objects as in the groups, not copies, so a flow found here is identical to the one
 * shown in its group.
 */
export const flows = flowGroups.flatMap(group => group.items)

interface Step {
  id: string
  name: string
  user: User
  taskId: string
  /** 0 waits for a decision, 1 comes later, 2 is decided. */
  status: number
  approveDesc?: string
  /**
   * The time at which the step began to wait: the start of the process for the first step, the
   * approval before it for the second. Until then it is undefined.
   */
  reachedAt?: string
}

export interface Process {
  id: string
  flow: Flow
  /**
   * The fields of the flow with the applicant's values filled in; the template keeps its own.
   */
  items: Item[]
  applicant: User
  steps: Step[]
  copies: User[]
  createTime: string
  /**
   * Set by a refusal or by the last approval, and missing while a step still waits.
   */
  endTime?: string
}

/**
 * The username has to exist in users: the assertion only quiets the compiler, and a miss yields
 * undefined.
 */
const person = (username: string) => users.find(user => user.username === username)!
/**
 * The order counts: the first two who aren't the applicant decide, in this sequence.
 */
const deciders = ['tally', 'terminal', 'fleet'].map(person)

let last = 0

/** Two people decide one after the other, neither of them the applicant; the third is told. */
export function startProcess(flow: Flow, applicant: User, values: Record<string, unknown>, createTime = dayFromNow(0)): Process {
  // The counter goes up before it is used, so the first id ends in 1001. A task id is this id with
  // the step number behind it, here ending in 10011 and 10012.
  const id = `90000000000000${++last + 1000}`
  // Compared by identity, so the applicant must be the very object from users and not a copy. If
  // the applicant is 'shipper', all three remain and 'fleet' is told; if it is 'tally', then
  // 'terminal' and 'fleet' decide and copies is empty.
  const others = deciders.filter(user => user !== applicant)
  // A value that is missing or null falls back to the one in the template, while an empty string
  // counts as given. A Layout field takes the template's rows whatever the values say. Only the
  // first step starts at 0; the second stays at 1 until decide wakes it.
  return {
    id,
    flow,
    applicant,
    createTime,
    items: flow.items.map(item => ({ ...item, perm: item.perm === 'H' ? 'H' : 'R', props: { ...item.props, value: item.type === 'Layout' ? item.props.value : values[item.id] ?? item.props.value } })),
    steps: others.slice(0, 2).map((user, at) => ({
      id: `node_${at + 1}`,
      name: at ? '领导审批' : '部门审核',
      user,
      taskId: `${id}${at + 1}`,
      status: at ? 1 : 0,
      reachedAt: at ? undefined : createTime,
    })),
    copies: others.slice(2),
  }
}

/** A refusal ends it at once. */
export function decide(process: Process, taskId: string, passes: boolean, approveDesc: string, time = dayFromNow(0)) {
  // Only a step that is waiting can be decided. An unknown task, one decided already or one whose
  // turn hasn't come gives -1, hence no step and false, and nothing is changed. Sending the same
  // decision twice therefore counts once.
  const at = process.steps.findIndex(step => step.taskId === taskId && step.status === 0)
  const step = process.steps[at]
  if (!step)
    return false
  Object.assign(step, { status: 2, approveDesc })
  const next = process.steps[at + 1]
  // Approving the first of two steps sets the second to 0 and notes the time. Refusing it, or
  // approving the second, ends the process; after an early refusal the second step stays at 1.
  if (passes && next)
    Object.assign(next, { status: 0, reachedAt: time })
  else
    process.endTime = time
  return true
}

const signature = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 120"><path d="M30 70c30-50 40-40 30 0s30 10 40-20 20-10 10 20 40 20 60-30 20 40 50 10 30-20 70 0" fill="none" stroke="#555" stroke-width="5" stroke-linecap="round"/></svg>')}`
const file = (name: string) => `/admin/sys-file/show?fileName=${name}`

/**
 * The value of a select is a list of choices even when one is picked, hence slice and not an
 * index. The index into items is one less than the field number: items[3] is f4.
 */
const detained = startProcess(waiver, person('fleet'), {
  f2: 'LXG2605180',
  f3: '12800.5',
  f4: waiver.items[3]!.props.options.slice(0, 1),
  f5: '6 个重箱在 3 号查验场排队 5 天，期间堆场无法提离，申请减免这段时间的滞留费。',
  f6: file('查验场排队.jpg'),
  f7: file('滞留费清单.pdf'),
  f8: signature,
}, dayFromNow(-1, '16:42:10'))

/**
 * f1 and f14 are left out, so both show what the template holds: the text for the number and the
 * one row of goods.
 */
const transformer = startProcess(heavy, person('shipper'), {
  f2: '220kV 主变压器',
  f3: '148',
  f4: '9600000',
  f5: dayFromNow(6).slice(0, 10),
  f6: '22:30:00',
  f7: dayFromNow(8, '06:00:00'),
  f8: heavy.items[7]!.props.options.slice(1, 2),
  f9: heavy.items[8]!.props.options.slice(0, 3),
  f10: '河北省-唐山市-曹妃甸区',
  f11: [{ id: '1003', realname: '李经理' }, { id: '506', realname: '高工' }],
  f12: [{ id: '507', realname: '马安全员' }],
  f13: [{ id: '62', name: '北港集装箱码头' }],
  f15: file('装载加固图.pdf'),
  f16: '全程需要限速 15 公里，请预留 2 号重载通道。',
}, dayFromNow(-2, '09:15:00'))
// With the first step approved, this process waits at its second and has no endTime.
decide(transformer, transformer.steps[0]!.taskId, true, '通过', dayFromNow(-1, '10:20:00'))

const crane = startProcess(repair, person('tally'), {
  f1: '3 号手持终端充电柜',
  f2: repair.items[1]!.props.options.slice(1, 2),
  f3: '2360',
  f4: '两排充电位不通电，夜班终端无法轮换。',
  f5: file('充电柜.jpg'),
}, dayFromNow(-0.2))

const finished = startProcess(seal, person('shipowner'), { f1: '近洋航线舱位协议', f2: '480000', f3: file('舱位协议.pdf'), f4: signature }, dayFromNow(-9, '11:00:00'))
// Steps have to be decided in their order: the first approval sets the second step to 0, without
// which decide would turn the second one down. Both end with the same time.
finished.steps.forEach(({ taskId }) => decide(finished, taskId, true, '通过', dayFromNow(-8, '15:30:00')))

/** Newest first. */
export const processes = [crane, detained, transformer, finished]

interface Department { id: string, name: string, parent: string, people: [id: string, realname: string][] }

/** The organisation's ids of people are none of their accounts. */
const staff = (...usernames: string[]): [string, string][] => usernames.map(username => [`4${person(username).userId}`, person(username).name])

/**
 * A tree by parent: 64 belongs to 62, which belongs to 0, the root with an empty parent. The
 * sample for heavy cargo names department 62 and the people 506 and 507 by these ids, so they have
 * to stay in step.
 */
export const departments: Department[] = [
  { id: '0', name: '澜汐港', parent: '', people: staff('terminal') },
  { id: '61', name: '北港理货有限公司', parent: '0', people: [...staff('tally'), ['501', '钱班长']] },
  { id: '62', name: '北港集装箱码头', parent: '0', people: [['502', '何主管']] },
  { id: '63', name: '合作单位', parent: '0', people: staff('fleet', 'shipper', 'shipowner') },
  { id: '64', name: '设备部', parent: '62', people: [['503', '刘工'], ['506', '高工']] },
  { id: '65', name: '安全部', parent: '62', people: [['507', '马安全员'], ['508', '周理货']] },
]
