import type { Ref } from 'vue'
import { onBeforeUnmount, watch } from 'vue'

/** Keeps the end of a growing conversation in sight, unless the user is reading further up. */
export function useFollowEnd(list: Readonly<Ref<HTMLElement | null>>) {
  let isAtEnd = true
  const toEnd = () => list.value?.lastElementChild?.scrollIntoView({ block: 'end' })
  const growth = new ResizeObserver(() => isAtEnd && toEnd())
  const sight = new IntersectionObserver(([end]) => isAtEnd = end!.isIntersecting, { rootMargin: '0px 0px 200px' })
  watch(list, (element) => {
    if (!element)
      return
    growth.observe(element)
    sight.observe(element.lastElementChild!)
  })
  onBeforeUnmount(() => {
    growth.disconnect()
    sight.disconnect()
  })
  return () => {
    isAtEnd = true
    toEnd()
  }
}
