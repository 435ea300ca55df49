/*
 * Vitest global setup that passes the server's address to the tests through provide, typed by the
 * declaration below, and returns the teardown, which closes the server before it deletes the
 * build.
 */
import type { TestProject } from 'vitest/node'
import { rm } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { build, preview } from 'vite'

declare module 'vitest' {
  export interface ProvidedContext { address: string }
}

/** Builds what users get, against the sandbox gateway, and serves it for the journeys. */
export default async function serveApplication(project: TestProject) {
  const common = {
    root: fileURLToPath(new URL('..', import.meta.url)),
    mode: 'sandbox',
    logLevel: 'error',
    build: { outDir: `.cache/journeys-${process.pid}` },
  } as const
  await build(common)
  // Port 0 takes any free port, so the address is known only from resolvedUrls.
  const server = await preview({ ...common, preview: { port: 0, host: '127.0.0.1' } })
  project.provide('address', server.resolvedUrls!.local[0]!)
  return async () => {
    await server.close()
    await rm(`${common.root}${common.build.outDir}`, { recursive: true })
  }
}
