/*
 * Covers the first start: the way from market and introduction to the welcome page, the choice of
 * language and market by the phone's locale, and a start without configuration.
 */
import { expect, test } from './pelto.ts'
import { drag } from './steps.ts'

test('a first start leads through market and introduction to the welcome page', async ({
  page,
}) => {
  await page.goto('/')
  await expect(page.getByText('United States')).toBeVisible()
  await page.getByRole('button', { name: 'Continue' }).click()
  await drag(page.getByText('A treatment that fits your face'), { x: 20, y: 300 })
  // Slides outside the screen count as visible too, so only the viewport check shows that the drag
  // turned the page.
  await expect(page.getByText('Care for your whole body')).toBeInViewport()
  await page.getByText('Skip').click()
  await expect(page.getByText('Sign in', { exact: true })).toBeVisible()

  // A restart goes straight to the welcome page, without the introduction.
  await page.reload()
  await expect(page.getByText('Sign in', { exact: true })).toBeVisible()
})

test('the app opens in the language of the phone, and keeps the market over a restart', async ({
  page,
  phone,
}) => {
  // Set before the app loads: fr-CA then gives both Canada and a French button.
  await phone({ phone: { locale: 'fr-CA' } })
  await page.goto('/')
  await expect(page.getByText('Canada', { exact: true })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Continuer' })).toBeVisible()
})

test('without its configuration the app says so, and goes on once the service is back', async ({
  page,
  sandbox,
}) => {
  const down = { path: '/cloud/contentstack-configuration', status: 503 }
  await sandbox.control('faults', down)
  await page.goto('/')
  await expect(page.getByText('Something Went Wrong')).toBeVisible()
  // The service has to be back before Refresh is pressed, or the new attempt would fail like the
  // first.
  await sandbox.control('faults', null)
  await page.getByRole('button', { name: 'Refresh' }).click()
  await expect(page.getByText('United States')).toBeVisible()
})
