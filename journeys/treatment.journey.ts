/*
 * Makes a treatment of two areas, runs it on a connected device and follows it to its score. The
 * device is connected first, and the treatment is saved before its start button is looked for.
 * During the run the journey acts on the bench from within the page: it reports a pressure alert,
 * then sets the speed to get to the end.
 */
import { expect, test } from './pelto.ts'
import { signInAsMaya } from './steps.ts'

test('a person makes a treatment of their own, and runs it', async ({ page }) => {
  await signInAsMaya(page)
  await page.goto('/device-bench')
  await page.getByText('Find facial devices').click()
  await page.getByRole('button', { name: 'Connect', exact: true }).first().click()
  await page.getByRole('button', { name: 'Operations' }).click()
  await page.getByRole('button', { name: 'Library' }).click()

  await page.getByRole('button', { name: 'Create a treatment' }).click()
  await page.getByRole('textbox', { name: 'Name' }).fill('Sunday evening')
  // Each round has to end back on the treatment's page, where the next area is added and, after
  // the second, the total of 1 minute is read.
  for (const _ of [1, 2]) {
    await page.getByRole('button', { name: 'Add an area' }).click()
    // The second press must not save the treatment, whose page has just come back.
    await page.getByRole('button', { name: 'Save', exact: true }).dblclick()
  }
  await expect(page.getByText('1 minute', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: 'Save treatment' }).click()

  await page.getByRole('button', { name: 'Start: Sunday evening' }).click()
  await expect(page.getByText('Good pressure')).toBeVisible()
  // The page is there before the device has begun.
  await page.waitForFunction(() => bench.devices.list().some(it => it.state?.run))
  // Reported before the speed is set, so that the alert falls into a run that is still going on.
  await page.evaluate(() => bench.devices.find('Glisane').report('pressureAlert', 5))
  await page.evaluate(() => bench.speed(20))
  await expect(page.getByRole('heading', { name: 'Congratulations!' })).toBeVisible()
  // The congratulations are closed first, and the completed treatment is looked for after them.
  await page.getByRole('button', { name: 'Got it' }).click()
  await expect(page.getByRole('heading', { name: 'Treatment complete' })).toBeVisible()
  await page.getByRole('button', { name: /score/ }).click()
  await expect(page.getByText('What your score is made of')).toBeVisible()
})
