import { reactive } from 'vue'
import { isOk } from '../api/request'
import { judgeUser } from '../api/shops'
import { useUserStore } from '../store/user'
import { messaging } from './messaging'

/** True for whoever opened a conversation with a shop, false for the shop's people. */
const initiators = reactive(new Map<string, boolean>())
const asked = new Set<string>()
let waiting: string[] = []

async function ask() {
  const accIds = waiting
  waiting = []
  const reply = await judgeUser({ accIds })
  if (!isOk(reply))
    return accIds.forEach(account => asked.delete(account))
  accIds.forEach(account => initiators.set(account, reply.data?.[account] ?? true))
}

/** Asked once for all names that are drawn together, and kept. */
function opensChats(account: string) {
  if (!asked.has(account)) {
    asked.add(account)
    if (waiting.push(account) === 1)
      setTimeout(ask)
  }
  return initiators.get(account)
}

/** The name before its first "-": behind it stands the company. */
export const shortName = (name: string) => name.split('-')[0]!

/** Both sides of a conversation with a shop, the one that opened it first. Until that is known, the name alone. */
export function sidesOf(account: string, teamId?: string) {
  const name = messaging.store?.nameOf(account, teamId) ?? account
  const { accountName } = useUserStore().accountInfo
  const isInitiator = opensChats(account)
  if (isInitiator === undefined || !accountName)
    return name
  return (isInitiator ? [shortName(name), accountName] : [accountName, shortName(name)]).join('-')
}
