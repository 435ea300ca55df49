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
  ],
  server: { port: 5173 },
  build: { target: 'es2022', chunkSizeWarningLimit: 600 },
})
