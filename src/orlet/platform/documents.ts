import { isPhone } from './device'
import { hideLoading, showLoading, toast } from './dialogs'
import { networkTimeout } from './http'

export interface PickFilesOptions {
  /** One unless given. */
  count?: number
  /** As in HTML, such as "image/*"; any kind unless given. */
  accept?: string
  /** Takes a picture at once, where there is a camera. */
  camera?: boolean
}

/** Files of any kind, chosen in the phone's own picker. Resolves with an empty list when the user turns away. */
export function pickFiles({ count = 1, accept = '', camera = false }: PickFilesOptions = {}): Promise<File[]> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept, multiple: count > 1, hidden: true })
  if (camera)
    input.capture = 'environment'
  return new Promise((resolve) => {
    const end = () => {
      input.remove()
      resolve([...input.files ?? []].slice(0, count))
    }
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    // Some browsers forget an input that stands nowhere.
    document.body.append(input)
    input.click()
  })
}

/** Rejects when the file does not come. */
export async function downloadFile(address: string) {
  // A record without a file has no address; asked for it, the browser would bring this very application.
  if (!address)
    throw new Error('No file')
  const late = new Promise<never>((_, reject) => setTimeout(reject, networkTimeout))
  const answer = await Promise.race([late, fetch(address)])
  // The gateway tells a refusal in the place of the file.
  if (!answer.ok || answer.headers.get('content-type')?.includes('application/json'))
    throw new Error(`No file: ${answer.status}`)
  return answer.blob()
}

/** The file itself as an address, for those who take texts alone. */
export function toDataAddress(blob: Blob) {
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error!)
    reader.readAsDataURL(blob)
  })
}

const folder = 'documents'

/** Android and iOS find the application by the name's ending. */
async function openOnPhone(file: Blob, name: string, kept: string) {
  const [{ Directory, Filesystem }, { FileOpener }] = await Promise.all([import('@capacitor/filesystem'), import('@capacitor-community/file-opener')])
  const [, data = ''] = (await toDataAddress(file)).split(',')
  const { uri } = await Filesystem.writeFile({ path: `${folder}/${name}`, directory: Directory.Cache, data, recursive: true })
  try {
    await FileOpener.open({ filePath: uri })
  }
  catch (problem) {
    if (!kept)
      throw problem
    await Filesystem.writeFile({ path: name, directory: Directory.Documents, data })
    void toast(kept, { icon: 'success' })
  }
}

/** Removes the copies of all files that were opened, but for those that the user has kept: a browser has no others. */
export async function forgetDocuments() {
  if (!isPhone)
    return
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  // Where none was opened there is no folder.
  await Filesystem.rmdir({ path: folder, directory: Directory.Cache, recursive: true }).catch(() => {})
}

function saveInBrowser(file: Blob, name: string) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

/** With `kept`, what nothing on the phone opens is put among its user's own files. */
const documentTexts = { arrived: '', missing: '文件下载失败，请稍后重试', unreadable: '该文件无法预览', kept: '' }
export type DocumentTexts = Partial<typeof documentTexts>

/** Downloads a file and opens it in what the phone has for its kind; a browser saves it. Tells the user when that fails. */
export async function openDocument(address: string, name: string, texts: DocumentTexts = {}) {
  const { arrived, missing, unreadable, kept } = { ...documentTexts, ...texts }
  // The name comes from outside: it must not lead out of the folder.
  const safeName = name.replace(/[\\/:*?"<>|%#]/g, '_').replace(/^\.+/, '')
  void showLoading()
  try {
    const file = await downloadFile(address).catch(() => undefined)
    if (!file)
      return void toast(missing)
    if (arrived)
      void toast(arrived, { icon: 'success' })
    await (isPhone ? openOnPhone : saveInBrowser)(file, safeName, kept)
  }
  catch {
    void toast(unreadable)
  }
  finally {
    await hideLoading()
  }
}
