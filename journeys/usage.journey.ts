/*
 * Checks that a session started on the device itself reaches the usage page. Today's entry is read
 * twice: before the session, to show that it has no uses yet, and after it. In between, the
 * journey waits for a log marked as sent, or it could open the usage page too early.
 */
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test('a person finds a session that their device ran without the app among the last 30 days', async ({
  page,
}) => {
  await signInAsMaya(page)
  await page.goto('/device-bench')
  await page.getByText('Find body devices').click()
  await page.getByRole('button', { name: 'Connect', exact: true }).first().click()
  await expect(page.getByText('Connected', { exact: true })).toBeVisible()

  await page.goto('/')
  await page.getByRole('tab', { name: 'Devices' }).click()
  await page.getByTestId('glisane-card-0').click()
  await page.getByRole('checkbox', { name: /I have read the safety advice/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  const usage = page.getByRole('button', { name: 'Usage and awards' })
  // The Swedish locale writes a date as year, month and day, so 5 March 2024 gives
  // `usage-day-2024-03-05`. The day is that of the test process's own time zone.
  const today = page.getByTestId(`usage-day-${new Date().toLocaleDateString('sv')}`)
  await usage.click()
  await expect(page.getByText('Active days')).toBeVisible()
  await expect(today).not.toHaveAccessibleName(/Uses/)
  await page.getByRole('button', { name: 'Go back' }).click()

  await expect(page.getByTestId('device-overview-info')).toContainText('Connected')
  await page.evaluate(() => bench.speed(20))
  // These 60 seconds are the "1 minute" that the list of sessions and the session's own page show
  // below.
  await page.evaluate(() => bench.devices.find('QVBodrix').press({ seconds: 60 }))
  // The device tells the service of it by itself.
  await page.waitForFunction(() => bench.devices.find('QVBodrix').state?.logs.some(it => it.sent))

  await usage.click()
  await expect(today).toHaveAccessibleName(/Uses: 1/)
  await today.click()
  await page
    .getByRole('button', { name: 'Sessions without a routine 1 session | 1 minute' })
    .click()
  await expect(page.getByText('1 minute | 0 movement alerts')).toBeVisible()
})
