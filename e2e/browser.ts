import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { homedir } from 'node:os'
import { delimiter, join } from 'node:path'
import process from 'node:process'

const { env, platform } = process

function installedBrowsers() {
  if (platform === 'darwin') {
    return ['Google Chrome', 'Chromium', 'Microsoft Edge'].flatMap(name =>
      ['/', homedir()].map(root => join(root, 'Applications', `${name}.app`, 'Contents/MacOS', name)))
  }
  if (platform === 'win32') {
    return ['Google/Chrome/Application/chrome.exe', 'Chromium/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'].flatMap(name =>
      [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA].map(root => root ? join(root, name) : ''))
  }
  return []
}

function browsersOnPath() {
  const names = ['chromium', 'google-chrome', 'google-chrome-stable', 'chrome', 'microsoft-edge', 'microsoft-edge-stable', 'chromium-browser']
  const ending = platform === 'win32' ? '.exe' : ''
  return names.flatMap(name => (env.PATH ?? '').split(delimiter).map(folder => join(folder, name + ending)))
}

/** The browser that is installed, else one that comes as a package, for Linux on x64 alone. */
export async function findBrowser(): Promise<string | undefined> {
  const found = env.CHROMIUM || [...installedBrowsers(), ...browsersOnPath()].find(existsSync)
  if (found || platform !== 'linux' || process.arch !== 'x64')
    return found
  // Unpacks the libraries and fonts that an empty machine lacks as well.
  env.AWS_EXECUTION_ENV ??= 'AWS_Lambda_nodejs20.x'
  const { default: chromium } = await import('@sparticuz/chromium')
  const brought = await chromium.executablePath()
  return spawnSync(brought, ['--version']).status === 0 ? brought : undefined
}
