/*
 * Covers the home page: the tabs a market gets, the request to sign in, recovery from failed
 * content, the promotions and the pull for news. Each test has a sandbox of its own, so what one
 * test changes there does not reach the next. Within a test, `sandbox.control` comes before the
 * step that makes the app ask the services.
 */
import { expect, test } from './pelto.ts'
import { drag, lookAround } from './steps.ts'

test('the tabs follow the market and its features, and a link to a hidden one leads home', async ({
  page,
  phone,
  sandbox,
}) => {
  await sandbox.control('toggles', { cx11_6802: false, cx11_6834: false })
  // `phone` only registers a script for the next page load, so it has to come before `lookAround`.
  await phone({ phone: { locale: 'en-ID' } })
  await lookAround(page)
  await expect(page.getByRole('tab')).toHaveText(['Home', 'My Profile'])

  await page.getByRole('tab', { name: 'My Profile' }).click()
  // Starts from My Profile, because on Home the checks below would pass even if the push did
  // nothing.
  await page.evaluate(() => bench.tapPush({ extras: { url: 'pelto://devices' } }))
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByText('Your progress', { exact: true })).toBeVisible()
})

test('a visitor is asked to sign in, and then gets to what they had chosen', async ({ page }) => {
  await lookAround(page)
  await page.getByText('Take your first selfie').click()
  // The second click may come while the dialog is closing; it must still end up hidden, and open
  // again afterwards.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).dblclick()
  await expect(page.getByRole('dialog')).toBeHidden()
  await page.getByText('Take your first selfie').click()
  const providerOpens = page.waitForEvent('popup')
  await page.getByText('I already have an account').click()
  await (await providerOpens).getByText('Maya Lindqvist').click()
  await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible()

  await page.getByRole('tab', { name: 'Home' }).click()
  await expect(page.getByText('Welcome back, Maya')).toBeVisible()
  await expect(page.getByText('Go on with your consultation')).toBeVisible()
})

test('the first page comes back once its content does', async ({ page, sandbox }) => {
  await sandbox.control('faults', { path: '/cms', contains: 'all_home_page_v2', status: 503 })
  await lookAround(page)
  await expect(page.getByText('Something went wrong')).toBeVisible()
  // `null` makes `control` send a DELETE, which lifts the fault; otherwise Refresh would meet the
  // same 503.
  await sandbox.control('faults', null)
  await page.getByRole('button', { name: 'Refresh' }).click()
  await expect(page.getByText('Your progress', { exact: true })).toBeVisible()
})

test('a drag turns the promotions without pressing them, and a press opens the one in view', async ({
  page,
}) => {
  await lookAround(page)
  // Begins on text that opens the promotion when pressed, so a drag taken for a press would leave
  // this page.
  await drag(page.getByText('See the set'), { x: 0, y: 190 })
  await expect(page.getByTestId('promotion-carousel-pagination-1')).toBeVisible()
  await page.getByText('Discover it').click()
  await expect(page.getByText('Glisane starter set')).toBeVisible()
})

test('a pull from the top brings what is new', async ({ page, sandbox }) => {
  await lookAround(page)
  const entry = { profile: { main_title: 'Your first week' } }
  await sandbox.control('content', { type: 'all_home_page_v2', entry })
  await drag(page.getByText('Your progress', { exact: true }), { x: 40, y: 800 })
  await expect(page.getByText('Your first week')).toBeVisible()
})
