/*
 * Walks through the account pages in a real browser: consent, changing persons, the address, the
 * language and the way back. Most journeys sign in through signInAs, act, and then reload or move
 * on to see what lasted. The sandbox stands in for the services, and lets a journey make them fail
 * or look up which requests arrived.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './pelto.ts'
import { acceptTerms, lookAround, openAccount, openSignIn, reachWelcome } from './steps.ts'

/**
 * Picks the account by its name on the provider's page and ends on the account page, where the
 * journeys go on. The terms come up after the sign-in, so they are accepted before the account can
 * open.
 */
async function signInAs(page: Page, name: string) {
  const provider = await openSignIn(page)
  await provider.getByText(name).click()
  await acceptTerms(page)
  await openAccount(page)
}

test('a consent that was given and withdrawn stays withdrawn after a restart', async ({ page }) => {
  await reachWelcome(page)
  await signInAs(page, 'Theo Barros')
  // Saves one choice and restarts the app. It waits for the confirmation first, since a reload
  // could cut off the request that saves. It ends on the account page, so it can be called again.
  const choose = async (choice: string) => {
    await page.getByText('Manage my data').click()
    await page.getByRole('radio', { name: choice }).click()
    await page.getByRole('button', { name: 'Save my choices' }).click()
    await expect(page.getByText('Your choices are saved.')).toBeVisible()
    await page.reload()
    await openAccount(page)
  }
  // Consent is given first, so that the refusal has something to overturn and cannot pass as a
  // mere default.
  await choose('Yes, write to me')
  await choose('No, thank you')
  await page.getByText('Manage my data').click()
  await expect(page.getByRole('radio', { name: 'No, thank you' })).toBeChecked()
})

test('whoever signs in after a sign-out that the provider refused sees nothing of the first', async ({
  page,
  sandbox,
}) => {
  await reachWelcome(page)
  await signInAs(page, 'Élodie Tremblay')
  await expect(page.getByText('Account number: CA02003300')).toBeVisible()
  const provider = { path: '/identity/.well-known', status: 503 }
  // The provider fails only during the sign-out. The app still has to reach its welcome page, and
  // the fault is lifted before the next person needs the provider.
  await sandbox.control('faults', provider)
  await page.getByText('Sign out').click()
  await expect(page.getByText('Welcome to Pelto')).toBeVisible()
  await sandbox.control('faults', null)

  await signInAs(page, 'Theo Barros')
  await expect(page.getByText('Account number: US01004712')).toBeVisible()
  // toBeHidden also holds while a page is still empty, so the second account number has to be seen
  // first.
  await expect(page.getByText('Élodie')).toBeHidden()
})

test('a changed address is there after a restart', async ({ page, sandbox }) => {
  await reachWelcome(page)
  await signInAs(page, 'Theo Barros')
  await page.getByText('Account information').click()
  await page.getByTestId('show-address-edit-btn').click()
  await page.getByLabel('Address Line 1').fill('12 Barton Springs Road')
  await page.getByLabel('City').fill('Austin')
  // The same button opens the form and saves it.
  await page.getByTestId('show-address-edit-btn').click()
  // Waits until the service has received the change; an earlier reload could break the request off
  // and lose the address.
  await expect
    .poll(async () => (await sandbox.requests('/site/customer')).map(({ method }) => method))
    .toContain('PUT')

  await page.reload()
  await openAccount(page)
  await page.getByText('Account information').click()
  await expect(page.getByText('12 Barton Springs Road')).toBeVisible()
  await expect(page.getByText('Austin')).toBeVisible()
})

test('a language that arrives late leaves a half-typed address alone', async ({ page }) => {
  await reachWelcome(page)
  await signInAs(page, 'Theo Barros')
  await page.getByText('Country and language').click()
  await page.getByRole('combobox', { name: 'Language' }).click()
  await page.getByRole('radio', { name: 'Español' }).click()
  // The shared strings are held back until letCome is called, while other requests to the CMS go
  // straight on. The route has to be in place before Save, which brings on the new language.
  const { promise: isTyped, resolve: letCome } = Promise.withResolvers<void>()
  await page.route('**/cms/**', async route => {
    if (route.request().postData()?.includes('all_shared_strings')) await isTyped
    await route.continue()
  })
  await page.getByRole('button', { name: 'Save' }).click()
  await page.keyboard.press('Escape')
  await page.getByText('Datos de la cuenta').click()
  await page.getByTestId('show-address-edit-btn').click()
  // The form still has its English label here, as the Spanish strings are being held.
  await page.getByLabel('Address Line 1').fill('12 Barton Springs Road')
  letCome()

  // The Spanish label shows that the strings have arrived; only then does the unchanged value
  // prove anything.
  const line = page.getByLabel('Dirección (línea 1)')
  await expect(line).toHaveValue('12 Barton Springs Road')
  await page.getByTestId('show-address-edit-btn').click()
  await expect(line).toBeHidden()
  await expect(page.getByText('12 Barton Springs Road')).toBeVisible()
  await page.getByRole('button', { name: 'Volver' }).click()
  await expect(page.getByText('Condiciones de uso')).toBeVisible()
})

test('a double press on the arrow goes back one page', async ({ page }) => {
  await lookAround(page)
  await openAccount(page)
  await page.getByText('Country and language').click()
  // The second click must not count as another step back: the account page has to show, not Home.
  // A single press then leads on to Home.
  await page.getByRole('button', { name: 'Go back' }).dblclick()
  await expect(page.getByText('Help and contact')).toBeVisible()
  await page.getByRole('button', { name: 'Go back' }).click()
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible()
})
