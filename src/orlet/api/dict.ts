/*
 * Fetches one dictionary's entries by type; success brings a list, perhaps empty.
 */
import { GET, listOf } from './endpoint'

export interface DictEntry {
  label: string
  value: string
  listClass?: string
  cssClass?: string
  remarks?: string
}

export default {
  getDicts: GET('/admin/dict/type/{type}', listOf<DictEntry>()),
}
