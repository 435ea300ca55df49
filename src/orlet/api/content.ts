import { settings } from '../config/settings'
import { apiRequest } from './request'

/** The content service that news articles come from. It never sees the sign-in token. */
export default {
  appToken: () => apiRequest({
    url: '/api/appToken',
    baseURL: settings.contentService,
    params: { appKey: settings.contentAppKey, appSecret: settings.contentAppSecret },
    custom: { auth: false, showLoading: false, showError: false },
  }) as Promise<{ appToken?: string } | false | undefined>,
}
