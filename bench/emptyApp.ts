/*
 * Exports the empty app into dist/empty, waits for that to end, and serves it from this process on
 * a free port until stop is called.
 */
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'

/** Builds and serves the empty app. */
export async function serveEmptyApp() {
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }
  spawnSync('npx expo export --platform web --output-dir ../../dist/empty', { cwd: 'bench/empty', shell: true, env })
  const server = createServer(({ url = '/' }, outgoing) => {
    const isScript = url.endsWith('.js')
    outgoing.setHeader('Content-Type', isScript ? 'text/javascript' : 'text/html')
    // A path that is neither a script nor the icon gets index.html, so /screens too loads the app.
    outgoing.end(url === '/favicon.ico' ? '' : readFileSync(`dist/empty${isScript ? url : '/index.html'}`))
  })
  await new Promise<void>((resolve) => server.listen(0, resolve))
  return { address: `http://localhost:${(server.address() as AddressInfo).port}/`, stop: () => server.close() }
}
