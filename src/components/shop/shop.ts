import { gatewayPicture } from '@/orlet/api/storedFile'

/** Shops without a score yet are shown with a good one. */
export const starsOf = (score?: number | string) => Number(score) || 4.5

export const shopLogo = (path?: string) => gatewayPicture(path, '/static/icons/svg/shop.svg')
