import { expect, test } from './pelto.ts'
import { acceptTerms, reachWelcome } from './steps.ts'

test('a visitor taps a push and a link; one that needs an account leads to My Profile', async ({
  page,
}) => {
  await reachWelcome(page)
  await page.getByText('Look around first').click()
  await acceptTerms(page)

  await page.evaluate(() =>
    bench.push({ title: 'Back in stock', extras: { '^d': 'pelto://product/01001234' } }),
  )
  await page.getByText('Back in stock').click()
  await expect(page.getByText('“Product Detail”')).toBeVisible()

  await page.getByRole('button').first().click()
  await page.evaluate(() => bench.tapPush({ extras: { url: 'pelto://selfieTimeline' } }))
  await expect(page.getByTestId(/my-profile/).first()).toBeVisible()
})
