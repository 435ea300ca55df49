import type { Id } from './endpoint'
import { answer, GET } from './endpoint'

export interface Site {
  id: Id
  name: string
}

export default {
  list: GET('/admin/site/list', answer<Site[]>()),
}
