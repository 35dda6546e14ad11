/** @jest-environment ./testing/testEnvironment.cjs */
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { getUserSpecificStorageItem, StorageKeys } from '../../userStorage'
import { KexiScoreOnboardingScreen } from './KexiScoreOnboardingScreen'

let sandbox: TestSandbox
// The account comes first, because the content is read from the origin of its sandbox.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

/**
 * The second route has to be registered, or the push from the slides would have nowhere to go.
 * Without `params` the screen opens as it does for somebody who only reads.
 */
const open = (params?: object) =>
  renderScreens(
    { KEXI_SCORE_ONBOARDING: KexiScoreOnboardingScreen, TREATMENT_DEVICE_SELECT: null },
    { initialState: { routes: [{ name: 'KEXI_SCORE_ONBOARDING', params }] } },
  )

test('who only wants to read gets no button, and is not shown the slides again', async () => {
  open()
  await screen.findByText('Your Kexi score')
  await screen.findByText('Take your time')
  // Looked for only after the texts have appeared, so the button is not missing merely because the
  // page is still loading.
  expect(screen.queryByTestId('kexi-score-onboarding-start-btn')).toBeNull()
  const { KEXI_SCORE_ONBOARDING_SHOWN } = StorageKeys
  // The screen does not wait for this write, so the test has to ask repeatedly until it is there.
  await waitFor(async () =>
    expect(await getUserSpecificStorageItem(KEXI_SCORE_ONBOARDING_SHOWN, false)).toBe(true),
  )
})

test('before a treatment the slides lead on to it, even where they have no texts', async () => {
  await sandbox.control('content', {
    type: 'all_kexi_score_onboarding_page',
    entry: { views: null, start_treatment_button_text: null },
  })
  const treatment = { name: 'Evening calm' }
  const { container, routes } = open({ treatment, initialRoute: 'TREATMENT_DEVICE_SELECT' })
  await screen.findByText('Evening calm')
  const start = screen.getByTestId('kexi-score-onboarding-start-btn')
  fireEvent.click(start)
  // The second press must not push the route twice; by then the slides have lost the focus.
  fireEvent.click(start)
  expect(routes()).toEqual(['KEXI_SCORE_ONBOARDING', 'TREATMENT_DEVICE_SELECT'])
  // The screen also passes on `device`, which is undefined here and which `toEqual` disregards.
  expect(container.getCurrentRoute()?.params).toEqual({ treatment })
})
