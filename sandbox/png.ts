/*
 * Encodes a picture as a PNG without an image library. `paintPng` asks `colorAt` for the pixels
 * row by row, compresses them and wraps the parts with `chunk`.
 */
import { crc32, deflateSync } from 'node:zlib'

/**
 * The length counts the data alone, while the checksum covers type and data. Empty data gives 12
 * bytes: length 0, the type, and the checksum at offset 8.
 */
function chunk(type: string, data: Uint8Array) {
  const body = Buffer.concat([Buffer.from(type), data])
  const frame = Buffer.alloc(body.length + 8)
  frame.writeUInt32BE(data.length, 0)
  body.copy(frame, 4)
  frame.writeUInt32BE(crc32(body), body.length + 4)
  return frame
}

export type Rgba = readonly [red: number, green: number, blue: number, alpha?: number]

/** Draws a picture point by point; Base64. */
export function paintPng(width: number, height: number, colorAt: (x: number, y: number) => Rgba) {
  // One extra byte per row holds the filter type, where 0 means unfiltered.
  const lines = Buffer.alloc((width * 4 + 1) * height)
  let at = 0
  for (let y = 0; y < height; y += 1) {
    lines[at++] = 0
    for (let x = 0; x < width; x += 1) {
      const [red, green, blue, alpha = 255] = colorAt(x, y)
      lines[at++] = red
      lines[at++] = green
      lines[at++] = blue
      lines[at++] = alpha
    }
  }
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  // 8 bits per channel, colour type 6 for RGBA.
  header.set([8, 6], 8)
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(lines)),
    chunk('IEND', new Uint8Array()),
  ]).toString('base64')
}
