/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { entriesIn } from '@qv/sandbox/cms/content.ts'
import { all_device_recover_page } from '@qv/sandbox/content/devices/all_device_recover_page.ts'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { withoutTexts } from '@qv/testing/withoutTexts'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { DeviceRecoverScreen } from './DeviceRecoverScreen'

let sandbox: TestSandbox
// The overlay store outlives a test, so a dialog left open by one would be counted by `dialogs()`
// in the next.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  useOverlayStore.getState().clearOverlays()
})
// Restoring comes first, which puts the real `setTimeout` back before the sandbox closes.
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/** How long a search takes here. Devices answer much sooner, also on a busy machine. */
const searchMs = 1200

/**
 * Shortens only timers of exactly 8000 ms, to 1200; a timer of 500 ms stays at 500. The real
 * function is kept as `wait` beforehand, since the replacement would otherwise call itself.
 */
async function open() {
  const { device } = await pairDevice('Glisane')
  const { setTimeout: wait } = globalThis
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation((then, ms, ...rest) => wait(then, ms === 8000 ? searchMs : ms, ...rest))
  // A screen below the recovery gives leaving somewhere to go, which the tests read from
  // `routes()`.
  const before = { name: 'DEVICE_TROUBLESHOOTING' }
  return renderScreens(
    { DEVICE_TROUBLESHOOTING: null, DEVICE_RECOVER: DeviceRecoverScreen },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { index: 1, routes: [before, { name: 'DEVICE_RECOVER', params: { device } }] },
    },
  )
}

const heading = (name: string) => screen.findByRole('heading', { name })
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
const dialogs = () => useOverlayStore.getState().overlays.length

// Goes through three rounds: a search that finds nothing, a device whose firmware fails, and a
// retry that succeeds.
test('a search that finds no stuck device can be repeated, and the next one gets it back', async () => {
  const { routes } = await open()
  await press('Continue')
  await heading('Looking for your device')
  await heading('No device found')

  // Added only after the first search has ended, so that one finds nothing for certain.
  const stuck = bench.devices.add({ name: 'Glisane A9', isDFUMode: true })
  // Long enough to be seen, however slow the machine is
  await stuck.firmware({ fails: 'writing', progress: Array(300).fill(0.1) })
  await press('Search again')
  // The screen withholds its close handler while it flashes, so the missing button shows that
  // writing has begun. Only then is the bench's speed changed.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Close' })).toBeNull())
  bench.speed(1000)
  await heading('Your device could not be recovered')
  await stuck.firmware({ fails: 'never', progress: [1] })
  bench.speed(50)
  await press('Try again')
  await press('Continue')
  await heading('Your device is back')
  // Success must take the device out of DFU mode and leave no dialog behind.
  expect([stuck.state?.isDFUMode, dialogs()]).toEqual([false, 0])
  await press('Done')
  expect(routes()).toEqual(['DEVICE_TROUBLESHOOTING'])
})

// Starting gives a rejected promise while stopping throws at once, so both ways of failing are
// covered.
test('a search that cannot begin or end leads on as one that finds nothing', async () => {
  const { routes } = await open()
  jest.spyOn(BLEDeviceService, 'startDeviceScan').mockRejectedValue(new Error('No Bluetooth'))
  jest.spyOn(BLEDeviceService, 'stopDeviceScan').mockImplementation(() => {
    throw new Error('No Bluetooth')
  })
  await press('Continue')
  await heading('No device found')
  expect(dialogs()).toBe(1)
  await press('Cancel')
  expect(routes()).toEqual(['DEVICE_TROUBLESHOOTING'])
})

// Android up to API level 30 ties Bluetooth scanning to location, hence the level chosen here.
test('an older phone, which finds nothing without its location, asks for that first', async () => {
  bench.phone({ platform: 'android', apiLevel: 30, screenReader: true })
  bench.locationServices({ on: false })
  await open()
  // A bare spy still calls the real method; it only records that the search went ahead.
  const search = jest.spyOn(BLEDeviceService, 'startDeviceScan')
  await press('Continue')
  await waitFor(() => expect(search).toHaveBeenCalled())
  // The array must match in length too, so exactly one call was made.
  expect(bench.calls('locationServices')).toMatchObject([{ name: 'askToSwitchOn' }])
})

test('who leaves a search finds nothing to be at work afterwards', async () => {
  const { routes } = await open()
  const stuck = bench.devices.add({ name: 'Glisane A9', isDFUMode: true })
  await press('Continue')
  await heading('Looking for your device')
  fireEvent.click(screen.getByTestId('pelto-header-close-btn'))
  expect(routes()).toEqual(['DEVICE_TROUBLESHOOTING'])
  // Waits 1200 + 500 = 1700 ms, past the end of the search that was left. The device must still be
  // in DFU mode, with no dialog over the earlier screen.
  await new Promise(resolve => setTimeout(resolve, searchMs + 500))
  expect([stuck.state?.isDFUMode, dialogs()]).toEqual([true, 0])
})

test('the steps come once, and also where the editors have written nothing', async () => {
  // Only the page's own entry is emptied; the steps come from a separate one.
  const entry = withoutTexts(entriesIn(all_device_recover_page, 'US-en')[0])
  await sandbox.control('content', { type: 'all_device_recover_page', entry })
  await open()
  await heading('Prepare your device')
  // Whatever the error's coming and going does to the page, the one dialog of steps must not be
  // joined by a second.
  act(() => void useDeviceStore.getState().setError(true))
  act(() => void useDeviceStore.getState().setError(false))
  expect(dialogs()).toBe(1)
})
