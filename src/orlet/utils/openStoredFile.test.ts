/*
 * Checks which viewer a stored file goes to and under what name, with both viewers mocked so that
 * only the choice and the address are seen.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { gatewayAddress } from '../api/request'
import { openDocument } from '../platform/documents'
import { previewImage } from '../platform/images'
import { openStoredFile } from './openStoredFile'

vi.mock('../platform/documents', () => ({ openDocument: vi.fn() }))
vi.mock('../platform/images', () => ({ previewImage: vi.fn() }))
beforeEach(() => vi.clearAllMocks())

it.each([
  ['/show?fileName=17.pdf', '提单.pdf', '提单.pdf'],
  ['/show?fileName=17.PDF', '提单', '提单.pdf'],
  ['/show?fileName=17.xlsx', '', '附件.xlsx'],
  ['/show?fileName=17', '说明', '说明'],
  ['/show?fileName=17.JPG', '箱号', undefined],
  ['/show?fileName=17', '箱号.png', undefined],
])('opens %s "%s" in what fits its kind', (path, name, opened) => {
  void openStoredFile(path, name)
  // Pictures leave `openDocument` uncalled, so `undefined` in the table stands for the image
  // preview.
  expect(vi.mocked(openDocument).mock.calls[0]?.[1]).toBe(opened)
  expect(previewImage).toHaveBeenCalledTimes(opened === undefined ? 1 : 0)
})

it('opens the gateway\'s own files only', () => {
  // Put straight behind the gateway's host, the path with the @ would turn that host into user
  // information and lead elsewhere.
  for (const path of ['https://elsewhere.example/a.pdf', '//elsewhere.example/a.pdf', '@elsewhere.example/a.pdf'])
    void openStoredFile(path, 'a.pdf')
  for (const [address] of vi.mocked(openDocument).mock.calls)
    expect(new URL(address).origin).toBe(new URL(gatewayAddress()).origin)
})
