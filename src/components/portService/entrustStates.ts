/** How far an entrust has come, and the offer of cargo that it stands in. */
export const entrustStates = [
  { value: 0, label: '未认领', tone: '' },
  { value: 1, label: '已关闭', tone: 'bad' },
  { value: 2, label: '已认领', tone: 'info' },
  { value: 3, label: '运输中', tone: 'info' },
  { value: 4, label: '已完结', tone: 'info' },
  { value: 5, label: '已归档', tone: 'good' },
]
export function entrustState(status: unknown) {
  return status === null || status === undefined ? { label: '--', tone: '' } : entrustStates.find(({ value }) => value === Number(status))
}
