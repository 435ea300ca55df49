/*
 * Fetches the list of sites, each an id with its name.
 */
import type { Id } from './endpoint'
import { GET, listOf } from './endpoint'

export interface Site {
  id: Id
  name: string
}

export default {
  list: GET('/admin/site/list', listOf<Site>()),
}
