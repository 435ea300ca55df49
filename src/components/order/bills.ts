import type { ServiceBill } from '@/orlet/api/order'

/** How far waybills and service bills are, and what became of their audit. */
export const billStatuses: Record<string, string> = { 1: '派发', 2: '接单', 3: '运输中', 5: '完成' }
export const auditStatuses: Record<string, string> = { 0: '待提交审核', 1: '审核中', 2: '审核失败', 3: '审核成功' }

/** A bill is judged once its work is done. */
export const waitsForAudit = ({ checkStatus, waybillStatus }: ServiceBill) => Number(checkStatus) === 1 && Number(waybillStatus) === 5
