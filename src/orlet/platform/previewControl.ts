import { showImagePreview } from 'vant'
import { holdBackKey } from './pageStack'
import 'vant/es/image-preview/style'

let giveBackKey = () => {}

/** There is one preview: another call takes its place. */
export function openPreview(images: string[], startPosition: number) {
  giveBackKey()
  giveBackKey = holdBackKey(() => preview?.close())
  const preview = showImagePreview({
    images,
    startPosition,
    closeable: true,
    closeOnPopstate: false,
    onClose: giveBackKey,
  })
}
