/*
 * Rebuilds the app's navigation in small, with a root that holds the tabs and a pairing page, and
 * a stack inside the Devices tab. `openDeviceScreen` is then called on the container from
 * different starting points, and the current route shows what became of the stack.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { renderScreens } from '@qv/testing/renderScreens'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act } from '@testing-library/react'
import { openDeviceScreen } from './openDeviceScreen'

const Tab = createBottomTabNavigator()
const Stack = createNativeStackNavigator()
const Page = () => null

const Devices = () => (
  <Stack.Navigator>
    {['MY_DEVICES', 'DEVICE_OVERVIEW', 'DEVICE_SETTINGS'].map(name => (
      <Stack.Screen key={name} name={name} component={Page} />
    ))}
  </Stack.Navigator>
)

const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Page} />
    <Tab.Screen name="Devices" component={Devices} />
  </Tab.Navigator>
)

test('a device opens above all devices, and what lay over the tabs is gone', () => {
  const { container, routes } = renderScreens({ TabNavEntry: Tabs, DEVICE_PAIRING_STACK: Page })
  const device = { serialNumber: 'GA1' } as Device
  const back = () => act(() => container.goBack())
  const now = () => container.getCurrentRoute()

  act(() => container.navigate('DEVICE_PAIRING_STACK'))
  // The Devices tab has not been visited yet. `initial: false` puts `MY_DEVICES` beneath the
  // overview even so.
  act(() => openDeviceScreen(container, 'DEVICE_OVERVIEW', { device }))
  expect(routes()).toEqual(['TabNavEntry'])
  expect(now()).toMatchObject({ name: 'DEVICE_OVERVIEW', params: { device } })

  act(() => openDeviceScreen(container, 'DEVICE_SETTINGS', { device }))
  act(() => container.navigate('DEVICE_PAIRING_STACK'))
  // The overview already lies under the settings, so `pop` returns to it. Were a second one
  // pushed, the step back would end on the settings.
  act(() => openDeviceScreen(container, 'DEVICE_OVERVIEW', { device }))
  expect(now()?.name).toBe('DEVICE_OVERVIEW')
  back()
  expect(now()?.name).toBe('MY_DEVICES')

  act(() => openDeviceScreen(container, 'DEVICE_SETTINGS', { device }))
  act(() => openDeviceScreen(container, 'MY_DEVICES'))
  expect(now()?.name).toBe('MY_DEVICES')
})
