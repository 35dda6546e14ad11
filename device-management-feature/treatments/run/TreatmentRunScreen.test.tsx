/** @jest-environment ./testing/testEnvironment.cjs */

import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { loadContent } from '@qv/services/content/loadContent'
import { whenNothingInHand } from '@qv/services/inHand'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, screen, waitFor } from '@testing-library/react'
import { FETCH_ALL_TREATMENT_COMPLETE } from '../../results/treatmentCompletePage'
import { useRunTreatmentRouteStore } from '../../routeStores'
import { RunTreatmentNavigator } from './RunTreatmentNavigator'

/**
 * Kept outside the test so that afterEach can close it when an expectation fails too.
 */
let sandbox: TestSandbox
afterEach(() => sandbox.close())

test('the result is told in its latest words, although the CMS fails meanwhile, and nobody is taken from it', async () => {
  sandbox = await openTestAccount('customer')
  await readTestContent(sandbox.origin)
  await loadContent(FETCH_ALL_TREATMENT_COMPLETE)
  // The page was loaded before its title is changed here, so the new title can only appear if it
  // is read again later.
  const type = 'all_treatment_complete_page'
  await sandbox.control('content', { type, entry: { title: 'Well done' } })
  // With no award to show, the run is followed by TREATMENT_COMPLETE and not by EARNED_AWARD.
  await sandbox.control('faults', {
    path: '/connected-devices/api/v1/just-achieved-award',
    body: { code: 'qv006', message: 'None' },
  })
  const { device } = await pairDevice('Glisane')
  // Set before rendering, because the navigator reads these params at once and opens only if they
  // hold a treatment.
  useRunTreatmentRouteStore.getState().setInitialParams({ device, treatment: defaultTreatment })
  // HOME lies below the run, so there is a page to go back to at the end.
  const { container } = renderScreens(
    { HOME: null, RUN_TREATMENT_STACK: RunTreatmentNavigator },
    {
      initialState: { index: 1, routes: [{ name: 'HOME' }, { name: 'RUN_TREATMENT_STACK' }] },
      beside: <OverlayStack>{null}</OverlayStack>,
    },
  )
  const goOn = jest.fn()
  // goOn stands for work that waits until the person is no longer busy.
  whenNothingInHand(goOn)
  const selfieCard = { operationName: 'fetchSelfieTimelineNavigationWidgetComponent' }
  // The CMS is made to fail only after the selfie card has been asked for.
  await waitFor(async () =>
    expect(await sandbox.requests('/cms')).toContainEqual(
      expect.objectContaining({ body: expect.objectContaining(selfieCard) }),
    ),
  )
  await sandbox.control('faults', { path: '/cms', status: 503 })
  await screen.findByText('Well done')
  await screen.findByText('Take a selfie')
  // Both texts are on the page by now, and the waiting work must still be held back.
  expect(goOn).not.toHaveBeenCalled()
  act(() => container.goBack())
  // Going back is what releases it, and just once.
  await waitFor(() => expect(goOn).toHaveBeenCalledTimes(1))
})
