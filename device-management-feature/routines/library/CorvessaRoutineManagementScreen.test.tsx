/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import {
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { useDemoModeStore } from '../../demoModeStore'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { useRunRoutineRouteStore } from '../../routeStores'
import { initRoutineData } from '../../service/routines'
import { useCorvessaCustomizeRoutineStore } from '../editing/customizeRoutineStore'
import { CorvessaRoutineFullLibraryScreen } from './CorvessaRoutineFullLibraryScreen'
import { CorvessaRoutineManagementScreen } from './CorvessaRoutineManagementScreen'

/**
 * Faults are set and requests counted under this path.
 */
const service = '/connected-devices/api/v1/routines'

let sandbox: TestSandbox
let device: Device
let simulated: Awaited<ReturnType<typeof pairDevice>>['simulated']
// The order matters: the content is read from the origin of the sandbox, so that has to be open
// first. The overlay store lives as long as the module, so a dialog left by one test is cleared
// before the next.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  await initRoutineData('US-en')
  useOverlayStore.getState().clearOverlays()
  ;({ device, simulated } = await pairDevice('QVBodrix'))
})
// Demo mode is also kept in a module's store, and the test with the running session turns it on;
// left on, it would change the tests after it.
afterEach(async () => {
  useDemoModeStore.getState().setEnabled(false)
  jest.restoreAllMocks()
  await sandbox.close()
})

const beside = <OverlayStack>{null}</OverlayStack>
/**
 * Index 1 puts the named screen on top with MY_DEVICES below it, so a test can tell that a page
 * was left when only MY_DEVICES remains.
 */
const over = (name: string, params?: object) => ({
  beside,
  initialState: { index: 1, routes: [{ name: 'MY_DEVICES' }, { name, params }] },
})

/**
 * The entries with null are routes that the tests look for by name in routes(), without needing
 * anything drawn on them.
 */
const open = () =>
  renderScreens(
    {
      MY_DEVICES: null,
      CORVESSA_ROUTINE_MANAGEMENT: CorvessaRoutineManagementScreen,
      CORVESSA_CUSTOMIZE_ROUTINE_STACK: null,
    },
    over('CORVESSA_ROUTINE_MANAGEMENT', { device, fromLumbra: false }),
  )

/**
 * findByRole waits for the button, so a press may directly follow a step whose dialog or page is
 * still to come.
 */
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
const myNames = () => useMyRoutineStore.getState().myRoutines.map(it => it.name)

test('a heart puts a routine among one’s own, once the service has agreed', async () => {
  open()
  // A function, because the heart is looked up afresh after each answer and tab change; an element
  // kept from before may have left the page.
  const heart = () => screen.findByRole('checkbox', { name: 'Favorite: After the Run' })
  // Just one POST fails. The first click therefore ends in a dialog and an unchecked heart, and
  // the second, after Ok, goes through.
  await sandbox.control('faults', { path: service, method: 'POST', status: 500, times: 1 })
  fireEvent.click(await heart())
  await press('Ok')
  expect((await heart()).getAttribute('aria-checked')).toBe('false')
  fireEvent.click(await heart())
  await waitFor(async () => expect((await heart()).getAttribute('aria-checked')).toBe('true'))

  fireEvent.click(screen.getByRole('tab', { name: 'My routines' }))
  expect(myNames()).toContain('After the Run')
  // The same heart, now on the tab with one's own routines, takes the routine off again. It has to
  // go from the store as well as from the page.
  fireEvent.click(await heart())
  await waitFor(() => expect(myNames()).not.toContain('After the Run'))
  expect(screen.queryByText('After the Run')).toBeNull()
})

test('a routine of one’s own can be changed', async () => {
  const { routes } = open()
  fireEvent.click(await screen.findByRole('tab', { name: 'My routines' }))
  await press('Edit: Before the alarm')
  expect(routes()).toContain('CORVESSA_CUSTOMIZE_ROUTINE_STACK')
  // The routine reaches the editing pages through this store, so the route's name alone would not
  // show that the right one was opened.
  expect(useCorvessaCustomizeRoutineStore.getState().initialParams).toMatchObject({
    device,
    routine: { name: 'Before the alarm' },
  })
})

test('old routines are asked for anew, and who gives that up leaves the page', async () => {
  // An expiry of 0 lies in the past, so opening the page has to load the routines again.
  useMyRoutineStore.getState().setMyRoutinesCacheExpiry(0)
  // Without `times` the fault stays, so the second try fails like the first.
  await sandbox.control('faults', { path: service, method: 'GET', status: 500 })
  const { routes } = open()
  await press('Try again')
  await waitFor(async () => {
    // One failed request comes from opening the page and one from "Try again", which makes two.
    // Counting by status leaves out whatever was asked successfully during the setup.
    const failed = (await sandbox.requests(service)).filter(it => it.status === 500)
    expect(failed).toHaveLength(2)
  })
  const alert = await screen.findByRole('dialog', { name: /routines/ })
  // Looked up within the dialog, so that no other button named Close can be meant.
  fireEvent.click(within(alert).getByRole('button', { name: 'Close' }))
  expect(routes()).toEqual(['MY_DEVICES'])
})

const Stack = createNativeStackNavigator()
/**
 * Nests the library in a stack of its own, so that the outer routes hold one entry for all its
 * pages. It reads `device` when it renders, after beforeEach has set it. The cast drops the
 * `route` prop from the type, since the navigator is what supplies it.
 */
const QuickStart = () => (
  <Stack.Navigator>
    <Stack.Screen
      name="CORVESSA_ROUTINE_FULL_LIBRARY"
      component={CorvessaRoutineFullLibraryScreen as () => React.JSX.Element}
      initialParams={{ device, fromLumbra: true }}
    />
  </Stack.Navigator>
)

test('a routine in place of the running session closes the session’s pages first', async () => {
  const { routes } = renderScreens(
    { MY_DEVICES: null, CORVESSA_LUMBRA_STACK: QuickStart, RUN_ROUTINE_STACK: null },
    over('CORVESSA_LUMBRA_STACK'),
  )
  useDemoModeStore.getState().setEnabled(true)
  // It outlasts the test, however slow the machine is.
  await simulated.press({ seconds: 5000 })
  // If there is no live device, the empty id finds no session and the wait below fails, instead of
  // an error being thrown here.
  const id = getLiveDevice(device)?.id ?? ''
  // The start has to meet a session that the store already knows as active; pressed sooner, it
  // could go the way without one.
  await waitFor(() =>
    expect(useActiveSessionsStateStore.getState().sessionStates.get(id)?.sessionActive).toBe(true),
  )
  await press('Start: Light Legs')
  await press('Start the routine')
  // The nested stack is already gone while the question about demo mode is still open. The run
  // pages come only after the answer.
  expect(routes()).toEqual(['MY_DEVICES'])
  await press('Continue in demo mode')
  expect(routes()).toEqual(['MY_DEVICES', 'RUN_ROUTINE_STACK'])
  expect(useRunRoutineRouteStore.getState()).toMatchObject({
    initialRoute: 'ROUTINE_RUN',
    initialParams: { device, manual: true, routine: { name: 'Light Legs' } },
  })
})

test('all routines that have not come can be asked for again', async () => {
  // An empty list is what makes FullLibrary ask for the routines itself. The single fault turns
  // its first attempt into the error state, and Refresh then succeeds.
  useOrvantaCorvessaRoutineStore.getState().setOrvantaRoutines([])
  await sandbox.control('faults', { path: service, method: 'GET', status: 500, times: 1 })
  renderScreens({ CORVESSA_LUMBRA_STACK: QuickStart }, {})
  await press('Refresh')
  await screen.findByText('Light Legs')
  expect(screen.queryByText('No routines here yet')).toBeNull()
})
