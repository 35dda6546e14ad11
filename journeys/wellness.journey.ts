/*
 * Answers one section of the wellness consultation and checks that it is kept: progress goes from
 * 0 to 25, and after a reload both the progress and a chosen answer are still there.
 * `openConsultation` serves both visits, while the consent box is ticked on the first one alone.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './pelto.ts'
import { signInAs } from './steps.ts'

/**
 * Attributes are text, so the percentage is given as a string: one section of four is `'25'`.
 */
const seeProgress = (page: Page, percentage: string) =>
  expect(page.getByRole('progressbar', { name: 'Progress' })).toHaveAttribute(
    'aria-valuenow',
    percentage,
  )

/**
 * Needs a page with the tabs in view, as there is after signing in and after the reload.
 */
async function openConsultation(page: Page) {
  await page.getByRole('tab', { name: 'My Profile' }).click()
  await page.getByRole('button', { name: /^Wellness consultation/ }).click()
  await page.getByRole('button', { name: 'Get started' }).click()
}

test('a person answers a section of the consultation, and goes on another day', async ({
  page,
}) => {
  await signInAs(page, 'Theo Barros')
  await openConsultation(page)
  await page.getByRole('checkbox', { name: /use my answers/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await seeProgress(page, '0')

  await page.getByRole('button', { name: /^Mind, / }).click()
  await page.getByRole('button', { name: 'Begin' }).click()
  await page.getByRole('radio', { name: 'Now and then' }).click()
  await page.getByRole('radio', { name: 'Good on most days' }).click()
  await page.getByRole('radio', { name: 'Easily' }).click()
  // No button is pressed between the radio answers above. From this box on, three presses of Next
  // lead to the end of the section, with nothing more answered between them.
  await page.getByRole('checkbox', { name: 'Music' }).click()
  // A double press skips no question.
  for (const _ of ['relaxing', 'time', 'screens'])
    await page.getByRole('button', { name: /Next/i }).dblclick()
  await expect(page.getByText('25% of all sections done')).toBeVisible()
  await page.getByRole('button', { name: 'Go back' }).click()
  await seeProgress(page, '25')
  await page.getByTestId('pelto-header-close-btn').click()
  await page.getByRole('button', { name: 'Go back' }).click()
  await expect(page.getByRole('button', { name: /^Wellness consultation/ })).toContainText('1 of 4')

  await page.reload()
  await openConsultation(page)
  await seeProgress(page, '25')
  await page.getByRole('button', { name: /^Mind, / }).click()
  await page.getByRole('button', { name: 'Begin' }).click()
  // This radio was chosen before the reload. Finding it checked shows that the answer itself was
  // kept, which the percentage alone would not.
  await expect(page.getByRole('radio', { name: 'Now and then' })).toBeChecked()
})
