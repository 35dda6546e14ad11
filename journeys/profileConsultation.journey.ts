/*
 * Follows a consultation that a visitor begins without an account and then takes along into one by
 * signing in. The answer given beforehand has to be there after the sign-in and a reload.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './pelto.ts'
import { lookAround } from './steps.ts'

const openConsultation = (page: Page) =>
  page.getByRole('button', { name: /^Skin consultation/ }).click()

async function agree(page: Page) {
  await page.getByRole('checkbox', { name: /analyse my photo/ }).click()
  // Other pages in the document may have a Continue button too; this takes the last of those that
  // can be seen.
  await page.getByRole('button', { name: 'Continue' }).filter({ visible: true }).last().click()
}

test('a visitor tries the consultation, sees their products, and signs in to keep it all', async ({
  page,
}) => {
  await lookAround(page)
  await openConsultation(page)
  await page.getByRole('button', { name: 'Continue' }).click()
  await agree(page)

  await page.getByRole('button', { name: /^Your skin/ }).click()
  await page.getByRole('button', { name: 'Begin' }).click()
  await page.getByText('It reacts quickly').click()
  // Without `exact`, longer texts that contain `dry` would match as well.
  await page.getByText('Dry', { exact: true }).click()
  await expect(page.getByText('Well done!')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()

  await page.getByRole('button', { name: /^Recommended products/ }).click()
  await expect(page.getByRole('button', { name: 'Add to cart' }).first()).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()

  await page.getByRole('button', { name: 'Go back' }).click()
  // The wait begins together with the press, since a popup that opens before the wait would be
  // missed.
  const [provider] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('link', { name: 'Sign in' }).click(),
  ])
  await provider.getByText('Theo Barros').click()
  // The reload below could cut short what still runs after the sign-in, so this waits for it to
  // finish.
  await expect(page.getByTestId('zephlinme-busy')).toBeHidden()
  await page.getByRole('button', { name: 'Go back' }).click()

  // As on another phone
  await page.reload()
  await openConsultation(page)
  // `Your skin`, answered before the sign-in, still counts.
  await expect(page.getByText('25% complete')).toBeVisible()
  await page.getByRole('button', { name: /^Your skin/ }).click()
  await page.getByRole('button', { name: 'Begin' }).click()
  await expect(page.getByRole('radio', { name: 'It reacts quickly' })).toBeChecked()
})
