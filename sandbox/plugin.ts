import type { Plugin, ViteDevServer } from 'vite'
import { fileURLToPath } from 'node:url'
import { getRequestListener } from '@hono/node-server'
import { runnerImport } from 'vite'

type Middlewares = ViteDevServer['middlewares']
type Sandbox = typeof import('./gateway')

const sandboxFile = fileURLToPath(new URL('gateway.ts', import.meta.url))

function serve(middlewares: Middlewares, load: () => Promise<Sandbox>) {
  middlewares.use(async (request, response, next) => {
    if (!request.url?.startsWith('/sandbox/') || /^[^?]*\.\w+(?:\?|$)/.test(request.url))
      return next()
    const { gateway } = await load()
    await getRequestListener(gateway.fetch)(request, response)
  })
}

/** Answers the gateway's paths from the development server itself; no build contains it. */
export function sandboxGateway(): Plugin {
  return {
    name: 'sandbox-gateway',
    configureServer: server => serve(server.middlewares, () => server.ssrLoadModule(sandboxFile) as Promise<Sandbox>),
    async configurePreviewServer({ middlewares }) {
      // Complete before the first request: a preview may close while one is still under way.
      const { module } = await runnerImport<Sandbox>(sandboxFile, { configFile: false, logLevel: 'error' })
      serve(middlewares, async () => module)
    },
  }
}
