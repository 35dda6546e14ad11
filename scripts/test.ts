// Everything that must hold before a change lands. Ends with one count over all tests.
import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { buildWeb } from './buildWeb.ts'

type Count = { passed: number; failed: number }

const results = 'build/results'
rmSync(results, { recursive: true, force: true })
mkdirSync(results, { recursive: true })

const total: Count = { passed: 0, failed: 0 }
const failures: string[] = []

/** Runs a command; its output is shown only when it fails. */
function run(command: string, args: string[], env: Record<string, string> = {}): Promise<string> {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, { env: { ...process.env, CI: '1', ...env } })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', chunk => {
        output += chunk
      })
    }
    child.on('error', reject)
    child.on('close', code => (code === 0 ? resolve(output) : reject(new Error(output))))
  })
}

async function check(name: string, work: () => Promise<unknown>) {
  const began = Date.now()
  const seconds = () => `${((Date.now() - began) / 1000).toFixed(1)} s`
  try {
    await work()
    console.log(`ok      ${name} (${seconds()})`)
    return true
  } catch (error) {
    failures.push(name)
    console.error(`FAILED  ${name} (${seconds()})\n${(error as Error).message}`)
    return false
  }
}

function count(file: string, read: (report: never) => Count) {
  const { passed, failed } = read(JSON.parse(readFileSync(file, 'utf8')) as never)
  total.passed += passed
  total.failed += failed
  if (passed + failed === 0) throw new Error(`${file} reports no test`)
}

async function unitTests() {
  const file = `${results}/units.json`
  try {
    await run('jest', ['--silent', '--json', `--outputFile=${file}`])
  } finally {
    count(file, (report: { numPassedTests: number; numFailedTests: number }) => ({
      passed: report.numPassedTests,
      failed: report.numFailedTests,
    }))
  }
}

async function journeys() {
  const file = `${results}/journeys.json`
  try {
    await run('playwright', ['test', '--reporter=line,json'], {
      PLAYWRIGHT_JSON_OUTPUT_NAME: file,
    })
  } finally {
    count(file, (report: { stats: { expected: number; unexpected: number; flaky: number } }) => ({
      passed: report.stats.expected,
      failed: report.stats.unexpected + report.stats.flaky,
    }))
  }
}

const bundle = (platform: string) =>
  run('expo', ['export', '--platform', platform, '--output-dir', `build/${platform}`], {
    EXPO_OFFLINE: '1',
  })

await Promise.all([
  check('types', () => run('tsc', ['--noEmit'])),
  check('lint', () => run('biome', ['check', '.'])),
])
await check('unit and screen tests', unitTests)
if (await check('browser build', () => buildWeb())) await check('journeys', journeys)
await check('Android bundle', () => bundle('android'))
await check('iOS bundle', () => bundle('ios'))

if (failures.length > 0) console.log(`\nFailed: ${failures.join(', ')}`)
console.log(`\n${total.passed} passed, ${total.failed} failed`)
process.exit(failures.length > 0 ? 1 : 0)
