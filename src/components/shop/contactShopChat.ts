import type { ApiReply } from '@/orlet/api/request'
import { isOk } from '@/orlet/api/request'
import shops from '@/orlet/api/shops'
import { useAction } from '@/orlet/hooks/useAction'
import { go } from '@/orlet/router'
import { messaging } from '@/orlet/utils/messaging'

/** Opens the conversation with a shop's people. One is opened at a time, whichever screen asks. */
export const { run: contactShopChat } = useAction({
  async call(shopId: string): Promise<ApiReply<{ yxTeamId?: string } | null>> {
    const reply = await shops.getShopTeam(shopId)
    // A shop without a team is answered as a success, with the reason.
    return isOk(reply) && !reply.data?.yxTeamId ? Promise.reject(reply) : reply
  },
  fallback: '无法联系店家，请稍后重试',
  async leave(team) {
    await messaging.store?.selectSession(`team-${team!.yxTeamId}`)
    go('/pages/Velquo/pages/Chat/index')
  },
})
