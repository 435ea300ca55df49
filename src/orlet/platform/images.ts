import { settings } from '../config/settings'
import { isPhone, phoneSystem } from './device'
import { hideLoading, showLoading, toast } from './dialogs'
import { pickFiles, toDataAddress } from './documents'
import { topPage } from './pageStack'

/** Shows pictures in full, from the one at `at`. */
export async function previewImages(list: string[], at = 0) {
  const page = topPage.value
  const control = await import('./previewControl').catch(() => undefined)
  if (!control)
    void toast('网络连接失败，请稍后重试')
  else if (page === topPage.value)
    control.openPreview(list, Math.max(at, 0))
}

/** One picture from the network: it shows when it is here, or the user is told. */
export async function previewImage(address: string) {
  const picture = new Image()
  picture.src = address
  void showLoading()
  const loaded = await picture.decode().then(() => true, () => false)
  await hideLoading()
  return loaded ? previewImages([address]) : void toast('预览图片失败')
}

export interface PickOptions {
  /** One unless given. */
  count?: number
  /** With "both" the user is asked, and takes one picture at a time on a phone. */
  source?: 'camera' | 'album' | 'both'
}

/** Resolves with an empty list when the user turns away. */
export async function pickImages({ count = 1, source = 'both' }: PickOptions = {}): Promise<File[]> {
  if (!isPhone)
    return pickFiles({ count, accept: 'image/*', camera: source === 'camera' })
  try {
    return await takePhotos(count, source)
  }
  catch (failure) {
    if (!/cancel/i.test(String((failure as Error).message)))
      void toast('无法打开相机或相册，请在系统设置中允许使用')
    return []
  }
}

async function takePhotos(count: number, source: 'camera' | 'album' | 'both') {
  const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera')
  if (source === 'album') {
    const { photos } = await Camera.pickImages({ limit: count })
    return Promise.all(photos.slice(0, count).map(readPhoto))
  }
  return [await readPhoto(await Camera.getPhoto({
    source: source === 'camera' ? CameraSource.Camera : CameraSource.Prompt,
    resultType: CameraResultType.Uri,
    promptLabelHeader: '选择图片',
    promptLabelPhoto: '从相册选择',
    promptLabelPicture: '拍照',
    promptLabelCancel: '取消',
  }))]
}

/** Android may end the application while its camera is open, and hands the photo to the next run. */
export async function onLatePhoto(run: (photo: File) => void) {
  if (phoneSystem !== 'android')
    return
  const { App } = await import('@capacitor/app')
  await App.addListener('appRestoredResult', async ({ pluginId, success, data }) => {
    if (pluginId === 'Camera' && success)
      run(await readPhoto(data))
  })
}

async function readPhoto({ webPath, format }: { webPath?: string, format: string }, at = 0) {
  const blob = await (await fetch(webPath!)).blob()
  return new File([blob], `photo-${Date.now()}-${at}.${format}`, { type: blob.type || `image/${format}` })
}

/** Older phones refuse to draw more. */
const longestSide = 4096

/**
 * A lighter copy as JPEG; `quality` from 0 to 1. What cannot be drawn, or would not become
 * lighter, comes back as it is.
 */
export async function compressImage(file: File, quality: number): Promise<File> {
  const picture = await createImageBitmap(file).catch(() => undefined)
  if (!picture)
    return file
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(picture.width * scale)
  canvas.height = Math.round(picture.height * scale)
  const context = canvas.getContext('2d')!
  // JPEG knows no transparency and would show it black.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(picture, 0, 0, canvas.width, canvas.height)
  picture.close()
  const lighter = await new Promise<Blob | null>(done => canvas.toBlob(done, 'image/jpeg', quality))
  if (!lighter || lighter.size >= file.size)
    return file
  return new File([lighter], file.name.replace(/(?:\.\w+)?$/, '.jpg'), { type: 'image/jpeg' })
}

/** Android keeps an application's pictures in an album of its own. */
async function ownAlbum(media: typeof import('@capacitor-community/media').Media) {
  const { path } = await media.getAlbumsPath()
  const find = async () => (await media.getAlbums()).albums.find(album => album.name === settings.applicationName && album.identifier.startsWith(path))
  const known = await find()
  if (known)
    return known.identifier
  await media.createAlbum({ name: settings.applicationName })
  return (await find())?.identifier
}

/**
 * Puts a picture (or what stands at an address) into the phone's album; a browser downloads it.
 * Rejects when that fails.
 */
export async function saveImage(image: Blob | string) {
  const blob = typeof image === 'string' ? await fetchImage(image) : image
  if (isPhone) {
    const { Media } = await import('@capacitor-community/media')
    await Media.savePhoto({
      path: await toDataAddress(blob),
      albumIdentifier: phoneSystem === 'android' ? await ownAlbum(Media) : undefined,
    })
    return
  }
  const link = document.createElement('a')
  link.href = URL.createObjectURL(blob)
  link.download = `image-${Date.now()}.${blob.type.split('/')[1] ?? 'png'}`
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

async function fetchImage(address: string) {
  const answer = await fetch(address)
  if (!answer.ok)
    throw new Error(`No picture: ${answer.status}`)
  return answer.blob()
}
