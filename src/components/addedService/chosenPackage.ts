import type { Id } from '@/orlet/api/endpoint'
import { storage } from '@/orlet/platform/storage'

/** What the service's page hands to the confirmation, where it waits until an order is placed. Money is in fen. */
export interface ChosenPackage {
  productPriceSetId: Id
  name: string
  number: number
  unitName: string
  currencyCode: string
  setPrice: number
  goodsNum: number
  price: number
  paymentTypeName: string
  deductionMethod: string
  /** "0": the buyer enables the service after the purchase. */
  paymentMethodType: string
  startTime: string | number
}

const key = 'addedInfo'
export const keepPackage = (chosen: ChosenPackage) => storage.set(key, chosen)
export const keptPackage = () => storage.get<ChosenPackage>(key)
export const dropPackage = () => storage.remove(key)
