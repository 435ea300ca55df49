import type { MainNode } from '../api/goods'
import { toast } from '../platform/dialogs'
import { loadCountries } from '../utils/areaTrees'
import { openPopup } from './choose'

/** Countries, nodes and kinds of cargo as questions. The answers carry the names that a route's fields have. */
type Side = 'start' | 'end'
type Fields<Prefix extends string, Keys extends string> = Record<`${Prefix}${Keys}`, string>

const countryPickers = {
  start: () => import('../components/s-startCountry-picker/s-startCountry-picker.vue'),
  end: () => import('../components/s-endCountry-picker/s-endCountry-picker.vue'),
}
const nodePickers = {
  start: () => import('../components/s-startNode-picker/s-startNode-picker.vue'),
  end: () => import('../components/s-endNode-picker/s-endNode-picker.vue'),
}

async function countries() {
  const countryData = await loadCountries()
  if (countryData.length)
    return countryData
  void toast('网络连接失败，请稍后重试')
}

/** `value` is the name of what was chosen before, here and below. */
export async function chooseCountry<Of extends Side>(side: Of, value?: string) {
  const countryData = await countries()
  return countryData && openPopup<Fields<Of, 'CountryName' | 'CountryCode'>>(countryPickers[side], { countryData, value })
}

export function chooseNode<Of extends Side>(side: Of, nodeData: MainNode[], value?: string) {
  return openPopup<Fields<Of, 'Name' | 'NodeId' | 'Coordinate' | 'Address'>>(nodePickers[side], { nodeData, value })
}

export function chooseCargoType(value?: string) {
  return openPopup<Record<'cargoTypeEnum' | 'cargoTypeName', string>>(() => import('../components/s-cargoType-picker/s-cargoType-picker.vue'), { value })
}

/** With `showAll` the whole world is offered too, as "全球". */
export async function chooseRegion({ value, showAll }: { value?: string, showAll?: boolean } = {}) {
  const countryData = await countries()
  return countryData && openPopup<Record<'countryName' | 'countryCode', string>>(() => import('./su-region-picker.vue'), { countryData, value, showAll })
}
