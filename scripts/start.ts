// Starts the local services and the app in the browser, and builds it again on every change.
import { readdirSync, watch } from 'node:fs'
import { parseArgs } from 'node:util'
import { startSandbox } from '../sandbox/server.ts'
import { people } from '../sandbox/world/people.ts'
import { exportApp } from './exportApp.ts'

const { values } = parseArgs({ options: { port: { type: 'string', default: '4100' } } })
/** Folders that are no part of the build. */
const unwatched = /^(\..*|node_modules|build|android|ios|journeys|sandbox|scripts)$/

console.log('Building the app ...')
await exportApp('web')
const { origin } = await startSandbox({ port: Number(values.port), app: 'build/web' })

console.log(`
Pelto is at ${origin}/phone (in a phone's frame) and ${origin} (the page alone).

These people can sign in; a click on the sign-in page is enough, the password is "pelto":
${people.map(person => `  ${person.username.padEnd(14)}${person.about}`).join('\n')}

Simulated beauty devices can be tried at ${origin}/device-bench.
In the browser's console, "bench" plays the outside world: bench.phone({ platform: 'android' }).
The services are steered under ${origin}/control; sandbox/README.md says how.
The app is built again when a file changes. Ctrl+C ends everything.
`)

let timer: NodeJS.Timeout | undefined
let building = false
let again = false

async function rebuild() {
  if (building) {
    again = true
    return
  }
  building = true
  const began = Date.now()
  try {
    await exportApp('web')
    console.log(`Built again in ${Math.round((Date.now() - began) / 1000)} s: reload the page.`)
  } catch (error) {
    console.error((error as Error).message)
  }
  building = false
  if (again) {
    again = false
    await rebuild()
  }
}

function noteChange(_event: string, file: string | null) {
  if (!file || !/\.(tsx?|json|js)$/.test(file)) return
  clearTimeout(timer)
  timer = setTimeout(() => void rebuild(), 300)
}

// Not all folders at once: the libraries have more files than many systems let a program watch.
watch('.', noteChange)
for (const entry of readdirSync('.', { withFileTypes: true })) {
  if (entry.isDirectory() && !unwatched.test(entry.name))
    watch(entry.name, { recursive: true }, noteChange)
}
