import { beforeEach } from 'vitest'
import { planFailure } from './failures'
import { gateway } from './gateway'

/** Tests speak to the sandbox gateway directly, failures included. */
globalThis.fetch = async (input, init) => {
  const request = new Request(new URL(String(input), location.origin), init)
  const answer = await gateway.fetch(request, {})
  if (answer.status === 500 && await answer.clone().text() === 'Internal Server Error')
    throw new TypeError('Failed to fetch')
  init?.signal?.throwIfAborted()
  return answer
}

beforeEach(() => {
  localStorage.clear()
  planFailure()
})
