/*
 * Guards the menus of the sandbox users against entries that lead nowhere or lack an icon file
 * under `public`.
 */
import { existsSync } from 'node:fs'
import { expect, it } from 'vitest'
import { pageMetaTable } from '../../src/orlet/config/pages'
import { iconAddress } from '../../src/pages/index/shortcuts'
import { menuOf } from './applications'
import { users } from './users'

it.each(users)('gives $username functions that lead to screens and have icons', ({ accounts }) => {
  const entries = accounts.flatMap(menuOf).flatMap(section => section.children)
  // An empty menu would pass the checks below.
  expect(entries.length).toBeGreaterThan(0)
  const dead = entries.filter(({ name, path }) => name !== '扫码接单' && !pageMetaTable.has(path))
  const bare = entries.filter(({ meta }) => !existsSync(`public${iconAddress(meta.icon)}`))
  // Comparing the entries themselves makes a failure print the offending ones.
  expect([...dead, ...bare]).toEqual([])
})
