/*
 * Runs the device search screen against simulated devices and lets time pass in exact steps. The
 * tests add devices that are found a set time after a search begins, open the screen above a
 * Before route, and check the route or the visible text on either side of a deadline. The content
 * service answers with nothing, so the page texts looked for are the defaults.
 */
import { ApolloLink } from '@apollo/client'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useScanStateStore } from '@qv/qde-engine/stores/scanStore'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { after, pass, playDevices } from '@qv/testing/playDevices'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen } from '@testing-library/react'
import { of } from 'rxjs'
import { useHelpRouteStore } from '../../routeStores'
import { DeviceSelectScreen } from './DeviceSelectScreen'

playDevices()

/** The editors have written nothing yet. */
const noContent = new ApolloLink(({ operationName }) => {
  // The key goes with the query: help for the help button, result for the others.
  const isHelp = operationName === 'fetchAllPairingHelpButtonComponent'
  return of({ data: { [isHelp ? 'help' : 'result']: { items: [] } } })
})

// These stores and the bench outlive a render. A device left from an earlier test could be found
// as well, and a second device keeps the first from opening by itself.
beforeEach(async () => {
  cmsClient.setLink(noContent)
  useOverlayStore.setState({ overlays: [] })
  useDeviceStore.setState({ devices: [] })
  useScanStateStore.setState(useScanStateStore.getInitialState())
  for (const device of bench.devices.list()) await after(10, device.leave())
})

/**
 * Before lies beneath the search so that closing has somewhere to lead. The routes without a
 * screen only need to be reachable by name.
 */
function open({ autoSelect = true, deviceType = DeviceType.Glisane as DeviceType } = {}) {
  const params = { deviceType, deviceSubType: DeviceSubType.Undefined, autoSelect }
  const others = { DEVICE_PAIRING: null, DEVICE_PREPARE: null, HELP_STACK: null }
  return renderScreens(
    { Before: null, DEVICE_SELECT: DeviceSelectScreen, ...others },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { routes: [{ name: 'Before' }, { name: 'DEVICE_SELECT', params }] },
    },
  )
}

const wait = (ms: number) => act(() => pass(ms))
const add = (name: string, foundAfter: number, isDFUMode = false) =>
  bench.devices.add({ name: `Glisane ${name}`, foundAfter, isDFUMode })
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }))
const sees = (text: string) => screen.queryByText(text) !== null

test.each([
  ['the pairing', false, 'DEVICE_PAIRING'],
  ['new firmware', true, 'DEVICE_PREPARE'],
])('a device that is alone for two seconds is opened for %s', async (_, isDFUMode, name) => {
  // Found at 7000 ms and alone for 2000 ms more, it opens at 9000: not yet at 8900, but by 9100.
  add('late', 7000, isDFUMode)
  const { container, routes } = open()
  await wait(8900)
  expect(routes()?.at(-1)).toBe('DEVICE_SELECT')
  expect(sees('Choose your device')).toBe(true)
  await wait(200)
  const scannedDevice = expect.objectContaining({ name: 'Glisane late', isDFUMode })
  expect(container.getCurrentRoute()).toMatchObject({ name, params: { scannedDevice } })
})

test('of two devices the person chooses one, while the search goes on', async () => {
  add('one', 1000)
  // At 2900 ms it comes just before the first device has been alone for two seconds, which would
  // be at 3000, so neither opens by itself.
  add('two', 2900)
  const { container } = open()
  await wait(2000)
  expect(sees('Looking for your device …')).toBe(true)
  await wait(4000)
  // Two devices already bring up the list and its button, but the button stays disabled while the
  // scan goes on.
  expect(screen.getByRole('button', { name: 'Search again' })).toHaveProperty('disabled', true)
  press(/^Glisane two/)
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'DEVICE_PAIRING',
    params: { scannedDevice: { name: 'Glisane two' } },
  })
})

test('nothing opens once the person has left, and the search ends', async () => {
  add('one', 500)
  const { routes } = open()
  await wait(1500)
  press('Close')
  // The device found at 500 ms would have opened at 2500. Waiting until 6500 shows that leaving
  // has called this off.
  await wait(5000)
  expect(routes()).toEqual(['Before'])
  expect(useScanStateStore.getState().isScanning).toBe(false)
})

test('a device that was just restored is listed, not opened', async () => {
  add('one', 500)
  const { routes } = open({ autoSelect: false })
  await wait(12_000)
  expect(routes()?.at(-1)).toBe('DEVICE_SELECT')
  expect(sees('Glisane one')).toBe(true)
  press('Search again')
  // The new search has emptied the list, and 100 ms is too soon for a device that takes 500 to be
  // found again.
  await wait(100)
  expect(sees('Glisane one')).toBe(false)
})

test('without Bluetooth nothing is searched or opened, until the person wants it all the same', async () => {
  add('one', 500)
  const { routes } = open({ autoSelect: false })
  await wait(9000)
  // What an earlier search has found is still there.
  act(() => bench.bluetooth(false))
  await wait(100)
  // A found device keeps the list on screen without Bluetooth, so the obstacle comes up only at
  // the press.
  press(/^Glisane one/)
  await wait(1100)
  press('Cancel')
  expect(routes()?.at(-1)).toBe('DEVICE_SELECT')
  press(/^Glisane one/)
  await wait(1100)
  press('Try anyway')
  expect(routes()?.at(-1)).toBe('DEVICE_PAIRING')
})

test('a search that loses Bluetooth says so, and begins anew once it is back', async () => {
  add('one', 4000)
  const { routes } = open()
  await wait(1000)
  act(() => bench.bluetooth(false))
  await wait(100)
  expect(sees('Bluetooth is off')).toBe(true)
  await wait(20_000)
  act(() => bench.bluetooth(true))
  // The search starts over, so the device is found 4000 ms after Bluetooth returns and opens at
  // 6000. The checks at 3900 and 6200 lie on either side.
  await wait(3900)
  expect(sees('Looking for your device …')).toBe(true)
  await wait(2300)
  expect(routes()?.at(-1)).toBe('DEVICE_PAIRING')
})

test('a search without permission leads to where it can be given', async () => {
  bench.permission('bluetooth', 'blocked')
  open()
  await wait(1100)
  expect(sees('Pelto may not use Bluetooth')).toBe(true)
  press('Settings')
  await wait(10)
  expect(bench.calls('systemSettings')).toMatchObject([{ name: 'openApp' }])
  bench.permission('bluetooth', 'granted')
  // Coming back to the foreground is enough to start the search; no button is pressed for it.
  bench.appState('background')
  bench.appState('active')
  await wait(100)
  expect(sees('Looking for your device …')).toBe(true)
})

test('a device of one’s own is listed under its name, and not opened by itself', async () => {
  const device = add('one', 500)
  await wait(10)
  const serialNumber = device.state?.serialNumber ?? ''
  const own = { id: device.id, name: '', address: '', userId: '1001' }
  // The connection ties the device id to a serial number, and the saved record below ties that
  // number to the name Bathroom.
  useConnectionsStateStore.getState().setDeviceConnection({
    connectionState: ConnectionState.Disconnected,
    device: { ...own, orvantaDeviceSerialNumber: serialNumber },
  })
  const { Glisane: deviceType } = DeviceType
  const saved = {
    serialNumber,
    deviceType,
    name: 'Bathroom',
    syncRequired: false,
    muteAudio: false,
  }
  useDeviceStore.setState({ devices: [saved] })
  const { routes } = open()
  // Far past the 2500 ms at which a lone device of nobody's would have opened, as autoSelect is
  // true here.
  await wait(12_000)
  expect(routes()?.at(-1)).toBe('DEVICE_SELECT')
  press(/^Bathroom ?Already paired/)
  expect(routes()?.at(-1)).toBe('DEVICE_PAIRING')
})

test('where nothing is found, help and another try lead on', async () => {
  // The platform accounts for the second help category, the one that ends in android.
  bench.phone({ platform: 'android' })
  const { routes } = open({ deviceType: DeviceType.Corvessa })
  await wait(9000)
  expect(sees('We found no device')).toBe(true)
  expect(screen.getByRole('button', { name: 'Search again' })).toHaveProperty('disabled', false)
  press('Get help')
  expect(routes()?.at(-1)).toBe('HELP_STACK')
  expect(useHelpRouteStore.getState().initialParams).toEqual({
    title: '',
    helpCategories: [
      'device_management_corvessa_pairing',
      'device_management_corvessa_pairing_android',
    ],
    grouped: false,
  })
})
