import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import components from 'unplugin-vue-components/vite'
import { loadEnv } from 'vite'
import { defineConfig } from 'vitest/config'
import { sandboxGateway } from './sandbox/plugin.ts'

export default defineConfig({
  base: './',
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  plugins: [
    vue(),
    components({ dirs: [], dts: false, resolvers: [VantResolver()] }),
    sandboxGateway(),
  ],
  server: { port: 5173 },
  build: { target: 'es2022', chunkSizeWarningLimit: 600 },
  test: {
    environment: 'happy-dom',
    env: loadEnv('sandbox', '.'),
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts'],
    setupFiles: ['sandbox/testSetup.ts'],
    server: { deps: { inline: ['vant'] } },
  },
})
