/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { useBluetoothStateStore } from '@qv/qde-engine/stores/bluetoothStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen } from '@testing-library/react'
import { useDemoModeStore } from '../../demoModeStore'
import { useCorvessaLumbraRouteStore, useRunRoutineRouteStore } from '../../routeStores'
import { initRoutineData } from '../../service/routines'
import { DeviceOverviewScreen } from './DeviceOverviewScreen'

let sandbox: TestSandbox
// The content is read from the sandbox's origin, so the account has to be open first. Routine data
// is loaded before a test draws the overview, and overlays left by an earlier test are cleared.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  await initRoutineData('US-en')
  useOverlayStore.getState().clearOverlays()
})
// Demo mode lives in a store that outlasts the test. Left on, it would make the next test pair its
// device in demo mode.
afterEach(async () => {
  useDemoModeStore.getState().setEnabled(false)
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Waits for the button to appear, so a press can directly follow one that brings up a new
 * question.
 */
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))

/** In demo mode, with a session that was started on the device */
async function openAtWork() {
  const { device, simulated } = await pairDevice('QVBodrix')
  // Switched on only after the pairing, which thus runs outside demo mode, and before the screen
  // is drawn.
  useDemoModeStore.getState().setEnabled(true)
  // The two stacks have no screen of their own, since the tests only look at whether they are
  // reached and with which parameters.
  const { routes } = renderScreens(
    { DEVICE_OVERVIEW: DeviceOverviewScreen, RUN_ROUTINE_STACK: null, CORVESSA_LUMBRA_STACK: null },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { routes: [{ name: 'DEVICE_OVERVIEW', params: { device } }] },
    },
  )
  // The session outlasts the test, however slow the machine is.
  bench.speed(5)
  // At speed 5, a session of 600 seconds lasts 120 seconds of real time.
  await act(async () => simulated.press({ seconds: 600 }))
  // The screen has to know of the session before a test goes on, or the button to follow it and
  // the question about it would not be there yet.
  await screen.findByText('Session in progress')
  return { device, routes }
}

// Each question comes only after the one before it was answered, and the route changes only after
// the last.
test('a routine waits for answers about Bluetooth, the running session and demo mode', async () => {
  const { device, routes } = await openAtWork()
  act(() => useBluetoothStateStore.setState({ isEnabled: false }))
  await press('Start: Light Legs')
  await screen.findByRole('heading', { name: 'Bluetooth is off' })
  // Cancelling drops the whole attempt, so the next press on the routine begins again with the
  // question about Bluetooth.
  await press('Cancel')
  await press('Start: Light Legs')
  await press('Try anyway')
  await press('Start the routine')
  // Two of the three questions are answered by now, and the overview must still be the only route.
  expect(routes()).toEqual(['DEVICE_OVERVIEW'])
  await press('Continue in demo mode')
  expect(routes()).toEqual(['DEVICE_OVERVIEW', 'RUN_ROUTINE_STACK'])
  expect(useRunRoutineRouteStore.getState()).toMatchObject({
    initialRoute: 'ROUTINE_RUN',
    initialParams: { device, manual: true, routine: { name: 'Light Legs' } },
  })
})

// Following a session starts nothing on the device, so here demo mode is the only question.
test('the running session can be followed, in demo mode after a question', async () => {
  const { device, routes } = await openAtWork()
  await press('Follow the running session')
  expect(routes()).toEqual(['DEVICE_OVERVIEW'])
  await press('Continue in demo mode')
  expect(routes()).toEqual(['DEVICE_OVERVIEW', 'CORVESSA_LUMBRA_STACK'])
  // An exact comparison: the device must be the only parameter handed over.
  expect(useCorvessaLumbraRouteStore.getState().initialParams).toEqual({ device })
})
