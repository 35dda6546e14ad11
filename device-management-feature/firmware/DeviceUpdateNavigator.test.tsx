/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { RwmGattClientService } from '@qv/qde-engine/client/RwmGattClientService'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useFirmwareStateStore } from '@qv/qde-engine/stores/firmwareStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInBriefly } from '@qv/testing/signInBriefly'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { CommonActions, StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { DMNotConnectedError } from '../operations/connectedDevice'
import { useDeviceUpdateRouteStore } from '../routeStores'
import { reset } from '../start'
import { DeviceUpdateNavigator } from './DeviceUpdateNavigator'

let sandbox: TestSandbox
// The overlay store outlives a single test, so alerts left open by an earlier one are cleared
// here.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  useOverlayStore.getState().clearOverlays()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Pairs one device that has new firmware waiting and opens the update on top of 'Opener', so that
 * leaving has a page to return to. The route store is filled before rendering, as the navigator
 * starts from it. `version` is a function because the simulated device's state has to be read at
 * the moment of the check.
 */
async function open(initialRoute: 'DEVICE_UPDATE' | 'DEVICE_UPDATE_REQUIRED' = 'DEVICE_UPDATE') {
  const { device, simulated } = await pairDevice('Glisane')
  await simulated.firmware({ available: true })
  useDeviceUpdateRouteStore.setState({ initialRoute, initialParams: { device } })
  const screens = renderScreens(
    { Opener: null, DEVICE_UPDATE_STACK: DeviceUpdateNavigator, Maintenance: null, Account: null },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { index: 1, routes: [{ name: 'Opener' }, { name: 'DEVICE_UPDATE_STACK' }] },
    },
  )
  return { ...screens, simulated, version: () => simulated.state?.firmware.version }
}

const heading = (name: string) => screen.findByRole('heading', { name })
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
const pressBackKey = () => fireEvent.keyUp(document.body, { key: 'Escape' })
/**
 * Looks at the first connection only, which is enough because `open` pairs a single device.
 */
const reach = (state: ConnectionState) =>
  waitFor(() => {
    const [connection] = useConnectionsStateStore.getState().deviceConnections.values()
    expect(connection?.connectionState).toBe(state)
  })
const isUnderWay = () =>
  waitFor(() => expect(useFirmwareStateStore.getState().updating.size).toBe(1))
/** The device is at work until the test lets the time fly again, however slow the machine is. */
async function begin() {
  bench.speed(1)
  await press('Update now')
  await isUnderWay()
}
/**
 * The calls in the order they were made, so ['on', 'off'] means that the screen was kept awake
 * once and released once.
 */
const awake = () => bench.calls('keepAwake').map(({ name }) => name)

test('while a device gets its new firmware nothing leads out, and afterwards everything does', async () => {
  const { container, routes, version, simulated } = await open()
  // After 0.1 come a hundred reports of 0.99, which hold the update near its end while the test
  // tries the ways out.
  await simulated.firmware({ progress: [0.1, ...Array(100).fill(0.99)] })
  bench.speed(10)
  // Seen before the start, so that its absence later is due to the update and not to a page that
  // is still being drawn.
  await screen.findByRole('button', { name: 'Close' })
  await press('Update now')
  await waitFor(() => expect(awake()).toEqual(['on']))
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
  // An error raised in the device store and the back key are both tried during the update; neither
  // may bring back the way out.
  act(() => void useDeviceStore.getState().setError(true))
  pressBackKey()
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull()
  act(() => void useDeviceStore.getState().setError(false))
  // As a link does it
  act(() => container.dispatch(StackActions.popTo('Opener')))

  await heading('Almost done')
  bench.speed(1000)
  await heading('Your device is up to date')
  expect([awake(), version()]).toEqual([['on', 'off'], '1.4.3'])
  // The jump to 'Opener' was refused for good, not put off: the page is still there after the
  // update has ended.
  expect(routes()).toEqual(['Opener', 'DEVICE_UPDATE_STACK'])
  await press('Done')
  expect(routes()).toEqual(['Opener'])
})

// Two kinds of navigation are told apart: moves to another page are dropped, while a reset of the
// root is held back and carried out later.
test('an app that begins anew waits for the firmware under way, and comes back to its page', async () => {
  const { container, routes } = await open()
  await begin()
  act(() => container.navigate('Account'))
  act(() => container.dispatch(StackActions.popTo('Opener')))
  expect(routes()).toEqual(['Opener', 'DEVICE_UPDATE_STACK'])
  act(() => void container.resetRoot({ routes: [{ name: 'Maintenance' }] }))
  bench.speed(50)
  await heading('Your device is up to date')
  expect(routes()).toEqual(['Opener', 'DEVICE_UPDATE_STACK'])
  // Nobody presses 'Done' here; the reset that was held back follows by itself once the result has
  // been shown.
  await waitFor(() => expect(routes()).toEqual(['Maintenance']))
})

// A failure does not release the reset that was held back. It waits through the second attempt,
// and then 'Done' leads to 'Maintenance' instead of 'Opener'.
test('after a failure the person can try again before the app begins anew', async () => {
  const { container, routes, simulated } = await open()
  await simulated.firmware({ fails: 'writing' })
  await begin()
  const reset = CommonActions.reset({ routes: [{ name: 'Maintenance' }] })
  // The target is the key of the root state, which addresses the action to the root navigator and
  // not to the focused one.
  act(() => container.dispatch({ ...reset, target: container.getRootState()?.key }))
  bench.speed(50)
  await heading('The update did not work')
  await simulated.firmware({ fails: 'never' })
  await press('Try again')
  await heading('Your device is up to date')
  await press('Done')
  expect(routes()).toEqual(['Maintenance'])
})

// The last column says whether the person still gets to see the result. When somebody else signs
// in, the page goes away unasked, yet the firmware is written to the end in all three cases.
test.each([
  ['the provider ends the session', (end: () => Promise<void>) => end(), true],
  ['the person signs out', () => useAuthStore.getState().customSignOut(), true],
  ['somebody else signs in', () => signInBriefly(sandbox, 'customer2'), false],
])('the page of an update stays to its end when %s', async (_, change, seesResult) => {
  const endSession = await signInBriefly(sandbox, 'customer')
  const { routes, simulated, version } = await open()
  // A hundred reports of 0.05 keep the update in its early part, so that the change of account
  // falls in the middle of it.
  await simulated.firmware({ progress: Array(100).fill(0.05) })
  await begin()
  await act(async () => {
    await change(endSession)
    // Refreshes the connections after the change of account, so that the page has to withstand
    // that as well.
    await RwmGattClientService.getInstance().updateDeviceConnections()
    if (!seesResult) await reset('US-en')
  })
  await heading('Updating your device')
  bench.speed(500)
  if (seesResult) {
    await heading('Your device is up to date')
    await press('Done')
  }
  await waitFor(() => expect(routes()).toEqual(['Opener']))
  expect(version()).toBe('1.4.3')
})

// The first row just waits for the device; the second presses 'Try again' while it is still away.
test.each([
  ['is seen', async () => {}],
  ['is not written a second time', () => press('Try again')],
])('new firmware of a device that comes back late %s', async (_, meanwhile) => {
  const { simulated, version } = await open()
  await simulated.firmware({ progress: [1] })
  // Else its restart could be over before anybody has seen it.
  bench.speed(5)
  await press('Update now')
  // Leaving only once the restart has begun means that the firmware has already been handed over,
  // and that it is the return which is missing.
  await waitFor(() => expect(simulated.state?.isRestarting).toBe(true))
  await simulated.leave()
  bench.speed(50)
  // The page gives up on the wait, but this is not final: the device's return with the new version
  // still turns it into a success.
  await heading('The update did not work')
  await meanwhile()
  await simulated.comeBack()
  await heading('Your device is up to date')
  expect(version()).toBe('1.4.3')
})

// The refusal has to come from the app: the promise is rejected and the simulated device has no
// run, so the command did not start anything there. The update then goes on to its end
// undisturbed.
test('a device takes no treatment while its firmware is written', async () => {
  const { simulated } = await open()
  const [device] = useDeviceStore.getState().devices
  await begin()
  const start = BLEDeviceService.sendStartTreatment(
    device?.serialNumber ?? '',
    defaultTreatment,
    '#000000',
  )
  await expect(start).rejects.toBeInstanceOf(DMNotConnectedError)
  expect(simulated.state?.run).toBeUndefined()
  bench.speed(50)
  await heading('Your device is up to date')
})

// Goes through three attempts on one page: too little power, a failing check, and success.
test('a device with too little power is charged first, and one that fails is tried again', async () => {
  const { simulated, version } = await open()
  await simulated.battery(30)
  await press('Update now')
  await heading('Please charge your device')
  // Closing the request to charge ends the attempt as a failure, which is what offers 'Try again'.
  fireEvent.click(screen.getByTestId('custom-alert-close-btn'))
  await heading('The update did not work')

  await simulated.dock()
  // Once docked, the device gets as far as updating although its battery reading is refused; the
  // failure that follows is that of the firmware check.
  await simulated.fault('readBattery', 'refused')
  await simulated.firmware({ fails: 'check' })
  await press('Try again')
  await heading('Updating your device')
  await heading('The update did not work')
  await simulated.firmware({ fails: 'never' })
  await press('Try again')
  await heading('Your device is up to date')
  expect(version()).toBe('1.4.3')
})

test.each([
  ['the button', () => press('Done')],
  ['the back key', pressBackKey],
])(
  'a device that is away is asked for before its new firmware, and then %s leads all the way out',
  async (_, leave) => {
    const { simulated, routes, version } = await open('DEVICE_UPDATE_REQUIRED')
    await simulated.leave()
    // Waits until the engine has noticed the loss; pressed sooner, the button could still find the
    // device connected.
    await reach(ConnectionState.Disconnected)
    await press('Update your device')
    await heading('Not connected')
    await simulated.comeBack()
    await press('Update now')
    await heading('Your device is up to date')
    await leave()
    // Both ways out remove the whole update stack, and do not stop at the page that asked for the
    // update.
    await waitFor(() => expect(routes()).toEqual(['Opener']))
    expect(version()).toBe('1.4.3')
  },
)

// Losing Bluetooth gives the way out back and leaves the old version in place. When it returns,
// the update starts again without a press.
test('an update that loses Bluetooth says so, and begins anew once it is back', async () => {
  const { version } = await open()
  await begin()
  act(() => bench.bluetooth(false))
  bench.speed(50)
  await heading('Bluetooth is off')
  await screen.findByRole('button', { name: 'Close' })
  expect(version()).toBe('1.4.2')
  act(() => bench.bluetooth(true))
  await heading('Your device is up to date')
  expect(version()).toBe('1.4.3')
})

test('who leaves before the device is found fit for new firmware leaves it as it is', async () => {
  const { simulated, routes } = await open()
  // The late battery reading holds the update in its preliminary check, where 'Close' is still
  // offered.
  await simulated.fault('readBattery', 'late', { delay: 60_000 })
  bench.speed(1)
  await press('Update now')
  await press('Close')
  bench.speed(1000)
  expect(routes()).toEqual(['Opener'])
  // Gives the late answer real time to arrive at the raised speed; checked at once, the empty map
  // would prove nothing.
  await new Promise(resolve => setTimeout(resolve, 200))
  expect(useFirmwareStateStore.getState().firmwareStatuses.size).toBe(0)
})

// The failing content leaves the page without its title, so 'Close' must not depend on the texts
// that were to be fetched.
test('without its content the page still has its way out', async () => {
  await sandbox.control('faults', { path: '/cms', status: 500 })
  const { routes } = await open()
  await screen.findByTestId('device-update-error')
  expect(screen.queryByText('Device update')).toBeNull()
  await press('Close')
  expect(routes()).toEqual(['Opener'])
})

test('a link, which names no device, opens no update', async () => {
  // Set explicitly with no device, as the store may still hold the one from an earlier test.
  // `open` is not used here because it would pair a device and pass it along.
  useDeviceUpdateRouteStore.setState({ initialRoute: 'DEVICE_UPDATE', initialParams: {} })
  const { routes } = renderScreens(
    { Opener: null, DEVICE_UPDATE_STACK: DeviceUpdateNavigator },
    { initialState: { index: 1, routes: [{ name: 'Opener' }, { name: 'DEVICE_UPDATE_STACK' }] } },
  )
  await waitFor(() => expect(routes()).toEqual(['Opener']))
})
