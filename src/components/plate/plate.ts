import type { Check } from '@/orlet/config/formRules'
import { must } from '@/orlet/config/formRules'

/** By the codes that records keep. The gateway's code list names them; these are their names on a plate's popup. */
export const plateColors = [
  { value: '2', label: '黄色' },
  { value: '1', label: '蓝色' },
  { value: '3', label: '绿色' },
  { value: '4', label: '黄绿色' },
  { value: '5', label: '澜汐-白' },
]

/** The port's own plates carry it in front; records of white plates leave it out. */
export const portPrefix = '澜汐'

/** New-energy plates have an eighth character. */
export const isGreen = (color?: string) => color === '3' || color === '4'
export const isPortPlate = (color?: string) => color === '5'

/** The characters of a plate, one for each cell: the port's prefix stands where others have their province. */
export const plateCharacters = (text: string) => text.match(/^澜汐|[^·]/gu) ?? []

const provinces = '京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领'
const province = `[${provinces}]`
const signs = '0-9A-HJ-NP-Z'
const sign = `[${signs}]`
const newEnergy = `[A-Z](?:\\d{5}[DF]|[A-K]${sign}\\d{4})`
const ordinary = `[A-Z]${sign}{4}[${signs}挂学警港澳使领]`

const green = new RegExp(`^${province}${newEnergy}$`)
const port = new RegExp(`^[A-Z]${sign}{4,6}$`)
const other = new RegExp(`^(?:${province}|${portPrefix})(?:${newEnergy}|${ordinary})$`)

export function isPlate(text: unknown, color?: string) {
  const shape = isGreen(color) ? green : isPortPlate(color) ? port : other
  return shape.test(String(text ?? '').trim())
}

const general = new RegExp(`^[${provinces}A-Z][A-Z]${sign}{5,6}$`)
/** More than vehicles of one's own are entered with: also those of the forces, which begin with a letter. */
export const isAnyPlate = (text: unknown, color?: string) => isPlate(text, color) || (!isPortPlate(color) && general.test(String(text ?? '').trim()))

/** For a form's rule: the colour may change while the form is open. */
export const plateCheck = (color: () => string | undefined): Check => must(text => isPlate(text, color()), '请输入正确的车牌号')

const plateInText = new RegExp(`(?:${province}|${portPrefix})(?:${newEnergy}|${ordinary})`)

/** The plate in whatever people copy: a message, "津C·12345", small letters. */
export function findPlate(text: string) {
  return text.toUpperCase().replace(/(\p{Script=Han})\s*([A-Z])[\s·•.-]*/gu, '$1$2').match(plateInText)?.[0]
}
