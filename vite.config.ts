import type { Plugin } from 'vite'
import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vite'
import { sandboxGateway } from './sandbox/plugin.ts'

function gatewayReminder(): Plugin {
  return {
    name: 'gateway-reminder',
    apply: 'build',
    configResolved({ env, logger }) {
      if (!env.VITE_GATEWAY_URL)
        logger.warn('\nVITE_GATEWAY_URL is not set: this build knows no gateway and opens its error page.\n')
    },
  }
}

/** The home page's files are fetched beside the start-up script, not after it. */
function preloadHome(): Plugin {
  const home = 'src/pages/index/index.vue'
  return {
    name: 'preload-home',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(_, { bundle = {} }) {
        const files = new Set<string>()
        const collect = (name: string) => {
          const chunk = bundle[name]
          if (chunk?.type !== 'chunk' || chunk.isEntry || files.has(name))
            return
          files.add(name)
          chunk.viteMetadata?.importedCss.forEach(css => files.add(css))
          chunk.imports.forEach(collect)
        }
        Object.values(bundle).forEach(file => file.type === 'chunk' && file.facadeModuleId?.endsWith(home) && collect(file.fileName))
        return [...files].map(file => ({
          tag: 'link',
          attrs: { ...(file.endsWith('.css') ? { rel: 'preload', as: 'style' } : { rel: 'modulepreload' }), crossorigin: true, href: `./${file}` },
          injectTo: 'head' as const,
        }))
      },
    },
  }
}

export default defineConfig({
  base: './',
  // No component is written with the options API, the library's own included.
  define: { __VUE_OPTIONS_API__: false },
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  plugins: [
    vue(),
    components({ dirs: [], dts: false, resolvers: [VantResolver()] }),
    sandboxGateway(),
    gatewayReminder(),
    preloadHome(),
  ],
  server: { port: 5173 },
  build: { target: 'es2022', chunkSizeWarningLimit: 600 },
})
