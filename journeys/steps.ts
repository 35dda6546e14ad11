import type { Page } from '@playwright/test'

/** From the first start to the welcome page, with the market that the phone suggests. */
export async function reachWelcome(page: Page) {
  await page.goto('/')
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByText('Skip').click()
}

/** Opens the identity provider's page by a press on "Sign in". */
export async function openSignIn(page: Page) {
  const [provider] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByText('Sign in', { exact: true }).click(),
  ])
  return provider
}

/** Accepts the terms that the app asks for on a first visit to its home page. */
export async function acceptTerms(page: Page) {
  await page.getByRole('checkbox', { name: /I accept the/ }).click()
  await page.getByRole('checkbox', { name: /I have read the/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
}
