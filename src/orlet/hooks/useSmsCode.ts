import type { Ref } from 'vue'
import { computed, onScopeDispose, ref } from 'vue'
import appApi from '../api/app'
import { captchaType } from '../api/captcha'
import { requestSmsCode } from '../api/login'
import { failureText, isOk } from '../api/request'
import { toast } from '../platform/dialogs'

const pause = 60

/** The pause until the next code; `sentAt` is when the last one was asked for, in ms. */
export function usePause(sentAt: Ref<number>) {
  const now = ref(Date.now())
  const second = computed(() => {
    const left = Math.ceil(sentAt.value / 1000 + pause - now.value / 1000)
    // The phone's clock may have been set back.
    return left > pause ? 0 : Math.max(0, left)
  })
  const label = computed(() => second.value ? `${second.value}秒后重试` : '获取验证码')

  let timer: ReturnType<typeof setTimeout>
  function count() {
    clearTimeout(timer)
    now.value = Date.now()
    if (second.value)
      timer = setTimeout(count, 1000)
  }
  count()
  onScopeDispose(() => clearTimeout(timer))

  function begin() {
    sentAt.value = Date.now()
    count()
  }

  return { second, label, begin }
}

interface Options {
  /** Lets the user solve a picture puzzle; nothing when they turn away. */
  solveCaptcha: () => Promise<string | undefined>
  /** Tells the gateway what the code is for. */
  query?: Record<string, string>
  /** Given where the pause must outlive the screen. */
  sentAt?: Ref<number>
}

/** A code by SMS: the puzzle before it, the request, and the pause until the next one. */
export function useSmsCode({ solveCaptcha, query, sentAt = ref(0) }: Options) {
  const { second, label, begin } = usePause(sentAt)

  /** `refusal`: why no code may be asked for yet, told once there is a number. */
  async function requestCode(phone: string, refusal = '') {
    if (second.value)
      return
    if (!phone || refusal)
      return void toast(phone ? refusal : '请输入手机号')
    const code = await solveCaptcha()
    if (!code || second.value)
      return
    begin()
    const reply = await requestSmsCode(phone, { code, randomStr: captchaType, ...query })
    void toast(isOk(reply) ? '发送成功' : failureText(reply))
  }

  return { second, label, requestCode }
}

/** A code by e-mail; the pause begins once it was sent. */
export function useEmailCode(sentAt: Ref<number>) {
  const { second, label, begin } = usePause(sentAt)

  async function requestCode(address: string, refusal = '') {
    if (second.value)
      return
    if (refusal)
      return void toast(refusal)
    const reply = await appApi.sendEmail(address)
    if (isOk(reply))
      begin()
    else
      void toast(failureText(reply))
  }

  return { second, label, requestCode }
}
