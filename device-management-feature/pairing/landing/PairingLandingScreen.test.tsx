/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { permissions } from '@qv/platform/permissions'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { checkPermissionState, useBluetoothStateStore } from '@qv/qde-engine/stores/bluetoothStore'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { PairingLandingScreen } from './PairingLandingScreen'

let sandbox: TestSandbox
beforeEach(async () => {
  // The tests start signed in; the one about a visitor signs out by itself.
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  // The stores outlive a test within this file, so an alert left open by one would lie over the
  // next.
  useOverlayStore.getState().clearOverlays()
  // With more than one line to choose from, the question "Which device do you have?" shows that
  // location, Bluetooth and permission have been passed. Without the flag the consents for Glisane
  // would follow at once.
  useMarketFlagsStore.setState({ flags: { enableDeviceManagementBodyKexiMarkets: true } })
  useBluetoothStateStore.setState({ isEnabled: true, permissionState: 'Unknown' })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Given as initial metrics, so the safe area shows its children at once instead of waiting for a
 * measurement that does not come in a test.
 */
const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 59, left: 0, right: 0, bottom: 34 },
}

/**
 * The overlays are rendered beside the screens, since the alerts are not children of the page.
 * `Before` lies under the landing page, so there is somewhere to go back to.
 */
const open = () =>
  renderScreens(
    { Before: null, PAIRING_LANDING: PairingLandingScreen, DISCOVERY_INSTRUCTIONS: null },
    {
      beside: (
        <SafeAreaProvider initialMetrics={phone}>
          <OverlayStack>{null}</OverlayStack>
        </SafeAreaProvider>
      ),
      initialState: { routes: [{ name: 'Before' }, { name: 'PAIRING_LANDING' }] },
    },
  )

/**
 * Waits for the button to appear, and fails if two buttons match the name.
 */
const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }))
/** Takes away the alert or sheet that is on top. */
async function closeDialog(testId: string) {
  // Of several dialogs the last in the document is taken, which is the one opened last.
  const [button] = (await screen.findAllByTestId(testId)).slice(-1)
  if (button) fireEvent.click(button)
}
/**
 * API level 30 is Android 11, the last version on which a Bluetooth search needs the location
 * permission.
 */
const oldPhone = () => bench.phone({ platform: 'android', apiLevel: 30, screenReader: true })

test('who has chosen a device and given the consents is led on', async () => {
  await privacyCenter.loadAgreements('9001004711')
  const { container } = open()
  await press('Get started')
  await press(/^Corvessa/)
  await closeDialog('agreement-close-modal-btn')
  // The choice is still there.
  await press(/^Corvessa/)
  // The consents have to be ticked before the sheet can be continued.
  for (const box of await screen.findAllByRole('checkbox')) fireEvent.click(box)
  await press(/^continue$/i)
  // The subtype was not pressed anywhere: it follows from Corvessa and the country of the test
  // account.
  await waitFor(() =>
    expect(container.getCurrentRoute()).toMatchObject({
      name: 'DISCOVERY_INSTRUCTIONS',
      params: { deviceType: DeviceType.Corvessa, deviceSubType: DeviceSubType.Tandrel },
    }),
  )
  // Neither the list nor the consents may stay open over the next screen.
  expect(useOverlayStore.getState().overlays).toEqual([])
})

test('a visitor is asked to sign in before anything else', async () => {
  await useAuthStore.getState().customSignOut()
  open()
  await press('Get started')
  await screen.findByTestId('signInBtn')
  // The sign-in has to come instead of the choice, not on top of it.
  expect(screen.queryByText('Which device do you have?')).toBeNull()
})

test('who has refused Bluetooth for good is shown the way to the settings, and back', async () => {
  bench.permission('bluetooth', 'blocked')
  open()
  await press('Get started')
  await press('Settings')
  await waitFor(() => expect(bench.calls('systemSettings')).toMatchObject([{ name: 'openApp' }]))
  // The alert is still there while the person is in the settings.
  screen.getByText('Pelto may not use Bluetooth')
  // Changing the permission alone goes unnoticed by the app; the check below reads it again. The
  // pairing then goes on without another press on "Get started".
  bench.permission('bluetooth', 'granted')
  // As when the app comes back into view
  await act(checkPermissionState)
  await screen.findByText('Which device do you have?')
})

test('who has left Android’s question without an answer is asked again', async () => {
  bench.phone({ platform: 'android', screenReader: true })
  // Android says the same as after a refusal for good.
  bench.permission('bluetooth', 'blocked')
  // At first the spy just watches and the real request runs; its answer is replaced further down,
  // for the second press alone.
  const ask = jest.spyOn(permissions, 'requestMultiple')
  open()
  await press('Get started')
  await press('Cancel')
  // Stands for a person who now agrees: the permission is granted first, so the check returns an
  // answer in the usual form that says so.
  ask.mockImplementationOnce(names => {
    bench.permission('bluetooth', 'granted')
    return permissions.check(names)
  })
  await press('Get started')
  await screen.findByText('Which device do you have?')
})

test('who has refused the location on an older phone reads that the search needs it', async () => {
  oldPhone()
  bench.permission('fineLocation', 'blocked')
  open()
  await press('Get started')
  // The `s` flag lets the pattern run across line breaks in the text.
  await screen.findByText(/^Without it your device.* needs your phone’s location/s)
})

test('where Bluetooth is off, the pairing goes on once it is on', async () => {
  useBluetoothStateStore.setState({ isEnabled: false })
  open()
  await press('Get started')
  await press('Settings')
  // Bluetooth comes on outside the app, so the alert has to go and the pairing has to continue
  // without a press.
  act(() => useBluetoothStateStore.setState({ isEnabled: true }))
  await screen.findByText('Which device do you have?')
  expect(screen.queryByText('Bluetooth is off')).toBeNull()
})

test('a phone that needs its location asks for it, again if need be', async () => {
  oldPhone()
  // The first request is refused, which brings up the alert. "Switch on" then starts anew and
  // meets the answer set for the second one.
  bench.locationServices({ on: false, next: 'refuse' })
  open()
  await press('Get started')
  bench.locationServices({ next: 'allow' })
  await press('Switch on')
  await screen.findByText('Which device do you have?')
})

test('a phone that cannot tell about its location does not end the pairing', async () => {
  oldPhone()
  // Here the request itself fails, which counts as unknown and not as off.
  bench.locationServices({ on: false, next: 'fail' })
  open()
  await press('Get started')
  await screen.findByText('Which device do you have?')
  // The list was opened after the warning and lies above it, so it is closed before the warning is
  // looked for.
  await closeDialog('custom-alert-close-btn')
  await screen.findByText('We could not check your phone’s location')
})

test('without its content the page still has its way out', async () => {
  // From here on, requests for content are answered with an error.
  await sandbox.control('faults', { path: '/cms', status: 500 })
  const { routes } = open()
  // The id is made of the page's label and its state.
  await screen.findByTestId('devices-pair-new-devices-error')
  await press('Close')
  expect(routes()).toEqual(['Before'])
})
