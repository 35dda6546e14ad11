/** @jest-environment ./testing/testEnvironment.cjs */

import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useDeviceTroubleshootingRouteStore } from '../routeStores'
import { DeviceTroubleshootingNavigator } from './DeviceTroubleshootingNavigator'

/**
 * A new one for every test, as the last test puts a fault into its own.
 */
let sandbox: TestSandbox
beforeEach(async () => {
  // The content is read from the sandbox's own address, so the sandbox must be up first.
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * The navigator takes its params from the store, not from the route, so they are set before it is
 * rendered. `Opener` lies beneath it in the stack: when the page closes, it is the one route left,
 * which is what the tests look for.
 */
function open(initialParams: object) {
  useDeviceTroubleshootingRouteStore.setState({ initialParams })
  return renderScreens(
    { Opener: null, DEVICE_TROUBLESHOOTING_STACK: DeviceTroubleshootingNavigator },
    {
      initialState: {
        index: 1,
        routes: [{ name: 'Opener' }, { name: 'DEVICE_TROUBLESHOOTING_STACK' }],
      },
    },
  )
}

/**
 * Asks the screen anew at each call, and gives null where `getByRole` would throw, so absence can
 * be checked too.
 */
const recover = () => screen.queryByRole('button', { name: 'Recover your device' })
const flashingLight = 'The light keeps flashing blue'

test('a device that can be recovered has a button for it, until nothing is known of it', async () => {
  const { device } = await pairDevice('Glisane')
  const { routes } = open({ device })
  await screen.findByText(flashingLight)
  expect(recover()).toBeTruthy()

  // Without connections the live `odmCode` is no longer Flex: the button and the Flex topic go,
  // the general topics stay.
  act(() => useConnectionsStateStore.setState({ deviceConnections: new Map() }))
  await waitFor(() => expect(screen.queryByText(flashingLight)).toBeNull())
  await screen.findByText('It does not connect')
  expect(recover()).toBeNull()
  fireEvent.click(screen.getByRole('button', { name: 'Go back' }))
  expect(routes()).toEqual(['Opener'])
})

test('a body device has topics of its own', async () => {
  const { device } = await pairDevice('QVBodrix')
  open({ device })
  fireEvent.click(await screen.findByText('It does not connect'))
  await screen.findByText(/^Press the button of your body device/)
  expect(recover()).toBeNull()
})

test('the page closes without a device, and when somebody else signs in', async () => {
  // Closes at once, as `hasDevice` finds none in the empty params.
  expect(open({}).routes()).toEqual(['Opener'])
  const { device } = await pairDevice('Glisane')
  const { routes } = open({ device })
  await screen.findByText('It does not connect')
  act(() => useAuthStore.setState({ user: { person_id: 'another' } }))
  expect(routes()).toEqual(['Opener'])
})

test('without its texts the page can still be left', async () => {
  const { device } = await pairDevice('Glisane')
  // Set after pairing and before the page opens, so that the page's request for its texts is what
  // fails.
  await sandbox.control('faults', { path: '/cms', status: 500 })
  const { routes } = open({ device })
  await screen.findByTestId('device-troubleshooting-error')
  fireEvent.click(screen.getByRole('button', { name: 'Go back' }))
  expect(routes()).toEqual(['Opener'])
})
