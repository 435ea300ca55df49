import type { ModalOptions, ToastOptions } from './dialogs'
import { closeDialog, showConfirmDialog } from 'vant/es/dialog'
import { closeToast, showLoadingToast, showToast } from 'vant/es/toast'
import { holdBackKey } from './pageStack'
import 'vant/es/toast/style'
import 'vant/es/dialog/style'

let busyTitle: string | undefined
let note: { message: string, options: ToastOptions, end: () => void } | undefined

/** One toast for all: a note hides the busy indicator for its time, and leaves the mask. */
function draw() {
  const isBusy = busyTitle !== undefined
  if (note) {
    const { message, options: { icon, duration = 2000, mask = false } } = note
    showToast({ message, type: icon ?? 'text', duration, forbidClick: mask || isBusy, wordBreak: 'break-word', onClose: endNote })
  }
  else if (isBusy) {
    showLoadingToast({ message: busyTitle, duration: 0, forbidClick: true, overlay: true, overlayStyle: { background: 'transparent' } })
  }
  else {
    closeToast()
  }
}

function endNote() {
  note?.end()
  note = undefined
  draw()
}

export function showNote(message: string, options: ToastOptions) {
  note?.end()
  return new Promise<void>((end) => {
    note = { message, options, end }
    draw()
  })
}

export function showBusy(title: string) {
  busyTitle = title
  draw()
}

export function hideBusy() {
  busyTitle = undefined
  draw()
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
