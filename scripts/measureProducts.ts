// Scrolls through a thousand made-up products in a browser, down to the last and back, and prints
// the longest frame and what the page holds. Neither may grow with the list: only the cards in view
// are drawn.
// Run it with: node scripts/run.mjs measureProducts.ts
import { chromium as playwright } from '@playwright/test'
import chromium from '@sparticuz/chromium'
import { startSandbox } from '../sandbox/server.ts'
import { exportApp } from './exportApp.ts'

const app = 'measured-products'
/** A quick swipe moves a list by so many points in a frame. */
const speed = 100

await exportApp('web', app, 'scripts/measure/products')
const sandbox = await startSandbox({ port: 0, app: `build/${app}` })
const browser = await playwright.launch({
  executablePath: await chromium.executablePath(),
  args: chromium.args,
})
const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
const page = await context.newPage()
const devtools = await context.newCDPSession(page)

async function measureMemory() {
  await devtools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devtools.send('Runtime.getHeapUsage')
  const elements = await page.locator('*').count()
  return `${(usedSize / 1024 / 1024).toFixed(1)} MB, ${elements} elements`
}

/** Gives back how long each frame took, in milliseconds. */
const scroll = (step: number) =>
  page.evaluate(async step => {
    const list = document.querySelector('[data-testid="flatList"]')
    if (!list) throw new Error('There is no list')
    const nextFrame = () => new Promise<number>(requestAnimationFrame)
    const frames: number[] = []
    let last = await nextFrame()
    for (let before = -1; before !== list.scrollTop; ) {
      before = list.scrollTop
      list.scrollTop += step
      const now = await nextFrame()
      frames.push(now - last)
      last = now
    }
    return frames
  }, step)

await page.goto(sandbox.origin)
await page.getByTestId('productPressed-0').waitFor()
// The browser goes on with its own start for a while.
await page.waitForTimeout(3000)
console.log(`At the top: ${await measureMemory()}`)
for (const [way, step] of [
  ['down', speed],
  ['back up', -speed],
] as const) {
  const frames = (await scroll(step)).toSorted((a, b) => a - b)
  const at = (share: number) =>
    `${(frames[Math.floor(share * (frames.length - 1))] ?? 0).toFixed(0)} ms`
  console.log(
    `${frames.length} frames ${way}: ${at(0.5)} in the middle, ${at(0.95)} for one in twenty, ${at(1)} at most`,
  )
  console.log(`There: ${await measureMemory()}`)
}
await browser.close()
await sandbox.close()
