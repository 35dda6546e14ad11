/** @jest-environment ./testing/testEnvironment.cjs */

import type { Routine } from '@qv/device-records/routines/Routine'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { RwmGattClientService } from '@qv/qde-engine/client/RwmGattClientService'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, screen, waitFor } from '@testing-library/react'
import { useRunRoutineRouteStore } from '../../routeStores'
import { RunRoutineNavigator } from './RunRoutineNavigator'

/**
 * The duration is in seconds. There is one step only, so the end of that step is also the end of
 * the routine.
 */
const routineOf = (duration: number): Routine => ({
  id: 'legs',
  source: 0,
  name: 'Legs',
  description: '',
  isActive: true,
  type: 0,
  createdAt: 0,
  steps: [{ areaType: 0, duration }],
})

/**
 * Set by `openRun`, which both tests call first, since `afterEach` closes it whatever the outcome.
 */
let sandbox: TestSandbox
afterEach(() => sandbox.close())

/** Led by the phone */
async function openRun(stepSeconds: number) {
  sandbox = await openTestAccount('customer')
  await readTestContent(sandbox.origin)
  const { device, simulated } = await pairDevice('QVBodrix')
  const store = useRunRoutineRouteStore.getState()
  // Must come before rendering, because `RunRoutineNavigator` takes its first params from this
  // store.
  store.setInitialParams({ device, routine: routineOf(stepSeconds), manual: false })
  // HOME lies beneath the run, so that there is a page left when the run's stack closes.
  const { routes } = renderScreens(
    { HOME: null, RUN_ROUTINE_STACK: RunRoutineNavigator },
    {
      initialState: { index: 1, routes: [{ name: 'HOME' }, { name: 'RUN_ROUTINE_STACK' }] },
      beside: <OverlayStack>{null}</OverlayStack>,
    },
  )
  return { simulated, routes }
}

test('the result is told although the CMS has fallen silent meanwhile', async () => {
  await openRun(60)
  bench.speed(1)
  await sandbox.control('faults', {
    path: '/connected-devices/api/v1/corvessa-just-achieved-award',
    body: { code: 'qv006', message: 'None' },
  })
  // Once the time is shown, the run's own texts have arrived, since the run does not begin without
  // them. Only what the result needs is left to load.
  await screen.findByTestId('routine-run-time')
  // From here on the CMS answers a minute late. The result can still appear because
  // `preloadResult.routine()` was called when the run began.
  await sandbox.control('faults', { path: '/cms', delay: 60_000 })
  bench.speed(50)
  await screen.findByText('Your routine')
})

test('a step that the phone has started ends when somebody else signs in', async () => {
  // 3000 seconds are 50 minutes, so that the step does not reach its own end during the test.
  const { simulated, routes } = await openRun(3000)
  await screen.findByTestId('routine-run-time')
  // Without this check the last expectation would also pass if the device had never started.
  expect(simulated.state?.run).toBeDefined()
  sandbox.person.choice = { person: 'customer2' }
  await act(async () => {
    await useAuthStore.getState().signIn()
    // The app lets go of the former person's devices before the page has closed.
    await RwmGattClientService.getInstance().updateDeviceConnections()
  })
  await waitFor(() => expect(routes()).toEqual(['HOME']))
  // The device is asked after the page, as its run may end a little later than the page closes.
  await waitFor(() => expect(simulated.state?.run).toBeUndefined())
})
