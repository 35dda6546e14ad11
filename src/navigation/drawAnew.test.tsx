/*
 * Opens pages in nested navigators, changes the language and calls `drawAnew`, then checks that
 * the pages have begun again while the places in the navigation stayed. Each page keeps the
 * language of its first drawing, so `de` in its text proves that it was mounted anew.
 * `useKeptPlaces` saves the places before the navigators go and puts them back afterwards; the
 * sample screens cover a tab not shown, a page that closes itself and a navigator that comes late.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import {
  NavigationContainer,
  StackActions,
  useNavigation,
  useNavigationContainerRef,
  useRoute,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render, screen, waitFor } from '@testing-library/react'
import { useEffect, useState } from 'react'
import { Text } from 'react-native'
import { drawAnew, drawnAnew, useKeptPlaces } from './drawAnew'
import type { RootRoutes } from './rootRoutes'

let language: string

function Page() {
  const { name, params } = useRoute()
  // The initial value of a state is taken only on mounting, so merely drawing the page again would
  // still show the old language.
  const [first] = useState(language)
  return <Text>{`${name} ${JSON.stringify(params ?? '')} ${first}`}</Text>
}

const Inner = createNativeStackNavigator()
const Pages = () => (
  <Inner.Navigator>
    <Inner.Screen name="List" component={Page} />
    <Inner.Screen name="Detail" component={Page} />
  </Inner.Navigator>
)

/** Its pages come with its texts. */
function LatePages() {
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    // The inner navigator mounts 20 ms after its page, thus after the places were put back, and
    // must still find its own.
    const timer = setTimeout(() => setIsReady(true), 20)
    return () => clearTimeout(timer)
  }, [])
  return isReady && <Pages />
}

/** Closes as it opens in another language. */
function EnglishPage() {
  const navigation = useNavigation()
  const { key } = useRoute()
  useEffect(() => {
    const target = navigation.getState()?.key
    // Source and target together remove this very route; a plain pop would take the topmost one,
    // here Routine.
    if (language !== 'en') navigation.dispatch({ ...StackActions.pop(), source: key, target })
  }, [navigation, key])
  return null
}

const Tabs = createBottomTabNavigator()
const TabPages = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="Home" component={Page} />
    <Tabs.Screen name="Products" component={Pages} />
  </Tabs.Navigator>
)

const Stack = createNativeStackNavigator()
/**
 * Wrapped once, outside `App`: each call of `drawnAnew` makes a new component type, and a new type
 * at each drawing would mount the pages again.
 */
const screens = {
  TabNavEntry: drawnAnew(TabPages),
  Account: drawnAnew(Pages),
  Checkout: drawnAnew(EnglishPage),
  Routine: drawnAnew(LatePages),
}

let container: ReturnType<typeof useNavigationContainerRef<RootRoutes>>

function App() {
  container = useNavigationContainerRef<RootRoutes>()
  useKeptPlaces(container)
  return (
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        {Object.entries(screens).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  )
}

const open = (...target: unknown[]) => act(() => container.navigate(...(target as ['Account'])))
/**
 * Finds covered pages too, since a search by text does not leave out what is hidden.
 */
const texts = () => screen.queryAllByText(/ (en|de)$/).map(({ textContent }) => textContent)

test('open pages begin again where they are', async () => {
  language = 'en'
  render(<App />)
  open('Products', { screen: 'List' })
  open('Detail', { id: 1 })
  open('Home')
  open('Account', { screen: 'Detail', params: { id: 2 } })
  open('Checkout')
  open('Routine')
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('List'))
  open('Detail', { id: 3 })

  // Must come before `drawAnew`, as the pages read it while they mount.
  language = 'de'
  act(drawAnew)
  // The other tab comes when it is opened.
  await waitFor(() =>
    expect(texts()).toEqual([
      'Home "" de',
      'Detail {"id":2} de',
      'List "" de',
      'Detail {"id":3} de',
    ]),
  )

  const names = container.getRootState()?.routes.map(({ name }) => name)
  // Checkout closed itself on starting in `de`. The places are matched against the routes that are
  // still there, so it does not come back.
  expect(names).toEqual(['TabNavEntry', 'Account', 'Routine'])

  // Products has not been opened since the first time, so its navigator is not mounted and its
  // places, with id 1, exist only in the container's state. They must survive this second round as
  // well.
  act(drawAnew)
  act(() => container.dispatch(StackActions.popTo('TabNavEntry')))
  open('Products')
  await screen.findByText('Detail {"id":1} de')
})
