/*
 * Prints the benchmarks and collects the names of those above their limits; the array is empty
 * when all hold. The empty app is served first, because both the first screen and the pages are
 * measured against it, and stopped once the browser's part is over. The sizes come last and are
 * read from dist/web and dist/phones, which must have been built before.
 */
import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'

import { SLOWDOWN } from './browser'
import { serveEmptyApp } from './emptyApp'
import { measureFirstScreen } from './firstScreen'
import { measurePages } from './pages'
import { measureTapToScore } from './tapToScore'

const megabytes = (bytes: number) => `${(bytes / 1e6).toFixed(2)} MB`

/** The files of a built app, largest first. */
function bundles(folder: string, ending: string) {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith(ending))
  // A hash of 32 hex digits after a dash is cut from the name, so runs of different builds print
  // the same names.
  return files
    .map((name) => ({
      name: name
        .split('/')
        .at(-1)!
        .replace(/-[0-9a-f]{32}/, ''),
      size: statSync(join(folder, name)).size,
    }))
    .sort((a, b) => b.size - a.size)
}

/** What `npm run bench` measures in a browser, and the size of what people download. Gives what is above its limit. */
export async function runBrowserBenchmarks() {
  const tooMuch: string[] = []
  // Gives the text for the printed line and notes a breach on the way: atMost(100, 120, 'x') adds
  // x to tooMuch and returns "(at most 100)". A value equal to its limit passes.
  const atMost = (limit: number, value: number, name: string) => {
    if (value > limit) tooMuch.push(name)
    return `(at most ${limit})`
  }

  const emptyApp = await serveEmptyApp()
  console.log(`In a browser slowed down ${SLOWDOWN} times:`)
  const { app, empty } = await measureFirstScreen(emptyApp.address)
  // Most of it is the work of drawing it, and runs differ by a tenth.
  console.log(
    `  First screen: ${app.toFixed(0)} ms, ${(app / empty).toFixed(2)} times an empty app's ${empty.toFixed(0)} ms ` +
      atMost(2.4, app / empty, 'first screen'),
  )
  const tapToScore = await measureTapToScore()
  console.log(`  Tap to painted score: ${tapToScore.toFixed(0)} ms ${atMost(100, tapToScore, 'tap to painted score')}`)
  const { empty: emptyScreen, pages } = await measurePages(emptyApp.address)
  console.log(`  Tap to an empty screen: ${emptyScreen.toFixed(0)} ms`)
  for (const [name, { content, tab }] of Object.entries(pages)) {
    const times = (time: number) => `${time.toFixed(0)} ms, ${(time / emptyScreen).toFixed(1)} times that`
    console.log(`  ${name}: tap to its content ${times(content)}; tap to the marked tab ${times(tab)}`)
  }
  emptyApp.stop()

  const files = bundles('dist/web', '.js')
  const atStart = files.filter(({ name }) => /^(index|__)/.test(name))
  console.log(`Browser: ${megabytes(atStart.reduce((sum, { size }) => sum + size, 0))} at the start, then by screen:`)
  for (const { name, size } of files.filter((file) => !atStart.includes(file)).slice(0, 8)) {
    console.log(`  ${name} ${megabytes(size)}`)
  }
  for (const platform of ['android', 'ios']) {
    // The list is sorted by size, so this is the platform's largest bytecode file. Without one the
    // line throws.
    const { size } = bundles(`dist/phones/_expo/static/js/${platform}`, '.hbc')[0]!
    console.log(`${platform}: ${megabytes(size)} of bytecode ${atMost(9.5, size / 1e6, `${platform} bundle`)}`)
  }
  return tooMuch
}
