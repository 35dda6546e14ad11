/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { storage } from '@qv/platform/storage'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import {
  updateConnectedDevice,
  useConnectionsStateStore,
} from '@qv/qde-engine/stores/connectionsStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useDemoModeStore } from '../demoModeStore'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../devices/treatmentSlotStore'
import { DeviceSettingsScreen } from './DeviceSettingsScreen'
import { stepOf } from './VolumeRow'

/**
 * Each test has a sandbox of its own, started before the test and closed after it, so what one
 * test does to the server cannot reach the next.
 */
let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  // The content is read from the sandbox's own origin, so the sandbox must be up first.
  await readTestContent(sandbox.origin)
  // The overlay store is shared by the tests in this file, so a panel left open by one would still
  // be there in the next.
  useOverlayStore.getState().clearOverlays()
})
afterEach(async () => {
  // Undoes the spies on the alert, the console and storage.setItem, as a write that keeps failing
  // would spoil the tests that follow.
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Renders the settings on top of the given routes. With the default, DEVICE_SETTINGS is at index 2
 * above MY_DEVICES and DEVICE_OVERVIEW. It waits for the forget row, so that callers can query the
 * loaded page without waiting again.
 */
async function open(device: Device, above: string[] = ['MY_DEVICES', 'DEVICE_OVERVIEW']) {
  const routes = [...above, 'DEVICE_SETTINGS'].map(name => ({ name, params: { device } }))
  const screens = renderScreens(
    { MY_DEVICES: null, DEVICE_OVERVIEW: null, DEVICE_SETTINGS: DeviceSettingsScreen },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { index: routes.length - 1, routes },
    },
  )
  await screen.findByTestId('device-settings-forget')
  return screens
}

const signInAs = (beType: 'CUST' | 'DIST') =>
  useAuthStore.setState({ user: { user_profile: { beType, sapId: '1001' } } })

/** Those that not every device has */
const rows = () =>
  ['audio', 'volume-0', 'tutorial', 'demo-mode'].filter(
    name => screen.queryByTestId(`device-settings-${name}`) !== null,
  )

/**
 * It goes into the device store without being paired, so the page has nothing but this record to
 * go by.
 */
const unknown: Device = {
  serialNumber: 'BK9',
  name: 'Bathroom',
  deviceType: DeviceType.Corvessa,
  syncRequired: false,
  muteAudio: false,
}

test('which settings there are depends on what is saved and on what the engine knows', async () => {
  const facial = await pairDevice('Glisane')
  signInAs('DIST')
  const { unmount } = await open(facial.device)
  expect(rows()).toEqual([])
  // The queries search the whole document, so this screen has to go before the next one is
  // rendered.
  unmount()

  const { device, simulated } = await pairDevice('QVBodrix')
  signInAs('CUST')
  updateConnectedDevice(simulated.id, { subType: DeviceSubType.Corvessa })
  await open(device)
  expect(rows()).toEqual(['audio', 'volume-0', 'tutorial'])
  // The saved device stays the same here. A change of the live subtype alone must remove the
  // volume row from a screen that is already open.
  act(() => updateConnectedDevice(simulated.id, { subType: DeviceSubType.Tandrel }))
  expect(rows()).toEqual(['audio', 'tutorial'])
  act(() => signInAs('DIST'))
  expect(rows()).toEqual(['audio', 'tutorial', 'demo-mode'])
})

test('of a device that the engine does not know only what is saved is told', async () => {
  signInAs('CUST')
  useDeviceStore.setState({ devices: [unknown] })
  useConnectionsStateStore.setState({ deviceConnections: new Map() })
  await open(unknown)
  expect(rows()).toEqual(['audio', 'tutorial'])
  screen.getByText('Version --')
  // SettingRow gives the button role only to a row with an onPress, so a missing role shows that
  // the row cannot be pressed.
  expect(screen.getByTestId('device-settings-firmware').getAttribute('role')).toBeNull()
  expect(screen.getByTestId('device-settings-status').textContent).toContain('Unknown')
})

test('what a device is at is told even where the editors have written nothing', async () => {
  // Builds an entry in which each of these three keys is null, so the words expected below have to
  // come from settingsDefaults.
  const nothing = Object.fromEntries(
    ['connected_string', 'last_connected_string', 'bluetooth_off_string'].map(it => [it, null]),
  )
  // The entry must be changed before the screen opens and asks for its content.
  await sandbox.control('content', { type: 'all_device_management_strings', entry: nothing })
  const { device } = await pairDevice('Glisane')
  await open(device)
  // The row's title and its value are read as one text with no space between them, hence
  // "StatusConnected".
  const status = () => screen.getByTestId('device-settings-status').textContent
  expect(status()).toBe('StatusConnected')
  act(() => bench.bluetooth(false))
  await waitFor(() => expect(status()).toBe('StatusBluetooth is off'))
})

// Below 14 everything counts as step 0. From there on the volume must match a step exactly, so 20
// finds none and gives -1, which selects nothing.
test.each([
  [0, 0],
  [10, 0],
  [14, 1],
  [15, 2],
  [16, 3],
  [20, -1],
])('a volume of %d selects the step %d', (volume, step) => expect(stepOf(volume)).toBe(step))

test('a body device is as loud as its owner wants, once it has told how loud it is', async () => {
  const { device, simulated } = await pairDevice('QVBodrix')
  updateConnectedDevice(simulated.id, { subType: DeviceSubType.Corvessa })
  await open(device)
  const steps = screen.getAllByRole('radio')
  const selected = () => steps.findIndex(it => it.getAttribute('aria-checked') === 'true')
  // No radio is checked until the volume has been read, and selected() is -1 until then. Index 2
  // stands for volume 15.
  await waitFor(() => expect(selected()).toBe(2))
  for (const step of steps) {
    fireEvent.click(step)
    // The elements themselves are compared. With nothing selected, steps[-1] is undefined and the
    // expectation fails instead of passing by accident.
    await waitFor(() => expect(steps[selected()]).toBe(step))
  }
  expect(simulated.state?.volume).toBe(16)

  // The write of volume 0 is refused, so the device must stay at the 16 that the loop set last.
  // When the device leaves, useAudioVolume drops the volume it showed, and no step is selected any
  // more.
  await simulated.fault('writeVolume', 'refused', { times: 9 })
  fireEvent.click(steps[0] as HTMLElement)
  await simulated.leave()
  await waitFor(() => expect(selected()).toBe(-1))
  expect(simulated.state?.volume).toBe(16)
})

test.each([
  ['its own page', ['MY_DEVICES', 'DEVICE_OVERVIEW']],
  ['all devices', ['MY_DEVICES']],
])('a device that is forgotten from %s leaves nothing on the phone', async (_, above) => {
  const { device } = await pairDevice('Glisane')
  // A second saved device, which must survive when the first is forgotten.
  useDeviceStore.getState().addDevice(unknown)
  const slots = getDefaultDeviceTreatmentSlots(device.serialNumber)
  useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots: slots })
  const { routes } = await open(device, above)
  fireEvent.click(screen.getByTestId('device-settings-forget'))
  await screen.findByText(/^Glisane A1 goes from this phone/)
  fireEvent.click(screen.getByRole('button', { name: 'Forget device' }))
  // Both stacks must end at MY_DEVICES. With DEVICE_OVERVIEW beneath the settings that takes two
  // steps back, without it one.
  await waitFor(() => expect(routes()).toEqual(['MY_DEVICES']))
  expect(useDeviceStore.getState().devices).toEqual([unknown])
  expect(useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots).toEqual([])
  expect(useConnectionsStateStore.getState().deviceConnections.size).toBe(0)
})

test('a distributor is told what the demo mode is, and the routines stay silent when muted', async () => {
  signInAs('DIST')
  useDeviceStore.setState({ devices: [unknown] })
  await open(unknown)
  fireEvent.click(screen.getByRole('switch', { name: 'Demo mode' }))
  screen.getByText(/^Demo mode is on/)
  expect(useDemoModeStore.getState().enabled).toBe(true)
  // Closing the notice hides it without touching the demo mode store.
  fireEvent.click(screen.getByTestId('device-settings-demo-mode-close-btn'))
  expect(screen.queryByText(/^Demo mode is on/)).toBeNull()

  fireEvent.click(screen.getByRole('switch', { name: 'Mute the sounds of routines' }))
  // The whole record is compared, so the switch may change muteAudio and nothing else.
  expect(useDeviceStore.getState().devices).toEqual([{ ...unknown, muteAudio: true }])
})

test('who changes a device while the phone is full hears that it will not last', async () => {
  jest.spyOn(window, 'alert').mockImplementation(() => {})
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  useDeviceStore.setState({ devices: [unknown] })
  await open(unknown)
  // Writes fail only from here on, so that the alert can come from the click and not from the
  // preparation above.
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The disk is full'))
  fireEvent.click(screen.getByRole('switch', { name: 'Mute the sounds of routines' }))
  // The list must have exactly one entry, so a second alert for the same change would fail the
  // test as well.
  await waitFor(() =>
    expect(bench.calls('nativeAlert').map(({ args }) => args[1])).toEqual([
      expect.stringContaining('could not save this change'),
    ]),
  )
})
