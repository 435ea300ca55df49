/*
 * Checks how an offer's container list follows its entrusts as they come and go, and how a stored
 * offer is turned into the form's shape.
 */
import type { Pallet } from '@/orlet/api/portService'
import { expect, it } from 'vitest'
import { containerText, moveContainers, newOffer, readOffer } from './offer'

const entrust = (entrustNo: string, ctnInfo?: string) => ({ entrustNo, ctnInfo })
const stock = [{ ctnType: '40HQ', ctnNum: 3 }]

// Every case starts from three 40HQ. In the first, 3 + 2 gives 5 and the new type is appended; in
// the third, 3 - 9 is below zero, so the type disappears.
it.each([
  ['those that join are added', [], ['40HQ×2', '20GP×1'], '40HQ×5;20GP×1'],
  ['one that leaves goes off', ['40HQ×2'], [], '40HQ×1'],
  ['never below nothing', ['40HQ×9'], [], ''],
  ['a type that was taken off by hand stays off', ['20GP×1'], [], '40HQ×3'],
  ['several types or none count nothing', ['40HQ×1;20GP×1'], ['', '2 boxes'], '40HQ×3'],
])('keeps the containers in step with the entrusts: %s', (_, left, joined, expected) => {
  expect(containerText(moveContainers(stock, left.map(info => entrust('a', info)), joined.map(info => entrust('b', info))))).toBe(expected)
})

it('takes a stored offer whole', () => {
  // The stored text joins type and count with the letter x, unlike the × of the entrusts' texts.
  const stored = { ...newOffer(), id: '7', palletType: 'S', contacts: null, ctnInfo: '40HQx2;20GPx1', palletEntrust: [{ entrustNo: 'WT1', remark: '钢卷', checkCode: '88' }] } as unknown as Pallet
  expect(readOffer(stored)).toMatchObject({
    id: '7',
    palletType: 'C',
    contacts: '',
    ctnInfoList: [{ ctnType: '40HQ', ctnNum: 2 }, { ctnType: '20GP', ctnNum: 1 }],
    palletEntrusts: [{ entrustNo: 'WT1', entrustDescribe: '钢卷', checkCode: '88' }],
  })
})
