/*
 * Renders the tab frame with pages that print their route's name, then presses tabs, navigates
 * from outside through `container`, and changes the set of tabs while it is shown. Both tests end
 * up at Home when a tab is not there.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  useRoute,
} from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { Navigation } from './Navigation'

const container = createNavigationContainerRef<ParamListBase>()

const Page = () => <Text>{`The ${useRoute().name} page`}</Text>

const frame = (...names: string[]) => (
  <NavigationContainer ref={container}>
    <Navigation tabs={names.map(name => ({ name, component: Page }))} />
  </NavigationContainer>
)

const openTab = () => container.getCurrentRoute()?.name

test('a tab opens on a press, and a way to a hidden tab leads home', () => {
  render(frame('Home', 'MyProfile'))
  fireEvent.click(screen.getByRole('tab', { name: /MyProfile/ }))
  screen.getByText('The MyProfile page')
  // Devices is one of the `onlyTabs` and missing from this frame, so the router puts Home in its
  // place. The params do not come from a link and are dropped.
  act(() => container.navigate('Devices', { screen: 'DEVICE_OVERVIEW' }))
  expect(container.getCurrentRoute()).toMatchObject({ name: 'Home', params: undefined })
})

test('who is on a tab that goes away finds themselves at home', () => {
  const { rerender } = render(frame('Home', 'Products', 'MyProfile'))
  act(() => container.navigate('Products'))
  expect(openTab()).toBe('Products')
  rerender(frame('Home', 'MyProfile'))
  expect(openTab()).toBe('Home')
  // Once the tab is back, the way to it is no longer turned towards Home.
  rerender(frame('Home', 'Products', 'MyProfile'))
  act(() => container.navigate('Products'))
  expect(openTab()).toBe('Products')
})
