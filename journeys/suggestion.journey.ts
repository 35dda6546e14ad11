/*
 * Runs a treatment on the device bench, then puts two products into the cart: one from its own
 * page, the other with a button on the page gone back to. The end relies on both, since the cart
 * has to count two items and name each product.
 */
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test('after a treatment a person finds a product, looks at it, and has it in the cart', async ({
  page,
  sandbox,
}) => {
  await sandbox.control('faults', {
    path: '/connected-devices/api/v1/just-achieved-award',
    body: { code: 'qv006', message: 'None' },
  })
  await signInAsMaya(page)
  await page.goto('/device-bench')
  await page.getByText('Find facial devices').click()
  await page.getByRole('button', { name: 'Connect', exact: true }).first().click()
  await page.getByRole('button', { name: 'Operations' }).click()
  // Comes before Run, so that the speed holds from the start of the session and the heading below
  // appears within the time that the check waits.
  await page.evaluate(() => bench.speed(60))
  await page.getByRole('button', { name: 'Run', exact: true }).click()
  await expect(page.getByRole('heading', { name: 'Treatment complete' })).toBeVisible()

  await page.getByRole('button', { name: 'Radiance serum' }).click()
  await page.getByRole('radio', { name: '50 ml' }).click()
  await page.getByRole('button', { name: /^Add to cart/ }).click()
  await expect(page.getByText('Added to your cart (1)')).toBeVisible()
  await page.getByRole('button', { name: 'Go back' }).click()

  // The name also fits longer ones, so several buttons may match and the first is taken. The cart
  // goes from 1 item to 2 here.
  await page.getByRole('button', { name: 'Add to cart' }).first().click()
  await expect(page.getByText('You have 2 items in your cart.')).toBeVisible()
  await page.getByRole('button', { name: 'View cart' }).click()
  // Playwright refuses a check on a locator that matches several elements, hence `first`.
  await expect(page.getByRole('button', { name: /^Radiance serum, 50 ml/ }).first()).toBeVisible()
  await expect(page.getByRole('button', { name: /^Glisane treatment gel/ }).first()).toBeVisible()
})
