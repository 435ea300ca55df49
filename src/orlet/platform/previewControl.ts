import { showImagePreview } from 'vant'
import { holdBackKey } from './pageStack'
import 'vant/es/image-preview/style'

export function openPreview(images: string[], startPosition: number) {
  const giveBackKey = holdBackKey(() => preview?.close())
  const preview = showImagePreview({
    images,
    startPosition,
    closeable: true,
    closeOnPopstate: false,
    onClose: giveBackKey,
  })
}
