import { anyList } from './answers'
import { answer, GET, listOf } from './endpoint'

/** Content pages of the shop front; they answer with `error` in place of `code`. */
export default {
  area: GET('/data/area', anyList),
  /** Their texts are read with `richtext`. */
  faq: GET('/data/faq', listOf<{ id: string, title: string }>()),
  richtext: GET('/data/richtext/{id}', answer<{ title: string, content: string }>()),
}
