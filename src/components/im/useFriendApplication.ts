import { useImAction } from './useImAction'

/** Asks somebody to be a friend. Who does that wants to hear from them again: they leave the blacklist. */
export function useFriendApplication() {
  return useImAction({
    async call(im, account: string) {
      await im.applyFriend(account)
      return !im.blacklist.includes(account) || im.setBlacklisted(account, false).then(() => true, () => false)
    },
    success: ({ data: isWhole }) => isWhole ? '已发送申请' : '已发送申请，解除黑名单失败',
    fallback: '发送申请失败',
  })
}
