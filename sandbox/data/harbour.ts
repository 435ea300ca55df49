/*
 * Paints a random harbour as a function from pixel position to colour. Each painter answers with a
 * colour where its object covers the point and undefined elsewhere; the scene takes the first
 * answer from front to back, then falls through to water and sky. Random choices are made while
 * the painters are built, not while they paint, so one scene gives the same colour for the same
 * pixel however often it is asked.
 */
import type { Rgba } from '../png'

/** A quay in the evening, never twice the same: what the picture puzzles are cut from. */

type Painter = (x: number, y: number) => Rgba | undefined

function mix(from: Rgba, to: Rgba, share: number): Rgba {
  const part = Math.min(1, Math.max(0, share))
  return [0, 1, 2].map(at => Math.round(from[at]! + (to[at]! - from[at]!) * part)) as unknown as Rgba
}

const skies: [Rgba, Rgba][] = [
  [[58, 123, 189], [250, 214, 165]],
  [[34, 72, 122], [244, 167, 130]],
  [[92, 158, 203], [226, 238, 241]],
]
const boxes: Rgba[] = [[199, 70, 52], [35, 110, 160], [226, 158, 54], [70, 130, 98], [120, 126, 138], [236, 236, 230]]

/**
 * The upper bound is exclusive: random(2, 4) gives 2 or 3.
 */
const random = (from: number, to: number) => from + Math.floor(Math.random() * (to - from))
const pick = <T>(list: T[]) => list[random(0, list.length)]!

function crane(left: number): Painter {
  const color: Rgba = [210, 74, 40]
  return (x, y) => {
    const at = x - left
    const leg = y > 38 && y < 118 && (Math.abs(at) < 2 || Math.abs(at - 22) < 2)
    const boom = Math.abs(y - 40) < 2 && at > -34 && at < 40
    const mast = at > 8 && at < 12 && y > 20 && y <= 40
    // Two stays run down from the mast top at 10; by height 40 they have reached -28 and 40, near
    // the ends of the boom.
    const stay = y > 20 && y < 40 && (Math.abs((y - 20) * 1.9 + at - 10) < 1.4 || Math.abs((y - 20) * 1.5 - at + 10) < 1.4)
    const brace = y > 74 && y < 78 && at > 0 && at < 22
    return leg || boom || mast || stay || brace ? color : undefined
  }
}

function stack(left: number, bottom: number, columns: number, rows: number): Painter {
  const colors = Array.from({ length: columns * rows }, () => pick(boxes))
  return (x, y) => {
    const column = Math.floor((x - left) / 24)
    // Rows count upwards from the bottom edge, since y grows downwards.
    const row = Math.floor((bottom - y) / 11)
    if (column < 0 || column >= columns || row < 0 || row >= rows)
      return
    const color = colors[row * columns + column]!
    const rib = (x - left) % 24 < 1 || (bottom - y) % 11 < 1 || Math.floor(x - left) % 4 === 0
    return rib ? mix(color, [0, 0, 0], 0.25) : color
  }
}

function ship(left: number): Painter {
  const cargo = stack(left + 34, 107, 4, random(2, 4))
  return (x, y) => {
    const at = x - left
    // The hull narrows from 0 to 150 at y 107 to about 11 to 130 at y 125. It is tested before the
    // cargo, whose lowest row also covers y 107.
    if (y >= 107 && y < 126 && at > (y - 107) * 0.6 && at < 150 - (y - 107) * 1.1)
      return y > 120 ? [150, 45, 40] : [32, 52, 78]
    if (at > 12 && at < 30 && y > 82 && y < 107)
      return y % 8 > 2 && y % 8 < 5 ? [60, 90, 120] : [240, 240, 236]
    return cargo(x, y)
  }
}

/** Colours by position on a field of 310 by 155. */
export function harbourScene(): (x: number, y: number) => Rgba {
  const [top, low] = pick(skies)
  const sun = { x: random(40, 270), y: random(24, 60) }
  const layers = [
    ship(random(-10, 60)),
    stack(random(180, 220), 118, 4, random(2, 5)),
    crane(random(60, 130)),
    crane(random(190, 260)),
  ]
  return (x, y) => {
    for (const layer of layers) {
      const color = layer(x, y)
      if (color)
        return color
    }
    if (y > 118)
      return mix([38, 84, 116], [18, 48, 74], (y - 118) / 37 + Math.sin(x / 9 + y * 1.7) * 0.12)
    // Reaches 0 at 60 pixels from the sun and is negative beyond, where the clamp in mix leaves
    // plain sky.
    const glow = 1 - Math.hypot(x - sun.x, y - sun.y) / 60
    return mix(mix(top, low, y / 118), [255, 240, 205], Math.hypot(x - sun.x, y - sun.y) < 11 ? 1 : glow * 0.5)
  }
}
