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

// A note that closes by itself would find no document any more.
const timers = new Set<ReturnType<typeof setTimeout>>()
const start = globalThis.setTimeout
globalThis.setTimeout = ((...args: Parameters<typeof start>) => {
  const timer = start(...args)
  timers.add(timer)
  return timer
}) as typeof start

afterAll(async () => {
  // What loads on first use may still be on its way when a file has ended.
  await vi.dynamicImportSettled()
  timers.forEach(clearTimeout)
})
