import type { Component } from 'vue'
import { computed, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { toast } from '../platform/dialogs'
import { topPage, usePage } from '../platform/pageStack'

/**
 * A popup that anything may call up. It belongs to the screen that was on top at that moment,
 * also when another one covers that meanwhile, and loads with its first use.
 */
export function useCalledPopup<T extends Component>(isCalled: () => boolean, dismiss: () => void, load: () => Promise<{ default: T }>) {
  const page = usePage()
  const view = shallowRef<T>()
  const here = ref(false)
  const show = computed({ get: () => here.value, set: open => open || dismiss() })

  watch(isCalled, async (called) => {
    here.value = called && topPage.value === page
    if (!here.value || view.value)
      return
    try {
      view.value = (await load()).default
    }
    catch {
      dismiss()
      void toast('网络连接失败，请稍后重试')
    }
  })
  onScopeDispose(() => here.value && dismiss())

  return { view, show }
}
