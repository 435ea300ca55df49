/**
 * Two lookup tables that turn a state's code, kept as text because some are negative, into its
 * label and a tone.
 */
export const orderStates: Record<string, { status: string, tone: string }> = {
  '0': { status: '未支付', tone: 'wait' },
  '1': { status: '支付中', tone: 'info' },
  '2': { status: '已支付', tone: 'good' },
  '-1': { status: '支付失败', tone: 'bad' },
}

export const rightStates: Record<string, { status: string, tone: string }> = {
  '0': { status: '待启用', tone: 'info' },
  '1': { status: '启用', tone: 'good' },
  '-1': { status: '失效', tone: 'wait' },
}
