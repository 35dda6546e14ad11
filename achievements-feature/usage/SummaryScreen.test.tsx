/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { localDay } from '@qv/services/localDay'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useAchievementsStore } from '../achievementsStore'
import { SummaryScreen } from './SummaryScreen'

/**
 * Start of the paths that the tests tell the sandbox to fail.
 */
const service = '/connected-devices/api'

let sandbox: TestSandbox
// The stores live as long as the module, so what one test leaves in them would reach the next.
// `true` replaces the whole state instead of merging into it.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  useAchievementsStore.setState(useAchievementsStore.getInitialState(), true)
  useOverlayStore.getState().clearOverlays()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Glisane is the facial device here, and the tests use it unless they pass other params.
 */
const facial = { deviceType: DeviceType.Glisane, deviceSubType: DeviceSubType.Undefined }
/**
 * DEVICES lies below SUMMARY, so that leaving the screen has somewhere to go. The overlay stack is
 * rendered beside the screens because the alerts are looked up and pressed in it.
 */
function open(params: object = facial) {
  return renderScreens(
    { DEVICES: null, SUMMARY: SummaryScreen, DAY_OVERVIEW: null },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { index: 1, routes: [{ name: 'DEVICES' }, { name: 'SUMMARY', params }] },
    },
  )
}
/**
 * Counts everything in the overlay store, busy panels and alerts alike.
 */
const panels = () => useOverlayStore.getState().overlays.length
const summary = () => useAchievementsStore.getState().usageSummary

test('a failed and a successful sync at the same time leave no panel behind', async () => {
  // `times: 1` spends the fault on the first request, which lets 'Try again' succeed later.
  await sandbox.control('faults', { path: `${service}/v2/usage-tracking`, status: 500, times: 1 })
  open()
  fireEvent.click(await screen.findByRole('tab', { name: 'Awards' }))
  // One panel for the usage sync begun on opening and one for the awards sync begun by the tab.
  expect(panels()).toBe(2)
  await screen.findByText('We could not get the latest')
  // The panel that remains is the alert, which stays until it is answered. The awards have arrived
  // and the usage has not, so neither result has undone the other.
  await waitFor(() => expect(panels()).toBe(1))
  expect(useAchievementsStore.getState().awardCategories).not.toEqual([])
  expect(summary()).toBeUndefined()

  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await waitFor(() => expect(summary()).toBeDefined())
  await waitFor(() => expect(panels()).toBe(0))
})

test('a day with use opens among the last 30', async () => {
  const { container } = open()
  await waitFor(() => expect(summary()).toBeDefined())
  // Taken from the store, as the days with use depend on the sandbox's data.
  const used = summary()?.dailyTreatmentSummaries.at(-1)?.formattedDate
  fireEvent.click(await screen.findByTestId(`usage-day-${used}`))
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'DAY_OVERVIEW',
    params: { date: used },
  })
})

test('what was done elsewhere shows when the person comes back, without a busy panel', async () => {
  open()
  await waitFor(() => expect(summary()).toBeDefined())
  // The subscription below must start after the panels of the first sync have gone, or their
  // closing would count as a change.
  await waitFor(() => expect(panels()).toBe(0))
  const before = summary()?.totalTreatmentCount ?? 0
  const changes = jest.fn()
  const end = useOverlayStore.subscribe(changes)
  await sandbox.control('device-runs/customer', {})
  // Going to the background first makes the return a real change of state.
  act(() => bench.appState('background'))
  act(() => bench.appState('active'))
  // Exactly one more than before proves that the new figures came, and only then does the silence
  // of the overlay store mean anything.
  await waitFor(() => expect(summary()?.totalTreatmentCount).toBe(before + 1))
  expect(changes).not.toHaveBeenCalled()
  end()
})

test('who has gone on to a day is not held up by a failure', async () => {
  const error = jest.spyOn(Logger, 'error').mockImplementation(() => {})
  // Without `times` the fault is not limited to one request.
  await sandbox.control('faults', { path: `${service}/v2/usage-tracking`, status: 500 })
  // Holds the answer back until the person is on the day screen; `answer()` then lets the failure
  // through.
  const answer = holdAnswer('get', '/v2/usage-tracking')
  const { routes } = open()
  // Today is in the grid before any usage has arrived, so it can be pressed while the answer is
  // held.
  fireEvent.click(await screen.findByTestId(`usage-day-${localDay()}`))
  expect(routes()).toContain('DAY_OVERVIEW')
  answer()
  // Waiting for the logged error comes first. Checked earlier, a count of 0 could merely mean that
  // the failure had not arrived yet.
  await waitFor(() => expect(error).toHaveBeenCalled())
  expect(panels()).toBe(0)
})

test('without a sign-in the awards lead back, and the usage that is known stays', async () => {
  const { routes } = open()
  await waitFor(() => expect(summary()).toBeDefined())
  await waitFor(() => expect(panels()).toBe(0))
  // Changed only after the usage has loaded, so there are known figures to keep.
  useAuthStore.setState({ getAccessToken: async () => undefined })
  const closeAlert = async () => {
    await screen.findByText('We lost touch with your account')
    fireEvent.click(screen.getByTestId('custom-alert-close-btn'))
  }

  // An expiry of 0 makes the press on 'Usage' ask again, although the figures came just now.
  useAchievementsStore.getState().setUsageSummaryCacheExpiry(DeviceType.Glisane, 0)
  fireEvent.click(screen.getByRole('tab', { name: 'Usage' }))
  await closeAlert()
  expect(routes()).toEqual(['DEVICES', 'SUMMARY'])
  expect(summary()).toBeDefined()

  // No awards were loaded in this test, so closing the alert leaves the screen, whereas closing
  // the one about usage did not.
  fireEvent.click(screen.getByRole('tab', { name: 'Awards' }))
  await closeAlert()
  expect(routes()).toEqual(['DEVICES'])
})

test('awards that did not come can be asked for again', async () => {
  await sandbox.control('faults', { path: `${service}/v1/badges-awards`, status: 500, times: 1 })
  open()
  fireEvent.click(await screen.findByRole('tab', { name: 'Awards' }))
  fireEvent.click(await screen.findByTestId('custom-alert-close-btn'))
  // No awards means no foot, and so no button to see them all.
  expect(screen.queryByTestId('see-all-achievments-btn')).toBeNull()
  // Goes through `refresh('awards')`; the single fault is spent by now.
  fireEvent.click(screen.getByTestId('usage-summary-awards-retry-btn'))
  await screen.findByText('Latest awards')
  expect(screen.getByTestId('see-all-achievments-btn')).toBeTruthy()
})

test('opened without a device it is about the facial one', async () => {
  // With no device type in the params, `Summary` draws the facial figures, as it does for every
  // type but Corvessa.
  open({})
  await waitFor(() => expect(summary()).toBeDefined())
  const count = String(summary()?.totalTreatmentCount)
  // The parent holds the number and its label with nothing between them, so a count of 12 reads
  // '12Treatments'.
  expect((await screen.findByText('Treatments')).parentElement?.textContent).toBe(
    `${count}Treatments`,
  )
})
