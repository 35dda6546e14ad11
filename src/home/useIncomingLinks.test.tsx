/*
 * Runs `useIncomingLinks` in an otherwise empty home page within a real navigation container, and
 * checks where links from pushes, in-app messages and storage lead. Events come from the global
 * `bench`; results are read from the container's root state and from the `show` mock behind the
 * banner context. Storage, bench, mock and sign-in store outlive a single test, so all four are
 * reset before the next one.
 */
import { BannerContext } from '@pelto/banner/BannerProvider'
import { getStorageItem, StorageKey, setStorageItem } from '@pelto/navigation/storedLink'
import { InsiderNotificationManager } from '@pelto/push'
import { useAuthStore } from '@pelto/signIn/authStore'
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render, waitFor } from '@testing-library/react'
import { useIncomingLinks } from './useIncomingLinks'

const Stack = createNativeStackNavigator()
const show = jest.fn()

function HomePage() {
  useIncomingLinks()
  return null
}

function openHome() {
  const container = createNavigationContainerRef<ParamListBase>()
  const { unmount } = render(
    <BannerContext.Provider value={{ show }}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="Home" component={HomePage} />
          {['Devices', 'MyProfile', 'Selfie Timeline'].map(name => (
            <Stack.Screen key={name} name={name}>
              {() => null}
            </Stack.Screen>
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </BannerContext.Provider>,
  )
  // The root state is undefined while no navigator is mounted, which gives an empty list here
  // instead of an error.
  const routes = () => (container.getRootState()?.routes ?? []).map(({ name }) => name)
  return { container, routes, unmount }
}

const storedLink = () => getStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, '')

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  bench.reset()
  localStorage.clear()
  show.mockClear()
  // `true` replaces the whole state instead of merging into it, so a sign-in from an earlier test
  // leaves nothing behind.
  useAuthStore.setState(useAuthStore.getInitialState(), true)
})
afterEach(() => jest.restoreAllMocks())

test('the link of an earlier message is followed once', async () => {
  await setStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, 'pelto://devices')
  const first = openHome()
  await waitFor(() => expect(first.routes()).toEqual(['Home', 'Devices']))
  expect(await storedLink()).toBe('')
  first.unmount()
  const second = openHome()
  // Lets pending promises and effects finish. Checked at once, the list would be just Home even if
  // the link were about to be followed again.
  await act(async () => {})
  expect(second.routes()).toEqual(['Home'])
})

test('a link is judged by who is signed in when it is followed', () => {
  const { container, routes } = openHome()
  const tap = () => act(() => bench.tapPush({ extras: { url: 'pelto://selfieTimeline' } }))
  tap()
  expect(routes()).toEqual(['Home', 'MyProfile'])
  act(() => container.goBack())
  // The page stays mounted between the two taps, so a hook that held on to the sign-in state of
  // its first drawing would lead to MyProfile again.
  act(() => useAuthStore.setState({ isAuthenticated: true }))
  tap()
  expect(routes()).toEqual(['Home', 'Selfie Timeline'])
})

test('the first of a push’s links counts, and a push in the foreground shows the banner', () => {
  const { routes } = openHome()
  act(() => bench.push({ title: 'New', alert: 'Your order is on its way' }))
  bench.appState('background')
  act(() => bench.push({ alert: 'Unseen' }))
  bench.appState('active')
  expect(show.mock.calls.map(([message]) => message)).toEqual(['Your order is on its way'])

  // `url` wins although `deep_link` stands before it in the object: Devices opens, not MyProfile.
  act(() => bench.tapPush({ extras: { deep_link: 'pelto://myProfile', url: 'pelto://devices' } }))
  expect(routes()).toEqual(['Home', 'Devices'])
})

test('an opened message is followed once, though two listeners hear of it and a third stores it', async () => {
  InsiderNotificationManager.init('pelto', 'group')
  const { container, routes } = openHome()
  const opened = jest.fn()
  // Added once the page is open, so the first state is not counted; the step from Home to Devices
  // is the one call expected below.
  container.addListener('state', opened)
  act(() => bench.inAppMessage({ data: { ins_dl_url_scheme: 'pelto://devices' } }))
  await setStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, 'pelto://devices')
  await waitFor(() => expect(routes()).toEqual(['Home', 'Devices']))
  expect(opened).toHaveBeenCalledTimes(1)
  // A link left in storage would be followed when home opens next, as in the first test.
  expect(await storedLink()).toBe('')
})

test('nothing is followed for a page that has gone', async () => {
  const { unmount } = openHome()
  unmount()
  const { routes } = openHome()
  act(() => bench.tapPush({ extras: { url: 'pelto://devices' } }))
  expect(routes()).toEqual(['Home', 'Devices'])
})
