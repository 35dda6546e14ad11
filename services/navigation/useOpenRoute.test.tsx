/*
 * Checks that opening a tab from elsewhere first leaves the page lying over the tabs, in a way
 * that lets this page refuse. The same steps run from a screen inside the tabs and from a banner
 * outside of all navigators, since the two find the tab's navigator differently: one climbs
 * through parents, the other searches the root state.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { usePreventRemove } from '@react-navigation/native'
import { act } from '@testing-library/react'
import { type OpenRoute, useOpenRoute } from './useOpenRoute'

const Tab = createBottomTabNavigator()
const Nothing = () => null

/**
 * Each component puts its function here as it renders, so the test can call it from outside.
 */
const openRoute: { [From in 'Home' | 'Banner']?: OpenRoute } = {}
function Home() {
  openRoute.Home = useOpenRoute()
  return null
}
/** Lies over the screens, outside of all navigators. */
function Banner() {
  openRoute.Banner = useOpenRoute()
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
  ['Home', 'goes', ['Tabs'], 'Devices'],
  ['Home', 'is asked first', ['Tabs', 'Editor'], 'Editor'],
  ['Banner', 'goes', ['Tabs'], 'Devices'],
  ['Banner', 'is asked first', ['Tabs', 'Editor'], 'Editor'],
] as const)('when %s opens a tab, what lies over it %s', (from, what, open, page) => {
  isHeld = what === 'is asked first'
  held.mockClear()
  const { container, routes } = renderScreens({ Tabs, Editor }, { beside: <Banner /> })
  act(() => openRoute[from]?.('Editor'))
  expect(routes()).toEqual(['Tabs', 'Editor'])
  // "Devices" belongs to the navigator inside "Tabs" while "Editor" is in front, so the action
  // becomes a navigation to "Tabs" with `{ screen: 'Devices', params: { source: 'deeplink' } }`
  // and `pop: true`.
  act(() => openRoute[from]?.('Devices', { source: 'deeplink' }))
  expect([routes(), container.getCurrentRoute()?.name]).toEqual([open, page])
  expect(held).toHaveBeenCalledTimes(isHeld ? 1 : 0)
})
