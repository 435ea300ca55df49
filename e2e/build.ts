import type { TestProject } from 'vitest/node'
import { rm } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { build } from 'vite'
import { findBrowser } from './browser'

declare module 'vitest' {
  export interface ProvidedContext { builtFiles: string, browser?: string }
}

/** Finds the browser and builds what users get, against the sandbox gateway, once for all journeys. */
export default async function buildApplication(project: TestProject) {
  const builtFiles = fileURLToPath(new URL(`../.cache/journeys-${process.pid}`, import.meta.url))
  // The test runner's environment would build the libraries' development versions.
  const { NODE_ENV } = process.env
  process.env.NODE_ENV = 'production'
  const [browser] = await Promise.all([
    findBrowser(),
    build({ mode: 'sandbox', logLevel: 'error', build: { outDir: builtFiles } }),
  ])
  process.env.NODE_ENV = NODE_ENV
  project.provide('browser', browser)
  project.provide('builtFiles', builtFiles)
  return () => rm(builtFiles, { recursive: true })
}
