import type { Hono } from 'hono'
import { ecb } from '@noble/ciphers/aes.js'
import { idOf } from '../core'
import { harbourScene } from '../data/harbour'
import { paintPng } from '../png'

interface Puzzle {
  /** Left edge of the gap, on a picture of 310 by 155. */
  x: number
  secretKey: string
}

const width = 310
const height = 155
const piece = 50
/** Points drawn for each unit, for phones' fine screens. */
const detail = 2

export const openPuzzles = new Map<string, Puzzle>()
const solved = new Set<string>()

/** A solved puzzle serves once. */
export const takeCaptcha = (verification = '') => solved.delete(verification)

const bytes = (text: string) => new TextEncoder().encode(text)
const encrypt = (text: string, key: string) => Buffer.from(ecb(bytes(key)).encrypt(bytes(text))).toString('base64')

function decrypt(text: string, key: string) {
  try {
    return new TextDecoder().decode(ecb(bytes(key)).decrypt(Buffer.from(text, 'base64')))
  }
  catch {
    return ''
  }
}

/** How deep a point lies inside the piece: a block with a knob on top and a notch at its side. */
function depth(x: number, y: number) {
  const block = Math.min(x - 2, piece - 10 - x, y - 12, piece - 2 - y)
  const knob = 8 - Math.hypot(x - 21, y - 11)
  const notch = Math.hypot(x - 3, y - 30) - 7
  return Math.min(Math.max(block, knob), notch)
}

function createPuzzle() {
  const x = 70 + Math.floor(Math.random() * (width - piece - 80))
  const y = 10 + Math.floor(Math.random() * (height - piece - 20))
  const scene = harbourScene()
  const draw = (columns: number, colorAt: typeof scene) =>
    paintPng(columns * detail, height * detail, (column, row) => colorAt(column / detail, row / detail))
  const token = idOf()
  const secretKey = Math.random().toString(36).slice(2).padEnd(16, '0').slice(0, 16)
  openPuzzles.set(token, { x, secretKey })
  return {
    token,
    secretKey,
    pictureBase64: draw(width, (column, row) => {
      const color = scene(column, row)
      const inside = depth(column - x, row - y)
      if (inside < 0)
        return color
      return inside < 1.2 ? [255, 255, 255] : [color[0] * 0.35, color[1] * 0.35, color[2] * 0.35]
    }),
    pieceBase64: draw(piece, (column, row) => {
      const inside = depth(column, row - y)
      if (inside < 0)
        return [0, 0, 0, 0]
      return inside < 1.2 ? [255, 255, 255] : scene(column + x, row)
    }),
  }
}

export default (app: Hono) => {
  // For journeys in a browser, which have no eyes: where the newest piece belongs.
  app.get('/sandbox/puzzle', c => c.json({ x: [...openPuzzles.values()].at(-1)?.x }))
  app.get('/auth/code/create', c => c.json({ repCode: '0000', repData: createPuzzle() }))
  app.post('/auth/code/check', async (c) => {
    const { token, pointJson } = await c.req.json()
    const puzzle = openPuzzles.get(token)
    openPuzzles.delete(token)
    const answer = puzzle ? decrypt(pointJson, puzzle.secretKey) : ''
    if (!puzzle || !answer || Math.abs(JSON.parse(answer).x - puzzle.x) > 5)
      return c.json({ repCode: '6111' })
    solved.add(encrypt(`${token}---${answer}`, puzzle.secretKey))
    return c.json({ repCode: '0000', repData: { token } })
  })
}
