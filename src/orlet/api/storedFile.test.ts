/*
 * Checks how links to stored files are built and how the outcome of an upload is read. The HTTP
 * upload is replaced by a mock, so no file leaves the test, while token storage and gateway
 * address are the real ones. An upload test first queues an answer or a failure, then calls
 * uploadFile and compares its result or the request it made.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import { HttpFailure, httpUpload } from '../platform/http'
import { storage } from '../platform/storage'
import { gatewayAddress } from './request'
import { fileLink, uploadFile } from './storedFile'

// Only httpUpload is swapped; spreading the original keeps HttpFailure the real class that the
// last test throws. Vitest hoists this call above the imports, so storedFile already receives the
// mock.
vi.mock('../platform/http', async original => ({ ...await original<object>(), httpUpload: vi.fn() }))
const upload = vi.mocked(httpUpload)
const photo = new Blob(['photo'])

function answerWith(body: unknown, status = 200) {
  upload.mockResolvedValueOnce({ status, headers: new Headers(), body })
}

// Also removes the standing rejection that mockRejectedValue leaves behind, which mere clearing of
// the recorded calls would not.
afterEach(() => upload.mockReset())

describe('file link', () => {
  it('carries the token without its type word', () => {
    storage.set('token', 'Bearer abc.def')
    expect(fileLink('/files/show?fileName=a.png')).toBe(`${gatewayAddress()}/files/show?fileName=a.png&platformCode=MALL&token=abc.def`)
  })

  it('ends with an empty token for a visitor', () => {
    expect(fileLink('/show?fileName=a.png')).toMatch(/&token=$/)
  })

  it('never takes the token to another server', () => {
    storage.set('token', 'Bearer secret')
    for (const path of ['@evil.example/?a', '.evil.example/?a', 'https://evil.example/?a'])
      expect(new URL(fileLink(path)).origin).toBe(new URL(gatewayAddress()).origin)
  })
})

describe('upload', () => {
  it('sends the file with token, platform and storage area', async () => {
    storage.set('token', 'Bearer abc')
    answerWith({ code: 0, data: '/f?fileName=a' })
    await uploadFile(photo, { ossNo: 'area' })
    expect(upload).toHaveBeenCalledWith(expect.objectContaining({
      url: `${gatewayAddress()}/admin/sys-file/uploadOSS`,
      headers: { Authorization: 'Bearer abc', platform: 'MALL', Accept: '*/*' },
      file: photo,
      fields: { ossNo: 'area' },
    }))
  })

  // The digits 413 mean "too large" as a status, a bare number or a page's text, but not inside a
  // JSON answer's path or message, as in "1204131990".
  it.each([
    ['success', 200, { code: 0, data: '/f?fileName=413.png' }, { ok: true, path: '/f?fileName=413.png' }],
    ['success told as text', 200, { code: '0', data: '/f?x' }, { ok: true, path: '/f?x' }],
    ['success without a path', 200, { code: 0, data: null }, { ok: false, reason: 'refused' }],
    ['a refusal that names the digits', 200, { code: 1, msg: '证件号1204131990无法识别' }, { ok: false, reason: 'refused', msg: '证件号1204131990无法识别' }],
    ['a page of the proxy', 200, '<h1>413 Request Entity Too Large</h1>', { ok: false, reason: 'tooLarge', msg: '上传失败!图片大小超出5M限制' }],
    ['a bare number', 200, 413, { ok: false, reason: 'tooLarge' }],
    ['the status', 413, '', { ok: false, reason: 'tooLarge' }],
    ['another page', 500, '<h1>Server Error</h1>', { ok: false, reason: 'refused' }],
    ['a proxy without its gateway', 502, '<h1>Bad Gateway</h1>', { ok: false, reason: 'offline' }],
  ])('reads %s', async (_, status, body, result) => {
    answerWith(body, status)
    expect(await uploadFile(photo, { ossNo: 'area' })).toMatchObject(result)
  })

  // Both calls meet the same network failure, hence no "Once"; the aborted signal alone makes the
  // second result differ.
  it('tells a lost connection from a cancelled upload', async () => {
    upload.mockRejectedValue(new HttpFailure('network'))
    expect(await uploadFile(photo, { ossNo: 'area' })).toMatchObject({ reason: 'offline' })
    expect(await uploadFile(photo, { ossNo: 'area', signal: AbortSignal.abort() })).toMatchObject({ reason: 'aborted' })
  })
})
