import type { ApiReply } from '../api/request'
import type { DictItem } from '../store/dict'
import { reactive } from 'vue'
import dictApi from '../api/dict'
import { isOk } from '../api/request'
import { useDictStore } from '../store/dict'

/** The words for one or more codes, as the gateway joins them. */
export function labelOf(list: DictItem[], codes: unknown, between = ' / ') {
  return String(codes ?? '').split(',').map(code => list.find(({ value }) => value === code)?.label).filter(Boolean).join(between)
}

/** One code list, kept on this phone once it has come. Screens that are about the list tell when it fails. */
export async function loadDict(type: string): Promise<ApiReply<DictItem[]>> {
  const store = useDictStore()
  const kept = store.getDict(type)
  if (kept?.length)
    return { code: 0, data: kept }
  const reply = await dictApi.getDicts(type)
  if (!isOk(reply))
    return reply as ApiReply<any>
  const items = (Array.isArray(reply.data) ? reply.data : []).map(({ label, value, listClass, cssClass, remarks }): DictItem =>
    ({ label, value, elTagType: listClass, elTagClass: cssClass, remarks }))
  // An empty list is asked for again, so it is not worth keeping.
  if (items.length)
    store.setDict(type, items)
  return { ...reply, data: items }
}

/**
 * Code lists by type name, each a live list: at once when this phone has it, else when the answer comes.
 */
export function getDictData<Type extends string>(...types: Type[]): Record<Type, DictItem[]> {
  const store = useDictStore()
  const lists = reactive(Object.fromEntries(types.map(type => [type, [] as DictItem[]]))) as Record<Type, DictItem[]>

  async function load(type: Type) {
    const reply = await loadDict(type).catch(() => undefined)
    // In place: screens also keep the single lists.
    if (isOk(reply))
      lists[type].splice(0, Infinity, ...reply.data)
  }

  for (const type of types) {
    const kept = store.getDict(type)
    if (kept?.length)
      lists[type].push(...kept)
    else
      void load(type)
  }
  return lists
}
