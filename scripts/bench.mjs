import { spawnSync } from 'node:child_process'

import { ensureBrowser, ensureBuilt, ensureInstalled, ensureKeys, expoEnvironment, load, run } from './prepare.mjs'

/**
 * `npm run bench`: how fast the app is, as ratios within one run wherever it can be, and how much there is to load. It
 * fails when something is above its limit, once all figures stand there.
 */
ensureInstalled()
await ensureKeys()
await ensureBrowser()
ensureBuilt()

/** The figures stand in its output, and why there are none in its errors. */
function runEngineBenchmark() {
  const options = { shell: true, encoding: 'utf8' }
  const { status, stdout, stderr } = spawnSync('npx jest -c bench/engine.jest.js --silent', options)
  console.log(stdout.trim() || stderr)
  return status === 0 ? [] : ['engine']
}

const tooMuch = runEngineBenchmark()
run('npx expo export --platform android --platform ios --output-dir dist/phones > dist/phones.log', {
  env: expoEnvironment,
})
const { runBrowserBenchmarks } = await load('bench/run.ts')
tooMuch.push(...(await runBrowserBenchmarks()))
if (tooMuch.length) console.error(`Above the limit: ${tooMuch.join(', ')}`)
process.exit(tooMuch.length ? 1 : 0)
