/*
 * Compares the icon list with the folder: each added or removed drawing needs its line changed, in
 * sorted order.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'

it('lists every icon that there is', () => {
  const folder = 'public/static/icons/svg'
  const listed = readFileSync(`${folder}/00_svg_files.txt`, 'utf8').split('\n').filter(Boolean)
  expect(listed).toEqual(readdirSync(folder).filter(name => name.endsWith('.svg')).sort())
})
