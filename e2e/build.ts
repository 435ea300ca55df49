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
  const [browser] = await Promise.all([
    findBrowser(),
    build({ mode: 'sandbox', logLevel: 'error', build: { outDir: builtFiles } }),
  ])
  project.provide('browser', browser)
  project.provide('builtFiles', builtFiles)
  return () => rm(builtFiles, { recursive: true })
}
