import { navigateTo, topPage } from '../platform/pageStack'

const errorPage = '/pages/public/error'

/** The first failure is the one that explains the others. */
export function error(code: string, message = '') {
  if (topPage.value?.path !== errorPage)
    navigateTo(errorPage, { errCode: code }, { errMsg: message })
}
