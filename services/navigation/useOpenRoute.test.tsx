import { renderScreens } from '@qv/testing/renderScreens'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { usePreventRemove } from '@react-navigation/native'
import { act } from '@testing-library/react'
import { type OpenRoute, useOpenRoute } from './useOpenRoute'

const Tab = createBottomTabNavigator()
const Nothing = () => null

let openRoute: OpenRoute
function Home() {
  openRoute = useOpenRoute()
  return null
}

const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="Home" component={Home} />
    <Tab.Screen name="Devices" component={Nothing} />
  </Tab.Navigator>
)

const held = jest.fn()
let isHeld: boolean
function Editor() {
  usePreventRemove(isHeld, held)
  return null
}

test.each([
  ['goes', false, ['Tabs'], 'Devices'],
  ['is asked first', true, ['Tabs', 'Editor'], 'Editor'],
])('what lies over a tab that is opened %s', (_, isHolding, open, page) => {
  isHeld = isHolding
  const { container, routes } = renderScreens({ Tabs, Editor })
  act(() => openRoute('Editor'))
  expect(routes()).toEqual(['Tabs', 'Editor'])
  act(() => openRoute('Devices', { source: 'deeplink' }))
  expect([routes(), container.getCurrentRoute()?.name]).toEqual([open, page])
  expect(held).toHaveBeenCalledTimes(isHolding ? 1 : 0)
})
