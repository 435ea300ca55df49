import { afterAll, beforeEach, vi } from 'vitest'
import { connectionLost, planFailure } from './failures'

/** Tests speak to the sandbox gateway directly, failures included. */
globalThis.fetch = async (input, init) => {
  const { gateway } = await import('./gateway')
  const request = new Request(new URL(String(input), location.origin), init)
  const aborted = new Promise<never>((_, reject) =>
    init?.signal?.addEventListener('abort', () => reject(new DOMException('Aborted', 'AbortError'))))
  const answer = await Promise.race([gateway.fetch(request, {}), aborted])
  if (answer.status === connectionLost)
    throw new TypeError('Failed to fetch')
  return answer
}

beforeEach(() => {
  localStorage.clear()
  planFailure()
})

// What a timer or a frame starts after the last test would find no document any more: notes that close
// by themselves, parts of a screen that load once it is painted.
const timers = new Set<ReturnType<typeof setTimeout>>()
const start = globalThis.setTimeout
globalThis.setTimeout = ((...args: Parameters<typeof start>) => {
  const timer = start(...args)
  timers.add(timer)
  return timer
}) as typeof start

afterAll(async () => {
  timers.forEach(clearTimeout)
  globalThis.setTimeout = (() => 0) as unknown as typeof start
  globalThis.requestAnimationFrame = () => 0
  // What had begun to load comes to its end.
  await vi.dynamicImportSettled()
})
