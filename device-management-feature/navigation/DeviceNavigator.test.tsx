/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { ownerOf, useAuthStore } from '@qv/services/signIn/authStore'
import { breakSession } from '@qv/services/signIn/brokenSession'
import { endSession } from '@qv/services/signIn/session'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useDeviceManagementRouteStore, useDeviceTroubleshootingRouteStore } from '../routeStores'
import { DeviceTroubleshootingNavigator } from '../troubleshooting/DeviceTroubleshootingNavigator'
import { DeviceNavigator } from './DeviceNavigator'
import type { DeviceRoutes } from './deviceRoutes'

/**
 * Its serial number is the one that the live connection further down carries, which is how the
 * saved record and the connection meet.
 */
const device = {
  serialNumber: 'GA1',
  name: 'Bathroom',
  deviceType: DeviceType.Glisane,
  syncRequired: false,
  muteAudio: false,
}

/**
 * Writes the store directly, without asking a provider. Both the person_id and the sapId differ
 * between accounts, so 1001 and 1002 count as two people.
 */
const signInAs = (sapId: string) =>
  useAuthStore.setState({
    isAuthenticated: true,
    user: { person_id: `person-${sapId}`, user_profile: { sapId } },
  })

let sandbox: TestSandbox
// The stores live outside the rendered tree and outlast a test, so each test starts again with one
// device, no connections and account 1001.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  useDeviceStore.setState({ devices: [device] })
  useConnectionsStateStore.setState({ deviceConnections: new Map() })
  signInAs('1001')
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * The route store has to be filled before rendering, because DeviceNavigator keeps the first route
 * that it sees there. The stack starts at index 1 above Opener, so once it closes, routes() gives
 * only Opener.
 */
function openAt(initialRoute: keyof DeviceRoutes, initialParams: object) {
  useDeviceManagementRouteStore.setState({ initialRoute, initialParams })
  return renderScreens(
    { Opener: null, DEVICE_MANAGEMENT_STACK: DeviceNavigator },
    {
      initialState: { index: 1, routes: [{ name: 'Opener' }, { name: 'DEVICE_MANAGEMENT_STACK' }] },
    },
  )
}

test.each(['DEVICE_OVERVIEW', 'DEVICE_SETTINGS', 'DEVICE_RENAME'] as const)(
  'the stack opens at %s with what its opener has left for it',
  async name => {
    const { container } = openAt(name, { device })
    await screen.findAllByText('Bathroom')
    expect(container.getCurrentRoute()).toMatchObject({ name, params: { device } })
  },
)

test('a new name keeps its page until it is saved', async () => {
  const { container, routes } = openAt('DEVICE_RENAME', { device })
  const field = await screen.findByTestId('device-rename-input')
  fireEvent.change(field, { target: { value: 'Hall' } })
  // With Hall typed over Bathroom, going back must not leave the page, or the unsaved name would
  // be lost.
  act(() => container.goBack())
  expect(container.getCurrentRoute()?.name).toBe('DEVICE_RENAME')
  fireEvent.click(screen.getByTestId('device-rename-save-btn'))
  // The rename page is the first of its stack, with nothing beneath it, so saving closes the whole
  // stack.
  expect(routes()).toEqual(['Opener'])
})

test.each([
  ['1001', 'Hall'],
  ['1002', 'Bathroom'],
])(
  'a name that 1001 was typing as the provider ended the session: %s finds "%s"',
  async (sapId, name) => {
    // Looked up anew on each call, since the second opening renders another field.
    const field = () => screen.findByTestId<HTMLInputElement>('device-rename-input')
    const { routes, unmount } = openAt('DEVICE_RENAME', { device })
    fireEvent.change(await field(), { target: { value: 'Hall' } })
    // The owner is read from the store before breakSession runs, so it is still 1001 whose session
    // breaks.
    await act(() => breakSession(ownerOf(useAuthStore.getState().user)))
    expect(routes()).toEqual(['Opener'])
    // The first tree goes completely, so a typed name can only come back from something kept
    // outside the components. The owner 1001 finds Hall again, while 1002 gets the saved name
    // Bathroom.
    unmount()
    signInAs(sapId)
    openAt('DEVICE_RENAME', { device })
    expect((await field()).value).toBe(name)
  },
)

test('what a screen is opened with is laid over what the opener of the stack has left', async () => {
  const { container } = openAt('TREATMENT_MANAGEMENT', {
    device,
    isModal: true,
    isInitialRoute: true,
  })
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('TREATMENT_MANAGEMENT'))
  // Only isInitialRoute is passed here. The device and isModal come from the stack's opening
  // parameters, which TREATMENT_DETAILS inherits, and the false given here wins over the inherited
  // true.
  act(() => container.navigate('TREATMENT_DETAILS', { isInitialRoute: false }))
  expect(container.getCurrentRoute()?.params).toEqual({
    device,
    isModal: true,
    isInitialRoute: false,
  })
})

test('the pages of a device close when somebody else signs in', async () => {
  const { routes } = openAt('DEVICE_OVERVIEW', { device })
  await screen.findByText('Bathroom')
  act(() => {
    // The end of the session is not awaited: the next account signs in within the same act, so
    // there is no pause between the two people in which the stack could close first.
    void endSession()
    signInAs('1002')
  })
  await waitFor(() => expect(routes()).toEqual(['Opener']))
})

/**
 * Starts at Opener with neither stack open, so a test can open them through the route stores or by
 * a plain navigate, as a link would.
 */
const openPages = () =>
  renderScreens({
    Opener: null,
    DEVICE_MANAGEMENT_STACK: DeviceNavigator,
    DEVICE_TROUBLESHOOTING_STACK: DeviceTroubleshootingNavigator,
  })

test('a link does not show the next person what the former one has opened', async () => {
  const { container, routes } = openPages()
  act(() => useDeviceManagementRouteStore.open(container, 'DEVICE_OVERVIEW', { device }))
  await screen.findByText('Bathroom')
  await act(() => useAuthStore.getState().customSignOut())
  expect(routes()).toEqual(['Opener'])

  act(() => signInAs('1002'))
  // Navigating by name passes by the route store's own open, so the stack begins with whatever the
  // store holds after the sign-out. That must be all devices, not the overview that 1001 had
  // opened.
  act(() => container.navigate('DEVICE_MANAGEMENT_STACK'))
  await screen.findByTestId('devices-intro-description')
  expect(container.getCurrentRoute()).toMatchObject({ name: 'MY_DEVICES' })
  expect(screen.queryByText('Bathroom')).toBeNull()
})

test('a device that somebody else owns is not shown, also if its page opens late', async () => {
  // The saved record names no owner. It is the userId of this connection, matched by the serial
  // number GA1, that makes the device belong to 1001.
  const live = { id: '1', name: '', address: '', orvantaDeviceSerialNumber: 'GA1', userId: '1001' }
  const connection = { connectionState: ConnectionState.Disconnected, device: live }
  useConnectionsStateStore.setState({ deviceConnections: new Map([['1', connection]]) })
  const { container, routes } = openPages()
  const openBoth = () => {
    // Troubleshooting opens first and the settings on top of it, so both stacks have to judge the
    // owner for themselves.
    act(() => useDeviceTroubleshootingRouteStore.open(container, { device }))
    act(() => useDeviceManagementRouteStore.open(container, 'DEVICE_SETTINGS', { device }))
  }
  signInAs('1002')
  openBoth()
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('MY_DEVICES'))
  // For 1002 the troubleshooting stack is gone, and the settings have given way to all devices
  // within a stack that stays open.
  expect(routes()).toEqual(['Opener', 'DEVICE_MANAGEMENT_STACK'])

  // The counterpart: for the owner the same two calls leave both stacks open, so the pages closed
  // because of the person and not because the device is disconnected.
  act(() => signInAs('1001'))
  openBoth()
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('DEVICE_SETTINGS'))
  expect(routes()).toContain('DEVICE_TROUBLESHOOTING_STACK')
})

test('all devices stay open for who signs in there', async () => {
  // Begins signed out, unlike the other tests. A stack that starts with MY_DEVICES is exempt from
  // closing when the person changes, so signing in must leave the same page in place.
  useAuthStore.setState({ isAuthenticated: false, user: undefined })
  const { routes } = openAt('MY_DEVICES', {})
  await screen.findByTestId('devices-intro-description')
  act(() => signInAs('1001'))
  expect(routes()).toEqual(['Opener', 'DEVICE_MANAGEMENT_STACK'])
  expect(screen.getByTestId('devices-intro-description')).toBeTruthy()
})
