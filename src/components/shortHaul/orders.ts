const orderStates: Record<string, { status: string, tone: string }> = {
  '0': { status: '待接单', tone: 'info' },
  '1': { status: '已接单', tone: 'good' },
  '2': { status: '开始运输', tone: 'good' },
  '3': { status: '完成', tone: 'good' },
  '-1': { status: '删除', tone: 'bad' },
  '-2': { status: '驳回', tone: 'bad' },
}
/** As a card shows it. */
export const orderState = ({ status }: { status: string }) => orderStates[status] ?? { status: '未知状态', tone: '' }

/** Refused and deleted orders are sought, too, but nobody looks for the latter. */
export const soughtStates = ['0', '1', '2', '3', '-2'].map(value => ({ value, label: orderStates[value]!.status }))

/** Their acceptance needs prices, which a screen of its own asks for. */
export const isOfFrames = ({ rackFlag }: { rackFlag?: string | number }) => String(rackFlag) === '1'
