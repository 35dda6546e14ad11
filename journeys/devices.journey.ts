import { expect, test } from './pelto.ts'
import { acceptTerms, openSignIn, reachWelcome } from './steps.ts'

test('a person finds the device that they have paired among their devices, and renames it', async ({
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
  await expect(page.getByText('Connected', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: 'Edit: Glisane A1' }).click()
  await expect(page.getByRole('textbox')).toBeFocused()
  await page.getByRole('textbox').fill('Bathroom')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('button', { name: 'Edit: Bathroom' })).toBeVisible()

  await page.getByRole('tab', { name: 'Home' }).click()
  await expect(page.getByTestId('device-card-0')).toHaveText('Bathroom')
})
