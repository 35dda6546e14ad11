/** @jest-environment ./testing/testEnvironment.cjs */

import { useAchievementsRouteStore } from '@qv/achievements-feature/navigation/routeStores'
import type { Device } from '@qv/device-records/devices/Device'
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { useDeviceManagementRouteStore } from '../../routeStores'
import { PairingNavigator } from '../PairingNavigator'

let sandbox: TestSandbox
// The sandbox has to be up before the content is read, because the content comes from its origin.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * A paired device as the pairing hands it over, with the fields the record needs and no subtype.
 */
const device: Device = {
  serialNumber: 'GA1',
  name: 'Bathroom',
  deviceType: DeviceType.Glisane,
  syncRequired: false,
  muteAudio: false,
}
/**
 * Repeats what the screen itself adds to the device, so a change to its modal parameters has to be
 * made here too.
 */
const first = { device, isModal: true, isInitialRoute: true }

// A row holds the button's text, the stack it should lead to, the route store that is opened on
// the way and the state expected in it.
test.each([
  [
    'See the treatment',
    'DEVICE_MANAGEMENT_STACK',
    useDeviceManagementRouteStore,
    { initialRoute: 'TREATMENT_DETAILS', initialParams: { ...first, treatment: defaultTreatment } },
  ],
  [
    'See all treatments',
    'DEVICE_MANAGEMENT_STACK',
    useDeviceManagementRouteStore,
    { initialRoute: 'TREATMENT_MANAGEMENT', initialParams: first },
  ],
  [
    'See your awards',
    'ACHIEVEMENTS_STACK',
    useAchievementsRouteStore,
    {
      initialParams: {
        deviceType: DeviceType.Glisane,
        deviceSubType: DeviceSubType.Undefined,
        first: 'awards',
      },
    },
  ],
])(
  '"%s" leads to %s, and back from there not into the pairing',
  async (button, stack, store, opened) => {
    // Starts with the pairing stack in front (index 1) of the tabs, and its nested `screen` goes
    // straight to the explore page without the earlier steps.
    const { routes } = renderScreens(
      {
        TabNavEntry: null,
        DEVICE_PAIRING_STACK: PairingNavigator,
        DEVICE_MANAGEMENT_STACK: null,
        ACHIEVEMENTS_STACK: null,
      },
      {
        initialState: {
          index: 1,
          routes: [
            { name: 'TabNavEntry' },
            {
              name: 'DEVICE_PAIRING_STACK',
              params: { screen: 'DEVICE_EXPLORE', params: { device } },
            },
          ],
        },
      },
    )
    fireEvent.click(await screen.findByText(button))
    // The stack has to take the place of the pairing. Were `DEVICE_PAIRING_STACK` still in this
    // list, going back would open it again.
    await waitFor(() => expect(routes()).toEqual(['TabNavEntry', stack]))
    // Compares just the fields given in the row; the store may hold others beside them.
    expect(store.getState()).toMatchObject(opened)
  },
)
