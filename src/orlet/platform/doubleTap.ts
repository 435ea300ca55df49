import { topLayer } from './pageStack'

let lastTap = { time: -Infinity, x: 0, y: 0, layer: topLayer() }

/** The second half of a double tap isn't meant for the screen or the popup that the first one opened. */
function dropDoubleTap(event: MouseEvent) {
  const { timeStamp: time, clientX: x, clientY: y, detail } = event
  // No finger did it: a mouse or a key.
  if (!detail || (event as PointerEvent).pointerType === 'mouse')
    return
  const isSame = time - lastTap.time < 350 && Math.hypot(x - lastTap.x, y - lastTap.y) < 30
  if (isSame && lastTap.layer !== topLayer()) {
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  else if (event.type === 'click') {
    lastTap = { time, x, y, layer: topLayer() }
  }
}

export function dropDoubleTaps() {
  // The first of them would put the cursor into a field.
  document.addEventListener('mousedown', dropDoubleTap, true)
  document.addEventListener('click', dropDoubleTap, true)
}
