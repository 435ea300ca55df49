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

/** Whether a module is one of these, or what they import. */
function belongsTo(isRoot: (id: string, isEntry: boolean) => boolean) {
  const known = new Map<string, boolean>()
  return function belongs(id: string, build: Build): boolean {
    if (!known.has(id)) {
      known.set(id, false)
      const info = build.getModuleInfo(id)
      known.set(id, Boolean(info && (isRoot(id, info.isEntry) || info.importers.some(importer => belongs(importer, build)))))
    }
    return known.get(id)!
  }
}
const isStart = belongsTo((_, isEntry) => isEntry)
/** What the home page asks for by itself once it is painted. */
const isFollowUp = belongsTo(id => /\/(?:home\/Home(?:Shops|Goods)\.vue|home\/swipe\.ts|ui\/pullRefresh\.ts|platform\/dialogControls\.ts)$/.test(id))

/**
 * Screens share many small pieces: a few files with all of them arrive sooner than thirty with one each.
 * Whatever a group's modules import has to match that group or one above it, or the files import each other.
 */
const sharedFiles = {
  includeDependenciesRecursively: false,
  groups: [
    { name: (id: string, build: Build) => isStart(id, build) ? 'start' : isFollowUp(id, build) ? 'home' : null },
    { name: 'controls', test: /node_modules\/@?vant/, minShareCount: 10 },
    { name: 'kit', test: /src\/(?!pages\/)/, minShareCount: 10 },
  ],
}

/** Files that import each other find nothing in one another when they start. */
function noCircles(): Plugin {
  return {
    name: 'no-circles',
    apply: 'build',
    generateBundle(_, bundle) {
      const done = new Set<string>()
      const visit = (file: string, way: string[]) => {
        if (way.includes(file))
          this.error(`Built files import each other: ${[...way, file].join(' → ')}`)
        const chunk = bundle[file]
        if (!done.has(file) && chunk?.type === 'chunk')
          chunk.imports.forEach(next => visit(next, [...way, file]))
        done.add(file)
      }
      Object.keys(bundle).forEach(file => visit(file, []))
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
    noCircles(),
  ],
  server: { port: 5173 },
  // Known beforehand, or the development server starts over when a screen brings a new one.
  optimizeDeps: { entries: ['index.html', 'src/**/*.vue'], exclude: ['vant'] },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 600,
    // The table of all screens names each of their files: it is half as long with short names, each written once.
    modulePreload: { resolveDependencies: (own, files) => files.filter(file => file !== own) },
    rolldownOptions: { output: { codeSplitting: sharedFiles, chunkFileNames: 'assets/[hash].js', assetFileNames: 'assets/[hash][extname]' } },
  },
})
