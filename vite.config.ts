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
      const open = Object.keys(env).filter(name => /^http:/i.test(env[name]))
      if (open.length)
        logger.warn(`\n${open.join(', ')}: everything sent there can be read on its way. Use https.\n`)
    },
  }
}

interface Build {
  getModuleInfo: (id: string) => { isEntry: boolean, importers: readonly string[] } | null
}

function isStartUp(id: string, build: Build, seen = new Set<string>()): boolean {
  const info = seen.has(id) ? null : build.getModuleInfo(id)
  seen.add(id)
  return Boolean(info && (info.isEntry || info.importers.some(importer => isStartUp(importer, build, seen))))
}

/** Screens share many small pieces: a few files with all of them arrive sooner than thirty with one each. */
const sharedFiles = {
  includeDependenciesRecursively: false,
  groups: [
    { name: (id: string, build: Build) => isStartUp(id, build) ? 'start' : null },
    { name: 'controls', test: /node_modules\/@?vant/, minShareCount: 10 },
    { name: 'kit', test: /src\/orlet\/(?:components|ui|hooks|helper|platform)\//, minShareCount: 10 },
  ],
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
  // Known beforehand, or the development server starts over when a screen brings a new one.
  optimizeDeps: { entries: ['index.html', 'src/**/*.vue'], exclude: ['vant'] },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 600,
    rolldownOptions: { output: { codeSplitting: sharedFiles } },
  },
})
