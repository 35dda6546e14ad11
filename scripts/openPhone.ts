// Opens the built app in a browser at phone size, for a script that looks at screens:
//   import { openPhone } from '.../scripts/openPhone.ts'
//   const phone = await openPhone({ width: 320, notch: true, locale: 'DE-de', person: 'customer' })
//   await phone.page.getByRole('tab').nth(1).click()
//   await phone.look('/tmp/products.png')
//   await phone.close()
// Run it on the project's Node.
import { chromium as playwright } from '@playwright/test'
import chromium from '@sparticuz/chromium'
import { addNotch, browserArgs } from '../journeys/browser.ts'
import { startSandbox } from '../sandbox/server.ts'

type Options = {
  /** The folder of the browser build */
  app?: string
  width?: number
  height?: number
  /** Insets of 59 at the top and 34 at the bottom */
  notch?: boolean
  /** Market and language, as in "DE-de" */
  locale?: string
  /** Who signs in; a visitor without it */
  person?: string
  /** Stops on the first page of a new phone */
  firstStart?: boolean
  /** What `bench` would set before the app first runs */
  bench?: object
}

export async function openPhone({
  app = 'build/web',
  width = 390,
  height = 844,
  notch = false,
  locale = 'US-en',
  person,
  firstStart = false,
  bench = {},
}: Options = {}) {
  const sandbox = await startSandbox({ port: 0, app })
  const browser = await playwright.launch({
    executablePath: await chromium.executablePath(),
    args: browserArgs,
  })
  const context = await browser.newContext({ viewport: { width, height } })
  const page = await context.newPage()
  if (notch) await addNotch(page)
  const [country, ...language] = locale.split('-')
  await page.addInitScript(
    ([setup, market]) => {
      if (localStorage.getItem('bench') !== null) return
      localStorage.setItem('bench', setup ?? '')
      localStorage.setItem('qv-app-locale', market ?? '')
    },
    [JSON.stringify(bench), JSON.stringify({ country, language: language.join('-') })],
  )
  const press = (id: string) => page.getByTestId(id).click()

  await page.goto(sandbox.origin)
  if (!firstStart) {
    await press('market-selection-form-submit')
    await press('carousel-skip')
    if (person) {
      const provider = page.waitForEvent('popup')
      await press('pre-sign-in-btn')
      await (await provider).locator(`button[value="${person}"]`).click()
    } else await press('pre-sign-in-skip-btn')
    const terms = page.getByTestId('pelto-agreement-modal-continue-btn')
    await terms.waitFor({ timeout: 15_000 }).catch(() => {})
    if (await terms.isVisible()) {
      await press('agreement-condition-check-0')
      await press('agreement-condition-check-1')
      await terms.click()
      await terms.waitFor({ state: 'hidden' })
    }
  }

  return {
    page,
    origin: sandbox.origin,
    /** Steers the services, as described in sandbox/README.md. */
    control: (path: string, body?: unknown) =>
      fetch(`${sandbox.origin}/control/${path}`, {
        method: body === undefined ? 'DELETE' : 'POST',
        headers: { 'content-type': 'application/json' },
        ...(body !== undefined && { body: JSON.stringify(body) }),
      }),
    /** Saves a picture of what is in view. */
    look: (file: string) => page.screenshot({ path: file }),
    async close() {
      await browser.close()
      await sandbox.close()
    },
  }
}
