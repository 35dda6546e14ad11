/*
 * Walks one person through sign-up: a 503 set for `/shop` makes the first try fail, the fault is
 * lifted, and a refresh brings the form, whose first name then shows in the greeting.
 */
import { expect, test } from './pelto.ts'
import { reachWelcome } from './steps.ts'

test('somebody signs up once the page for it is back, and is signed in', async ({
  page,
  sandbox,
}) => {
  await reachWelcome(page)
  await sandbox.control('faults', { path: '/shop', status: 503 })
  await page.getByText('Create an account').click()
  await expect(page.getByText('Something went wrong')).toBeVisible()
  // The fault has to go before Refresh is pressed, or the page would meet the same 503.
  await sandbox.control('faults', null)
  await page.getByRole('button', { name: 'Refresh' }).click()

  const form = page.frameLocator('iframe')
  await form.getByLabel('First name').fill('Noor')
  await form.getByLabel('Last name').fill('Haddad')
  await form.getByLabel('E-mail address').fill('noor@example.com')
  await form.getByRole('button', { name: 'Create account' }).click()
  await expect(page.getByText(/Welcome back, Noor/)).toBeVisible()
})
