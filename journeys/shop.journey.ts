/*
 * Goes through the shop by scrolling, searching and filtering, and enters it once by way of a
 * promotion. The number 396 stands on the page when nothing narrows the products down, so both
 * tests take it as the sign of the whole shop.
 */
import { addNotch } from './browser.ts'
import { expect, test } from './pelto.ts'
import { lookAround } from './steps.ts'

test('a visitor scrolls on and on, searches by a suggestion and narrows the results down', async ({
  page,
  sandbox,
}) => {
  await lookAround(page)
  await page.getByRole('tab', { name: 'Products' }).click()
  await expect(page.getByText('396', { exact: true })).toBeVisible()

  // The first page has 20 products.
  await page.getByText('Glisane facial device').hover()
  // Matches 60 to 99 and any three digits, which lie well beyond the first page.
  const later = page.getByTestId(/^productPressed-([6-9]\d|\d{3})$/)
  // Scrolls again in each round, since one long scroll would stop at the end of what has been
  // loaded so far.
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    await expect(later.first()).toBeVisible({ timeout: 100 })
  }).toPass()

  // The field comes back with the first movement up.
  await page.mouse.wheel(0, -400)
  await page.getByRole('searchbox').pressSequentially('seru')
  await page.getByRole('button', { name: 'serum', exact: true }).click()
  const results = page.getByTestId('search-result-info')
  await expect(results).toHaveText('12 found for "serum"')

  const filter = page.getByRole('button', { name: 'Filter' })
  const top = async () => (await filter.boundingBox())?.y ?? 0
  const before = await top()
  // The notch arrives while the page is open, and the page has to make room: a button at 100 must
  // come to 159 or lower.
  await addNotch(page)
  // A press would miss it while it moves down.
  await expect.poll(top).toBeGreaterThanOrEqual(before + 59)
  await filter.click()
  const close = page.getByRole('dialog').getByRole('button', { name: 'Close' })
  await expect.poll(async () => (await close.boundingBox())?.y).toBeGreaterThanOrEqual(59)
  await page.getByRole('checkbox', { name: 'Levanta (4)' }).click()
  await page.getByRole('radio', { name: 'Price High to Low' }).click()
  await page.getByRole('button', { name: 'View results' }).click()
  // The same 4 that the label of the filter promised.
  await expect(results).toHaveText('4 found for "serum"')

  await page.getByText('Cancel').click()
  await expect(page.getByText('396', { exact: true })).toBeVisible()
  // Finds a failed search even if a later one has covered it up on the page.
  expect((await sandbox.requests('/search')).every(({ status }) => status === 200)).toBe(true)
})

test('a promotion on the home page leads to its products, and on into the shop', async ({
  page,
}) => {
  await lookAround(page)
  await page.getByText('See the set').click()
  await expect(page.getByText('3 products')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Radiance duo' })).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).click()
  await expect(page.getByText('396', { exact: true })).toBeVisible()
})
