import { ensureBuilt, ensureInstalled, ensureKeys, expoEnvironment, load, run } from './prepare.mjs'

/** `npm run bench`: how fast the app is, as ratios within one run wherever it can be, and how much there is to load. */
ensureInstalled()
await ensureKeys()
ensureBuilt()
run('npx jest -c bench/engine.jest.js --silent --reporters=summary')
run('npx expo export --platform android --platform ios --output-dir dist/phones > dist/phones.log', {
  env: expoEnvironment,
})
const { runBrowserBenchmarks } = await load('bench/run.ts')
await runBrowserBenchmarks()
process.exit()
