/** For texts with what the gateway may not know: known`买方：${name}` says "--" in its place. */
export function known(words: TemplateStringsArray, ...values: unknown[]) {
  return String.raw({ raw: words }, ...values.map(value => value ?? '--'))
}
