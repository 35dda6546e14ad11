/*
 * Drives the skin consultation from its start to the cart: consent, three answers, a photo, then a
 * recommended product. The configuration value and the phone's camera are set before `signInAs`,
 * because its first step opens the app.
 */
import { expect, test } from './pelto.ts'
import { signInAs } from './steps.ts'

test('a person answers, takes a photo, and finds a recommended product in their cart', async ({
  page,
  phone,
  sandbox,
}) => {
  // The profile consultation would take its place.
  const values = { ZEPHLIN_ME_SKIN_CONSULTATION: false }
  await sandbox.control('configuration', { map: 'Pelto', values })
  await phone({ skinCamera: { face: 'good', drawn: true } })
  // Where several visible buttons fit the name, the one latest in the document is pressed. A plain
  // string fits any part of a name, whatever its case, while `^` holds a pattern to the beginning.
  const press = (name: string | RegExp) =>
    page.getByRole('button', { name }).filter({ visible: true }).last().click()

  await signInAs(page, 'Theo Barros')
  await press(/^Skin consultation/)
  await press('Get started')
  await page.getByRole('checkbox', { name: /analyse my photo/ }).click()
  await press('Continue')

  await press(/^Begin/)
  await press('Continue')
  await page.getByRole('radio', { name: '26 to 35' }).click()
  await page.getByRole('radio', { name: 'Woman' }).click()
  await page.getByRole('textbox', { name: 'Years' }).fill('2')
  await press('Continue')

  await press('Next: your photo')
  await press('Continue')
  await press('Open the camera')
  await press('Use photo')
  // Looks inside the dialog, because `press` would take whichever visible Continue comes last on
  // the whole page.
  await page.getByRole('dialog').getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('50% of all sections done')).toBeVisible()

  await press('Close')
  await press(/^Recommended products/)
  await press('Add to cart')
  await expect(page.getByText('Added to your cart (1)')).toBeVisible()
  await press('Go to cart')
  await expect(page.getByText('One-time order (1)')).toBeVisible()
})
