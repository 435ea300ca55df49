import type { TokenAnswer } from '../api/login'
import type { ApiFailure } from '../api/request'
import { ref } from 'vue'
import { failureText } from '../api/request'
import { hideLoading, showLoading, toast } from '../platform/dialogs'
import { leaveLogin } from '../router'
import { useUserStore } from '../store/user'

/** What the screens that sign a user in have in common; `returnPath` is where they lead. */
export function useSignIn(returnPath: () => string | undefined) {
  const loading = ref(false)

  /** Work under the busy indicator; a second tap meanwhile does nothing. */
  async function run(title: string, work: () => Promise<unknown>) {
    if (loading.value)
      return
    loading.value = true
    void showLoading(title)
    try {
      await work()
    }
    finally {
      loading.value = false
      void hideLoading()
    }
  }

  /**
   * Asks for a token, keeps it and leaves the sign-in. Resolves with true when the user is in;
   * otherwise the reason was told, or `failure` where there is none.
   */
  async function enter(askForToken: () => Promise<TokenAnswer | false | undefined>, failure = '登录失败') {
    void showLoading('登录中')
    let answer: Awaited<ReturnType<typeof askForToken>>
    try {
      answer = await askForToken()
    }
    catch (refusal) {
      void toast(failureText(refusal as ApiFailure, '系统异常请联系管理员'))
      return false
    }
    if (!answer || !answer.access_token) {
      void toast((answer && answer.msg) || (answer ? failure : failureText(answer)))
      return false
    }
    const newUser = await useUserStore().signIn(answer)
    void toast('登录成功')
    leaveLogin(returnPath(), { newUser })
    return true
  }

  return { loading, run, enter }
}
