/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import '@qv/platform/deviceEngine'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { DevicePrepareScreen } from './DevicePrepareScreen'

let sandbox: TestSandbox
// The sandbox has to run first, because reading the content needs its origin. The overlay store
// outlives a render, so an alert left by one test would still be there in the next. The speed goes
// back to 100 because two tests slow it to 1.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  useOverlayStore.getState().clearOverlays()
  bench.speed(100)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

const line = { deviceType: DeviceType.Glisane, deviceSubType: DeviceSubType.Undefined }

/**
 * Puts DEVICE_SELECT beneath DEVICE_PREPARE, so the screen has a search to return to. What it
 * returns as route and version are functions, because waitFor has to read the current value on
 * each try.
 */
async function open() {
  const device = bench.devices.find('Glisane')
  await device.recovery()
  const scannedDevice = {
    id: device.id,
    name: 'Glisane A1',
    address: '',
    type: line.deviceType,
    subType: line.deviceSubType,
    isDFUMode: true,
  }
  const prepare = { name: 'DEVICE_PREPARE', params: { scannedDevice } }
  const search = { name: 'DEVICE_SELECT', params: { ...line, autoSelect: true } }
  const { container } = renderScreens(
    { DEVICE_SELECT: null, DEVICE_PREPARE: DevicePrepareScreen, Elsewhere: null },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { index: 1, routes: [search, prepare] },
    },
  )
  await screen.findByRole('progressbar')
  const route = () => container.getCurrentRoute()
  return { device, container, prepare, route, version: () => device.state?.firmware.version }
}

test('a device gets its firmware and is then looked for again, and not opened by itself', async () => {
  const { device, route } = await open()
  await waitFor(() => expect(route()).toMatchObject({ name: 'DEVICE_SELECT' }))
  // The search route began with autoSelect true, so false here shows that the screen handed over
  // new params.
  expect(route()?.params).toEqual({ ...line, autoSelect: false })
  expect(device.state?.isDFUMode).toBe(false)
})

test('who leaves meanwhile is not called back, and who comes again finds the same firmware on its way', async () => {
  bench.speed(1)
  const { container, prepare, route, version } = await open()
  // Going back unmounts the first screen, while the second stays mounted beneath Elsewhere and is
  // only out of focus. Neither may navigate when the update ends.
  act(() => container.goBack())
  act(() => container.navigate(prepare.name, prepare.params))
  await screen.findByRole('progressbar')
  act(() => container.navigate('Elsewhere'))
  bench.speed(100)
  await waitFor(() => expect(version()).toBe('1.4.3'))
  // Leaves room for a late return to the search, which would change the route.
  await new Promise(resolve => setTimeout(resolve, 500))
  expect(version()).toBe('1.4.3')
  expect(route()?.name).toBe('Elsewhere')
})

test('a failure is told, and the next attempt may succeed', async () => {
  bench.speed(1)
  const { device, route } = await open()
  // At speed 1 the update begun by open is still running, so the failure can be set before it
  // ends.
  await device.firmware({ fails: 'writing' })
  bench.speed(100)
  const retry = await screen.findByText('Try again')
  // Has to be lifted before the press, which starts the next attempt at once.
  await device.firmware({ fails: 'never' })
  fireEvent.click(retry)
  await waitFor(() => expect(route()?.name).toBe('DEVICE_SELECT'))
})
