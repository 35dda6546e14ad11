/*
 * Follows a person on the device bench from connecting a body device through a new weekly goal to
 * a finished session, and then opens the week from its result.
 */
import { expect, test } from './pelto.ts'
import { earnNothing, signInAsMaya } from './steps.ts'

test('a person changes their weekly goal, and a session on their device counts for it', async ({
  page,
  sandbox,
}) => {
  await earnNothing(sandbox)
  await signInAsMaya(page)
  await page.goto('/device-bench')
  await page.getByText('Find body devices').click()
  // Names match in part by default, so without exact this would also find a button that says
  // Connected.
  await page.getByRole('button', { name: 'Connect', exact: true }).first().click()
  await page.getByRole('button', { name: 'Operations' }).click()

  await page.getByRole('button', { name: 'Goal', exact: true }).click()
  await page.getByRole('button', { name: 'Set my goal' }).click()
  await page.getByText('Easier movement').click()
  for (const slide of [1, 2, 3]) await page.getByTestId(`corvessa-set-goals-next-${slide}`).click()
  await page.getByRole('button', { name: 'Save my goal' }).click()

  // The length is set before the session starts; its 60 seconds come back as 1:00 in the result.
  await page.evaluate(() => bench.devices.find('QVBodrix').press({ seconds: 60 }))
  await page.getByRole('button', { name: 'Quick start' }).click()
  await expect(page.getByText('Your session is running')).toBeVisible()
  await page.evaluate(() => bench.speed(20))
  // Without exact this would already match "Your session is running" and not wait for the end.
  await expect(page.getByText('Your session', { exact: true })).toBeVisible({ timeout: 30_000 })
  await expect(page.getByText('1:00', { exact: true })).toBeVisible()
  await page.getByText('See your week day by day').click()
  await expect(page.getByText('Your week', { exact: true })).toBeVisible()
})
