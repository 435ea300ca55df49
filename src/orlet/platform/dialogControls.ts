import type { ModalOptions, ToastOptions } from './dialogs'
import { closeToast, showConfirmDialog, showLoadingToast, showToast } from 'vant'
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

export function ask({ title, content, confirmText = '确定', cancelText = '取消', showCancel = true }: ModalOptions) {
  return showConfirmDialog({
    title,
    message: content,
    confirmButtonText: confirmText,
    cancelButtonText: cancelText,
    showCancelButton: showCancel,
    closeOnPopstate: true,
  }).then(() => true, () => false)
}
