import { webAddress } from '@/orlet/platform/webView'

/** What stands in brackets in a text, as the character that every phone draws; in the order of the panel. */
const emoji: Record<string, string> = Object.fromEntries(`
  大笑😄 开心😊 色😍 酷😎 奸笑😏 亲😘 伸舌头😛 眯眼😝 可爱🥰 鬼脸😜 偷笑🤭 喜悦😀 狂喜😆 惊讶😲
  流泪😢 流汗😓 天使😇 笑哭😂 尴尬😅 惊恐😱 大哭😭 烦躁😖 恐怖😨 两眼冒星🤩 害羞😳 睡着😴 冒星😵 口罩😷
  OK👌 好吧😌 鄙视😒 难受😣 不屑🙄 不舒服🤒 愤怒😡 鬼怪👻 发怒😤 不高兴😞 皱眉🙁 心碎💔 心动💓 好的🆗
  低级👎 赞👍 鼓掌👏 给力💪 打你👊 阿弥陀佛🙏 拜拜👋 第一☝️ 拳头✊ 手掌🖐️ 剪刀✌️ 招手🙋 不要🙅 举着🙌
  思考🤔 猪头🐷 不听🙉 不看🙈 不说🙊 猴子🐵 炸弹💣 筋斗云☁️ 火箭🚀 救护车🚑 便便💩
`.trim().split(/\s+/).map((pair) => {
    const name = /^(?:OK|\p{Script=Han}+)/u.exec(pair)![0]
    return [`[${name}]`, pair.slice(name.length)]
  }))
export const emojiTable = Object.entries(emoji)

export const withEmoji = (text = '') => text.replace(/\[[^[\]]+\]/g, key => emoji[key] ?? key)

const letters = new Intl.Segmenter('zh', { granularity: 'grapheme' })

/** Without its last character: an emoji in brackets is one, and so is whatever shows as one. */
export function withoutLast(text: string) {
  const key = emojiTable.find(([one]) => text.endsWith(one))?.[0]
  return text.slice(0, text.length - (key ?? [...letters.segment(text)].at(-1)?.segment ?? '').length)
}

export interface Segment { kind: 'text' | 'link' | 'mention', text: string }

const escape = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
/** Ends where the address ends: before Chinese text, an emoji in brackets or the point of the sentence. */
const link = 'https?://[\\w\\-.~:/?#@!$&\'()*+,;=%]*[\\w/#=&%~+-]'

const linkAlone = new RegExp(`(${link})`, 'gi')

/** A message's text in pieces: addresses and mentions stand out, emoji become characters. */
export function segmentsOf(body = '', mentions: string[] = []): Segment[] {
  const names = mentions.filter(Boolean).sort((one, other) => other.length - one.length)
  const special = names.length ? new RegExp(`(${[link, ...names.map(escape)].join('|')})`, 'gi') : linkAlone
  return body.split(special).map((text, at) => ({
    kind: at % 2 === 0 ? 'text' : /^https?:/i.test(text) ? 'link' : 'mention',
    text: withEmoji(text),
  } satisfies Segment)).filter(({ text }) => text)
}

/** What others have sent as an address: one of the web, or nothing. The pictures taken here are on the phone at first. */
export const mediaAddress = (url = '') => url.startsWith('blob:') ? url : webAddress(url)?.href ?? ''
