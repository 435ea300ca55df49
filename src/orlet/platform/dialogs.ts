/**
 * What the phone says over a screen: short notes, questions and the busy indicator.
 * The controls behind them load with the first use, or when the first screen has settled.
 */
const controls = () => import('./dialogControls')

export interface ToastOptions {
  icon?: 'success' | 'fail'
  /** Milliseconds; 2000 unless given. */
  duration?: number
  /** Blocks touches while it shows. */
  mask?: boolean
  /** Lets another note and a question have their time first: what could not be loaded anew says less than what became of an action. */
  waits?: boolean
}

export interface ModalOptions {
  title?: string
  content: string
  confirmText?: string
  cancelText?: string
  showCancel?: boolean
}

let busyTitle: string | undefined

/** Resolves when the note has gone, or another one has taken its place. */
export async function toast(text: string, options: ToastOptions = {}) {
  await (await controls()).showNote(text, options)
}

/** Resolves with true when the user confirmed, with false for the other button, with nothing for the back key. */
export async function modal(options: ModalOptions): Promise<boolean | undefined> {
  return (await controls()).ask(options)
}

/** Shows the masked busy indicator until `hideLoading`. */
export async function showLoading(title = '加载中') {
  busyTitle = title
  const { showBusy } = await controls()
  // The work may have ended while the controls were loading.
  if (busyTitle !== undefined)
    showBusy(busyTitle)
}

export async function hideLoading() {
  if (busyTitle === undefined)
    return
  busyTitle = undefined
  const { hideBusy } = await controls()
  if (busyTitle === undefined)
    hideBusy()
}

/** Fetches the controls ahead of need, so that a lost connection can still be told of. */
export function preloadDialogs() {
  void controls().catch(() => {})
}
