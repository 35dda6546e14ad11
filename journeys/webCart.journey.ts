/*
 * Follows the number of items between the app's cart button and the shop's page in a frame: 2 set
 * through the sandbox, 3 after one more in the frame, none after the order. The toggle and the
 * cart are set before signing in, which opens the app.
 */
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test('without a checkout of its own, the app shows the cart as a page of the shop, which also takes the order', async ({
  page,
  sandbox,
}) => {
  await sandbox.control('toggles', { cx16_8118: false })
  await fetch(`${sandbox.origin}/control/carts/customer`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines: [{ sku: '01908001', quantity: 2 }] }),
  })
  await signInAsMaya(page)
  await page.getByRole('button', { name: 'Cart, 2' }).click()
  // A frame locator finds its frame anew at each use, so it still serves after the cart was left
  // and opened again.
  const cart = page.frameLocator('iframe')
  await cart.getByRole('button', { name: /^One more/ }).click()
  await expect(cart.getByText('3', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: 'Go back' }).click()
  await page.getByRole('button', { name: 'Cart, 3' }).click()
  await cart.getByRole('button', { name: 'Place my order' }).click()
  await expect(cart.getByText(/^Order number: \d+/)).toBeVisible()
  await page.getByRole('button', { name: 'Go back' }).click()
  // Without `exact`, a button named "Cart, 3" would fit as well.
  await expect(page.getByRole('button', { name: 'Cart', exact: true })).toBeVisible()
})
