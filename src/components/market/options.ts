/*
 * Builds the lists of choices for the market's filters once, when the module loads. Where a list
 * has an entry for no restriction, it comes first and its value is the empty text.
 */
import type { FilterSection } from './MarketFilters.vue'
import type { Id } from '@/orlet/api/endpoint'
import type { Choice } from '@/orlet/ui/choose'

/** Choices that the filters of both markets offer. */
const table = (...rows: [label: string, value: Id][]): Choice<Id>[] => rows.map(([label, value]) => ({ label, value }))

export const anything = table(['全部', ''])
/**
 * These values are numbers while those of capacityOptions are texts, so a strict comparison must
 * use the type of its list.
 */
export const carrierOptions = table(['不限', ''], ['个人', 0], ['公司', 1])
export const priceOptions = table(['全部', ''], ['定价', 0], ['竞价', 1])
export const capacityOptions = table(['不限', ''], ['车', '1'], ['船', '2'])
export const releaseOptions = table(['全部', ''], ['今天', 'NEAR_TODAY'], ['三天内', 'NEAR_THREE_DAYS'], ['近一周', 'NEAR_WEEK'])
export const loadingOptions = table(['全部', ''], ['今天', 'TODAY'], ['明天', 'TOMORROW'], ['明天以后', 'AFTER_TOMORROW'])
export const offerOptions = table(['全部', ''], ['近一周', 'NEAR_WEEK'], ['近一个月', 'NEAR_MONTH'], ['近一年', 'NEAR_YEAR'])
export const sortOptions = table(['发布时间从低到高', 'PUBLISH_ASC'], ['发布时间从高到低', 'PUBLISH_DESC'])

/**
 * Both sections hold the same array of options, so changing it in place would change both.
 */
export const routeSections: FilterSection[] = [
  { title: '起始地', field: 'startCode', picker: 'area', options: anything },
  { title: '目的地', field: 'endCode', picker: 'area', options: anything },
]
