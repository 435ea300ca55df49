import type { TestProject } from 'vitest/node'
import { execFile } from 'node:child_process'
import { rm } from 'node:fs/promises'
import process from 'node:process'
import { fileURLToPath } from 'node:url'
import { promisify } from 'node:util'
import { findBrowser } from './browser'

declare module 'vitest' {
  export interface ProvidedContext { builtFiles: string, browser?: string }
}

const run = promisify(execFile)

/** Finds the browser and builds what users get, against the sandbox gateway, once for all journeys. */
export default async function buildApplication(project: TestProject) {
  const builtFiles = fileURLToPath(new URL(`../.cache/journeys-${process.pid}`, import.meta.url))
  const [browser] = await Promise.all([
    findBrowser(),
    // A process of its own: the test runner's makes the build that developers get.
    run(process.execPath, ['node_modules/vite/bin/vite.js', 'build', '--mode', 'sandbox', '--outDir', builtFiles, '--logLevel', 'error', '--bypass-lock'], {
      env: { ...process.env, NODE_ENV: 'production' },
    }),
  ])
  project.provide('browser', browser)
  project.provide('builtFiles', builtFiles)
  return () => rm(builtFiles, { recursive: true })
}
