/** Pictures for sample records: "truck-2" is a truck in the second set of colours, "logo-港" a shop's sign. */

const skies = [['#cfe5fb', '#f4f9ff'], ['#ffd9b8', '#fff4e6'], ['#bfe3e0', '#f0fbf8'], ['#d5d3f2', '#f6f5ff']]
/**
 * As many paints as skies, because draw() takes one number modulo this length for both.
 */
const paints = ['#0067d6', '#c2542d', '#0a7d6c', '#5b4bb7']
const boxes = ['#e07a5f', '#3d8bd9', '#f2b155', '#5aa98a']

/**
 * x and y place the lowest left box, and rows grow upward. Steps of 62 and 34 leave gaps of 4 and
 * 3 between boxes of 58 by 31. In stack(30, 297, 5, 4) the last box, at = 19, lands at 278, 195.
 * Since 3 and the four colours share no factor, neighbours in a row differ.
 */
function stack(x: number, y: number, columns: number, rows: number, first = 0) {
  return Array.from({ length: columns * rows }, (_, at) =>
    `<rect x="${x + (at % columns) * 62}" y="${y - Math.floor(at / columns) * 34}" width="58" height="31" rx="3" fill="${boxes[(at * 3 + first) % boxes.length]}"/>`).join('')
}

/**
 * Takes the x of each wheel's centre; the height is fixed, so vehicles must be drawn to sit on it.
 */
const wheels = (...places: number[]) => places.map(x => `<circle cx="${x}" cy="322" r="24" fill="#22303f"/><circle cx="${x}" cy="322" r="10" fill="#c9d3dd"/>`).join('')
const sea = '<path d="M0 300q40-18 80 0t80 0 80 0 80 0 80 0 80 0 80 0 80 0V400H0z" fill="#3d8bd9"/><path d="M0 340q40-18 80 0t80 0 80 0 80 0 80 0 80 0 80 0 80 0V400H0z" fill="#2a6fb5"/>'
const road = '<rect y="330" width="640" height="70" fill="#7c8a99"/><path d="M20 366h600" stroke="#fff" stroke-width="6" stroke-dasharray="50 34"/>'
const crane = '<g fill="none" stroke="#c2542d" stroke-width="12"><path d="M380 330V120M500 330V120M250 120h350M440 120V70M440 70L270 118M440 70l140 48M380 230h120"/></g>'

/**
 * Scenes are drawn on 640 by 400, and later shapes cover earlier ones: in ship the sea comes last
 * to hide the bottom of the hull, in truck the road comes first to lie under the wheels. yard must
 * stay, as draw() falls back to it.
 */
const scenes: Record<string, (paint: string, first: number) => string> = {
  ship: (paint, first) => `${stack(170, 214, 5, 3, first)}<rect x="492" y="120" width="62" height="128" fill="#fff"/><path d="M504 140h38v20h-38z" fill="${paint}"/><path d="M96 246h480l-44 84H150z" fill="${paint}"/>${sea}`,
  truck: (paint, first) => `${road}<rect x="90" y="170" width="330" height="128" rx="6" fill="${boxes[first % 4]}"/><path d="M130 180v108M170 180v108M210 180v108M250 180v108M290 180v108M330 180v108M370 180v108" stroke="#0002" stroke-width="6"/><path d="M434 200h70l46 58v52H434z" fill="${paint}"/><path d="M450 214h46l30 42h-76z" fill="#e9f3fc"/><rect x="84" y="298" width="470" height="14" fill="#22303f"/>${wheels(140, 200, 360, 500)}`,
  train: (paint, first) => `<rect y="334" width="640" height="66" fill="#b9a88f"/><path d="M0 340h640" stroke="#5d6670" stroke-width="8"/>${stack(30, 268, 6, 2, first)}<path d="M414 190h130l56 74v50H414z" fill="${paint}"/><path d="M500 206h38l34 46h-72z" fill="#e9f3fc"/><rect x="20" y="300" width="580" height="16" fill="#22303f"/>${wheels(60, 130, 260, 330, 450, 540)}`,
  yard: (_, first) => `<rect y="330" width="640" height="70" fill="#9aa7b4"/>${stack(30, 297, 5, 4, first)}${crane}`,
  depot: (paint, first) => `<rect y="330" width="640" height="70" fill="#9aa7b4"/><path d="M90 170L320 90l230 80v160H90z" fill="${paint}"/><path d="M170 210h300v120H170z" fill="#e9f3fc"/>${stack(200, 297, 4, 2, first)}`,
  papers: paint => `<g transform="rotate(-5 320 200)"><rect x="210" y="60" width="220" height="290" rx="12" fill="#fff"/><path d="M240 110h160M240 150h160M240 190h160M240 230h90" stroke="#b8c6d4" stroke-width="12"/><circle cx="372" cy="280" r="42" fill="none" stroke="${paint}" stroke-width="9"/><path d="m352 280 14 15 28-30" fill="none" stroke="${paint}" stroke-width="9"/></g>`,
}

function svg(width: number, height: number, content: string) {
  // Just a viewBox, no width or height, so the picture scales to the space it is given.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content}</svg>`
}

function backdrop(set: number, width: number, height: number) {
  const [top, low] = skies[set]!
  return `<linearGradient id="s" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${low}"/></linearGradient><rect width="${width}" height="${height}" fill="url(#s)"/>`
}

/**
 * Either character in a title would break the markup. Quotes stay, so this is for text between
 * tags, not for attributes.
 */
const clean = (text: string) => text.replace(/[<&]/g, '')

export function draw(name: string) {
  // Missing parts become '', so "truck-2" has no title. A title can't hold a hyphen, and parts
  // after the fourth are dropped.
  const [kind = '', detail = '', title = '', line = ''] = name.split('-')
  // A logo's second part is its text, whose first character picks the colour: 港 has code 28207,
  // remainder 3, so paints[3].
  if (kind === 'logo')
    return svg(120, 120, `<rect width="120" height="120" rx="26" fill="${paints[detail.charCodeAt(0) % paints.length]}"/><text x="60" y="82" text-anchor="middle" font-size="62" font-weight="600" fill="#fff" font-family="sans-serif">${clean(detail)}</text>`)
  // '5' gives 1; text that is no number gives NaN and so 0.
  const set = (Number(detail) || 0) % paints.length
  const scene = (scenes[kind] ?? scenes.yard!)(paints[set]!, set)
  if (!title)
    return svg(640, 400, backdrop(set, 640, 400) + scene)
  // The scene goes right of the text: at .62 it measures about 397 by 248, which from 350, 45 just
  // fits into 750 by 300.
  return svg(750, 300, `${backdrop(set, 750, 300)}<g transform="translate(350 45) scale(.62)">${scene}</g><g font-family="sans-serif" fill="#16202c"><text x="44" y="130" font-size="46" font-weight="700">${clean(title)}</text><text x="44" y="182" font-size="25">${clean(line)}</text></g>`)
}
