/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { OverlayStyle, useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { useDeviceUpdateRouteStore } from '../../routeStores'
import { useOpenDevice } from './useOpenDevice'

/**
 * The safe area provider draws its children only once it has measurements. These fixed ones let
 * the overlays appear at once in the test.
 */
const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 59, right: 0, bottom: 34, left: 0 },
}

const openOverview = jest.fn()

/**
 * One button for each stored device, whose press does nothing but call the function that the hook
 * returned.
 */
function Page() {
  const open = useOpenDevice({ source: 'Page', openOverview })
  const devices = useDeviceStore(s => s.devices)
  return devices.map(device => (
    <button type="button" key={device.serialNumber} onClick={() => open(device)}>
      {device.name}
    </button>
  ))
}

let sandbox: TestSandbox
// The mock and the overlay store belong to the module and outlast a single test, so both are
// emptied first. The account comes before the content, which is read from the sandbox's origin.
beforeEach(async () => {
  openOverview.mockClear()
  useOverlayStore.getState().clearOverlays()
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  await privacyCenter.loadAgreements('9001004711')
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

// The first press goes through the consents and opens the overview. Then the minimum rises and the
// device answers late, so the second press has to wait for a new read. A third press falls into
// that wait and must start nothing of its own.
test('a device that seems too old is asked once, while the page says that it is at work', async () => {
  const { device, simulated } = await pairDevice('Glisane')
  const { routes } = renderScreens(
    { Page, DEVICE_UPDATE_STACK: null },
    {
      beside: (
        <SafeAreaProvider initialMetrics={phone}>
          <OverlayStack>{null}</OverlayStack>
        </SafeAreaProvider>
      ),
    },
  )
  const open = () => fireEvent.click(screen.getByText(device.name))
  open()
  fireEvent.click(await screen.findByTestId('agreement-condition-check-0'))
  fireEvent.click(screen.getByText('Continue'))
  await waitFor(() => expect(openOverview).toHaveBeenCalledWith(device))

  // The current settings are spread in, so that only this minimum changes.
  setConfigurations({ ...getConfigurations(), MIN_FIRMWARE_VERSION_GLISANE_FLEX: '99.0' })
  await simulated.fault('readInfo', 'late', { delay: 20_000 })
  // At speed 1 the late answer leaves time to see the transparent overlay. Speed 50 then shortens
  // the delay of 20,000 to 400, which fits into the wait for the update route.
  bench.speed(1)
  open()
  await waitFor(() =>
    expect(useOverlayStore.getState().overlays.map(it => it.style)).toEqual([
      OverlayStyle.Transparent,
    ]),
  )
  open()
  bench.speed(50)
  // The list must hold the update stack once. A second entry would mean that the press during the
  // check had run as well.
  await waitFor(() => expect(routes()).toEqual(['Page', 'DEVICE_UPDATE_STACK']))
  expect(useDeviceUpdateRouteStore.getState()).toMatchObject({
    initialRoute: 'DEVICE_UPDATE_REQUIRED',
    initialParams: { device },
  })
  // The one call dates from the first press, so the device that is too old did not reach the
  // overview.
  expect(openOverview).toHaveBeenCalledTimes(1)
})
