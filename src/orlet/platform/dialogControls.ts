import type { ModalOptions, ToastOptions } from './dialogs'
import { closeDialog, closeToast, showConfirmDialog, showLoadingToast, showToast } from 'vant'
import { holdBackKey } from './pageStack'
import 'vant/es/toast/style'
import 'vant/es/dialog/style'

export function showNote(message: string, { icon, duration = 2000, mask = false }: ToastOptions) {
  return new Promise<void>((resolve) => {
    showToast({ message, type: icon ?? 'text', duration, forbidClick: mask, wordBreak: 'break-word', onClose: resolve })
  })
}

export function showBusy(message: string) {
  showLoadingToast({ message, duration: 0, forbidClick: true, overlay: true, overlayStyle: { background: 'transparent' } })
}

export function hideBusy() {
  closeToast()
}

let turnDown = () => {}

/** The back key answers no, and so does another question: there is one dialog for all. */
export function ask({ title, content, confirmText = '确定', cancelText = '取消', showCancel = true }: ModalOptions) {
  turnDown()
  return new Promise<boolean>((resolve) => {
    const answer = (agreed: boolean) => {
      giveBackKey()
      resolve(agreed)
    }
    turnDown = () => answer(false)
    const giveBackKey = holdBackKey(() => {
      closeDialog()
      answer(false)
    })
    showConfirmDialog({
      title,
      message: content,
      confirmButtonText: confirmText,
      cancelButtonText: cancelText,
      showCancelButton: showCancel,
      closeOnPopstate: false,
    }).then(() => answer(true), () => answer(false))
  })
}
