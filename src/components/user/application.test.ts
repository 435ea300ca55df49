/*
 * Checks companyStatus, reviewOf and infoRows against one fixed clock, so the list, the result and
 * the detail rows agree on whether a granted qualification has run out.
 */
import type { QualificationApplication } from '@/orlet/api/user'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { companyStatus, infoRows, reviewOf } from './application'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  // Month 4 is May. At 21:00 a comparison by the hour would already end 2026-05-20; only one by
  // whole days keeps it valid.
  vi.setSystemTime(new Date(2026, 4, 20, 21, 0))
})
afterEach(() => vi.useRealTimers())

it.each([
  ['2026-05-19', '认证已于2026-05-19过期，请及时更新资质', '资质已过期'],
  ['2026-05-20', '车队资质认证已完成，有效期至2026-05-20', '认证已成功'],
  ['2026-05-20 00:00:00', '车队资质认证已完成，有效期至2026-05-20 00:00:00', '认证已成功'],
  [undefined, '车队资质认证已完成', '认证已成功'],
])('counts the last valid day in full on list and detail (%s)', (periodOfValidity, status, title) => {
  const application: QualificationApplication = { auditFlag: '1', periodOfValidity }
  expect(companyStatus('FLEET', application)).toBe(status)
  expect(reviewOf('FLEET', application)?.title).toBe(title)
  expect(infoRows('FLEET', application).some(row => row.mark)).toBe(title === '资质已过期')
})

it('shows the dangerous goods permits that are there, in the order of the certificates', () => {
  const labels = (application: QualificationApplication) => infoRows('FLEET', application).map(row => row.label)
  const always = ['道路运输经营许可证号(车队）', '有效期', '道路运输经营许可证附件(车队）']
  expect(labels({ existDangerousCargo: '0' })).toEqual(always)
  // The second certificate, 剧毒化学品公路运输通行证, is optional and has no value here, so both of its rows
  // must stay away.
  expect(labels({ hazardousChemicalsPermit: '/a', hazardousChemicalsPermitEndtime: '2027-01-01', periodOfValidity: '2027-01-01' }))
    .toEqual([...always, '资质有效期', '危险化学品经营许可证', '危险化学品经营许可证有效期'])
})
