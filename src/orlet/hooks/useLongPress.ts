interface Touch {
  x: number
  y: number
  timer: ReturnType<typeof setTimeout>
  isAnswered?: boolean
}
const placeOf = ({ touches: [finger] }: TouchEvent) => ({ x: finger!.clientX, y: finger!.clientY })

/** For what answers to a finger that rests on it, or to a mouse's right button: `v-bind="useLongPress(openMenu)"`. */
export function useLongPress(run: () => void) {
  let touch: Touch | undefined

  function answer() {
    clearTimeout(touch?.timer)
    if (touch?.isAnswered)
      return
    if (touch)
      touch.isAnswered = true
    run()
  }
  function lift() {
    clearTimeout(touch?.timer)
    touch = undefined
  }

  return {
    onTouchstartPassive(event: TouchEvent) {
      lift()
      touch = { ...placeOf(event), timer: setTimeout(answer, 500) }
    },
    /** No finger lies quite still, and some phones tell of every pixel. */
    onTouchmovePassive(event: TouchEvent) {
      const { x, y } = placeOf(event)
      if (touch && Math.hypot(x - touch.x, y - touch.y) > 10)
        clearTimeout(touch.timer)
    },
    /** The finger that opened something doesn't tap what lies under it. */
    onTouchend(event: TouchEvent) {
      if (touch?.isAnswered && event.cancelable)
        event.preventDefault()
      lift()
    },
    onTouchcancel: lift,
    /** Android and desktops tell of it themselves, iPhones don't. */
    onContextmenu(event: Event) {
      event.preventDefault()
      answer()
    },
  }
}
