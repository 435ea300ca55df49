import { answer, GET, query } from './endpoint'

/** The name that a stored file had when it was uploaded. */
export const getOriginalByFileName = GET('/admin/sys-file/getOriginalByFileName', query('fileName'), answer<string>())
