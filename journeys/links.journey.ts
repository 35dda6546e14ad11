import { expect, test } from './pelto.ts'
import { drag, lookAround, openAccount } from './steps.ts'

test('a visitor taps a push and a link; one that needs an account leads to My Profile', async ({
  page,
}) => {
  await lookAround(page)

  await page.evaluate(() =>
    bench.push({ title: 'Back in stock', extras: { '^d': 'pelto://product/01110601' } }),
  )
  await page.getByText('Back in stock').click()
  await expect(page.getByRole('heading', { name: 'Radiance serum' })).toBeVisible()
  await page.getByRole('button', { name: 'Quantity: 2' }).click()

  // Another product opens over this one, which stays as it was.
  await page.evaluate(() => bench.tapPush({ extras: { url: 'pelto://product/set-radiance-duo' } }))
  await expect(page.getByRole('heading', { name: 'Radiance duo' })).toBeVisible()
  await page.getByRole('button', { name: 'Go back' }).click()
  // The price for two is still on the button, so the first product kept its quantity beneath the
  // second.
  await expect(page.getByRole('button', { name: 'Add to cart $124.00' })).toBeVisible()

  await page.getByRole('button', { name: 'Go back' }).click()
  await page.evaluate(() => bench.tapPush({ extras: { url: 'pelto://selfieTimeline' } }))
  await expect(page.getByTestId(/my-profile/).first()).toBeVisible()
})

test('a push over the account page stays when it is pulled down, and goes when it is pushed up', async ({
  page,
}) => {
  await lookAround(page)
  await openAccount(page)

  const banner = page.getByText('Your consultation is ready')
  // Sends a new push each time, then drags its banner to y 30 plus `distance`: -30 gives 0, and 90
  // gives 120.
  const pushAndDrag = async (distance: number) => {
    await page.evaluate(() =>
      bench.push({ title: 'Your consultation is ready', extras: { '^d': 'pelto://myProfile' } }),
    )
    await drag(banner, { x: 150, y: 30 + distance })
  }
  // The banner never goes by itself here, however slow the machine is.
  await page.evaluate(() => {
    // Takes the browser's own function first, or `later` would call itself. Only delays of exactly
    // 5000 ms become 1e9 ms, about eleven and a half days. A timer that already runs keeps its
    // delay, so this precedes the first push.
    const { setTimeout } = window
    const later = (run: () => void, ms?: number) => setTimeout(run, ms === 5000 ? 1e9 : ms)
    Object.assign(window, { setTimeout: later })
  })
  await pushAndDrag(-30)
  await expect(banner).toBeHidden()
  await pushAndDrag(90)
  await banner.click()
  await expect(page.getByRole('tab', { name: 'My Profile' })).toHaveAttribute(
    'aria-selected',
    'true',
  )
})
