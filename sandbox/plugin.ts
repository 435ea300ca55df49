import type { Plugin, ViteDevServer } from 'vite'
import { fileURLToPath } from 'node:url'
import { getRequestListener } from '@hono/node-server'
import { createServer } from 'vite'

type Middlewares = ViteDevServer['middlewares']

function serve(middlewares: Middlewares, loader: Pick<ViteDevServer, 'ssrLoadModule'>) {
  middlewares.use(async (request, response, next) => {
    if (!request.url?.startsWith('/sandbox/') || /^[^?]*\.\w+(?:\?|$)/.test(request.url))
      return next()
    const { gateway } = await loader.ssrLoadModule('/sandbox/gateway.ts')
    await getRequestListener(gateway.fetch)(request, response)
  })
}

/** Answers the gateway's paths from the development server itself; no build contains it. */
export function sandboxGateway(): Plugin {
  return {
    name: 'sandbox-gateway',
    configureServer: server => serve(server.middlewares, server),
    async configurePreviewServer({ middlewares, httpServer }) {
      const loader = await createServer({
        configFile: false,
        root: fileURLToPath(new URL('..', import.meta.url)),
        appType: 'custom',
        logLevel: 'error',
        server: { middlewareMode: true, hmr: false, ws: false, watch: null },
        optimizeDeps: { noDiscovery: true },
      })
      httpServer.on('close', () => void loader.close())
      serve(middlewares, loader)
    },
  }
}
