/*
 * Checks the certification calls in two groups. Photo readings run against a mocked `httpUpload`,
 * with answers queued by `answerWith`, and are tested for what they send and how they judge the
 * reply. Questions use the real `http`, need `signIn` first, and are tested for telling a decision
 * of the gateway from no decision at all.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import { planFailure } from '../../../sandbox/failures'
import { HttpFailure, httpUpload } from '../platform/http'
import { storage } from '../platform/storage'
import certification from './certification'
import { gatewayAddress } from './request'

// `http` has to stay real here, because the questions below are sent with it.
vi.mock('../platform/http', async original => ({ ...await original<object>(), httpUpload: vi.fn() }))
const upload = vi.mocked(httpUpload)
const photo = new Blob(['photo'])

function answerWith(body: unknown) {
  upload.mockResolvedValueOnce({ status: 200, headers: new Headers(), body })
}

/**
 * The middle part of the token is a time one minute ahead, worked out at each call.
 */
function signIn() {
  storage.set('token', `Bearer 1007.${Date.now() + 60_000}.2007`)
}

// Drops recorded calls and also the lasting rejection set by the connection test, which would
// otherwise reach later tests.
afterEach(() => upload.mockReset())

describe('photo readings', () => {
  const { readPortrait, readEmblem, readLegalPersonPortrait, readLegalPersonEmblem, readLicence } = certification

  it.each([
    [readPortrait, 'idCardProfileIdentify', 'idCardProfileFile', '7'],
    [readEmblem, 'idCardEmblemIdentify', 'idCardEmblemFile', '1'],
    [readLegalPersonPortrait, 'idCardProfileIdentifyEnterprise', 'idCardProfileFile', '1'],
    [readLegalPersonEmblem, 'idCardEmblemIdentifyEnterprise', 'idCardEmblemFile', '1'],
    [readLicence, 'businessIdentification', 'busLicenseFile', undefined],
  ])('go out as their endpoint wants them (%#)', async (read, name, field, siteId) => {
    storage.set('token', 'Bearer abc')
    // Stored as a number but expected as the text "7" in the header. Only `readPortrait` follows
    // the current site; the emblem and legal-person readers send "1", and the licence sends no
    // site at all.
    storage.set('currentSiteId', 7)
    // Without `data.path` the first four readers end as refused; that doesn't matter here, as only
    // the request is examined.
    answerWith({ code: 0 })
    await read(photo, {})
    // Other options may be present, but the headers are compared as a whole, so a stray `site-id`
    // on the licence would fail.
    expect(upload).toHaveBeenCalledWith(expect.objectContaining({
      url: `${gatewayAddress()}/admin/register/${name}`,
      field,
      headers: { Authorization: 'Bearer abc', platform: 'MALL', Accept: '*/*', ...(siteId && { 'site-id': siteId }) },
    }))
  })

  const person = { path: '/f?x', personCertName: '陈413' }
  // A person's photo is judged by the message alone: code 5 with an empty message passes, code 0
  // with a message is a complaint. A legal person's is judged by the code, so "成功" with code 0 is
  // no complaint. A missing path means refusal, except for the licence, which gets by without one.
  it.each([
    ['a person', readPortrait, { code: 5, msg: '', data: person }, { ok: true, path: '/f?x', data: person, complaint: '' }],
    ['a person, with doubts', readPortrait, { code: 0, msg: '照片模糊', data: person }, { ok: true, path: '/f?x', data: {}, complaint: '照片模糊' }],
    ['no person', readPortrait, { code: 1, msg: '未识别到证件413', data: null }, { ok: false, reason: 'refused', msg: '未识别到证件413' }],
    ['a legal person', readLegalPersonPortrait, { code: 0, msg: '成功', data: person }, { ok: true, data: person, complaint: '' }],
    ['a legal person, refused', readLegalPersonPortrait, { code: 1, msg: '照片模糊', data: person }, { ok: true, data: {}, complaint: '照片模糊' }],
    ['a licence, refused but read', readLicence, { code: 1, msg: '', data: { name: '澜汐' } }, { ok: true, data: { name: '澜汐' }, complaint: '营业执照识别错误' }],
  ])('tell of %s', async (_, read, answer, reading) => {
    answerWith(answer)
    expect(await read(photo, {})).toMatchObject(reading)
  })

  it('fail with the connection', async () => {
    // Rejects every call, not just the first, so the outcome doesn't depend on how often the
    // upload is tried.
    upload.mockRejectedValue(new HttpFailure('network'))
    expect(await readLicence(photo, {})).toMatchObject({ ok: false, reason: 'offline' })
  })
})

describe('questions', () => {
  it('resolve with what the gateway decided, a refusal included', async () => {
    signIn()
    expect(await certification.getCertifyInfo()).toMatchObject({ code: 1, msg: expect.stringContaining('人脸') })
  })

  // `ask` turns a failed request, or a body without `code`, into "unanswered", and status 401 or
  // 424 into "expired".
  it.each([['drop', 'unanswered'], ['broken', 'unanswered'], ['expired', 'expired']] as const)('tell when it decided nothing (%s)', async (kind, cause) => {
    signIn()
    // Has to be planned before the call that it should spoil.
    planFailure({ path: 'getCertifyInfoById', kind })
    expect(await certification.getCertifyInfo()).toMatchObject({ cause })
  })
})
