/*
 * Pairs a simulated device, from the search through a firmware update to its name, and then looks
 * for it in the device list. `bench` plays the hardware inside the page, so the update has to be
 * on offer there before the search begins.
 */
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test('a person pairs a new device that needs an update first, names it and finds it among theirs', async ({
  page,
}) => {
  await signInAsMaya(page)
  await page.evaluate(() => bench.devices.find('Glisane').firmware({ available: true }))

  await page.getByRole('tab', { name: 'Devices' }).click()
  await page.getByRole('button', { name: 'Pair a device' }).click()
  await page.getByRole('button', { name: 'Get started' }).click()
  await page.getByRole('button', { name: 'Glisane, for your face' }).last().click()
  await page.getByRole('checkbox', { name: /I accept the/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Search for my device' }).click()

  await expect(page.getByRole('heading', { name: 'Updating your device' })).toBeVisible()
  // Speeds things up only once the heading has been seen; any earlier, the update could be over
  // before the check looks.
  await page.evaluate(() => bench.speed(10))
  await expect(page.getByRole('heading', { name: 'Your device is ready' })).toBeVisible()
  await page.getByPlaceholder('Glisane A1').fill('Bathroom')
  await page.getByRole('button', { name: 'Done' }).click()
  await expect(page.getByRole('heading', { name: 'Your first treatment' })).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()

  await page.getByRole('button', { name: 'Go back' }).click()
  // Both texts are looked for in one card, so the name and the connection belong to the same
  // device.
  const device = page.getByTestId('glisane-card-0')
  await expect(device).toContainText('Bathroom')
  await expect(device).toContainText('Connected')
})
