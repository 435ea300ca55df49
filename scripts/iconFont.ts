import type { Plugin } from 'vite'
import { Buffer } from 'node:buffer'

/**
 * The controls' sheet carries the font of their icons within itself, three quarters of all our styles,
 * and names a foreign server for old browsers. Here it is a file of its own, which the first paint needn't wait for.
 */
export function iconFont(): Plugin {
  return {
    name: 'icon-font',
    enforce: 'pre',
    transform: {
      filter: { id: /\/vant\/es\/icon\/index\.css/ },
      handler: code => code.replace(/,\s*url\(['"]?\/\/[^)]*\)\s*format\(['"]woff['"]\)/, ''),
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const sheet of Object.values(bundle)) {
          if (sheet.type !== 'asset' || !sheet.fileName.endsWith('.css'))
            continue
          sheet.source = String(sheet.source).replace(/url\(['"]?data:font\/woff2[^,]*,([^'")]+)['"]?\)/, (_, font) => {
            const file = this.emitFile({ type: 'asset', name: 'icons.woff2', source: Buffer.from(font, 'base64') })
            return `url(${this.getFileName(file).split('/').at(-1)})`
          })
        }
      },
    },
  }
}
