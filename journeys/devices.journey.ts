/*
 * Pairs a device on the bench, then follows it through the app: its state on the card, its terms,
 * and a new name. The name has to reach each place that shows the device.
 */
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test('a person sees how their device is doing, accepts its terms and gives it a name', async ({
  page,
}) => {
  await signInAsMaya(page)
  await page.getByRole('tab', { name: 'Devices' }).click()
  await expect(page.getByRole('button', { name: 'Pair a device' })).toBeVisible()

  await page.goto('/device-bench')
  await page.getByText('Find facial devices').click()
  await page.getByRole('button', { name: 'Connect', exact: true }).first().click()
  await expect(page.getByText('Connected', { exact: true })).toBeVisible()

  await page.goto('/')
  await page.getByRole('tab', { name: 'Devices' }).click()
  // A locator looks the card up afresh at each use, so it still serves after the pages in between.
  const device = page.getByTestId('glisane-card-0')
  await expect(device).toContainText('Glisane A1')
  await expect(device).toContainText('Connected')
  // The card has to change while it is open, without a reload.
  await page.evaluate(() => bench.devices.find('Glisane').dock())
  await expect(device).toContainText('Charging')

  await device.click()
  await page.getByRole('checkbox', { name: /I accept the/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByTestId('device-overview-settings-btn').click()
  await page.getByTestId('device-settings-name').click()
  await page.getByRole('textbox').fill('Bathroom')
  // Enter confirms the name; the settings, the overview and the card are then checked in turn on
  // the way back.
  await page.keyboard.press('Enter')
  await expect(page.getByTestId('device-settings-name')).toContainText('Bathroom')
  await page.getByRole('button', { name: 'Go back' }).click()
  await expect(page.getByTestId('device-overview-info')).toContainText('Bathroom')
  await page.getByRole('button', { name: 'Go back' }).click()
  await expect(device).toContainText('Bathroom')
  await expect(device).toContainText('Charging')

  await page.getByRole('tab', { name: 'Home' }).click()
  await page.getByRole('button', { name: 'Bathroom' }).click()
  await expect(page.getByTestId('device-overview-info')).toBeVisible()
  // The device was opened from Home this time, yet going back leads to its card in the device
  // list.
  await page.getByRole('button', { name: 'Go back' }).click()
  await expect(device).toContainText('Bathroom')
})
