/**
 * Paints positioned items over an optional background picture and returns the result as a PNG
 * blob. Pictures are loaded side by side first; then the items are drawn one at a time in list
 * order. Coordinates are in poster units: the context is scaled once, so the drawing helpers can
 * ignore pixel density, except for codes, which are rendered on a canvas of their own.
 */
export type PosterItem
  = | { kind: 'text', text: string, x: number, y: number, size: number, color?: string, font?: string, align?: 'center', maxWidth?: number, lines?: number, gap?: number }
    | { kind: 'image', src: string, x: number, y: number, width: number, height: number, radius: number }
    | { kind: 'code', text: string, x: number, y: number, size: number }

export interface PosterLayout {
  /** Empty for a white one. */
  background: string
  /** Drawn one over the other. */
  items: PosterItem[]
}

/** As many lines as may be; the last one tells by "…" that there was more. */
export function breakLines(text: string, maxWidth: number, lines: number, measure: (text: string) => number) {
  // With `measure` counting letters, a width of 3 and 2 lines, "abcdefg" gives "abc" and "def";
  // "g" has no line left, so "def" is cut to "de…".
  const result = ['']
  for (const char of text) {
    const line = result.at(-1)!
    if (measure(line + char) <= maxWidth) {
      result[result.length - 1] = line + char
    }
    else if (result.length < lines) {
      result.push(char)
    }
    else {
      let cut = line
      // Stops at an empty `cut` too, so a width too small even for "…" can't loop forever.
      while (cut && measure(`${cut}…`) > maxWidth)
        cut = cut.slice(0, -1)
      result[result.length - 1] = `${cut}…`
      break
    }
  }
  return result
}

/** Through `fetch`, because a canvas that shows another server's picture could not be exported; as an element, which reads drawings, too. */
async function loadPicture(address: string) {
  const picture = new Image()
  try {
    const answer = await fetch(address)
    picture.src = URL.createObjectURL(await answer.blob())
    await picture.decode()
    return picture
  }
  catch {
    // A picture that can't be had doesn't spoil the poster: its place stays grey, or the
    // background white.
    return undefined
  }
  finally {
    URL.revokeObjectURL(picture.src)
  }
}

type Item<Kind> = Extract<PosterItem, { kind: Kind }>

function drawText(context: CanvasRenderingContext2D, { text, x, y, size, color = '#333', font = 'sans-serif', align, maxWidth = Infinity, lines = 1, gap = 0 }: Item<'text'>) {
  // Must come before `breakLines`, which measures with the font set here.
  Object.assign(context, { font: `${size}px ${font}`, fillStyle: color, textAlign: align ?? 'left', textBaseline: 'top' })
  breakLines(text, maxWidth, lines, part => context.measureText(part).width)
    .forEach((line, at) => context.fillText(line, x, y + at * (size + gap)))
}

/** Fills its place and is cut, never stretched. */
function drawImage(context: CanvasRenderingContext2D, { x, y, width, height, radius }: Item<'image'>, picture?: HTMLImageElement) {
  // Saved because a clip can only be undone by `restore`; later items would otherwise be cut to
  // this shape.
  context.save()
  context.beginPath()
  context.roundRect(x, y, width, height, radius)
  context.clip()
  context.fillStyle = '#e8ecf1'
  context.fillRect(x, y, width, height)
  if (picture) {
    // The larger ratio covers both sides: a 200×400 picture in a 100×100 place scales by 0.5 to
    // 100×200 and starts 50 above it.
    const scale = Math.max(width / picture.width, height / picture.height)
    const [w, h] = [picture.width * scale, picture.height * scale]
    context.drawImage(picture, x + (width - w) / 2, y + (height - h) / 2, w, h)
  }
  context.restore()
}

async function drawCode(context: CanvasRenderingContext2D, { text, x, y, size }: Item<'code'>, sharpness: number) {
  const { default: codes } = await import('qrcode')
  const code = document.createElement('canvas')
  await codes.toCanvas(code, text, { width: Math.round(size * sharpness), margin: 1 })
  context.drawImage(code, x, y, size, size)
}

const bottomOf = (item: PosterItem) => item.y + (item.kind === 'image' ? item.height : item.size)

/** A poster as wide as told and as high as its background makes it, sharp enough to be printed small. */
export async function paintPoster({ background, items }: PosterLayout, width: number): Promise<Blob> {
  const sharpness = 3
  // Items without a picture keep an undefined entry, so `pictures[at]` matches `items[at]`.
  const [back, ...pictures] = await Promise.all([background, ...items.map(item => item.kind === 'image' ? item.src : '')]
    .map(address => address ? loadPicture(address) : undefined))
  // At width 300, a 600×900 background gives 450; without one, a lowest edge at 400 gives 415.
  const height = back ? width * back.height / back.width : Math.max(...items.map(bottomOf)) + width * 0.05

  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width * sharpness)
  canvas.height = Math.round(height * sharpness)
  const context = canvas.getContext('2d')!
  context.scale(sharpness, sharpness)
  context.fillStyle = '#fff'
  context.fillRect(0, 0, width, height)
  if (back)
    context.drawImage(back, 0, 0, width, height)
  for (const [at, item] of items.entries()) {
    if (item.kind === 'text')
      drawText(context, item)
    else if (item.kind === 'image')
      drawImage(context, item, pictures[at])
    else
      await drawCode(context, item, sharpness)
  }
  return new Promise((resolve, reject) => canvas.toBlob(blob => blob ? resolve(blob) : reject(new Error('No poster')), 'image/png'))
}
