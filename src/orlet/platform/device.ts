interface NativeBridge {
  isNativePlatform?: () => boolean
  getPlatform?: () => string
}

/** The phone package puts its bridge on the window before any script runs. */
const bridge = (globalThis as { Capacitor?: NativeBridge }).Capacitor

/** True inside the phone package, false in any browser, a phone's included. */
export const isPhone = bridge?.isNativePlatform?.() ?? false
export const isOnline = () => navigator.onLine
export const phoneSystem = isPhone ? bridge?.getPlatform?.() as 'android' | 'ios' : undefined

/** True where nothing should travel that nobody asked for. */
export function sparesData() {
  const { connection } = navigator as { connection?: { saveData?: boolean, effectiveType?: string } }
  return !navigator.onLine || Boolean(connection?.saveData || connection?.effectiveType?.endsWith('2g'))
}

/** Opens the phone's own dialling. */
export const dial = (number: string) => location.assign(`tel:${number}`)

/** Runs each time the phone has found its network again. */
export const onOnline = (run: () => void) => window.addEventListener('online', run)
