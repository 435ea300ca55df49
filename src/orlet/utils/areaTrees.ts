import type { Area, Country } from '../api/address'
import { areaList } from '../api/address'
import { isOk } from '../api/request'
import { hideLoading, showLoading } from '../platform/dialogs'
import { screenPainted } from '../platform/screen'
import { storage, textStorage } from '../platform/storage'

/** Fetches the areas that all area pickers read, unless this phone has them. */
export async function fillAreaTrees() {
  // Reading such a long list takes a while: a look at its text will do.
  if ((textStorage.getItem('countryData')?.length ?? 0) > 2)
    return
  const reply = await areaList()
  if (!isOk(reply) || !reply.data)
    return
  await screenPainted()
  storage.set('countryData', reply.data)
}

/** Provinces with their cities and districts; none when they could not be fetched. */
export async function loadAreas(): Promise<Area[]> {
  return (await loadCountries()).find(({ countryCode }) => countryCode === 'CN')?.list ?? []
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
