import type { Plugin } from 'vite'
import { createHash } from 'node:crypto'

/**
 * What a page that got past the cleaner of markup could still do: next to nothing. Scripts come from the
 * application alone. Pictures, requests and framed pages may lead anywhere that the build's settings could,
 * and the gateway's address may change later: they are held to encrypted ways.
 */
export function contentPolicy(): Plugin {
  let network = 'https:'
  return {
    name: 'content-policy',
    configResolved({ env }) {
      if (Object.values(env).some(value => /^http:/i.test(value)))
        network = 'https: http:'
    },
    transformIndexHtml: {
      order: 'post',
      handler(html) {
        const inline = [...html.matchAll(/<script>(.*?)<\/script>/gs)].map(([, code]) => `'sha256-${createHash('sha256').update(code!).digest('base64')}'`)
        const rules = {
          'default-src': `'self' blob: data: ${network}`,
          // The reader of codes is WebAssembly.
          'script-src': `'self' 'wasm-unsafe-eval' ${inline.join(' ')}`,
          'worker-src': `'self' blob:`,
          'style-src': `'self' 'unsafe-inline'`,
          'font-src': `'self' data:`,
          'connect-src': `'self' blob: data: wss: ${network}`,
          'object-src': `'none'`,
          'base-uri': `'none'`,
          'form-action': `'none'`,
        }
        const policy = Object.entries(rules).map(([name, sources]) => `${name} ${sources}`).join('; ')
        return html.replace('<meta charset="utf-8">', tag => `${tag}\n    <meta http-equiv="Content-Security-Policy" content="${policy}">`)
      },
    },
  }
}
