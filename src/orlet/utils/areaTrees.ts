import type { Country } from '../api/address'
import { areaList } from '../api/address'
import { isOk } from '../api/request'
import { hideLoading, showLoading } from '../platform/dialogs'
import { screenPainted } from '../platform/screen'
import { storage } from '../platform/storage'

/** Fetches the areas that all area pickers read, unless this phone has them. */
export async function fillAreaTrees() {
  if (storage.get<unknown[]>('cityData')?.length)
    return
  const reply = await areaList()
  if (!isOk(reply) || !reply.data)
    return
  // Reading and writing such long lists takes a while: taps are answered between.
  await screenPainted()
  storage.set('countryData', reply.data)
  await screenPainted()
  storage.set('cityData', reply.data.find(({ countryCode }) => countryCode === 'CN')?.list ?? [])
}

/** All countries with their areas; none when they could not be fetched. */
export async function loadCountries() {
  const kept = storage.get<Country[]>('countryData')
  if (kept?.length)
    return kept
  void showLoading()
  await fillAreaTrees()
  await hideLoading()
  return storage.get<Country[]>('countryData') ?? []
}
