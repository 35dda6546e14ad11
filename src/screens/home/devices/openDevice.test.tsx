/*
 * Checks when firmware counts as too old, and where opening a device leads because of that. The
 * connection, overlay and update stores are real, and only the reading of the device is replaced,
 * so a test decides what a new reading finds. The calls of a mocked route opener show where the
 * owner ends up.
 */
import { setConfigurations } from '@pelto/services/configuration/configurationStore'
import { renderScreens } from '@pelto/testing/renderScreens'
import { DMNotConnectedError, useDeviceUpdateRouteStore } from '@qv/device-management-feature'
import { useOverlayStore } from '@qv/mobile-ui'
import { DeviceType, OdmCode } from '@qv/qde-engine/protocol/enumerations'
import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { needsFirmwareUpdate } from './needsFirmwareUpdate'
import { openDevice } from './openDevice'

/**
 * Jest moves the module mock above the imports and lets its factory use outer variables only if
 * their names start with 'mock'.
 */
const mockRefresh = jest.fn<Promise<void>, [string]>()
jest.mock('@qv/device-management-feature/operations/deviceState', () => ({
  ...jest.requireActual('@qv/device-management-feature/operations/deviceState'),
  // The arrow function looks the mock up when it is called. Naming it directly would read it while
  // the imports load, before it has a value.
  refreshDeviceInfo: (id: string) => mockRefresh(id),
}))

/**
 * Its serial number is the one that the live device below reports, which ties the stored device to
 * its connection.
 */
const device = {
  serialNumber: 'GA1',
  syncRequired: false,
  muteAudio: false,
  deviceType: DeviceType.Glisane,
  name: 'Glisane A1',
}

/**
 * The given fields are spread last, so a test can add a firmware version or replace a default.
 */
function connect(live: Partial<BLEDevice>, connectionState: ConnectionState) {
  useConnectionsStateStore.getState().setDeviceConnection({
    connectionState,
    device: {
      id: 'ble-1',
      name: 'Glisane A1',
      address: '',
      orvantaDeviceSerialNumber: 'GA1',
      type: DeviceType.Glisane,
      odmCode: OdmCode.Flex,
      ...live,
    },
  })
}

const overview = ['Devices', { screen: 'DEVICE_OVERVIEW', initial: false, params: { device } }]

beforeEach(() => {
  for (const level of ['log', 'info', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  // A reset also drops what the mock was told to do, not just its calls, so no answer carries over
  // to the next test.
  mockRefresh.mockReset()
  useOverlayStore.getState().clearOverlays()
  useConnectionsStateStore.setState({ deviceConnections: new Map() })
  setConfigurations({
    MIN_FIRMWARE_VERSION_GLISANE_FLEX: '1.10.0',
    MIN_FIRMWARE_VERSION_GLISANE_ROSTI: '',
    MIN_FIRMWARE_VERSION_CORVESSA: '2.0',
  })
})
afterEach(() => jest.restoreAllMocks())

// Versions are compared by number and not as text: 1.9.9 is below 1.10.0, though it would sort
// after it as a string. A version equal to the limit is enough, and an undefined one does not
// count as too old.
test.each([
  [DeviceType.Glisane, OdmCode.Flex, '1.9.9', true],
  [DeviceType.Glisane, OdmCode.Flex, '1.10.0', false],
  [DeviceType.Glisane, OdmCode.Rosti, '0.1', false],
  [DeviceType.Glisane, OdmCode.Unknown, '0.1', false],
  [DeviceType.Corvessa, OdmCode.Flex, '1.99', true],
  [DeviceType.Corvessa, OdmCode.Flex, undefined, false],
])('type %s of maker %s with firmware %s: too old is %s', (type, odmCode, version, expected) => {
  expect(needsFirmwareUpdate({ type, odmCode, orvantaDeviceFirmwareVersion: version })).toBe(
    expected,
  )
})

test('a device whose stored version is too old is read again before its owner must update', async () => {
  const openRoute = jest.fn()
  connect({ orvantaDeviceFirmwareVersion: '1.9.0' }, ConnectionState.ConnectedAsRwmGattClient)
  // The reading succeeds but changes nothing in the store, so 1.9.0 is confirmed and the update is
  // required.
  mockRefresh.mockResolvedValue()
  await openDevice(device, openRoute)
  expect(openRoute.mock.calls).toEqual([['DEVICE_UPDATE_STACK']])
  // The route opener gets only the name of the stack. The first screen and the device travel
  // through this store.
  expect(useDeviceUpdateRouteStore.getState()).toMatchObject({
    initialRoute: 'DEVICE_UPDATE_REQUIRED',
    initialParams: { device },
  })

  // Forgets the call of the first half, so that the list below holds only what the second one
  // adds.
  openRoute.mockClear()
  // This reading finds 1.10.0 and writes it to the store, so the decision must rest on the version
  // after the reading and not on the one before.
  mockRefresh.mockImplementation(async () =>
    connect({ orvantaDeviceFirmwareVersion: '1.10.0' }, ConnectionState.ConnectedAsRwmGattClient),
  )
  await openDevice(device, openRoute)
  expect(openRoute.mock.calls).toEqual([overview])
})

test('a device out of reach is asked for, and tried again', async () => {
  const openRoute = jest.fn()
  connect({ orvantaDeviceFirmwareVersion: '1.9.0' }, ConnectionState.Disconnected)
  // Fails only once, so a further reading on the second try would not be turned away.
  mockRefresh.mockRejectedValueOnce(new DMNotConnectedError('Switched off'))
  await openDevice(device, openRoute)
  expect(openRoute).not.toHaveBeenCalled()

  // Draws the prompt as it is at this moment and does not follow the store. Whether it was closed
  // is therefore checked in the store at the end.
  renderScreens({ Home: <>{useOverlayStore.getState().overlays.at(-1)?.overlayComponent}</> })
  // The device is back within reach with new enough firmware before the button is pressed, so the
  // second try can lead to the overview.
  connect({ orvantaDeviceFirmwareVersion: '1.10.0' }, ConnectionState.ConnectedAsRwmGattClient)
  fireEvent.click(await screen.findByText('Try again'))
  await waitFor(() => expect(openRoute.mock.calls).toEqual([overview]))
  expect(useOverlayStore.getState().overlays).toEqual([])
})
