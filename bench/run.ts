import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'

import { SLOWDOWN } from './browser'
import { measureFirstScreen } from './firstScreen'
import { measureTapToScore } from './tapToScore'

const megabytes = (bytes: number) => `${(bytes / 1e6).toFixed(2)} MB`

/** The files of a built app, largest first. */
function bundles(folder: string, ending: string) {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith(ending))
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

/** What `npm run bench` measures in a browser, and the size of what people download. */
export async function runBrowserBenchmarks() {
  const { app, empty } = await measureFirstScreen()
  console.log(
    `First screen, browser slowed down ${SLOWDOWN} times: ${app.toFixed(0)} ms, ` +
      `${(app / empty).toFixed(2)} times an empty app's ${empty.toFixed(0)} ms (at most 2)`,
  )
  console.log(`Tap to painted score, the same browser: ${(await measureTapToScore()).toFixed(0)} ms`)

  const files = bundles('dist/web', '.js')
  const atStart = files.filter(({ name }) => /^(index|__)/.test(name))
  console.log(`Browser: ${megabytes(atStart.reduce((sum, { size }) => sum + size, 0))} at the start, then by screen:`)
  for (const { name, size } of files.filter((file) => !atStart.includes(file)).slice(0, 8)) {
    console.log(`  ${name} ${megabytes(size)}`)
  }
  for (const platform of ['android', 'ios']) {
    console.log(
      `${platform}: ${megabytes(bundles(`dist/phones/_expo/static/js/${platform}`, '.hbc')[0]!.size)} of bytecode`,
    )
  }
}
