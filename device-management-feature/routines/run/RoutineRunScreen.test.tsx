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

const routine: Routine = {
  id: 'legs',
  source: 0,
  name: 'Legs',
  description: '',
  isActive: true,
  type: 0,
  createdAt: 0,
  steps: [{ areaType: 0, duration: 3000 }],
}

let sandbox: TestSandbox
afterEach(() => sandbox.close())

test('a step that the phone has started ends when somebody else signs in', async () => {
  sandbox = await openTestAccount('customer')
  await readTestContent(sandbox.origin)
  const { device, simulated } = await pairDevice('QVBodrix')
  const store = useRunRoutineRouteStore.getState()
  store.setInitialParams({ device, routine, manual: false })
  const { routes } = renderScreens(
    { HOME: null, RUN_ROUTINE_STACK: RunRoutineNavigator },
    {
      initialState: { index: 1, routes: [{ name: 'HOME' }, { name: 'RUN_ROUTINE_STACK' }] },
      beside: <OverlayStack>{null}</OverlayStack>,
    },
  )
  await screen.findByTestId('routine-run-time')
  expect(simulated.state?.run).toBeDefined()
  sandbox.person.choice = { person: 'customer2' }
  await act(async () => {
    await useAuthStore.getState().signIn()
    // The app lets go of the former person's devices before the page has closed.
    await RwmGattClientService.getInstance().updateDeviceConnections()
  })
  await waitFor(() => expect(routes()).toEqual(['HOME']))
  await waitFor(() => expect(simulated.state?.run).toBeUndefined())
}, 20_000)
