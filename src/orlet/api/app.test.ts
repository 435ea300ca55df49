/*
 * Runs `app.uploadAvatar` through its three endings: a stored path, a refusal and a lost
 * connection. Only the transport and the dialogs are mocked, so the upload code between them is
 * exercised as it stands.
 */
import { expect, it, vi } from 'vitest'
import { hideLoading, showLoading, toast } from '../platform/dialogs'
import { HttpFailure, httpUpload } from '../platform/http'
import app from './app'

// `HttpFailure` stays the real class, because the rest of the module is spread in first.
vi.mock('../platform/http', async original => ({ ...await original<object>(), httpUpload: vi.fn() }))
vi.mock('../platform/dialogs')

it.each([
  ['a stored path', { code: 0, data: '/f?fileName=a' }, '/f?fileName=a', undefined],
  ['a refusal', { code: 1, msg: '不支持的格式' }, false, '不支持的格式'],
  ['a lost connection', undefined, false, expect.stringContaining('网络')],
])('ends an upload with %s', async (_, body, result, note) => {
  vi.clearAllMocks()
  if (body)
    vi.mocked(httpUpload).mockResolvedValueOnce({ status: 200, headers: new Headers(), body })
  else
    vi.mocked(httpUpload).mockRejectedValueOnce(new HttpFailure('network'))
  expect(await app.uploadAvatar(new Blob(['photo']))).toBe(result)
  // A success shows no toast: `lastCall` is then undefined, which equals the note of the first
  // row.
  expect(vi.mocked(toast).mock.lastCall?.[0]).toEqual(note)
  expect(showLoading).toHaveBeenCalledWith('上传中')
  expect(hideLoading).toHaveBeenCalledOnce()
})
