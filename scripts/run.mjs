// Runs a script of this folder on the project's own Node, after installing what is missing.
// This file itself must run on whatever Node the machine has, before anything is installed.
import { spawn, spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { fileURLToPath } from 'node:url'

/**
 * Installs the libraries when the lock file or a patch differs from the last install, then runs
 * the named script on the Node in `node_modules/.bin`. The hash in `node_modules/.installed` tells
 * whether they differ. The child shares this terminal, and its exit code becomes this process's
 * own.
 */
const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..')
const bin = path.join(root, 'node_modules', '.bin')
const mark = path.join(root, 'node_modules', '.installed')
const windows = process.platform === 'win32'

const patches = readdirSync(path.join(root, 'patches')).map(name => path.join('patches', name))
const hash = createHash('sha256')
// Sorted, because the hash depends on the order of the files.
for (const file of ['package-lock.json', ...patches.sort()])
  hash.update(readFileSync(path.join(root, file)))
const wanted = hash.digest('hex')
if (!existsSync(mark) || readFileSync(mark, 'utf8') !== wanted) {
  console.log('Installing the libraries ...')
  const install = spawnSync('npm', ['ci', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: windows,
  })
  if (install.status !== 0) process.exit(install.status ?? 1)
  // Written only after success, so a failed install is tried again next time.
  writeFileSync(mark, wanted)
}

const [script, ...args] = process.argv.slice(2)
const child = spawn(path.join(bin, 'node'), [path.join(root, 'scripts', script), ...args], {
  cwd: root,
  stdio: 'inherit',
  shell: windows,
  env: {
    ...process.env,
    PATH: `${bin}${path.delimiter}${process.env.PATH}`,
    EXPO_NO_TELEMETRY: '1',
  },
})
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal))
// A child ended by a signal has no exit code, which counts as 1.
child.on('exit', (code, signal) => process.exit(signal ? 1 : (code ?? 1)))
