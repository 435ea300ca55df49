interface ProfileText {
  label: string
  maxlength: number
  pattern?: RegExp
}

/** What people write about themselves. What has a pattern may also be left blank; too long, it is refused: cut off, it would be another one. */
export const profileTexts: Record<'nick' | 'tel' | 'email' | 'signature', ProfileText> = {
  nick: { label: '昵称', maxlength: 15 },
  tel: { label: '手机', maxlength: 11, pattern: /^\d+(?:\.\d+)?$/ },
  email: { label: '邮箱', maxlength: 30, pattern: /^[a-z0-9]+(?:[-_.][a-z0-9]+)*@(?:[a-z0-9]+[-.])+[a-z]{2,5}$/i },
  signature: { label: '签名', maxlength: 50 },
}

export function checkProfileText({ label, maxlength, pattern }: ProfileText, text: string) {
  return !pattern || !text.trim() || (text.length <= maxlength && pattern.test(text)) ? undefined : `${label}格式不正确`
}
