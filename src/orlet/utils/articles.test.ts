/*
 * Checks against the sandbox that listing articles renews an expired token by itself, and that it
 * ends with an error when renewal fails.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { planFailure } from '../../../sandbox/failures'
import { useUserStore } from '../store/user'
import { listArticles } from './articles'

it('lists articles with a new token when the old one has expired', async () => {
  setActivePinia(createPinia())
  useUserStore().setArticleToken('expired')
  const reply = await listArticles({ pageSize: 5 })
  expect(reply && reply.page?.list).toHaveLength(5)
  expect(useUserStore().articleToken).not.toBe('expired')
})

it('gives up when no new token is to be had', async () => {
  setActivePinia(createPinia())
  // Enough drops that no renewal within this call can succeed.
  planFailure({ path: '/api/appToken', kind: 'drop', times: 9 })
  expect(await listArticles({ pageSize: 5 })).toHaveProperty('error')
})
