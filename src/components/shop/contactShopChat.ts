import type { Id } from '@/orlet/api/endpoint'
import type { ApiReply } from '@/orlet/api/request'
import { isOk } from '@/orlet/api/request'
import shops from '@/orlet/api/shops'
import { useAction } from '@/orlet/hooks/useAction'
import { openChat } from '@/orlet/messaging/openChat'

/** One conversation is opened at a time, whichever screen asks. `find` tells its id. */
const { run: findChat } = useAction({
  call: (find: () => Promise<ApiReply<string>>) => find(),
  loading: '加载中',
  leave: session => openChat(session),
})

/** Who has no conversation is answered as a success. Its text is the reason for a shop or a company, not for a person. */
function sessionOf<T>(reply: ApiReply<T>, read: (data: T) => string | undefined, fallback: string, hasReason = true): ApiReply<string> {
  if (!isOk(reply))
    return reply
  const session = reply.data && read(reply.data)
  return session ? { code: 0, data: session } : { code: 1, msg: (hasReason && reply.msg) || fallback }
}

/** Opens the conversation with a shop's people. */
export function contactShopChat(shopId: string) {
  return findChat(async () => sessionOf(await shops.getShopTeam(shopId), data => data?.yxTeamId && `team-${data.yxTeamId}`, '无法联系店家，请稍后重试'))
}

/** Opens the conversation with whoever published a record: a company's team, or a person. */
export function contactPublisher({ createUserId, createAccountId, transportType }: { createUserId: Id, createAccountId: Id, transportType: Id }) {
  const isCompany = Number(transportType) === 1
  return findChat(async () => sessionOf(
    await shops.getTeamByAccountId(createUserId, createAccountId),
    data => isCompany ? data?.yxTeamId && `team-${data.yxTeamId}` : data?.receiverAccid && `p2p-${data.receiverAccid}`,
    '操作失败，请稍后再试',
    isCompany,
  ))
}
