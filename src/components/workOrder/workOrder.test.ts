/*
 * Checks the pure helpers behind the work order screens: totals of planned boxes, the wording of
 * cargo, and the boxes confirmed by ports.
 */
import { expect, it } from 'vitest'
import { cargoText, confirmedBoxes, planOf } from './workOrder'

function line(ctnType: string, emptyFull: string, unitPrice: number | string, amount: number | string) {
  return { unitPrice, cargo: { ctnType, emptyFull, amount } }
}

// For full 20GP boxes 2 × 10000 + 1 × 5000 makes 25000 fen, so 250.00 in all and 83.33 each over 3
// boxes. Numbers that come as text are added as numbers.
it('sums planned boxes by type and state, to the fen', () => {
  expect(planOf([line('20GP', 'F', 10000, 2), line('20GP', 'E', 4200, 1), line('20GP', 'F', '5000', '1')])).toEqual([
    { emptyFull: '重箱', ctnSize: '20GP', amount: 3, price: '83.33', sum: '250.00' },
    { emptyFull: '空箱', ctnSize: '20GP', amount: 1, price: '42.00', sum: '42.00' },
  ])
  // No boxes means no division: the price is 0.00, not NaN.
  expect(planOf([line('40HQ', 'F', 9000, 0)])).toMatchObject([{ price: '0.00', sum: '0.00' }])
})

it('tells cargo with and without containers', () => {
  const cargo = { amount: 4, packName: '箱', goodName: '瓷砖', ctnType: '20GP', ctnNum: 4 }
  expect(cargoText(cargo)).toBe('4箱瓷砖-20GP*4')
  expect(cargoText({ ...cargo, ctnType: '' })).toBe('4箱瓷砖')
})

// The second port has no cargo list and the third has an object in its place; both add nothing.
it('reads the boxes that ports have confirmed, whatever is missing', () => {
  expect(confirmedBoxes([{ endPort: '澜汐港', cargoInfos: [{ ctnType: '20GP', emptyFull: 'E', ctnNum: 3 }] }, { endPort: '江汀港' } as never, { endPort: '潮平港', cargoInfos: {} } as never]))
    .toEqual([{ endPort: '澜汐港', ctnType: '20GP', emptyFull: '空箱', ctnNum: 3 }])
  expect(confirmedBoxes(null)).toEqual([])
})
