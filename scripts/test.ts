// Everything that must hold before a change lands. Ends with one count over all tests.
import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs'
import { checkNativeProjects } from './checkNativeProjects.ts'
import { exportApp, phoneBundle } from './exportApp.ts'

/**
 * Both runners' reports are brought to this shape, so that they can be added up in one total.
 */
type Count = { passed: number; failed: number }

const results = 'build/results'
// Reports of an earlier run have to go first: `runTests` takes a report that exists as a sign that
// its runner got started.
rmSync(results, { recursive: true, force: true })
mkdirSync(results, { recursive: true })

/**
 * Only `runTests` adds to it. Checks such as types and lint have no tests to count and show in
 * `failures` alone.
 */
const total: Count = { passed: 0, failed: 0 }
const failures: string[] = []

/** Runs a command; its output is shown only when it fails. */
function run(command: string, args: string[], env: Record<string, string> = {}): Promise<string> {
  return new Promise((resolve, reject) => {
    // Later entries win: `env` can replace `CI`, and both replace what the shell has set.
    const child = spawn(command, args, { env: { ...process.env, CI: '1', ...env } })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', chunk => {
        output += chunk
      })
    }
    // This comes when the command cannot be started, for example because it is not found.
    child.on('error', reject)
    // 'close' waits until both streams have ended, so the output is complete. A command that was
    // ended by a signal has the code null and counts as failed too.
    child.on('close', code => (code === 0 ? resolve(output) : reject(new Error(output))))
  })
}

/**
 * A failure of `work` is noted and answered with false instead of being thrown. So checks that run
 * side by side all come to their end, and a caller can leave out what builds on a failed one.
 */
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

/** Runs tests and counts them from the report that their runner leaves, also when some fail. */
async function runTests<Report>(
  running: Promise<unknown>,
  file: string,
  count: (report: Report) => Count,
) {
  // The failure becomes a value here, so that the report can still be read and counted before it
  // is thrown below.
  const failure = await running.then(
    () => undefined,
    (error: Error) => error,
  )
  // A runner that could not even start leaves no report, and its output says why.
  if (failure && !existsSync(file)) throw failure
  const { passed, failed } = count(JSON.parse(readFileSync(file, 'utf8')))
  total.passed += passed
  total.failed += failed
  if (failure) throw failure
  // A runner that ends well without having run anything, 0 passed and 0 failed, must not pass as a
  // success.
  if (passed + failed === 0) throw new Error(`${file} reports no test`)
}

function unitTests() {
  const file = `${results}/units.json`
  return runTests(
    run('jest', ['--silent', '--json', `--outputFile=${file}`]),
    file,
    (report: { numPassedTests: number; numFailedTests: number }) => ({
      passed: report.numPassedTests,
      failed: report.numFailedTests,
    }),
  )
}

function journeys() {
  const file = `${results}/journeys.json`
  // A flaky test, which passed only on a later try, counts as failed: 10 expected, 1 unexpected
  // and 1 flaky give 10 passed and 2 failed.
  return runTests(
    run('playwright', ['test', '--reporter=line,json'], { PLAYWRIGHT_JSON_OUTPUT_NAME: file }),
    file,
    ({ stats }: { stats: { expected: number; unexpected: number; flaky: number } }) => ({
      passed: stats.expected,
      failed: stats.unexpected + stats.flaky,
    }),
  )
}

/**
 * The keys are values of `process.platform`.
 */
const hermesFolders: Record<string, string> = {
  linux: 'linux64-bin',
  darwin: 'osx-bin',
  win32: 'win64-bin',
}

/** Whether Hermes, the phones' JavaScript engine, takes the code. Optimising it would take a minute. */
function compile(platform: 'android' | 'ios') {
  const folder = `node_modules/hermes-compiler/hermesc/${hermesFolders[process.platform]}`
  const output = `build/${platform}/app.hbc`
  return run(`${folder}/hermesc`, [
    '-emit-binary',
    '-O0',
    '-w',
    '-out',
    output,
    phoneBundle(platform),
  ])
}

/**
 * The byte code and the stories both need the bundle, so they wait for it and are left out when it
 * fails.
 */
async function testPhone(platform: 'android' | 'ios', name: string) {
  if (await check(`${name} bundle`, () => exportApp(platform)))
    await Promise.all([
      check(`${name} byte code`, () => compile(platform)),
      check(`stories on ${name}`, () => run('node', ['scripts/startPhone.ts', platform])),
    ])
}

await Promise.all([
  check('types', () => run('tsc', ['--noEmit'])),
  check('lint', () => run('biome', ['check', '.'])),
  check('native projects', checkNativeProjects),
])
await check('unit and screen tests', unitTests)
// The journeys are left out when the browser build fails.
if (await check('browser build', () => exportApp('web'))) await check('journeys', journeys)
await testPhone('android', 'Android')
await testPhone('ios', 'iOS')

if (failures.length > 0) console.log(`\nFailed: ${failures.join(', ')}`)
console.log(`\n${total.passed} passed, ${total.failed} failed`)
// The names decide, not the count of failed tests: a type error fails the run with 0 failed tests.
process.exit(failures.length > 0 ? 1 : 0)
