/** @jest-environment ./testing/testEnvironment.cjs */

import { ACCOUNT_ERROR_ALERT, AccountErrorAlert } from '@qv/device-records/alerts/AccountErrorAlert'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { type Answer, showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useBluetoothStateStore } from '@qv/qde-engine/stores/bluetoothStore'
import { useFirmwareStateStore } from '@qv/qde-engine/stores/firmwareStore'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { whenNothingInHand } from '@qv/services/inHand'
import { pairDevice } from '@qv/testing/pairDevice'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import type { ReactNode } from 'react'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { BluetoothOffAlert } from './BluetoothOffAlert'
import { DeviceDisconnectedAlert } from './DeviceDisconnectedAlert'
import { deviceWork } from './useDeviceWork'

let sandbox: TestSandbox
// The stores and the content cache outlive a test. A leftover overlay would be a second dialog,
// which getByRole refuses, and an error still true would let a later check of it pass for nothing.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await cmsClient.clearStore()
  useOverlayStore.setState({ overlays: [] })
  useDeviceStore.setState({ error: false })
})
afterEach(async () => {
  // Puts the real Date.now back after passLater. Otherwise the next test would start with the
  // clock ahead.
  jest.restoreAllMocks()
  await sandbox.close()
})

/** Draws the stack of overlays over screens that an alert may lead to. */
const openApp = (home: ReactNode = null) =>
  renderScreens(
    { Home: <>{home}</>, Account: null },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )

/**
 * Wrapped in act so that the overlay is drawn before the next line looks for it.
 */
const show = (draw: (answer: Answer) => ReactNode) => act(() => showOverlay(draw))
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
/**
 * Throws unless exactly one dialog is open, so each use also checks that no second one is there.
 */
const buttons = () => within(screen.getByRole('dialog')).getAllByRole('button')

test('the alert about Bluetooth offers to go on anyway from the second time on', async () => {
  openApp()
  const tryAnyway = jest.fn()
  // Both openings use this same function, so the third button can only come from the alert having
  // been open before.
  const draw = (answer: Answer) => (
    <BluetoothOffAlert
      onGoToSettingsPress={answer()}
      onCancelPress={answer()}
      onTryAnywayPress={answer(tryAnyway)}
    />
  )
  show(draw)
  await screen.findByText('Settings')
  expect(buttons().map(it => it.textContent)).toEqual(['Settings', 'Cancel'])
  // Both halves of the key press are sent, whichever of them the dialog listens to. The alert has
  // to be gone before it can open a second time.
  fireEvent.keyDown(document.body, { key: 'Escape' })
  fireEvent.keyUp(document.body, { key: 'Escape' })
  expect(screen.queryByRole('dialog')).toBeNull()
  show(draw)
  fireEvent.click(await screen.findByText('Try anyway'))
  expect(tryAnyway).toHaveBeenCalledTimes(1)
})

test('the alert about the account first does what its screen wants, then leads on', async () => {
  // `navigation` names the empty Account screen that openApp sets up, and the last check looks for
  // that route.
  const alert = {
    title: 'No account',
    message_one: '',
    message_two: '',
    retry_button_text: '',
    navigation_button_text: 'Sign in again',
    navigation: 'Account',
  }
  // Has to be written before the alert opens, because its buttons are read straight afterwards,
  // without waiting for content.
  cmsClient.writeQuery({
    query: ACCOUNT_ERROR_ALERT.document,
    variables: { locale: 'US-en' },
    data: { alert: { items: [alert] } },
  })
  const { container } = openApp()
  // Returns the route at the moment it runs. 'Home' proves that the screen's own handler came
  // before the navigation, which the route 'Account' then confirms.
  const leave = jest.fn(() => container.getCurrentRoute()?.name)
  show(answer => (
    <AccountErrorAlert
      onClosePress={answer()}
      onNavigatePress={answer(leave)}
      onRetryPress={answer()}
    />
  ))
  expect(buttons().map(it => it.textContent)).toEqual(['', 'Sign in again', 'Try again'])
  press('Sign in again')
  expect(leave).toHaveReturnedWith('Home')
  expect(container.getCurrentRoute()?.name).toBe('Account')
})

test('without the CMS an alert speaks English, and tells the screen around', async () => {
  openApp()
  const device = {
    serialNumber: 'GA1',
    name: 'Ava’s Glisane',
    deviceType: DeviceType.Glisane,
    syncRequired: false,
    muteAudio: false,
  }
  const retry = jest.fn()
  // This device was never paired, so it is not connected and the alert opens with the default
  // words of DisconnectedPanel.
  show(answer => <DeviceDisconnectedAlert device={device} onRetryPress={answer(retry)} />)
  await screen.findByRole('dialog', { name: 'Your device is not connected' })
  screen.getByText('Ava’s Glisane')
  press('Try again')
  expect(retry).toHaveBeenCalledTimes(1)
  // beforeEach set this to false, so the change happened within this test.
  expect(useDeviceStore.getState().error).toBe(true)
})

test('while a device gets new firmware its alert says so, and then asks before it goes on', async () => {
  openApp()
  const { device, simulated } = await pairDevice('Glisane')
  await simulated.firmware({ available: true })
  // However slow the machine is, it has not ended before the alert is there.
  bench.speed(1)
  // The promise is kept and awaited later, since the alert has to open while the update is still
  // running.
  const update = BLEDeviceService.updateBLEFirmware(simulated.id)
  // Without this wait the alert could open on a device that is connected and not yet updating, and
  // would then try again at once.
  await waitFor(() => expect(useFirmwareStateStore.getState().updating.size).toBe(1))
  const retry = jest.fn()
  show(answer => <DeviceDisconnectedAlert device={device} onRetryPress={answer(retry)} />)
  await screen.findByRole('dialog', { name: 'Your device is being updated' })
  expect(retry).not.toHaveBeenCalled()
  bench.speed(50)
  await update
  await screen.findByRole('dialog', { name: 'Your device is ready' })
  // The device is back and the person still waits, yet the update alone is reason enough to ask
  // first.
  expect(retry).not.toHaveBeenCalled()
  press('Continue')
  expect(retry).toHaveBeenCalledTimes(1)
})

test('an alert that asks for a device goes by itself when the device is there', async () => {
  openApp()
  const { device, simulated } = await pairDevice('Glisane')
  const retry = jest.fn()
  const draw = (answer: Answer) => (
    <DeviceDisconnectedAlert device={device} onRetryPress={answer(retry)} />
  )
  await simulated.leave()
  show(draw)
  await screen.findByRole('heading', { name: /not connected/i })
  act(() => bench.bluetooth(false))
  await screen.findByRole('heading', { name: 'Bluetooth is off' })
  // The device is still away. That the obstacle has gone is enough for the first try.
  act(() => bench.bluetooth(true))
  await waitFor(() => expect(retry).toHaveBeenCalledTimes(1))

  show(draw)
  await screen.findByRole('heading', { name: /not connected/i })
  // This alert has seen the device absent, so its coming counts at once and the five-second limit
  // plays no part.
  await act(() => simulated.comeBack())
  await waitFor(() => expect(retry).toHaveBeenCalledTimes(2))

  // It has come before the alert. Whoever asks for it again misses something else.
  show(draw)
  // Now the device is connected as the alert opens. No such opening is remembered for its serial
  // number, so it counts as news and the third try starts.
  await waitFor(() => expect(retry).toHaveBeenCalledTimes(3))
  show(draw)
  // This opening follows the last within 5000 ms, so it is no news: the alert stays, although the
  // device is connected, and the count remains 3.
  await screen.findByRole('heading', { name: /not connected/i })
  expect(retry).toHaveBeenCalledTimes(3)
})

/**
 * Takes the real function before the spy replaces it, or the mock would call itself. Time still
 * runs, only `ms` ahead, and timers are not touched.
 */
function passLater(ms: number) {
  const { now } = Date
  jest.spyOn(Date, 'now').mockImplementation(() => now() + ms)
}

// Each row breaks one of the conditions for going on alone: the app is active, the same overlay is
// on top, and less than 60,000 ms have passed, which 90,000 exceeds.
test.each([
  ['has turned to another app', () => bench.appState('background')],
  ['has something else in view', () => show(() => null)],
  ['has waited for long', () => passLater(90_000)],
])('a device that comes when the person %s starts nothing by itself', async (_, turnAway) => {
  // Starts from an active app, so that what turnAway does is the only reason for not going on.
  bench.appState('active')
  openApp()
  const { device, simulated } = await pairDevice('Glisane')
  const retry = jest.fn()
  await simulated.leave()
  show(answer => <DeviceDisconnectedAlert device={device} onRetryPress={answer(retry)} />)
  await screen.findByRole('heading', { name: /not connected/i })
  act(() => void turnAway())
  await act(() => simulated.comeBack())
  // In the second row another overlay lies on top and may hide this one from queries by role,
  // hence `hidden`.
  await screen.findByRole('heading', { name: 'Your device is ready', hidden: true })
  expect(retry).not.toHaveBeenCalled()
})

// The last column counts the calls of goOn and cancel: after 0 ms [1, 0], after 90,000 ms [0, 1].
test.each([
  ['goes on when the person is back in the app', 0, [1, 0]],
  ['does not go on after a long time', 90_000, [0, 1]],
])('what Bluetooth was missing for %s', async (_, ms, calls) => {
  openApp()
  bench.appState('active')
  bench.bluetooth(false)
  await waitFor(() => expect(useBluetoothStateStore.getState().isEnabled).toBe(false))
  const [goOn, cancel] = [jest.fn(), jest.fn()]
  show(answer => <BluetoothOffAlert onCancelPress={answer(cancel)} onReturn={answer(goOn)} />)
  bench.appState('background')
  // Moved on only once the alert is open. Done earlier, the alert too would open at the later time
  // and no wait would show.
  passLater(ms)
  act(() => bench.bluetooth(true))
  await waitFor(() => expect(useBluetoothStateStore.getState().isEnabled).toBe(true))
  // Bluetooth is back, but the app is still in the background: the choice falls when it becomes
  // active.
  expect(goOn).not.toHaveBeenCalled()
  act(() => bench.appState('active'))
  expect([goOn, cancel].map(it => it.mock.calls.length)).toEqual(calls)
})

/**
 * A hook runs only inside a component, so Screen passes its panels out through this variable. It
 * is set once openApp has drawn Screen.
 */
let panels: ReturnType<typeof usePanels>
function Screen() {
  panels = usePanels()
  return null
}

describe('the panels of a screen', () => {
  const done = jest.fn()
  const failed = jest.fn()
  const dialogs = () => useOverlayStore.getState().overlays.length
  // The tests of this block share done and failed, so their recorded calls are emptied before
  // each.
  beforeEach(() => jest.clearAllMocks())

  test('one thing is at work at a time, and what comes of it has the app for itself', async () => {
    openApp(<Screen />)
    // Held open, so that the test decides when the work ends.
    const { promise, resolve } = Promise.withResolvers<string>()
    const work = jest.fn(() => promise)
    act(() => panels.run({ message: 'Saving', work, done, failed }))
    screen.getByRole('dialog', { name: 'Saving' })
    // A second run during the first neither starts its work nor opens a dialog, so both counts
    // stay at 1.
    act(() => panels.run({ message: 'Saving', work, done, failed }))
    expect([work.mock.calls.length, dialogs()]).toEqual([1, 1])

    // Checked inside done, because afterwards nobody could tell whether the busy panel closed
    // before it or after.
    done.mockImplementation(() => expect(dialogs()).toBe(0))
    await act(async () => resolve('saved'))
    expect(done.mock.calls).toEqual([['saved']])

    act(() => panels.run({ work: () => Promise.reject('no'), done, failed }))
    await waitFor(() => expect(failed.mock.calls).toEqual([['no']]))
    expect([done.mock.calls.length, dialogs()]).toEqual([1, 0])
  })

  test('nobody is taken away while a device is written to, nor from another try', async () => {
    openApp(<Screen />)
    const goOn = jest.fn()
    const { promise, reject } = Promise.withResolvers<void>()
    const names = { action: 'performSync', call: 'sync' }
    // There is no retryText, so the alert keeps a single button, 'Ok'.
    const failure = () => ({ title: 'Not saved', okText: 'Ok' })
    act(() =>
      deviceWork(panels, 'Screen', undefined).start({ ...names, work: () => promise, failure }),
    )
    whenNothingInHand(goOn)
    // Gives goOn time to come too early. Without the pause, a call that was merely late would go
    // unnoticed.
    await act(() => new Promise(resolve => setTimeout(resolve, 20)))
    expect(goOn).not.toHaveBeenCalled()
    await act(async () => reject('no'))
    await screen.findByText('Not saved')
    await act(() => new Promise(resolve => setTimeout(resolve, 20)))
    expect(goOn).not.toHaveBeenCalled()
    // Only the closed alert ends what is in hand: until then the person might still try again.
    press('Ok')
    await waitFor(() => expect(goOn).toHaveBeenCalledTimes(1))
  })

  test('they go with the screen, and leave those of others', async () => {
    const { unmount } = openApp(<Screen />)
    const { promise, reject } = Promise.withResolvers<void>()
    act(() => panels.run({ work: () => promise, failed }))
    // Opened past the panels of Screen, so it belongs to no screen and has to survive the unmount.
    show(() => 'Of another screen')
    act(() => void panels.show(() => 'Of this screen'))
    expect(dialogs()).toBe(3)
    unmount()
    expect(useOverlayStore.getState().overlays.map(it => it.overlayComponent)).toEqual([
      'Of another screen',
    ])
    // The work fails after its screen has gone: failed stays uncalled, and the late panel below
    // adds nothing to the one overlay left.
    await act(async () => reject('too late'))
    panels.show(() => 'Too late')
    expect([failed.mock.calls.length, dialogs()]).toEqual([0, 1])
  })
})
