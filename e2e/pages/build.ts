import { execFileSync } from 'node:child_process'
import { once } from 'node:events'
import { readdirSync, readFileSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { basename, extname, join } from 'node:path'
import { after, afterEach, before } from 'node:test'

import { createService } from '../../service/server'
import { store } from '../../service/store'
import { closeBrowser, closePages, openPage } from '../browser'
import { LocalService } from '../service'
import { press } from '../steps'

/** Bundles a page of this folder and lets the local service show it. Gives the page's path. */
function buildPage(entryFile: string) {
  const bundle = `dist/pages/${basename(entryFile, '.tsx')}.js`
  execFileSync(
    'npx',
    [
      ...['expo', 'export:embed', '--platform', 'web', '--entry-file', `e2e/pages/${entryFile}`],
      ...['--bundle-output', bundle, '--assets-dest', 'dist/pages', '--dev', 'false', '--minify', 'false'],
    ],
    { env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }, stdio: ['ignore', 'ignore', 'inherit'] },
  )
  const html = `<!doctype html>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>html, body, #root { height: 100%; margin: 0 } #root { display: flex }</style>
    <div id="root"></div>
    <script src="/${bundle}"></script>`
  for (const { parentPath, name } of readdirSync('dist/pages/assets', { recursive: true, withFileTypes: true })) {
    const file = join(parentPath, name)
    if (extname(name)) store.files.set(file.replace('dist/pages', ''), { type: '', bytes: readFileSync(file) })
  }
  store.files.set(`/${bundle}`, { type: 'text/javascript', bytes: readFileSync(bundle) })
  store.files.set('/page.html', { type: 'text/html', bytes: Buffer.from(html) })
  return '/page.html'
}

/** Starts the local service in this process, with a page of this folder at `address`. */
async function servePage(entryFile: string) {
  const server = createService().listen(0)
  await once(server, 'listening')
  const service = new LocalService()
  service.address = `http://localhost:${(server.address() as AddressInfo).port}`
  const address = service.address + buildPage(entryFile)
  return {
    address,
    service,
    /** Opens the page, and one of its parts if it has some. */
    async open(part?: string, size?: { width: number; height: number }) {
      const page = await openPage({ address, size })
      if (part) await press(page, part)
      return page
    },
    stop() {
      server.close()
      server.closeAllConnections()
    },
  }
}

/** A page of this folder for the tests of a file. */
export function servePageForTests(entryFile: string) {
  const served = {} as Awaited<ReturnType<typeof servePage>>
  before(async () => {
    Object.assign(served, await servePage(entryFile))
  })
  afterEach(closePages)
  after(async () => {
    await closeBrowser()
    served.stop()
  })
  return served
}
