import { expect, type Locator, type Page } from '@playwright/test'
import type { Sandbox } from './pelto.ts'

/** From the first start to the welcome page, with the market that the phone suggests. */
export async function reachWelcome(page: Page) {
  await page.goto('/')
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByText('Skip').click()
}

/** Opens the identity provider's page by a press on "Sign in". */
export async function openSignIn(page: Page) {
  const [provider] = await Promise.all([
    page.waitForEvent('popup', { timeout: 10_000 }),
    page.getByText('Sign in', { exact: true }).filter({ visible: true }).click(),
  ])
  return provider
}

/** Accepts the terms that the app asks for on a first visit to its home page. */
export async function acceptTerms(page: Page) {
  await page.getByRole('checkbox', { name: /I accept the/ }).click()
  await page.getByRole('checkbox', { name: /I have read the/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('Before you begin')).toBeHidden()
  // At first the page below takes no press, and Playwright scrolls about to reach what it wants.
  await page.getByRole('tab').first().click({ trial: true })
}

/** From the first start to the home page, without an account. */
export async function lookAround(page: Page) {
  await reachWelcome(page)
  await page.getByText('Look around first').click()
  await acceptTerms(page)
}

/** From the first start to the home page. */
export async function signInAs(page: Page, name: string) {
  await reachWelcome(page)
  const provider = await openSignIn(page)
  await provider.getByText(name).click()
  await acceptTerms(page)
}

export const signInAsMaya = (page: Page) => signInAs(page, 'Maya Lindqvist')

export const openAccount = (page: Page) => page.getByTestId('pelto-header-account-btn').click()

/** Opens the cart, and finds the product with the search in it. */
export async function putSerumIntoCart(page: Page) {
  await page.getByRole('button', { name: /^Cart/ }).click()
  const field = page.getByRole('searchbox')
  await field.fill('radiance')
  await field.press('Enter')
  await page.getByRole('button', { name: 'Radiance serum, 50 ml' }).click()
}

/** Takes hold of something with the mouse, moves it to a point of the page and lets go. */
export async function drag(held: Locator, to: { x: number; y: number }) {
  const { mouse } = held.page()
  await held.hover()
  await mouse.down()
  await mouse.move(to.x, to.y, { steps: 5 })
  await mouse.up()
}

/** Whether a session earns an award depends on the day and the hour. */
export const earnNothing = (sandbox: Sandbox) =>
  sandbox.control('faults', {
    path: '/connected-devices/api/v1/corvessa-just-achieved-award',
    body: { code: 'qv006', message: 'None' },
  })
