/*
 * Runs the real proof store with faked picking, stamping and uploading, and follows photos from
 * capture to attachment. The store's list lives as long as the module and is not reset between
 * tests, so each test uses waybill numbers of its own.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { drafts } from '@/orlet/platform/drafts'
import { useUserStore } from '@/orlet/store/user'
import { attachmentsOf, forgetProofs, proofProblem, proofsOf, removeProof, takeProof } from './proofPhotos'

/**
 * vi.mock is lifted above the other statements, so its factory can only use a variable that is
 * hoisted as well.
 */
const upload = vi.hoisted(() => vi.fn())
vi.mock('@/orlet/api/storedFile', () => ({ uploadFile: upload }))
vi.mock('@/orlet/platform/images', () => ({ onLatePhoto: () => {}, pickImages: async () => [new File(['photo'], 'photo.jpeg')] }))
vi.mock('@/orlet/platform/stampPhoto', () => ({ stampPhoto: async (file: File) => new Promise(done => setTimeout(done, 20, file)) }))

const stored = { ok: true, path: '/show?fileName=4130.jpg' }
const offline = { ok: false, reason: 'offline', msg: '' }

beforeEach(() => {
  setActivePinia(createPinia())
  useUserStore().userInfo = { userId: '1001' }
  upload.mockReset().mockResolvedValue(stored)
})

it('keeps a photo with the transport for which it was taken, however late it arrives', async () => {
  let arrive = (_: unknown) => {}
  // The first upload hangs until arrive is called. Photos go one at a time, so YD2 waits behind
  // YD1, while YD3 has no photo and is answered at once.
  upload.mockReturnValueOnce(new Promise(done => arrive = done))
  await takeProof('YD1', 'end')
  await takeProof('YD2', 'end')
  expect(await proofProblem('YD3', 'end')).toBe('请上传回执单')
  arrive(stored)
  expect(await proofProblem('YD1', 'end')).toBeUndefined()
  expect(attachmentsOf('YD1', 'end')).toEqual([{ waybillNo: 'YD1', attachmentName: expect.stringMatching(/^HZD-\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.jpg$/), attachmentUrl: stored.path }])
  expect(proofsOf('YD1', 'start')).toEqual([])
  expect(await proofProblem('YD2', 'end')).toBeUndefined()

  forgetProofs('YD1', 'end')
  expect([proofsOf('YD1').length, proofsOf('YD2').length]).toEqual([0, 1])
})

it('sends again what did not arrive, and never takes a refusal for an attachment', async () => {
  upload.mockResolvedValue(offline)
  await takeProof('YD4', 'start')
  expect(await proofProblem('YD4', 'start')).toContain('1张照片还未上传')
  upload.mockResolvedValue({ ok: false, reason: 'refused', msg: '文件类型不支持' })
  expect(await proofProblem('YD4', 'start')).toBe('文件类型不支持')
  expect(proofsOf('YD4')[0]!.path).toBeUndefined()
  removeProof(proofsOf('YD4')[0]!)
  expect(await proofProblem('YD4', 'start')).toBe('请上传发货单')
})

it('waits for a photo that was only just taken', async () => {
  const taking = takeProof('YD6', 'start')
  // This one turn lets the pick finish and the 20 ms stamping begin. Without it proofProblem would
  // find nothing to wait for and report the photo as missing.
  await Promise.resolve()
  expect(await proofProblem('YD6', 'start')).toBeUndefined()
  await taking
})

it('shows nobody the photos of another driver, and drivers their own also while their identity has expired', async () => {
  drafts.claim('1001 2001')
  await takeProof('YD5', 'end')
  // With no userId the owner is the first part of the claimed drafts, '1001', so the second photo
  // joins the first.
  useUserStore().userInfo = { userId: '' }
  await takeProof('YD5', 'end')
  useUserStore().userInfo = { userId: '1001' }
  expect(proofsOf('YD5')).toHaveLength(2)
  useUserStore().userInfo = { userId: '1002' }
  expect(proofsOf('YD5')).toEqual([])
})
