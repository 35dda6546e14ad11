import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test('a customer orders with a code, pays at their bank, and finds their cart empty', async ({
  page,
}) => {
  await signInAsMaya(page)
  await page.getByRole('button', { name: /^Cart/ }).click()
  const field = page.getByRole('searchbox')
  await field.fill('radiance')
  await field.press('Enter')
  await page.getByRole('button', { name: 'Radiance serum, 50 ml' }).click()
  await page.getByRole('button', { name: 'Checkout' }).click()

  await page.getByRole('button', { name: /^Shipping method/i }).click()
  await page.getByText(/^Express delivery/).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByTestId('review-shipping')).toContainText('$18.50')
  await page.getByRole('button', { name: 'Enter a promotional code' }).click()
  await page.getByRole('textbox', { name: 'Enter a promotional code' }).fill('GLOW10')
  await page.getByRole('button', { name: 'Apply' }).click()
  await expect(page.getByTestId('review-subtotal')).toContainText('$85.95')

  const place = page.getByRole('button', { name: 'Place my order' })
  await page.getByRole('textbox', { name: 'Security code' }).fill('001')
  await place.click()
  await expect(page.getByRole('alert')).toContainText('declined')
  // With this code the bank asks the owner of the card.
  await page.getByRole('textbox', { name: 'Security code' }).fill('003')
  await place.click()
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay now' }).click()
  await expect(page.getByText(/^Order number: \d+/)).toBeVisible()
  await page.getByRole('button', { name: 'Start a new order' }).click()
  await expect(page.getByText(/^Your cart is empty/)).toBeVisible()
})
