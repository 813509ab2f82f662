import { spawnSync } from 'node:child_process'
import { mkdirSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

import { ensureBrowser, ensureBuilt, ensureInstalled, ensureKeys, projectFolder } from './prepare.mjs'

/**
 * `npm test`: types, lint, unit tests, then the ways through the app in a real browser. Names given on the command line
 * choose among the steps. The last line counts the tests.
 */
process.chdir(projectFolder)
const counts = { passed: 0, failed: 0 }
const wanted = process.argv.slice(2)
const isWanted = (step) => !wanted.length || wanted.includes(step)

const run = (command, options) => spawnSync(command, { shell: true, stdio: 'inherit', ...options }).status === 0

function check(step, command) {
  if (!isWanted(step)) return
  console.log(`\n${step}`)
  if (!run(command)) process.exit(1)
}

function unitTests() {
  if (!isWanted('unit')) return
  console.log('\nunit')
  mkdirSync('dist', { recursive: true })
  const report = 'dist/unit-tests.json'
  run(`npx jest --silent --json --outputFile=${report}`)
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(readFileSync(report, 'utf8'))
  counts.passed += numPassedTests
  counts.failed += numFailedTests + numRuntimeErrorTestSuites
}

async function browserTests() {
  if (!isWanted('browser')) return
  console.log('\nbrowser')
  await ensureBrowser()
  ensureBuilt()
  const files = readdirSync('e2e').filter((name) => name.endsWith('.e2e.ts'))
  const { stdout } = spawnSync(
    process.execPath,
    ['--import', 'tsx', '--test', '--test-reporter=spec', ...files.map((name) => join('e2e', name))],
    { encoding: 'utf8', maxBuffer: 1 << 28, stdio: ['ignore', 'pipe', 'inherit'] },
  )
  process.stdout.write(stdout)
  const count = (word) => Number(stdout.match(new RegExp(`^ℹ ${word} (\\d+)`, 'm'))?.[1] ?? 0)
  counts.passed += count('pass')
  counts.failed += count('fail') + count('cancelled')
}

ensureInstalled()
await ensureKeys()
check('types', 'npx tsc --noEmit')
check('lint', 'npx eslint . --max-warnings 0')
unitTests()
await browserTests()

console.log(`\n${counts.passed} passed, ${counts.failed} failed`)
process.exit(counts.failed || !counts.passed ? 1 : 0)
