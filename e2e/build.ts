import type { TestProject } from 'vitest/node'
import { rm } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { build } from 'vite'

declare module 'vitest' {
  export interface ProvidedContext { builtFiles: string }
}

/** Builds what users get, against the sandbox gateway, once for all journeys. */
export default async function buildApplication(project: TestProject) {
  const builtFiles = fileURLToPath(new URL(`../.cache/journeys-${process.pid}`, import.meta.url))
  await build({ mode: 'sandbox', logLevel: 'error', build: { outDir: builtFiles } })
  project.provide('builtFiles', builtFiles)
  return () => rm(builtFiles, { recursive: true })
}
