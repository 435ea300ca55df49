import type { ImExtension } from '@/orlet/platform/imService'

export interface Mention { account: string, appellation: string }

export const everybody: Mention = { account: 'ait_all', appellation: '所有人' }

/** Where each mention still stands in the text: the user may have deleted some. Nothing without any. */
export function mentionsIn(text: string, mentions: Mention[]): ImExtension['yxAitMsg'] {
  const found = mentions.map(({ account, appellation }) => {
    const name = `@${appellation}`
    const segments = []
    for (let start = text.indexOf(name); start >= 0; start = text.indexOf(name, start + 1))
      segments.push({ start, end: start + name.length, broken: false as const })
    return [account, { text: name, segments }] as const
  }).filter(([, { segments }]) => segments.length)
  return found.length ? Object.fromEntries(found) : undefined
}
