import type { ApiReply } from '../api/request'
import type { DictItem } from '../store/dict'
import { getCurrentScope, onScopeDispose, reactive, watch } from 'vue'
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
    return reply
  const items = reply.data.map(({ label, value, listClass, cssClass, remarks }): DictItem =>
    ({ label, value: String(value ?? ''), elTagType: listClass, elTagClass: cssClass, remarks }))
  // An empty list is asked for again, so it is not worth keeping.
  if (items.length)
    store.setDict(type, items)
  return { ...reply, data: items }
}

/**
 * Code lists by type name, each a live list: at once when this phone has it, else when the answer comes.
 * What was lost in a dead spot is asked for again, quietly, as long as the screen is open.
 */
export function getDictData<Type extends string>(...types: Type[]): Record<Type, DictItem[]> {
  const store = useDictStore()
  const lists = reactive(Object.fromEntries(types.map(type => [type, [] as DictItem[]]))) as Record<Type, DictItem[]>

  const timers = new Map<Type, ReturnType<typeof setTimeout>>()
  let isOpen = true
  if (getCurrentScope()) {
    onScopeDispose(() => {
      isOpen = false
      timers.forEach(clearTimeout)
    })
  }
  async function load(type: Type, pause: number) {
    const reply = await loadDict(type)
    if ('cause' in reply && reply.cause === 'unanswered' && isOpen)
      timers.set(type, setTimeout(() => void load(type, pause * 2), pause))
  }

  for (const type of types) {
    // In place: screens also keep the single lists.
    watch(() => store.getDict(type), kept => kept?.length && lists[type].splice(0, Infinity, ...kept), { immediate: true, flush: 'sync' })
    if (!lists[type].length)
      void load(type, 2000)
  }
  return lists
}
