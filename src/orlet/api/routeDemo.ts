/** Fixed answers for showing the route dialogue without its servers. */

const after = <T>(delay: number, answer: T) => new Promise<T>(resolve => setTimeout(resolve, delay, answer))

const ports = [
  { id: 1, name: '晴湾港', code: 'USQWN', country: '美国' },
  { id: 2, name: '枫滩港', code: 'USFTN', country: '美国' },
  { id: 3, name: '澜汐港', code: 'CNLXI', country: '中国' },
  { id: 4, name: '云汀港', code: 'CNYTG', country: '中国' },
  { id: 5, name: '禾川港', code: 'CNHCN', country: '中国' },
]

/**
 * Order matters: a text naming 北京, 洛杉矶 and 洛阳 counts as clear, because the first test returns
 * before the second is tried. The sentence that mockVoiceRecognition gives, "我有一批水果要从北京运到洛阳港",
 * lacks 洛杉矶 and so ends in the ambiguous answer with its two choices.
 */
function analyse(text: string) {
  if (text.includes('北京') && text.includes('洛杉矶'))
    return { code: 0, msg: '分析成功', data: { origin: '北京', destination: '洛杉矶', cargo: '水果', status: 'success' } }
  if (text.includes('北京') && text.includes('洛阳')) {
    const possibleDestinations = [
      { id: 1, name: '洛杉矶', country: '美国' },
      { id: 2, name: '洛阳市', country: '中国' },
    ]
    return { code: 0, msg: '存在歧义', data: { originText: text, possibleDestinations, status: 'ambiguous', ambiguousField: 'destination' } }
  }
  return { code: 0, msg: '信息不完整', data: { originText: text, status: 'incomplete' } }
}

/**
 * A failed recognition also resolves, with code 1 and empty data, so callers must look at the code
 * instead of catching a rejection.
 */
export function mockVoiceRecognition(success = true) {
  return after(1500, success
    ? { code: 0, data: '我有一批水果要从北京运到洛阳港', msg: '识别成功' }
    : { code: 1, data: '', msg: '识别失败' })
}

export const analyzeUserInput = (text: string) => after(2000, analyse(text))

/**
 * The country must equal the Chinese name exactly: "美国" gives ports 1 and 2, "中国" gives 3 to 5,
 * and another spelling gives an empty list, still with code 0.
 */
export function getDestinationPorts(country: string) {
  return after(1000, { code: 0, msg: '获取成功', data: ports.filter(port => port.country === country) })
}
