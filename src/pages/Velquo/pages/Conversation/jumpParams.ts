/**
 * What a message gives to the screen it leads to: "{orderId:42}", with or without quotation marks.
 * Every value stays the text that it is, so that long ids survive.
 */
export function readJumpParams(text = ''): Record<string, string> {
  const pairs = text.trim().slice(1, -1).matchAll(/["']?([\w$]+)["']?\s*:\s*(?:"([^"]*)"|'([^']*)'|([^,]*))/g)
  return Object.fromEntries([...pairs].map(([, key, quoted, single, plain]) => [key, quoted ?? single ?? plain!.trim()]))
}
