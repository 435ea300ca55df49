import { storage } from '../platform/storage'

/** Asks every minute whether the sign-in token is still good for a while. */
export class TokenTimer {
  private timer?: ReturnType<typeof setInterval>
  private interval = 60_000

  constructor(private readonly check: () => unknown) {}

  start(interval?: number) {
    this.stop()
    this.interval = interval || this.interval
    if (storage.get('token'))
      this.timer = setInterval(this.check, this.interval)
    return this.timer
  }

  stop() {
    clearInterval(this.timer)
    this.timer = undefined
  }

  reset(interval?: number) {
    this.stop()
    return this.start(interval)
  }

  isRunning() {
    return this.timer !== undefined
  }
}
