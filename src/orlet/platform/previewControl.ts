import { showImagePreview } from 'vant'
import { nextTick, watch } from 'vue'
import { holdBackKey, topPage } from './pageStack'
import 'vant/es/image-preview/style'

let end = () => {}

/** There is one preview: another call takes its place. It goes with the screen that it was opened on. */
export function openPreview(images: string[], startPosition: number) {
  end()
  const close = () => {
    end()
    preview?.close()
  }
  const giveBackKey = holdBackKey(close)
  const unwatch = watch(topPage, close, { flush: 'sync' })
  end = () => {
    giveBackKey()
    unwatch()
  }
  const preview = showImagePreview({
    images,
    startPosition,
    closeable: true,
    closeOnPopstate: false,
    onClose: end,
  })
  void nextTick(() => document.querySelector('.van-image-preview__close-icon')?.setAttribute('aria-label', '关闭'))
}
