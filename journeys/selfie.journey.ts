/*
 * Takes, compares, shares and deletes selfies with a simulated camera. Both tests sign in and pass
 * through `agreeToSelfies`, which opens the timeline and gives consent, before they use any
 * picture. The first test takes its pictures with the camera, so they share a day; the second has
 * `keepSelfies` provide older ones, so that there is a month to compare.
 */
import { stat } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import chromium from '@sparticuz/chromium'
import { keepSelfies } from '../testing/keepSelfies.ts'
import { browserArgs } from './browser.ts'
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

// The last flag accepts the browser's question about the camera, which no locator on the page
// could reach.
test.use({
  launchOptions: {
    executablePath: await chromium.executablePath(),
    // A moving pattern stands in for the face.
    args: [...browserArgs, '--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
})

/**
 * The exact name keeps `Compare` apart from `Compare two selfies`, and the filter passes over
 * buttons that are in the document but hidden. Playwright refuses the click if more than one is
 * left.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click()

async function takeSelfie(page: Page, caption: string) {
  await press(page, 'Take a photo')
  await press(page, 'Use photo')
  await page.getByRole('textbox').fill(caption)
  await press(page, 'Save selfie')
}

const openSelfies = async (page: Page) => {
  await page.getByRole('tab', { name: 'My Profile' }).click()
  await page.getByRole('button', { name: /^Selfie timeline/ }).click()
}

/** The pictures are named by their dates. */
const selfies = (page: Page, role: 'button' | 'checkbox') =>
  page.getByRole(role, { name: /[AP]M$/ })

async function agreeToSelfies(page: Page) {
  await openSelfies(page)
  await press(page, 'Get started')
  await page.getByRole('checkbox').click()
  await press(page, 'Continue')
}

/**
 * Needs at least two selfies: with one, first and last would be the same box, pressed twice.
 */
async function compareFirstWithLast(page: Page) {
  await press(page, 'Compare two selfies')
  await selfies(page, 'checkbox').first().click()
  await selfies(page, 'checkbox').last().click()
  await press(page, 'Compare')
}

test('somebody takes two selfies, compares them, and finds them again after a restart', async ({
  page,
}) => {
  await signInAsMaya(page)
  await agreeToSelfies(page)

  await press(page, 'Take your first selfie')
  await press(page, 'Got it')
  await takeSelfie(page, 'Before my holiday')
  await press(page, 'Take your second selfie')
  await takeSelfie(page, 'Back from the sea')

  await compareFirstWithLast(page)
  await expect(page.getByText('Taken on the same day')).toBeVisible()
  await press(page, 'Go back')

  await page.reload()
  await openSelfies(page)
  await expect(page.getByText('2 selfies')).toBeVisible()
  await selfies(page, 'button').first().click()
  // The later caption is on the first picture, so the newest comes first.
  await expect(page.getByRole('textbox')).toHaveValue('Back from the sea')
})

test('somebody shares what a month has changed, and deletes a selfie', async ({ page }) => {
  await signInAsMaya(page)
  // The numbers are ages in days, so the comparison has to show 30 - 1 = 29.
  await keepSelfies(page, [30, 1])
  await agreeToSelfies(page)
  await compareFirstWithLast(page)
  await expect(page.getByText('Days between them: 29')).toBeVisible()

  // The divider follows the finger.
  const divider = page.getByTestId('s-t-photo-compare-handle')
  const place = async () => (await divider.boundingBox())?.x ?? 0
  const before = await place()
  await divider.hover()
  await page.mouse.down()
  await page.mouse.move(before + 100, 400, { steps: 5 })
  // `hover` grips the middle of the handle, while `place` gives its left edge. A handle 40 pixels
  // wide would thus move by 80, not 100, which is why more than 50 is enough.
  await expect.poll(place).toBeGreaterThan(before + 50)
  await page.mouse.up()

  await press(page, 'Share')
  const consent = page.getByRole('dialog', { name: 'Before you share' })
  await consent.getByRole('checkbox').click()
  // Listens before the press, or a quick download could be missed.
  const saved = page.waitForEvent('download')
  await consent.getByRole('button', { name: 'Share' }).click()
  const picture = await (await saved).path()
  // Rules out a file that is empty or nearly so.
  expect((await stat(picture)).size).toBeGreaterThan(10_000)

  await press(page, 'Go back')
  await selfies(page, 'button').first().click()
  await press(page, 'Delete')
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click()
  await expect(page.getByText('1 selfie', { exact: true })).toBeVisible()
})
