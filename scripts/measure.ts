// Compares the app's start with that of an empty app built on the same libraries, and tells what a
// phone's network adds to it.
// Prints ratios and a difference, not seconds: all run in turn on the same machine.
import { type Browser, chromium as playwright } from '@playwright/test'
import chromium from '@sparticuz/chromium'
import { startSandbox } from '../sandbox/server.ts'
import { exportApp } from './exportApp.ts'

const rounds = 7
const networkDelay = 200
const services = ['/cloud', '/cms', '/toggles', '/identity', '/site', '/commerce', '/pictures']

type Visit = {
  name: string
  app: string
  /** How the test identifier of the first page begins */
  firstPage: string
  /** What the phone keeps from earlier visits */
  kept?: Record<string, object>
  /** By how many milliseconds each service answers later */
  delay?: number
}

const returning = {
  app: 'build/web',
  firstPage: 'pre-sign-in-container',
  kept: {
    'qv-app-locale': { country: 'MX', language: 'es' },
    peltoGlobalVariables: { firstTimeMarketSelection: false, firstTimeOnBoardingScreen: false },
  },
}
const visits = {
  pelto: { name: 'Pelto', app: 'build/web', firstPage: 'market-selection-container' },
  empty: { name: 'empty app', app: 'build/empty', firstPage: 'first-page' },
  returning: { name: 'Pelto again, in Mexico', ...returning },
  late: { name: 'the same on a phone’s network', ...returning, delay: networkDelay },
} satisfies Record<string, Visit>

type Start = { ms: number; bytes: number }

/** Opens an app in a new browser, up to its first page. */
async function start(browser: Browser, origin: string, visit: Visit): Promise<Start> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const network = await context.newCDPSession(page)
  let bytes = 0
  await network.send('Network.enable')
  network.on('Network.loadingFinished', event => {
    bytes += event.encodedDataLength
  })
  // Noted by the page itself: asking from outside would add the time between two questions.
  await page.addInitScript(({ firstPage, kept = {} }) => {
    for (const [key, value] of Object.entries(kept))
      localStorage.setItem(key, JSON.stringify(value))
    const seen = new MutationObserver(() => {
      if (!document.querySelector(`[data-testid^="${firstPage}"]`)) return
      seen.disconnect()
      requestAnimationFrame(() => performance.mark('first page'))
    })
    seen.observe(document, { childList: true, subtree: true })
  }, visit)
  await page.goto(origin)
  await page.waitForFunction(() => performance.getEntriesByName('first page').length > 0)
  const ms = await page.evaluate(
    () => performance.getEntriesByName('first page')[0]?.startTime ?? 0,
  )
  const result = { ms, bytes }
  await context.close()
  return result
}

async function serve({ app, delay }: Visit) {
  const sandbox = await startSandbox({ port: 0, app })
  for (const path of delay ? services : []) {
    const answer = await fetch(`${sandbox.origin}/control/faults`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ path, delay }),
    })
    if (!answer.ok) throw new Error(`The sandbox does not slow down: ${await answer.text()}`)
  }
  return sandbox
}

const middle = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0

await exportApp('web')
await exportApp('web', 'empty', 'scripts/measure/empty')

const browser = await playwright.launch({
  executablePath: await chromium.executablePath(),
  args: chromium.args,
})

const measured = await Promise.all(
  Object.values<Visit>(visits).map(async visit => ({
    visit,
    server: await serve(visit),
    starts: [] as Start[],
  })),
)
// The first round only warms the servers up.
for (let round = 0; round <= rounds; round++) {
  for (const { visit, server, starts } of measured) {
    const result = await start(browser, server.origin, visit)
    if (round > 0) starts.push(result)
  }
}
await browser.close()
await Promise.all(measured.map(({ server }) => server.close()))

const [pelto, empty, again, late] = measured.map(({ visit, starts }) => {
  const ms = middle(starts.map(it => it.ms))
  const bytes = middle(starts.map(it => it.bytes))
  console.log(`${visit.name}: ${Math.round(ms)} ms, ${Math.round(bytes / 1024)} kB`)
  return { ms, bytes }
})
if (!pelto || !empty || !again || !late) throw new Error('Nothing was measured')
console.log(`time to the first page: ${(pelto.ms / empty.ms).toFixed(2)} times the empty app's`)
console.log(`first download: ${(pelto.bytes / empty.bytes).toFixed(2)} times the empty app's`)
console.log(
  `with every service ${networkDelay} ms late, the first page comes ${Math.round(late.ms - again.ms)} ms later`,
)
