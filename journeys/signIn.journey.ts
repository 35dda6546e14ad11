/*
 * Checks whose account the app opens after a cancelled sign-in, a restart, a session ended
 * elsewhere, a change of person and a failed Face ID. `openSignIn` gives the provider's window,
 * where a press on a name chooses the account; the greeting on the home page then tells who is
 * signed in.
 */
import { expect, test } from './pelto.ts'
import { acceptTerms, openAccount, openSignIn, reachWelcome, signInAsMaya } from './steps.ts'

test('somebody thinks twice about signing in, then does, and is known after a restart', async ({
  page,
}) => {
  await reachWelcome(page)
  const first = await openSignIn(page)
  // Waits for the close from the moment of the press, as the window may be gone before a later
  // wait begins.
  await Promise.all([first.waitForEvent('close'), first.getByText('Cancel').click()])
  // The app takes no press until it has noticed that the first window is gone.
  await expect(async () => {
    const second = await openSignIn(page)
    await second.getByText('Maya Lindqvist').click()
  }).toPass()
  await expect(page.getByText('Welcome back, Maya')).toBeVisible()

  await page.reload()
  await expect(page.getByText('Welcome back, Maya')).toBeVisible()
})

test('terms are agreed to once, and the account remembers it', async ({ page, sandbox }) => {
  await reachWelcome(page)
  const provider = await openSignIn(page)
  await provider.getByText('Theo Barros').click()
  await acceptTerms(page)
  // The reload must not come before the consent has been sent, or the account would have nothing
  // to remember.
  await expect
    .poll(async () => (await sandbox.requests('/cloud/privacy-center-api')).map(r => r.method))
    .toContain('POST')

  await page.reload()
  // The greeting comes first, because a check that something is hidden passes at once on a page
  // that is still empty.
  await expect(page.getByText('Welcome back, Theo')).toBeVisible()
  await expect(page.getByText('Before you begin')).toBeHidden()
})

test('whoever comes after a session that the provider has ended is asked who they are', async ({
  page,
  sandbox,
}) => {
  await signInAsMaya(page)
  await sandbox.control('identity', { endSessionOf: 'customer' })
  await page.reload()
  const provider = await openSignIn(page)
  await provider.getByText('Theo Barros').click()
  await expect(page.getByText('Welcome back, Theo')).toBeVisible()
})

test('whoever takes over the phone signs in while the last session is still being ended', async ({
  page,
  sandbox,
}) => {
  await signInAsMaya(page)
  await openAccount(page)
  // Holds back the end of the session once, so that the next sign-in falls into that time.
  await sandbox.control('faults', { path: '/identity/session/end', delay: 20_000, times: 1 })
  await page.getByText('Sign out').click()
  // The frame shows that signing out has begun.
  await expect(page.locator('iframe[name=pelto-identity]')).toBeAttached()
  await page.getByRole('button', { name: 'Go back' }).click()
  await page.getByRole('tab', { name: 'My Profile' }).click()
  const provider = await openSignIn(page)
  await provider.getByText('Theo Barros').click()
  await page.getByRole('tab', { name: 'Home' }).click()
  await expect(page.getByText('Welcome back, Theo')).toBeVisible()
})

test('a link and a push lead into an account only once its owner has shown their face', async ({
  page,
}) => {
  await signInAsMaya(page)
  await openAccount(page)
  await page.getByRole('button', { name: 'Account information' }).click()
  await page.getByRole('switch', { name: /Face ID/ }).click()

  await page.evaluate(() => bench.biometrics({ next: 'fail' }))
  const link =
    'https://pelto.example/?navReference=TabNavEntry&paramsRoute={}&country=US&language=en'
  // Encoded, the `?` and `&` of the link stay part of it and do not become parameters of the outer
  // address.
  await page.goto(`/?link=${encodeURIComponent(link)}`)
  await expect(page.getByText(/couldn’t confirm that it’s you/)).toBeVisible()
  await page.evaluate(() => {
    // This push comes while the app is still locked. Its target has to wait: Devices may open only
    // after the Face ID check that succeeds.
    bench.tapPush({ extras: { url: 'pelto://devices' } })
    bench.biometrics({ next: 'success' })
  })
  await page.getByRole('button', { name: 'Sign in with Face ID' }).click()
  await expect(page.getByRole('tab', { name: 'Devices' })).toHaveAttribute('aria-selected', 'true')
})
