import { spawnSync } from 'node:child_process'
import { readdirSync } from 'node:fs'
import { join } from 'node:path'

import { ensureBrowser, ensureBuilt, ensureInstalled, ensureKeys, projectFolder } from './prepare.mjs'

/**
 * `npm test`: types, lint and formatting, unit tests, then the ways through the app in a real browser. Names given on the
 * command line choose among the steps. The last line counts the tests, if any ran.
 */
process.chdir(projectFolder)
const steps = ['types', 'lint', 'unit', 'browser']
const wanted = process.argv.slice(2)
const isWanted = (step) => !wanted.length || wanted.includes(step)
if (!wanted.every((step) => steps.includes(step))) {
  console.error(`The steps are ${steps.join(', ')}.`)
  process.exit(1)
}

function check(step, command) {
  if (!isWanted(step)) return
  console.log(`\n${step}`)
  if (spawnSync(command, { shell: true, stdio: 'inherit' }).status !== 0) process.exit(1)
}

const counts = { passed: 0, failed: 0 }

/** Counts what a test runner reports. One that ends badly without a failed test has failed as a whole. */
function runTests(command, args, count) {
  const { stdout, status } = spawnSync(command, args, {
    encoding: 'utf8',
    maxBuffer: 1 << 28,
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const { passed, failed } = count(stdout)
  counts.passed += passed
  counts.failed += failed || Number(status !== 0)
}

function unitTests() {
  if (!isWanted('unit')) return
  console.log('\nunit')
  runTests('npx', ['jest', '--silent', '--json'], (report) => {
    const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(report)
    return { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites }
  })
}

async function browserTests() {
  if (!isWanted('browser')) return
  console.log('\nbrowser')
  await ensureBrowser()
  ensureBuilt()
  const files = readdirSync('e2e').filter((name) => name.endsWith('.e2e.ts'))
  const args = ['--import', 'tsx', '--test', '--test-reporter=spec', ...files.map((name) => join('e2e', name))]
  runTests(process.execPath, args, (report) => {
    process.stdout.write(report)
    const count = (word) => Number(report.match(new RegExp(`^ℹ ${word} (\\d+)`, 'm'))?.[1] ?? 0)
    return { passed: count('pass'), failed: count('fail') + count('cancelled') }
  })
}

ensureInstalled()
await ensureKeys()
check('types', 'npx tsc --noEmit')
check('lint', 'npx eslint . --max-warnings 0 && npx prettier --check .')
unitTests()
await browserTests()

if (isWanted('unit') || isWanted('browser')) console.log(`\n${counts.passed} passed, ${counts.failed} failed`)
process.exit(counts.failed ? 1 : 0)
