import { anyList } from './answers'
import { answer, GET } from './endpoint'

/** Content pages of the shop front; they answer with `error` in place of `code`. */
export default {
  area: GET('/data/area', anyList),
  faq: GET('/data/faq', anyList),
  richtext: GET('/data/richtext/{id}', answer<{ title: string, content: string }>()),
}
