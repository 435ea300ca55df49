/*
 * Draws notes, the busy indicator and questions with Vant's toast and dialog. Notes and busy state
 * are kept in module variables, and draw works out the single toast from them after each change,
 * so callers never touch the toast directly. Questions go through ask, which also holds the back
 * key until there is an answer; the pending question is what a waiting note looks at.
 */
import type { ModalOptions, ToastOptions } from './dialogs'
import { closeDialog, showConfirmDialog } from 'vant/es/dialog'
import { closeToast, showLoadingToast, showToast } from 'vant/es/toast'
import { holdBackKey } from './pageStack'
import 'vant/es/toast/style'
import 'vant/es/dialog/style'

let busyTitle: string | undefined
let note: { message: string, options: ToastOptions, ended: Promise<void>, end: () => void } | undefined
let noteTimer: ReturnType<typeof setTimeout> | undefined

/** One toast for all: a note hides the busy indicator for its time, and leaves the mask. */
function draw() {
  const isBusy = busyTitle !== undefined
  if (note) {
    const { message, options: { icon, mask = false } } = note
    showToast({ message, type: icon ?? 'text', duration: 0, forbidClick: mask || isBusy, wordBreak: 'break-word' })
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

export async function showNote(message: string, options: ToastOptions): Promise<void> {
  if (options.waits && (question || note)) {
    // The same words are already on show, so the repeat resolves at once instead of queueing.
    if (note?.message === message)
      return
    // Checked anew after the wait, since another question or note may have come meanwhile.
    await (question ?? note?.ended)
    return showNote(message, options)
  }
  // Releases whoever awaits the note being replaced; its timer is cleared below, so it cannot end
  // the new note early.
  note?.end()
  let end = () => {}
  const ended = new Promise<void>(resolve => end = resolve)
  note = { message, options, ended, end }
  // The control's own time would not begin anew for the same words.
  clearTimeout(noteTimer)
  noteTimer = setTimeout(endNote, options.duration ?? 2000)
  draw()
  await ended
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
let question: Promise<boolean | undefined> | undefined

/** The back key gives no answer, nor does another question: there is one dialog for all. */
export function ask({ title, content, confirmText = '确定', cancelText = '取消', showCancel = true }: ModalOptions) {
  // Settles an open question with undefined before its dialog is reused; a later answer to it
  // changes nothing.
  turnDown()
  const asked = question = new Promise<boolean | undefined>((resolve) => {
    const answer = (agreed?: boolean) => {
      giveBackKey()
      resolve(agreed)
    }
    turnDown = answer
    const giveBackKey = holdBackKey(() => {
      closeDialog()
      answer()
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
  // A replaced question must not clear the newer one that now stands in the variable.
  void asked.then(() => question === asked && (question = undefined))
  return asked
}
