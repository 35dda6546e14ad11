import type { Page } from '@playwright/test'
import chromium from '@sparticuz/chromium'
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test.use({
  launchOptions: {
    executablePath: await chromium.executablePath(),
    // A moving pattern stands in for the face.
    args: [
      ...chromium.args,
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
    ],
  },
})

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

test('somebody takes two selfies, compares them, and finds them again after a restart', async ({
  page,
}) => {
  await signInAsMaya(page)
  await openSelfies(page)
  await press(page, 'Get started')
  await page.getByRole('checkbox').click()
  await press(page, 'Continue')

  await press(page, 'Take your first selfie')
  await press(page, 'Got it')
  await takeSelfie(page, 'Before my holiday')
  await press(page, 'Take your second selfie')
  await takeSelfie(page, 'Back from the sea')

  await press(page, 'Compare two selfies')
  const selfies = page.getByRole('checkbox', { name: /[AP]M$/ })
  await selfies.first().click()
  await selfies.last().click()
  await press(page, 'Compare')
  await expect(page.getByText('Taken on the same day')).toBeVisible()
  await press(page, 'Go back')

  await page.reload()
  await openSelfies(page)
  await expect(page.getByText('2 selfies')).toBeVisible()
  await page
    .getByRole('button', { name: /[AP]M$/ })
    .first()
    .click()
  await expect(page.getByRole('textbox')).toHaveValue('Back from the sea')
})
