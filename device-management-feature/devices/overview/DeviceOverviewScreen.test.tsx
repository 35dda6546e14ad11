/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useRunTreatmentRouteStore } from '../../routeStores'
import { useHeadUsageStore } from '../../scores/scoreStores'
import { initTreatmentData } from '../../service/treatments'
import { DeviceOverviewScreen } from './DeviceOverviewScreen'

/**
 * Serves both to plant a fault on this path and to count the requests that reached it.
 */
const headUsage = '/connected-devices/api/v1/tcs-head-summary'

let sandbox: TestSandbox
let paired: Awaited<ReturnType<typeof pairDevice>>
/**
 * Taken before any test puts a spy on the global one. The spy calls this function, as calling the
 * global one would lead back into itself, and the pauses in the tests below use it directly too.
 */
const { setTimeout } = globalThis
/** The device takes ten seconds for that, unless a test says otherwise. */
const sendLogAfter = (pause: number) =>
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation((end, ms) => setTimeout(end, ms === 10_000 ? pause : ms))

// Pairing comes last, so that the account, the contents and the slowed log are all in place when
// the device connects.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  await initTreatmentData('US-en')
  // The store outlives a single test. A usage left by an earlier one could still be fresh, and the
  // page would then not ask at all.
  useHeadUsageStore.setState({ headUsages: [] })
  // It does so when it has connected, too, and the page asks anew: no test waits for that.
  sendLogAfter(100_000)
  paired = await pairDevice('Glisane')
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * The overview opens on top of the device list, so that there is a page to go back to. The default
 * parameter is evaluated with each call, by which time `beforeEach` has set `paired`.
 */
const open = (params: object = { device: paired.device }) =>
  renderScreens(
    {
      MY_DEVICES: null,
      DEVICE_OVERVIEW: DeviceOverviewScreen,
      DEVICE_SETTINGS: null,
      RUN_TREATMENT_STACK: null,
    },
    {
      initialState: {
        index: 1,
        routes: [{ name: 'MY_DEVICES' }, { name: 'DEVICE_OVERVIEW', params }],
      },
    },
  )

test('a treatment that was started on the device can be followed from its page', async () => {
  const { routes } = open()
  await screen.findByText('Connected')
  expect(screen.queryByTestId('device-overview-follow-btn')).toBeNull()
  // The treatment outlasts the test, however slow the machine is.
  bench.speed(1)
  // The press happens on the simulated device, not in the app, so the button can only appear
  // through what the device reports.
  await act(async () => paired.simulated.press({ slot: 1 }))
  fireEvent.click(await screen.findByTestId('device-overview-follow-btn'))
  expect(routes()).toEqual(['MY_DEVICES', 'DEVICE_OVERVIEW', 'RUN_TREATMENT_STACK'])
  // The routes tell only that the stack was opened. Which of its pages comes first, and with what
  // treatment, is kept in this store.
  expect(useRunTreatmentRouteStore.getState()).toMatchObject({
    initialRoute: 'TREATMENT_RUN',
    initialParams: { isLumbra: true, treatment: { name: 'Daily Cleanse' } },
  })
})

test('a head without a record is asked for once, and again when the page is pulled down', async () => {
  // Only the first request gets this answer, 200 ms late. The next one is answered normally, which
  // is how the head can become "Good" further down.
  await sandbox.control('faults', {
    path: headUsage,
    body: { code: 'qv006', message: 'None' },
    delay: 200,
    times: 1,
  })
  const { container } = open()
  await screen.findByText('Not known yet')
  // Going away and back gives the page focus again, which runs the request hook anew.
  const comeBack = () => {
    act(() => container.navigate('DEVICE_SETTINGS'))
    act(() => container.goBack())
  }
  // The answer is still on its way.
  comeBack()
  await waitFor(async () => expect(await sandbox.requests(headUsage)).toHaveLength(1))
  // 300 ms is longer than the planted delay of 200 ms, so the first answer has arrived when this
  // ends.
  const pause = () => act(() => new Promise(resolve => setTimeout(resolve, 300)))
  await pause()
  // Changes the stored record of the device. That alone must not lead to another request for the
  // same head.
  act(
    () => void useDeviceStore.getState().updateDeviceSyncRequired(paired.device.serialNumber, true),
  )
  comeBack()
  await pause()
  expect(await sandbox.requests(headUsage)).toHaveLength(1)

  // A pull of 200 points downwards. The refresh mounts the card anew, with an empty set of heads
  // already asked for, so the second request goes out.
  const info = screen.getByTestId('device-overview-info')
  fireEvent.touchStart(info, { touches: [{ clientX: 0, clientY: 0 }] })
  fireEvent.touchMove(info, { touches: [{ clientX: 0, clientY: 200 }] })
  fireEvent.touchEnd(info)
  await screen.findByText('Good')
  expect(await sandbox.requests(headUsage)).toHaveLength(2)
})

test('a head is known after its first treatment, which is done on a page of its own', async () => {
  await sandbox.control('faults', {
    path: headUsage,
    body: { code: 'qv006', message: 'None' },
    times: 1,
  })
  const { container } = open()
  await waitFor(async () => expect(await sandbox.requests(headUsage)).toHaveLength(1))
  act(() => container.navigate('DEVICE_SETTINGS'))

  // From here on the log comes without the ten seconds' wait. The treatment below needs it to
  // arrive while the settings page is still in front.
  sendLogAfter(0)
  const { setActiveTreatmentState } = useActiveTreatmentsStateStore.getState()
  // A treatment that begins and ends, each step in its own `act` so that the change from active to
  // inactive is seen.
  for (const treatmentActive of [true, false])
    act(() => setActiveTreatmentState(paired.simulated.id, { treatmentActive }))
  // Leaves time for the log to be handed over, which clears the heads already asked for. Coming
  // back then asks again, and this time the planted fault is used up.
  await act(() => new Promise(resolve => setTimeout(resolve, 50)))
  act(() => container.goBack())
  await screen.findByText('Good')
})

// The overview is replaced rather than covered: only the list remains in the routes, so going back
// cannot return to a page without a device.
test('a link that names no device leads to all of them', async () => {
  const { routes } = open({})
  await waitFor(() => expect(routes()).toEqual(['MY_DEVICES']))
})
