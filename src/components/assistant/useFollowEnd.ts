import type { Ref } from 'vue'
import { onBeforeUnmount, watch } from 'vue'

/** Keeps the end of a growing conversation in sight, unless the user is reading further up. */
export function useFollowEnd(list: Readonly<Ref<HTMLElement | null>>) {
  let isAtEnd = true
  const toEnd = () => list.value?.parentElement!.scrollTo({ top: list.value.scrollHeight })
  const growth = new ResizeObserver(() => isAtEnd && toEnd())
  watch(list, (element) => {
    if (!element)
      return
    const room = element.parentElement!
    // The input bar and the keyboard take their part of it.
    ;[element, room].forEach(one => growth.observe(one))
    let lastTop = 0
    room.addEventListener('scroll', () => {
      const { scrollTop, clientHeight, scrollHeight } = room
      // What has just grown lies further from its end, but only the user scrolls up.
      isAtEnd = scrollHeight - clientHeight - scrollTop < 200 || (isAtEnd && scrollTop >= lastTop)
      lastTop = scrollTop
    }, { passive: true })
  })
  onBeforeUnmount(() => growth.disconnect())
  return () => {
    isAtEnd = true
    toEnd()
  }
}
