/*
 * Runs readJumpParams over texts with bare, quoted and missing values and compares the whole
 * record.
 */
import { expect, it } from 'vitest'
import { readJumpParams } from './jumpParams'

// The 19-digit id is beyond what a number holds exactly, so it must come back as text.
it.each<[string | undefined, Record<string, string>]>([
  ['{orderId:42}', { orderId: '42' }],
  ['( orderId : 42 )', { orderId: '42' }],
  ['{id:1893745520118046721,type:buyer}', { id: '1893745520118046721', type: 'buyer' }],
  ['{"id":"1893745520118046721","at":"10:30, 北港"}', { id: '1893745520118046721', at: '10:30, 北港' }],
  ['{url:\'https://port.example/a?b=1\'}', { url: 'https://port.example/a?b=1' }],
  ['{orderId}', {}],
  ['', {}],
  [undefined, {}],
])('reads %s', (text, params) => {
  expect(readJumpParams(text)).toEqual(params)
})
