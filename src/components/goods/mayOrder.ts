import { modal, toast } from '@/orlet/platform/dialogs'
import { go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'

/** Orders are placed for companies, by people who have proved who they are. Others are shown the way there. */
export async function mayOrder() {
  const user = useUserStore()
  if (!await user.identify()) {
    void toast('网络连接失败，请稍后重试')
    return false
  }
  const gap = !user.userInfo.name
    ? { content: '未实名认证的用户无法下单，是否前往认证？', page: '/pages/user/auth/human' }
    : user.accountInfo.accountType !== 'C' && { content: '未认证的企业用户无法下单，是否前往认证？', page: '/pages/user/auth/enterprise' }
  if (gap && await modal({ title: '提示', content: gap.content }))
    go(gap.page)
  return !gap
}
