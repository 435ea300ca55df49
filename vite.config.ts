import type { Plugin } from 'vite'
import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vite'
import { sandboxGateway } from './sandbox/plugin.ts'
import { contentPolicy } from './scripts/contentPolicy.ts'
import { iconFont } from './scripts/iconFont.ts'
import { sharedFiles } from './scripts/sharedFiles.ts'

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

/** The splash paints without waiting for the styles, the scripts still wait for them. */
function splashFirst(): Plugin {
  return {
    name: 'splash-first',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler: html => html.replace(/(<link rel="stylesheet"[^>]*>)(.*)(?=<\/body>)/s, '$2$1'),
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
    splashFirst(),
    contentPolicy(),
    iconFont(),
    sharedFiles(),
  ],
  server: { port: 5173 },
  // Known beforehand, or the development server starts over when a screen brings a new one.
  optimizeDeps: { entries: ['index.html', 'src/**/*.vue'], exclude: ['vant'] },
  build: {
    target: 'es2022',
    // A sheet that comes with a screen would lay out the whole document anew.
    cssCodeSplit: false,
    chunkSizeWarningLimit: 600,
    // Each screen's file names all that it needs: links that say it once more would hold up the page.
    modulePreload: { resolveDependencies: (_, files, { hostType }) => hostType === 'html' ? files : [] },
    rolldownOptions: {
      // Popups load with their first use, and some share a part: which of them brings it does not matter.
      onLog: (level, log, handle) => log.code === 'INEFFECTIVE_DYNAMIC_IMPORT' || handle(level, log),
      output: {
        chunkFileNames: 'assets/[hash].js',
        assetFileNames: 'assets/[hash][extname]',
        // The browser compiles a screen while it loads, beside the page's own work, and not when it opens.
        postBanner: '//# allFunctionsCalledOnLoad',
      },
    },
  },
})
