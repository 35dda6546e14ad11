import { expect, test } from './pelto.ts'
import { acceptTerms, openSignIn, reachWelcome } from './steps.ts'

test('a person sees how their device is doing, and opens it once they have accepted its terms', async ({
  page,
}) => {
  await reachWelcome(page)
  const provider = await openSignIn(page)
  await provider.getByText('Maya Lindqvist').click()
  await acceptTerms(page)
  await page.getByRole('tab', { name: 'Devices' }).click()
  await expect(page.getByRole('button', { name: 'Pair a device' })).toBeVisible()

  await page.goto('/device-bench')
  await page.getByText('Find facial devices').click()
  await page.getByRole('button', { name: 'Connect', exact: true }).first().click()
  await expect(page.getByText('Connected', { exact: true })).toBeVisible()

  await page.goto('/')
  await page.getByRole('tab', { name: 'Devices' }).click()
  const device = page.getByRole('button', { name: 'Glisane A1' })
  await expect(device).toContainText('Connected')
  await page.evaluate(() => bench.devices.find('Glisane').dock())
  await expect(device).toContainText('Charging')

  await device.click()
  await page.getByRole('checkbox', { name: /I accept the/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Go back' }).click()
  await expect(device).toBeVisible()

  await page.getByRole('tab', { name: 'Home' }).click()
  await page.getByTestId('device-card-0').click()
  await page.getByRole('button', { name: 'Go back' }).click()
  await expect(device).toBeVisible()
})
