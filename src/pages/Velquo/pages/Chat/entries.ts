import type { ImMessage } from '@/orlet/platform/imService'
import { formatDate } from '@/orlet/helper/date'

const hidden = ['updateTeam', 'addTeamMembers']
const units: [minutes: number, most: number, name: string][] = [[7 * 24 * 60, 4, '周前'], [24 * 60, 6, '天前'], [60, 23, '小时前'], [1, 59, '分钟前']]

/** How long ago, as it stands between the messages. */
export function relativeMessageTime(time: number, now = Date.now()) {
  const minutes = Math.floor((now - time) / 60_000)
  if (minutes < 1)
    return '刚刚'
  const unit = units.find(([size, most]) => minutes >= size && Math.floor(minutes / size) <= most)
  return unit ? ` ${Math.floor(minutes / unit[0])}${unit[2]}` : formatDate(time, '{y}-{m}-{d}')!
}

/** The messages that show, with the time above the first and above each that came more than five minutes later. */
export function entriesOf(messages: ImMessage[], now?: number) {
  const shown = messages.filter(({ attach }) => !hidden.includes(String(attach?.type)))
  return shown.map((message, at) => {
    const before = shown[at - 1]
    const above = !before ? formatDate(message.time)! : message.time - before.time > 300_000 ? relativeMessageTime(message.time, now) : ''
    return { message, above }
  })
}
