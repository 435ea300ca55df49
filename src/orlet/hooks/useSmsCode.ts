import type { Ref } from 'vue'
import { computed, onScopeDispose, ref } from 'vue'
import { captchaType } from '../api/captcha'
import { failureText, gatewayAddress, isOk } from '../api/request'
import { toast } from '../platform/dialogs'
import { http } from '../platform/http'

const pause = 60

interface Options {
  /** Lets the user solve a picture puzzle; nothing when they turn away. */
  solveCaptcha: () => Promise<string | undefined>
  /** Tells the gateway what the code is for. */
  query?: Record<string, string>
  /** When the last code was asked for, in ms; given where the countdown must outlive the screen. */
  sentAt?: Ref<number>
}

/** A code by SMS: the puzzle before it, the request, and the pause until the next one. */
export function useSmsCode({ solveCaptcha, query, sentAt = ref(0) }: Options) {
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

  /** `refusal`: why no code may be asked for yet, told once there is a number. */
  async function requestCode(phone: string, refusal = '') {
    if (second.value)
      return
    if (!phone || refusal)
      return void toast(phone ? refusal : '请输入手机号')
    const code = await solveCaptcha()
    if (!code || second.value)
      return
    sentAt.value = Date.now()
    count()
    const parameters = new URLSearchParams({ code, randomStr: captchaType, ...query })
    const answer = await http({
      url: `${gatewayAddress()}/admin/mobile/${encodeURIComponent(phone)}?${parameters}`,
      method: 'GET',
      headers: {},
    }).catch(() => undefined)
    const reply = answer?.body as Parameters<typeof isOk>[0]
    void toast(isOk(reply) ? '发送成功' : failureText(reply))
  }

  return { second, label, requestCode }
}
