/*
 * Links the user's account to WeChat and undoes it, each as a useAction that is given the
 * profile's refetch as its reload. Binding needs a code from the platform's WeChat authorization
 * first.
 */
import { bindingUser, unbindingUser } from '@/orlet/api/user'
import { useAction } from '@/orlet/hooks/useAction'
import { toast } from '@/orlet/platform/dialogs'
import { vendors } from '@/orlet/platform/vendors'
import { useUserStore } from '@/orlet/store/user'

export function useWeChatBinding() {
  const showProfile = () => useUserStore().getInfo()

  const { run: sendCode } = useAction({
    call: (code: string) => bindingUser('WXAPP', code),
    success: '绑定成功',
    fallback: '绑定失败',
    reload: showProfile,
  })

  async function bind() {
    if (!vendors.wechat)
      return void toast('当前环境不支持绑定微信')
    // A rejected authorization ends as an undefined code, so nothing is sent and no message is
    // shown from here.
    const { code } = await vendors.wechat.authorize().catch(() => ({ code: undefined }))
    if (code)
      await sendCode(code)
  }

  const { run: unbind } = useAction({
    ask: { title: '解绑提醒', content: '解绑后您将无法通过微信登录此账号', cancelText: '再想想', confirmText: '确定' },
    call: () => unbindingUser('wechat'),
    success: '解绑成功',
    fallback: '解绑失败',
    reload: showProfile,
  })

  return { bind, unbind }
}
