import type { Id } from '../endpoint'
import { anyList } from '../answers'
import { body, GET, listOf, pageOf, POST, query } from '../endpoint'

export interface OrderLog {
  logName: string
  updateTime: string
  updateAccountName: string
  remark: string
}

interface AttachmentForm {
  orderId: Id
  orderTransportId?: Id
  attachmentName: string
  /** Stored path. */
  attachmentUrl: string
}

export interface OrderAttachment {
  attachmentName: string
  /** Stored path. */
  attachmentUrl: string
  createAccountName: string
}

/** A contract between two parties that an order can take. */
export interface Contract {
  id: Id
  contractName: string
  parta: string
  partb: string
  cargoType: string
  contractDesc: string
}

export interface OrderContract {
  contractId: Id
  contractName: string
  contractFileList: { fileName: string, url: string }[]
}

export interface ContractChoice {
  orderId: Id
  contractIdList: Id[]
}

// Intervention, logs, attachments, contracts
export const applyPlatformIntervention = POST('/order/orderTransport/applyPlatformIntervention', body<{ orderId: Id, remark: string }>())
export const cancelInterveneOrder = POST('/order/orderMain/cancelPlatformIntervention/{orderId}')
export const getOrderLog = GET('/order/orderLog/getLogPage', query<{ orderId: Id }>(), pageOf<OrderLog>())
export const getOrderStatusLog = GET('/order/orderLog/getOrderStatusLog/{id}', anyList)
export const addOrderAttachment = POST('/order/orderAttachment', body<AttachmentForm>())
export const getOrderFileList = GET('/order/orderAttachment/getList', query('orderId'), listOf<OrderAttachment>())
export const getContractList = POST('/contract/contractMain/getContractList', body<{ partaAccountId: Id, partbAccountId: Id }>(), listOf<Contract>())
export const relateOrderContract = POST('/order/orderContract/addRelation', body<ContractChoice>())
export const orderContractConfirm = POST('/order/orderContract', body<ContractChoice>())
export const getContracts = GET('/order/orderContract/getList', query('orderId'), listOf<OrderContract>())
