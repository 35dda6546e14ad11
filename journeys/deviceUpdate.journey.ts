/*
 * Takes a device through a firmware update that first fails while writing and then succeeds. The
 * device bench sets up the failure and the pace, while the app's own pages run the update.
 */
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test('a person gives their device its new firmware, at the second attempt', async ({ page }) => {
  await signInAsMaya(page)

  await page.goto('/device-bench')
  // Evaluating does not wait for the app, so the page has to be there before bench is used.
  await expect(page.getByText('Find facial devices')).toBeVisible()
  await page.evaluate(async () => {
    bench.speed(10)
    await bench.devices.find('Glisane').firmware({ available: true, fails: 'writing' })
  })
  await page.getByText('Find facial devices').click()
  await page.getByRole('button', { name: 'Connect', exact: true }).first().click()
  await expect(page.getByText('Connected', { exact: true })).toBeVisible()

  await page.goto('/')
  await page.getByRole('tab', { name: 'Devices' }).click()
  await page.getByTestId('glisane-card-0').click()
  await page.getByRole('checkbox', { name: /I accept the/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByTestId('device-overview-settings-btn').click()
  await page.getByRole('button', { name: 'Firmware Version 1.4.2 Update available' }).click()
  await page.getByRole('button', { name: 'Update now' }).click()
  await expect(page.getByRole('heading', { name: 'The update did not work' })).toBeVisible()

  await page.evaluate(async () => {
    // The second attempt starts at normal pace, so that the progress bar can be seen and the
    // missing Close button checked before the update is over. After that it is sped up again.
    bench.speed(1)
    await bench.devices.find('Glisane').firmware({ fails: 'never' })
  })
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByRole('progressbar')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Close' })).toBeHidden()
  await page.evaluate(() => bench.speed(10))
  await expect(page.getByRole('heading', { name: 'Your device is up to date' })).toBeVisible()
  await page.getByRole('button', { name: 'Done' }).click()
  // The device started at 1.4.2, so this shows that the new version was taken over.
  await expect(page.getByText('Version 1.4.3')).toBeVisible()
})
