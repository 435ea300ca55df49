/*
 * Puts a card application into words for display: its review status as a label with a tone, and
 * its main data as labelled rows.
 */
import type { CardApplication } from '@/orlet/api/portService'

/** The review of an application for a long-term card. */
export const cardStatuses = [
  { value: '-1', label: '审核未通过', tone: 'bad' },
  { value: '0', label: '待审核', tone: '' },
  { value: '1', label: '平台已预审', tone: 'good' },
  { value: '2', label: '码头已初审', tone: 'good' },
  { value: '3', label: '港公安已初审', tone: 'good' },
  { value: '4', label: '分区已复审', tone: 'good' },
  { value: '5', label: '业务处已终审', tone: 'good' },
  { value: '6', label: '已作废', tone: 'bad' },
]
/**
 * Compares as text, so 0 and '0' both match; an unknown code gives empty texts, which callers can
 * read without a check.
 */
export const cardStatus = (code: unknown) => cardStatuses.find(({ value }) => value === String(code)) ?? { label: '', tone: '' }

export function cardRows({ mtCompName, createTime, markDue, insureEnd }: CardApplication) {
  return [
    { label: '码头公司', value: mtCompName },
    { label: '申领时间', value: createTime },
    { label: '是否到期', value: markDue === 1 ? '已到期' : markDue === 0 ? '未到期' : '', tone: markDue === 1 ? 'bad' : 'good' },
    { label: '截止日期', value: insureEnd?.split(' ')[0] },
  ]
}
