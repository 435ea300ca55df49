import process from 'node:process'
import { loadEnv, mergeConfig } from 'vite'
import { defineConfig } from 'vitest/config'
import application from './vite.config.ts'

export default mergeConfig(application, defineConfig({
  test: {
    projects: [
      {
        extends: true,
        // One copy of the controls, as in the application: their words are set for all of them.
        resolve: { alias: [{ find: /^vant$/, replacement: 'vant/es' }] },
        test: {
          name: 'unit',
          // The first request of a file loads the whole sandbox.
          testTimeout: 60_000,
          hookTimeout: 60_000,
          environment: 'happy-dom',
          // Newer versions of Node.js have a localStorage of their own, which would hide the page's.
          execArgv: process.allowedNodeEnvironmentFlags.has('--experimental-webstorage') ? ['--no-experimental-webstorage'] : [],
          env: loadEnv('sandbox', '.'),
          include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts'],
          setupFiles: ['sandbox/testSetup.ts'],
          server: { deps: { inline: ['vant'] } },
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          environment: 'node',
          include: ['e2e/**/*.e2e.ts'],
          globalSetup: ['e2e/build.ts'],
          // Browsers want the machine for themselves.
          maxWorkers: 5,
          sequence: { groupOrder: 1 },
          testTimeout: 180_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 20_000 } },
        },
      },
    ],
  },
}))
