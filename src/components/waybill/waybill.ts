/*
 * Puts the codes and fields of a waybill into the words and tones that the user sees, and asks
 * before it dials a driver. The text helpers are pure and take just the fields they use.
 */
import type { Waybill, WaybillCargo, WaybillPrice } from '@/orlet/api/waybill'
import { join, unitPriceText } from '@/components/trade/words'
import { dial } from '@/orlet/platform/device'
import { modal } from '@/orlet/platform/dialogs'

export const waybillStatuses: Record<string, string> = { 1: '待承接', 2: '待运输', 3: '运输中', 5: '已完成' }
/** What the status and the audit's result mean to the user, as `ui-tone-…`. */
export const waybillTones: Record<string, string> = { 1: 'info', 2: 'good', 3: 'wait', 5: 'good' }
export const auditTones: Record<string, string> = { 0: 'wait', 1: 'info', 2: 'bad', 3: 'good' }

/**
 * An amount of 0 or none leaves the pack name alone, so 4 and '箱' give '4箱' but 0 gives '箱'. The
 * container type is passed on for cargo type 'C' only.
 */
export function cargoText({ goodName, ctnType, amount, packName }: WaybillCargo, { cargoType }: Pick<Waybill, 'cargoType'>) {
  return join([goodName, cargoType === 'C' && ctnType, `${Number(amount) ? amount : ''}${packName ?? ''}`], ' - ')
}

export const feeText = ({ unitPrice, currencyName, unitName }: WaybillPrice) => unitPriceText(unitPrice, currencyName, unitName)

/** Abroad the country goes with it. */
export function placeText(countryCode: string | undefined, country: string, area: string) {
  // A missing country code counts as home, so the area stands alone.
  return countryCode && countryCode !== 'CN' ? join([country, area]) : area
}

export async function callDriver(tel: string) {
  if (await modal({ title: '拨打电话', content: `是否拨打司机电话 ${tel} ?` }))
    dial(tel)
}
