import { spawnSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync, statSync, utimesSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

/**
 * What has to be there before the app runs. Each step looks first whether there is anything to do. This file stands on
 * Node alone, since it runs before anything is installed.
 */
export const projectFolder = fileURLToPath(new URL('..', import.meta.url))
const inProject = (path) => join(projectFolder, path)

/** Expo asks no address of its own and reports nothing. */
export const expoEnvironment = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }

export function run(command, options = {}) {
  const { status } = spawnSync(command, { cwd: projectFolder, stdio: 'inherit', shell: true, ...options })
  if (status !== 0) process.exit(status ?? 1)
}

const changed = (path) => (existsSync(inProject(path)) ? statSync(inProject(path)).mtimeMs : 0)

/** The last change below a folder; a folder itself changes when a file comes or goes. */
const changedBelow = (folder) =>
  Math.max(
    changed(folder),
    ...readdirSync(inProject(folder), { recursive: true }).map((name) => changed(join(folder, name))),
  )

export function ensureInstalled() {
  if (changed('node_modules/.package-lock.json') >= changed('package-lock.json')) return
  console.log('Installing the packages...')
  run('npm install --no-audit --no-fund')
}

/** Runs a module of the project that is written in TypeScript. */
export async function load(path) {
  const { tsImport } = await import('tsx/esm/api')
  return tsImport(new URL(`../${path}`, import.meta.url).href, import.meta.url)
}

/** The local service's keys, and the app's side of them in the build's settings. */
export const ensureKeys = () => load('service/keys.ts')

/** A browser on the PATH or named by CHROMIUM, else the system's package where it may be installed. */
export async function ensureBrowser() {
  const { findBrowser } = await load('e2e/browser.ts')
  if (findBrowser()) return
  const isRoot = process.getuid?.() === 0
  if (isRoot && existsSync('/usr/bin/apt-get')) {
    console.log('Installing a browser...')
    spawnSync('apt-get update -qq && apt-get install -y -qq chromium > /dev/null', { shell: true, stdio: 'inherit' })
  }
  if (findBrowser()) return
  console.error('Chromium is missing: install it, or name it in the variable CHROMIUM.')
  process.exit(1)
}

const buildFiles = [
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  '.env.local',
]
const buildFolders = ['src', 'assets']

/** The first screen doesn't wait for what only later screens share: see `src/platform/sharedBundle.web.ts`. */
export function postponeSharedBundle(page) {
  const html = readFileSync(page, 'utf8')
  const script = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/
  writeFileSync(page, html.replace(script, '<link rel="preload" as="script" href="$1" data-shared-bundle />'))
}

export function ensureBuilt() {
  const built = 'dist/web/index.html'
  if (changed(built) > Math.max(...buildFiles.map(changed), ...buildFolders.map(changedBelow))) return
  console.log('Building the browser app...')
  const started = new Date()
  // Without the list of files.
  const stdio = ['ignore', 'ignore', 'inherit']
  run('npx expo export --platform web --output-dir dist/web', { env: expoEnvironment, stdio })
  postponeSharedBundle(inProject(built))
  // What was edited meanwhile is newer than the build.
  utimesSync(inProject(built), started, started)
}
