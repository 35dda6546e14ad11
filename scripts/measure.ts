// Compares the app's start with that of an empty app built on the same libraries.
// Prints ratios, not seconds: both run in turn on the same machine.
import { type Browser, chromium as playwright } from '@playwright/test'
import chromium from '@sparticuz/chromium'
import { startSandbox } from '../sandbox/server.ts'
import { exportApp } from './exportApp.ts'

const rounds = 7
const apps = [
  { name: 'Pelto', folder: 'build/web', firstPage: 'market-selection-container' },
  { name: 'empty app', folder: 'build/empty', firstPage: 'first-page' },
]

type Start = { ms: number; bytes: number }

/** Opens an app as a new visitor, up to its first page. */
async function start(browser: Browser, origin: string, firstPage: string): Promise<Start> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const network = await context.newCDPSession(page)
  let bytes = 0
  await network.send('Network.enable')
  network.on('Network.loadingFinished', event => {
    bytes += event.encodedDataLength
  })
  // Noted by the page itself: asking from outside would add the time between two questions.
  await page.addInitScript(selector => {
    const seen = new MutationObserver(() => {
      if (!document.querySelector(selector)) return
      seen.disconnect()
      requestAnimationFrame(() => performance.mark('first page'))
    })
    seen.observe(document, { childList: true, subtree: true })
  }, `[data-testid^="${firstPage}"]`)
  await page.goto(origin)
  await page.waitForFunction(() => performance.getEntriesByName('first page').length > 0)
  const ms = await page.evaluate(
    () => performance.getEntriesByName('first page')[0]?.startTime ?? 0,
  )
  const result = { ms, bytes }
  await context.close()
  return result
}

const middle = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0

await exportApp('web')
await exportApp('web', 'empty', 'scripts/measure/empty')

const browser = await playwright.launch({
  executablePath: await chromium.executablePath(),
  args: chromium.args,
})
const servers = await Promise.all(apps.map(({ folder }) => startSandbox({ port: 0, app: folder })))
const starts: Start[][] = apps.map(() => [])
// The first round only warms the servers up.
for (let round = 0; round <= rounds; round++) {
  for (const [i, { firstPage }] of apps.entries()) {
    const measured = await start(browser, servers[i]?.origin ?? '', firstPage)
    if (round > 0) starts[i]?.push(measured)
  }
}
await browser.close()
await Promise.all(servers.map(server => server.close()))

const [pelto, empty] = starts.map(list => ({
  ms: middle(list.map(({ ms }) => ms)),
  bytes: middle(list.map(({ bytes }) => bytes)),
}))
if (!pelto || !empty) throw new Error('Nothing was measured')
for (const [i, { ms, bytes }] of [pelto, empty].entries()) {
  console.log(`${apps[i]?.name}: ${Math.round(ms)} ms, ${Math.round(bytes / 1024)} kB`)
}
console.log(`time to the first page: ${(pelto.ms / empty.ms).toFixed(2)} times the empty app's`)
console.log(`first download: ${(pelto.bytes / empty.bytes).toFixed(2)} times the empty app's`)
