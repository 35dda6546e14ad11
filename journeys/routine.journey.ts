/*
 * Runs a body routine from the device bench: one area is completed by pressing the simulated
 * device, the next is skipped, and the routine is closed early. The summary must still appear.
 */
import { expect, test } from './pelto.ts'
import { earnNothing, signInAsMaya } from './steps.ts'

test('a person runs a routine by hand, skips a step and ends early', async ({ page, sandbox }) => {
  await earnNothing(sandbox)
  await signInAsMaya(page)
  await page.goto('/device-bench')
  await page.getByText('Find body devices').click()
  await page.getByRole('button', { name: 'Connect', exact: true }).first().click()
  await page.getByRole('button', { name: 'Operations' }).click()
  await page.getByRole('button', { name: 'After the Journey' }).click()
  await page.getByRole('button', { name: 'Run', exact: true }).click()

  // `exact` matters here, as `Left lower leg` is also the beginning of `Left lower leg (back)`.
  const area = (name: string) => page.getByRole('heading', { name, exact: true })
  await expect(area('Left lower leg')).toBeVisible()
  await page.evaluate(() => bench.speed(20))
  await page.evaluate(() => bench.devices.find('QVBodrix').press({ seconds: 60 }))
  await expect(area('Left lower leg (back)')).toBeVisible()
  await page.getByRole('button', { name: 'Skip' }).click()
  await expect(area('Left lower leg (back)')).toBeHidden()
  await page.getByRole('button', { name: 'Close' }).click()

  await expect(page.getByRole('heading', { name: 'Your routine' })).toBeVisible()
  // These are the 60 seconds pressed on the first area; the skipped one adds nothing.
  await expect(page.getByText('1:00', { exact: true })).toBeVisible()
})
