import type { Id, Paged } from './endpoint'
import { answer, body, GET, listOf, pageOf, POST, query } from './endpoint'

export type FormItemType
  = | 'Sequence' | 'Description' | 'Input' | 'Textarea' | 'Number' | 'Money' | 'Date' | 'Time' | 'DateTime'
    | 'SingleSelect' | 'MultiSelect' | 'UploadImage' | 'UploadFile' | 'Sign' | 'SelectUser' | 'SelectDept' | 'Area' | 'Layout'

export interface FormOption {
  key: string
  value: string
}

export interface FormItem {
  /** Names the item's value in `paramMap`. */
  id: string
  name: string
  type: FormItemType
  required?: boolean
  placeholder?: string
  /** "E" editable, "H" hidden, else read-only. */
  perm?: string
  /** The form of `value` follows from the type. */
  props: { value?: unknown, options?: FormOption[] }
}

export interface FlowGroup {
  name: string
  items: { flowId: string, name: string, logo?: string }[]
}

export interface TaskEntry {
  id: string
  processInstanceId?: string
  flowId: string
  taskId?: string
  nodeId?: string
  /** 1 waiting, 2 finished. */
  status: number
  processName?: string
  rootUserName?: string
  rootUserAvatarUrl?: string
  startTime?: string
  taskCreateTime?: string
  /** From here on only in the list of processes that the user started. */
  name?: string
  logo?: string
  nodeName?: string
  createTime?: string
  endTime?: string
}

export interface ApprovalNode {
  id: string
  name: string
  /** 0 the submission, 1 an approval. */
  type: number
  /** 0 waiting for a decision, 2 finished. */
  status: number
  userVoList?: { id: string, name: string, avatar?: string, approveDesc?: string }[]
}

export interface Department {
  id: string
  name: string
}

export interface Employee {
  id: string
  realname: string
}

/** What can be chosen in the organisation. */
export type OrganisationEntry = Department | Employee

export interface OrganisationLevel {
  /** From the top down to this level. */
  titleDepartments?: Department[]
  childDepartments?: Department[]
  employees?: Employee[]
}

export interface Decision {
  taskId: Id
  paramMap: Record<string, unknown>
  taskLocalParamMap: { approveDesc: string }
}

export const queryMineStartGroupFlowList = GET('/task/combination/group/listCurrentUserStartGroup', query<{ hidden: string }>(), listOf<FlowGroup>())
/** `formItems` is the JSON text of a list of `FormItem`. */
export const getFlowDetail = GET('/task/process/getDetail?flowId={flowId}', answer<{ formItems: string }>())
export const startFlow = POST('/task/process-instance/startProcessInstance', body<{ flowId: Id, paramMap: Record<string, unknown> }>())
export const queryMineTask = POST('/task/process-instance/queryMineTask', body<Paged>(), pageOf<TaskEntry>())
export const queryMineStarted = POST('/task/process-instance/queryMineStarted', body<Paged>(), pageOf<TaskEntry>())
export const queryMineEndTask = POST('/task/process-instance/queryMineEndTask', body<Paged>(), pageOf<TaskEntry>())
export const queryMineCC = POST('/task/process-instance/queryMineCC', body<Paged>(), pageOf<TaskEntry>())
export const queryFlowDetail = GET('/task/process-instance/detail', query<{ processInstanceId: Id }>(), answer<{ formItems: FormItem[] }>())
export const formatStartNodeShow = POST('/task/process-instance/formatStartNodeShow', body<{ flowId: Id, processInstanceId: Id }>(), listOf<ApprovalNode>())
export const completeTask = POST('/task/task/completeTask', body<Decision>())
export const queryTask = GET('/task/task/queryTask?taskId={taskId}&view={view}')
export const orgTree = GET('/admin/dept/orgFlow', query('type', 'parentDeptId'), answer<OrganisationLevel>())
