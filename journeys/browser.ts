import type { Page } from '@playwright/test'
import chromium from '@sparticuz/chromium'

const forGl = /^--(ignore-gpu|in-process-gpu|use-gl|use-angle|enable-unsafe-swiftshader)/

/** How the journeys start the browser. Nothing here needs GL, and its emulation slows every page. */
export const browserArgs = [...chromium.args.filter(it => !forGl.test(it)), '--disable-gpu']

/** Gives the phone a notch and a home bar, which pages have to keep free. */
export async function addNotch(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  const insets = { top: 59, bottom: 34, left: 0, right: 0 }
  await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets })
}
