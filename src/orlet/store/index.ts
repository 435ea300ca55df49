/*
 * Creates the pinia whose stores, given a `persist` option, are kept through textStorage.
 */
import { createPinia } from 'pinia'
import { createPersistedState } from 'pinia-plugin-persistedstate'
import { textStorage } from '../platform/storage'

export const pinia = createPinia().use(createPersistedState({ storage: textStorage }))
