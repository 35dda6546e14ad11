/*
 * Runs the real stores against the bench, which plays the phone's permissions, app state and
 * settings. The stores are module-wide and the bench reset is the only shared setup, so the
 * connection tests empty or overwrite what they depend on. The connections store also saves itself
 * on each change, which makes the order of clearing it and writing the storage matter.
 */
import { storage } from '@qv/platform/storage'
import { DeviceType, TreatmentState } from '../protocol/enumerations'
import { useActiveTreatmentsStateStore } from './activeTreatmentsStore'
import {
  checkPermissionState,
  initPermissionsStoreState,
  PermissionState,
  requestBluetoothPermissions,
  useBluetoothStateStore,
} from './bluetoothStore'
import { ConnectionState, restoreConnections, useConnectionsStateStore } from './connectionsStore'

const { Disconnected, ConnectedAsRwmGattClient } = ConnectionState

beforeEach(() => {
  for (const level of ['info', 'warn'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  bench.reset()
})

test('a connection is merged field by field, and found by its serial number', () => {
  // One snapshot serves the whole test, since its methods read the current state when called.
  const store = useConnectionsStateStore.getState()
  const address = 'C4:7C'
  const device = { id: 'a', name: 'Glisane A1', address, orvantaDeviceSerialNumber: 'GA1' }
  store.setDeviceConnection({
    connectionState: Disconnected,
    device: { ...device, type: DeviceType.Glisane, tcsHeadId: '0102' },
    isNotValid: true,
  })
  // Carries the same serial number as the first device; the lookup below must still find "a",
  // which was connected first.
  store.setDeviceConnection({ connectionState: Disconnected, device: { ...device, id: 'b' } })
  // Only the named fields are laid over: type survives, and the empty tcsHeadId replaces "0102".
  // The validity flag is not merged, so leaving it out clears it.
  store.setDeviceConnection({
    connectionState: ConnectedAsRwmGattClient,
    device: { id: 'a', name: 'Glisane', address, tcsHeadId: '' },
  })
  expect(store.getDeviceConnection('GA1')).toEqual({
    connectionState: ConnectedAsRwmGattClient,
    device: { ...device, name: 'Glisane', type: DeviceType.Glisane, tcsHeadId: '' },
    isNotValid: undefined,
  })
  // The lookup goes by serial number; a Bluetooth id finds nothing.
  expect(store.getDeviceConnection('a')).toBeUndefined()
})

test('restored devices keep everything but the link, and replace nothing newer; what cannot be read is left out', async () => {
  const device = { name: 'Glisane', id: 'a', address: 'C4:7C', userId: '1001' }
  const saved = [['a', { connectionState: 'ConnectedAsRwmGattClient', device, isNotValid: false }]]
  const known = () => [...useConnectionsStateStore.getState().deviceConnections]
  // Must come before the write below: emptying the store saves an empty list under the same key.
  useConnectionsStateStore.setState({ deviceConnections: new Map() })
  await storage.setItem('connections-store', JSON.stringify(saved))
  await restoreConnections()
  expect(known()).toEqual([['a', { connectionState: Disconnected, device, isNotValid: false }]])

  // Each entry fails in its own way: no device, no connection, not a pair, and a device whose id
  // "a" differs from its key "d".
  const damaged = [['b', { connectionState: 'Disconnected' }], ['c'], null, ['d', { device }]]
  useConnectionsStateStore.setState({ deviceConnections: new Map() })
  await storage.setItem('connections-store', JSON.stringify([...damaged, ...saved]))
  await restoreConnections()
  expect(known()).toEqual([['a', { connectionState: Disconnected, device, isNotValid: false }]])

  await storage.setItem('connections-store', 'no JSON')
  await expect(restoreConnections()).rejects.toThrow()
  // The next start of the engine reads again, in the middle of a connection.
  const connected = { connectionState: ConnectedAsRwmGattClient, device }
  // This change also saves the connection, replacing the unreadable text. The restore then reads
  // it back as disconnected, but the entry already in the store wins.
  useConnectionsStateStore.getState().setDeviceConnection(connected)
  await restoreConnections()
  expect(known()).toEqual([['a', { ...connected, isNotValid: undefined }]])
})

test('the banner stays closed only while a treatment runs', () => {
  const store = () => useActiveTreatmentsStateStore.getState()
  store().setActiveTreatmentState('a', { treatmentActive: true, slotNumber: 2 })
  // Without treatmentActive this entry does not count as running, whatever its treatmentState.
  store().setActiveTreatmentState('b', { treatmentState: TreatmentState.Complete })
  store().setLumbraBannerDismissed(true)
  // Removing "b" works out the flags anew; "a" still runs, so the dismissal survives.
  store().clearActiveTreatmentState('b')
  expect(store()).toMatchObject({ hasActiveTreatment: true, lumbraBannerDismissed: true })
  store().setActiveTreatmentState('a', { treatmentActive: false })
  expect(store()).toMatchObject({ hasActiveTreatment: false, lumbraBannerDismissed: false })
  // Ending the treatment keeps the entry, and the merge keeps its slot number.
  expect(store().treatmentStates.get('a')).toEqual({ treatmentActive: false, slotNumber: 2 })
})

const { NotYetGranted, Blocked, Limited, Granted } = PermissionState

// The columns are the scan result, the connect result, the folded state, the calls expected from
// the request, and the state after it. In the second row the blocked permission leads to the
// settings, so the denied one is not asked for.
test.each([
  ['granted', 'denied', NotYetGranted, [['request', 'bluetoothConnect']], Granted],
  ['denied', 'blocked', Blocked, [['openApp']], Blocked],
  [
    'denied',
    'denied',
    NotYetGranted,
    [
      ['request', 'bluetoothScan'],
      ['request', 'bluetoothConnect'],
    ],
    Granted,
  ],
  ['granted', 'limited', Limited, [], Limited],
  ['limited', 'granted', Granted, [], Granted],
] as const)('to scan %s, to connect %s is %s', async (scan, connect, state, asked, then) => {
  // From API level 31 Android has separate permissions for scanning and connecting, which gives
  // the fold two states to weigh.
  bench.phone({ platform: 'android', apiLevel: 31 })
  bench.permission('bluetoothScan', scan)
  bench.permission('bluetoothConnect', connect)
  expect(await checkPermissionState()).toBe(state)

  await requestBluetoothPermissions()
  const calls = [...bench.calls('permissions'), ...bench.calls('systemSettings')]
  expect(calls.map(({ name, args }) => [name, ...args])).toEqual(asked)
  expect(useBluetoothStateStore.getState().permissionState).toBe(then)
})

test('a permission taken back in the settings shows when the app comes back', async () => {
  await initPermissionsStoreState()
  expect(useBluetoothStateStore.getState().permissionState).toBe(Granted)
  // Changing the permission does not touch the store; only the app state events below cause a new
  // read.
  bench.permission('bluetooth', 'blocked')
  bench.appState('background')
  await Promise.resolve()
  bench.appState('active')
  // The listener's check is not awaited by anyone, so a timer lets its pending promises settle
  // first.
  await new Promise(resolve => setTimeout(resolve))
  expect(useBluetoothStateStore.getState().permissionState).toBe(Blocked)
})
