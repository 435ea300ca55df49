import type { Id } from '@/orlet/api/endpoint'
import type { ProofAttachment, Waybill } from '@/orlet/api/waybill'
import { reactive } from 'vue'
import { uploadFile } from '@/orlet/api/storedFile'
import { settings } from '@/orlet/config/settings'
import { formatDate } from '@/orlet/helper/date'
import { onOnline } from '@/orlet/platform/device'
import { toast } from '@/orlet/platform/dialogs'
import { drafts } from '@/orlet/platform/drafts'
import { onLatePhoto, pickImages } from '@/orlet/platform/images'
import { keptFiles } from '@/orlet/platform/keptFiles'
import { stampPhoto } from '@/orlet/platform/stampPhoto'
import { storage } from '@/orlet/platform/storage'
import { useUserStore } from '@/orlet/store/user'

/**
 * Photos that prove the start or the end of a transport. They are sent while the driver goes on, and
 * stay on the phone until their transport has gone through, whatever becomes of the connection or the application.
 */
export interface ProofPhoto {
  /** When it was taken, in milliseconds. */
  id: string
  /** The driver who took it. */
  owner: string
  waybillNo: string
  step: ProofStep
  /** Stands on the photo and in its name. */
  takenAt: string
  file: File
  /** Where the gateway keeps it. */
  path?: string
  /** Shows it on this phone. */
  link: string
  /** From 0 to 1 while it is sent. */
  progress?: number
  /** Why the gateway turned it down: another try needs the driver. */
  refusal?: string
}
export type ProofStep = 'start' | 'end'

const sheets = {
  start: { name: '发货单', prefix: 'FHD-', most: 1, source: 'both', brandBottom: 80 },
  end: { name: '回执单', prefix: 'HZD-', most: 3, source: 'camera', brandBottom: 60 },
} as const
export const proofSheet = (step: ProofStep) => sheets[step]

const photos = reactive<ProofPhoto[]>([])
/** Whose identity has expired keeps them in sight, and may go on taking some: they sign in again before they send. */
const owner = () => useUserStore().userInfo.userId || drafts.owner().split(' ')[0]!
const running = new Map<string, AbortController>()

export function proofsOf(waybillNo: Id, step?: ProofStep) {
  return photos.filter(photo => photo.owner === owner() && photo.waybillNo === String(waybillNo) && (!step || photo.step === step))
}

/** A browser that keeps nothing still sends: the photo then lasts as long as the application. */
function keep({ id, owner, waybillNo, step, takenAt, file, path }: ProofPhoto) {
  return keptFiles.put({ id, owner, waybillNo, step, takenAt, file, path } as ProofPhoto).catch(() => undefined)
}

const longestWait = 30 * 24 * 3600_000

/** Brings back what an earlier run of the application has left. */
const restored = keptFiles.all<ProofPhoto>().catch(() => []).then((kept) => {
  for (const photo of kept) {
    if (Date.now() - Number(photo.id) > longestWait)
      void keptFiles.remove(photo.id)
    else
      photos.push({ ...photo, link: URL.createObjectURL(photo.file) })
  }
})

let sending: Promise<void> | undefined
let nextTry: ReturnType<typeof setTimeout> | undefined
const pause = 15_000

/** Resolves when every photo was sent or refused, or the connection has failed again. */
export function sendProofs() {
  return sending ??= sendAll()
}

async function sendAll() {
  await restored
  clearTimeout(nextTry)
  try {
    for (let photo = nextUnsent(); photo; photo = nextUnsent()) {
      if (!await send(photo)) {
        nextTry = setTimeout(sendProofs, pause)
        return
      }
    }
  }
  finally {
    sending = undefined
  }
}

const nextUnsent = () => photos.find(photo => photo.owner === owner() && !photo.path && !photo.refusal)

/** False when the gateway was not reached. */
async function send(photo: ProofPhoto) {
  const task = new AbortController()
  running.set(photo.id, task)
  photo.progress = 0
  const result = await uploadFile(photo.file, {
    ossNo: settings.storage.proof,
    signal: task.signal,
    onProgress: share => photo.progress = share,
  })
  running.delete(photo.id)
  photo.progress = undefined
  if (result.ok) {
    photo.path = result.path
    if (photos.includes(photo))
      await keep(photo)
  }
  else if (result.reason !== 'offline' && result.reason !== 'aborted') {
    photo.refusal = result.msg
  }
  return result.ok || result.reason !== 'offline'
}

const underWay = 'proofUnderWay'
/** Large photos take a moment before they stand among the others. */
let stamping: Promise<unknown> | undefined

export async function takeProof(waybillNo: Id, step: ProofStep) {
  storage.set(underWay, { waybillNo, step })
  const [taken] = await pickImages({ source: sheets[step].source })
  storage.remove(underWay)
  if (taken)
    await addProof(waybillNo, step, taken)
}

function addProof(...photo: Parameters<typeof stampProof>) {
  const adding = stampProof(...photo)
  stamping = Promise.allSettled([stamping, adding])
  return adding
}

async function stampProof(waybillNo: Id, step: ProofStep, taken: File) {
  const takenAt = formatDate(Date.now())!
  const file = await stampPhoto(taken, [{ text: settings.applicationName, bottom: sheets[step].brandBottom }, { text: `时间：${takenAt}`, bottom: 30 }])
  if (!file)
    return void toast('照片无法读取，请重新拍摄')
  const photo: ProofPhoto = { id: String(Date.now()), owner: owner(), waybillNo: String(waybillNo), step, takenAt, file, link: URL.createObjectURL(file) }
  photos.push(photo)
  await keep(photo)
  void sendProofs()
}

export function removeProof(photo: ProofPhoto) {
  running.get(photo.id)?.abort()
  photos.splice(photos.indexOf(photo), 1)
  URL.revokeObjectURL(photo.link)
  void keptFiles.remove(photo.id).catch(() => undefined)
}

/** Before a rejected proof is sent again: its photos are still here when the answer to them was lost. */
export function forgetRejected({ waybillNo, receiveTime }: Pick<Waybill, 'waybillNo' | 'receiveTime'>) {
  proofsOf(waybillNo, 'end').filter(({ path, takenAt }) => path && takenAt <= (receiveTime ?? '')).forEach(removeProof)
}

export function retryProof(photo: ProofPhoto) {
  photo.refusal = undefined
  return sendProofs()
}

/** Sends what is left; tells why the transport can't go on without it. */
export async function proofProblem(waybillNo: Id, step: ProofStep) {
  await stamping
  const none = `请上传${sheets[step].name}`
  if (!proofsOf(waybillNo, step).length)
    return none
  const missing = () => proofsOf(waybillNo, step).filter(({ path }) => !path)
  // What was refused may pass by now, after a new sign-in for instance.
  missing().forEach(photo => photo.refusal = undefined)
  if (missing().length)
    await sendProofs()
  const [refused] = missing().filter(({ refusal }) => refusal)
  if (refused)
    return refused.refusal
  if (missing().length)
    return `${missing().length}张照片还未上传，已保存在手机中，信号恢复后自动续传`
  // They may have been removed meanwhile.
  return proofsOf(waybillNo, step).length ? undefined : none
}

export function attachmentsOf(waybillNo: Id, step: ProofStep): ProofAttachment[] {
  return proofsOf(waybillNo, step).map(({ takenAt, path }) => ({
    waybillNo,
    attachmentName: `${sheets[step].prefix}${takenAt}.jpg`,
    attachmentUrl: path!,
  }))
}

/** After their transport has gone through. */
export const forgetProofs = (waybillNo: Id, step: ProofStep) => proofsOf(waybillNo, step).forEach(removeProof)

onOnline(sendProofs)
void onLatePhoto((photo) => {
  const { waybillNo, step } = storage.get<{ waybillNo: Id, step: ProofStep }>(underWay) ?? {}
  storage.remove(underWay)
  if (waybillNo && step)
    void addProof(waybillNo, step, photo)
})
