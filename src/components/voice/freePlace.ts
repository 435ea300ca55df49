const size = 50
/** A card leaves room for a tap beside what lies over it. */
const isSmall = ({ width, height }: DOMRect) => width * height < 100 * 100

/** The bottom right corner of a screen, or as far above as no button lies under the bubble. */
export function freePlace(screen: Element) {
  const { width, height } = document.documentElement.getBoundingClientRect()
  const x = width - size - 24
  const corner = height - size - 80
  const column = [...screen.querySelectorAll('button')]
    .map(button => button.getBoundingClientRect())
    .filter(box => isSmall(box) && box.right > x && box.left < x + size)
  for (let y = corner; y > height / 2; y -= 4) {
    if (column.every(box => box.bottom <= y || box.top >= y + size))
      return { x, y }
  }
  return { x, y: corner }
}
