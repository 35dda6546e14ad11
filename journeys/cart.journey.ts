/*
 * Follows a cart from a visitor into the account they sign in to, and then checks that a failed
 * change leaves the amount as it was.
 */
import { expect, test } from './pelto.ts'
import { lookAround, openSignIn } from './steps.ts'

test('a visitor fills the cart, signs in on the way on, and has it in their account', async ({
  page,
  sandbox,
}) => {
  await lookAround(page)
  // The name grows from Cart to "Cart, 2", so only its beginning is matched.
  const cart = page.getByRole('button', { name: /^Cart/ })
  await cart.click()
  const field = page.getByRole('searchbox')
  await field.fill('radiance')
  await field.press('Enter')
  await page.getByRole('button', { name: 'Radiance serum, 50 ml' }).click()
  await page.getByRole('button', { name: 'Radiance serum, 50 ml: 2' }).click()
  await expect(page.getByText('$191.00').first()).toBeVisible()
  await page.getByRole('button', { name: 'Checkout' }).click()

  await (await openSignIn(page)).getByText('Maya Lindqvist').click()
  await expect(page.getByRole('button', { name: 'Cart, 2' })).toBeVisible()
  // Set once the cart has arrived in the account, so that the single failure meets the change from
  // 2 to 3. The field has to show 2 again.
  await sandbox.control('faults', { path: '/cloud/cart/v3/update', status: 503, times: 1 })
  await cart.click()
  await page.getByRole('button', { name: 'Radiance serum, 50 ml: 3' }).click()
  await expect(page.getByRole('alert')).toContainText('We couldn’t add this to your cart')
  await expect(page.getByRole('textbox', { name: 'Radiance serum, 50 ml' })).toHaveValue('2')
})
