/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { updateConnectedDevice } from '@qv/qde-engine/stores/connectionsStore'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { useUpdateDeviceTreatmentsRouteStore } from '../../routeStores'
import { TreatmentDeviceSelectScreen } from './TreatmentDeviceSelectScreen'
import { TreatmentDeviceSelectAction } from './treatmentDeviceSelect'

let sandbox: TestSandbox
// The overlay store outlives a test, so an alert left open by one would still be found in the
// next.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  useOverlayStore.getState().clearOverlays()
})
afterEach(() => sandbox.close())

/**
 * `$&` is a pattern that `String.replace` expands in a replacement string. The alert test below
 * expects it to come out as typed.
 */
const treatment = { ...defaultTreatment, name: 'Glow $& more' }

/** Neither connected nor, for all the phone knows, of this person */
const unknown: Device = {
  serialNumber: 'BK9',
  name: 'Bathroom',
  deviceType: DeviceType.Corvessa,
  syncRequired: false,
  muteAudio: false,
}

/**
 * Starts on the selection page as the only route; the three `null` entries are there just to be
 * navigated to. The pairing button is shown with or without devices, so waiting for it tells that
 * the content has arrived.
 */
async function open(selectAction: TreatmentDeviceSelectAction) {
  const { container, routes } = renderScreens(
    {
      TREATMENT_DEVICE_SELECT: TreatmentDeviceSelectScreen,
      TREATMENT_RUN: null,
      DEVICE_TREATMENT_COLOR_SELECT: null,
      DEVICE_PAIRING_STACK: null,
    },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: {
        routes: [{ name: 'TREATMENT_DEVICE_SELECT', params: { treatment, selectAction } }],
      },
    },
  )
  await screen.findByText('Pair a new device')
  return { routes, current: () => container.getCurrentRoute() }
}

test('a treatment runs on any paired device, also on one that is not there', async () => {
  // The paired device is stored first and `unknown` second, which makes them cards 0 and 1.
  const { device, simulated } = await pairDevice('Glisane')
  useDeviceStore.getState().addDevice(unknown)
  // Marks the connected device as running a treatment, so the test can tell that choosing it
  // leaves this state alone.
  useActiveTreatmentsStateStore.setState({
    treatmentStates: new Map([[simulated.id, { treatmentActive: true }]]) as never,
  })
  const { current } = await open(TreatmentDeviceSelectAction.treatmentRun)
  fireEvent.click(screen.getByTestId('glisane-card-0'))
  const params = { isInitialRoute: false, treatment, isLumbra: false }
  expect(current()).toMatchObject({ name: 'TREATMENT_RUN', params: { ...params, device } })
  // What the device runs can still be followed.
  expect(useActiveTreatmentsStateStore.getState().treatmentStates.has(simulated.id)).toBe(true)

  // The selection page is still mounted beneath the run page, so its second card can be pressed
  // without going back. The run page then has the other device in its params.
  fireEvent.click(screen.getByTestId('glisane-card-1'))
  expect(current()?.params).toEqual({ ...params, device: unknown })
})

test('another person’s device is not offered', async () => {
  const { device, simulated } = await pairDevice('Glisane')
  // The user id on the connection makes this device somebody else's. `unknown` has no connection
  // and stays in the list.
  updateConnectedDevice(simulated.id, { userId: 'US01008800' })
  useDeviceStore.getState().addDevice(unknown)
  await open(TreatmentDeviceSelectAction.treatmentRun)
  // `unknown` was added second but is card 0, because the list is filtered before its cards are
  // numbered.
  expect(screen.getByTestId('glisane-card-0').textContent).toContain(unknown.name)
  expect(screen.queryByText(device.name)).toBeNull()
})

test('a device that has the treatment is not given it again', async () => {
  // The default slots of GA1 already include `defaultTreatment`, so that device counts as having
  // it.
  const deviceTreatmentSlots = getDefaultDeviceTreatmentSlots('GA1')
  useDeviceTreatmentSlotStore.setState({ deviceTreatmentSlots })
  // Differs from `unknown` in the serial number alone, so the slots must be looked up by that and
  // not by name or type.
  const full = { ...unknown, serialNumber: 'GA1' }
  useDeviceStore.setState({ devices: [full, unknown] })
  const { routes, current } = await open(TreatmentDeviceSelectAction.treatmentSave)

  fireEvent.click(screen.getByTestId('glisane-card-0'))
  screen.getByText('This device already has “Glow $& more”. Choose another device.')
  fireEvent.click(screen.getByRole('button', { name: 'Ok' }))
  // After the alert is answered the selection page is still the only route, so another device can
  // be chosen.
  expect(routes()).toEqual(['TREATMENT_DEVICE_SELECT'])

  fireEvent.click(screen.getByTestId('glisane-card-1'))
  const params = { device: unknown, treatment }
  // The page's params also contain `isInitialRoute: false`, which this partial match lets pass.
  // The route store must have recorded the same device and treatment.
  expect(current()).toMatchObject({ name: 'DEVICE_TREATMENT_COLOR_SELECT', params })
  expect(useUpdateDeviceTreatmentsRouteStore.getState()).toMatchObject({
    initialRoute: 'DEVICE_TREATMENT_COLOR_SELECT',
    initialParams: params,
  })
})

test('who has no device can pair one', async () => {
  // An empty list shows its headline, and the pairing button below it still has to work.
  useDeviceStore.setState({ devices: [] })
  const { routes } = await open(TreatmentDeviceSelectAction.treatmentRun)
  screen.getByText('You have not paired a device yet')
  fireEvent.click(screen.getByTestId('treatment-device-select-pair-btn'))
  await waitFor(() => expect(routes()).toContain('DEVICE_PAIRING_STACK'))
})
