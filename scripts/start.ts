// Starts the local services and the app in the browser, and builds it again on every change.
import { watch } from 'node:fs'
import { parseArgs } from 'node:util'
import { startSandbox } from '../sandbox/server.ts'
import { people } from '../sandbox/world/people.ts'
import { buildWeb } from './buildWeb.ts'

const { values } = parseArgs({ options: { port: { type: 'string', default: '4100' } } })
const ignored = /(^|[/\\])(node_modules|build|\.git|\.expo|test-results|journeys|sandbox)([/\\]|$)/

console.log('Building the app ...')
await buildWeb()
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
    await buildWeb()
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

watch('.', { recursive: true }, (_event, file) => {
  if (!file || ignored.test(file) || !/\.(tsx?|json|js)$/.test(file)) return
  clearTimeout(timer)
  timer = setTimeout(() => void rebuild(), 300)
})
