/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, screen, waitFor } from '@testing-library/react'
import { useDeviceManagementRouteStore } from '../routeStores'
import { DeviceNavigator } from './DeviceNavigator'
import type { DeviceRoutes } from './deviceRoutes'

const device = {
  serialNumber: 'GA1',
  name: 'Bathroom',
  deviceType: DeviceType.Glisane,
  syncRequired: false,
  muteAudio: false,
}

const signInAs = (sapId: string) =>
  useAuthStore.setState({
    isAuthenticated: true,
    user: { person_id: `person-${sapId}`, user_profile: { sapId } },
  })

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  useDeviceStore.setState({ devices: [device] })
  signInAs('1001')
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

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

test('what a screen is opened with is laid over what the opener of the stack has left', async () => {
  const { container } = openAt('TREATMENT_MANAGEMENT', {
    device,
    isModal: true,
    isInitialRoute: true,
  })
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('TREATMENT_MANAGEMENT'))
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
  act(() => signInAs('1002'))
  await waitFor(() => expect(routes()).toEqual(['Opener']))
})

test('all devices stay open for who signs in there', async () => {
  useAuthStore.setState({ isAuthenticated: false, user: undefined })
  const { routes } = openAt('MY_DEVICES', {})
  await screen.findByTestId('devices-intro-description')
  act(() => signInAs('1001'))
  expect(routes()).toEqual(['Opener', 'DEVICE_MANAGEMENT_STACK'])
  expect(screen.getByTestId('devices-intro-description')).toBeTruthy()
})
