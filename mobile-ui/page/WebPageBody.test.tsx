/*
 * Drives `WebPageBody` through its phases without a real web view. The mocked `WebPage` keeps the
 * properties it was last drawn with in `page`, and the tests call those handlers as a phone would.
 * `inView`, `goBack` and `closes` then tell what came of it. The timers are fake, so the time that
 * the body waits for a page passes only when a test moves it on.
 */
import type { WebPageHandle, WebPageProps } from '@qv/platform/webPage'
import { renderScreens } from '@qv/testing/renderScreens'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack'
import { act, fireEvent, screen } from '@testing-library/react'
import type { ReactElement, RefObject } from 'react'
import { CloseButton } from '../header/HeaderButtons'
import { OverlayStack } from '../overlay/OverlayStack'
import { useOverlayStore } from '../overlay/overlayStore'
import { showOverlay } from '../overlay/showOverlay'
import { WebPageBody } from './WebPageBody'

let page: WebPageProps

const goBack = jest.fn()

/**
 * Jest lifts `jest.mock` above the imports and lets its factory name outside variables only if
 * they begin with `mock`. Every draw replaces `page`, so read a handler from it at the moment of
 * the call.
 */
function mockWebPage({ ref, ...props }: WebPageProps & { ref: RefObject<Partial<WebPageHandle>> }) {
  page = props
  ref.current = { goBack }
  return null
}
jest.mock('@qv/platform/webPage', () => ({ WebPage: mockWebPage }))

/** What the person sees, whatever the page itself shows */
const inView = () =>
  screen.queryByTestId('page-loader')
    ? 'loader'
    : screen.queryByTestId('error-screen-container')
      ? 'failure'
      : 'page'

const address = 'https://shop.example/'

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation()
  jest.useFakeTimers()
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
  // `goBack` is shared by the tests here; a call left over would spoil the next count.
  goBack.mockClear()
})

test('a page that has failed is asked for anew', async () => {
  let count = 0
  const getHeaders = async () => ({ count: String(++count) })
  renderScreens({ Page: <WebPageBody address={address} getHeaders={getHeaders} /> })
  // Lets the promise of `getHeaders` settle. Until then `WebPage` is not drawn, and `page` is not
  // set by this test.
  await act(async () => {})
  expect(inView()).toBe('loader')
  act(() => page.onFailure?.('Status 503'))
  // Its own words about that
  act(() => page.onLoad?.(address))
  // A load after a failure may be the phone's own error page, so `failed` outlasts `onLoad`.
  expect(inView()).toBe('failure')

  await act(async () => fireEvent.click(screen.getByTestId('error-screen-button')))
  // Trying again mounts a new `Visit` under another key, which asks for headers a second time: the
  // count goes from 1 to 2.
  expect(page.headers).toEqual({ count: '2' })
  act(() => page.onLoad?.(address))
  expect(inView()).toBe('page')
})

test('nobody waits for ever, and a late page is shown all the same', () => {
  renderScreens({ Page: <WebPageBody address={address} /> })
  act(() => jest.advanceTimersByTime(9_000))
  expect(inView()).toBe('loader')
  // 9,000 and 1,000 ms make up the 10,000 of `patienceMs`. The phase is now `late`, not `failed`,
  // which is why `onLoad` can still show the page.
  act(() => jest.advanceTimersByTime(1_000))
  expect(inView()).toBe('failure')
  act(() => page.onLoad?.(address))
  expect(inView()).toBe('page')
})

test('a page that is late is no failure yet', () => {
  const renderFailure = (_: () => void, isLate: boolean) => (
    <>{isLate ? 'It is late' : 'It failed'}</>
  )
  renderScreens({ Page: <WebPageBody address={address} renderFailure={renderFailure} /> })
  act(() => jest.advanceTimersByTime(10_000))
  expect(screen.getByText('It is late')).toBeTruthy()
  // The same function draws both cases. `onFailure` moves the phase from `late` to `failed`, so
  // `isLate` turns false.
  act(() => page.onFailure?.('Timeout'))
  expect(screen.getByText('It failed')).toBeTruthy()
})

test('a page that may only open outside leaves a way on, and one that is there stays', () => {
  const mayOpen = (url: string) => url === address
  renderScreens({ Page: <WebPageBody address={address} mayOpen={mayOpen} /> })
  act(() => page.onLoad?.(address))
  // A refused link fails the body only while no page is shown yet.
  act(() => expect(page.mayOpen?.('https://other.example/')).toBe(false))
  expect(inView()).toBe('page')
  // Here the body's own address is refused before any request, so `WebPage` is never drawn for it.
  renderScreens({ Page: <WebPageBody address="https://other.example/" mayOpen={mayOpen} /> })
  expect(inView()).toBe('failure')
})

test('a page that the phone had ended is waited for once more, unless it had failed before', () => {
  renderScreens({ Page: <WebPageBody address={address} /> })
  act(() => page.onLoad?.(address))
  act(() => page.onRestart?.())
  expect(inView()).toBe('loader')
  act(() => page.onLoad?.(address))
  expect(inView()).toBe('page')
  act(() => page.onFailure?.('Status 503'))
  // `onRestart` turns only `shown` into `reloading`; after a failure it leaves the error screen in
  // place.
  act(() => page.onRestart?.())
  expect(inView()).toBe('failure')
})

test.each([
  [true, 'within the page first', 1],
  [false, 'to the screen before', 0],
])('with takesBackKey=%s the back key leads %s', (takesBackKey, _, times) => {
  renderScreens({ Page: <WebPageBody address={address} takesBackKey={takesBackKey} /> })
  const state = { address, title: '', isLoading: false, canGoForward: false }
  const press = () => fireEvent.keyUp(window, { key: 'Escape' })
  act(() => page.onLoad?.(address))
  press()
  // The page has not yet said that it can go back, so the key is not taken, whatever
  // `takesBackKey` is.
  expect(goBack).not.toHaveBeenCalled()
  act(() => page.onStateChange?.({ ...state, canGoBack: true }))
  press()
  expect(goBack).toHaveBeenCalledTimes(times)
})

const Tab = createBottomTabNavigator()
const Stack = createNativeStackNavigator()

/** Whether an iPhone's swipe closes each screen, by its name */
const closes: Record<string, boolean> = {}

type Shown = {
  route: { name: string }
  options: NativeStackNavigationOptions
  children: ReactElement
}
/**
 * Runs as the navigator draws a screen, so `closes` holds the latest value. An option that is not
 * set counts as true.
 */
const screenLayout = ({ route, options, children }: Shown) => {
  closes[route.name] = options.gestureEnabled ?? true
  return children
}
const Profile = () => (
  <Stack.Navigator screenLayout={screenLayout}>
    <Stack.Screen name="Page">{() => <WebPageBody address={address} takesBackKey />}</Stack.Screen>
  </Stack.Navigator>
)
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Profile" component={Profile} />
  </Tab.Navigator>
)

test.each([
  ['the account', true, Profile],
  ['the tabs', false, Tabs],
])('a swipe leads back within the page before it closes %s: %s', (_, closesAround, Around) => {
  const around = (
    <Stack.Navigator screenLayout={screenLayout}>
      <Stack.Screen name="Around" component={Around} options={{ gestureEnabled: closesAround }} />
    </Stack.Navigator>
  )
  renderScreens({ App: around })
  act(() => page.onLoad?.(address))
  const state = { address, title: '', isLoading: false, canGoForward: false }
  const lead = (canGoBack: boolean) => act(() => page.onStateChange?.({ ...state, canGoBack }))
  expect(page.takesSwipes).toBe(true)
  lead(true)
  // The hold has to reach the stack around as well, or its swipe would close the whole area while
  // the page can still go back.
  expect(closes).toEqual({ Around: false, Page: false })
  lead(false)
  // Letting go restores each screen's own option: `Around` in the tabs goes back to false, not to
  // true.
  expect(closes).toEqual({ Around: closesAround, Page: true })
  lead(true)
  act(() => page.onFailure?.('Status 503'))
  // `canGoBack` is still true here, but a hold also needs the phase `shown`, so the failure gives
  // the swipe back.
  expect(closes).toEqual({ Around: closesAround, Page: true })
})

test('the back key closes a question over a page that has led on meanwhile', () => {
  const body = <WebPageBody address={address} takesBackKey />
  renderScreens({ Page: <OverlayStack>{body}</OverlayStack> })
  act(() => page.onLoad?.(address))
  act(() => void showOverlay(answer => <CloseButton pressHandler={answer()} />))
  const state = { address, title: '', isLoading: false, canGoForward: false }
  // The page can go back only after the question has opened. The first press must still go to the
  // question, and the second one to the page.
  act(() => page.onStateChange?.({ ...state, canGoBack: true }))
  const press = () => fireEvent.keyUp(window, { key: 'Escape' })
  press()
  expect(useOverlayStore.getState().overlays).toEqual([])
  expect(goBack).not.toHaveBeenCalled()
  press()
  expect(goBack).toHaveBeenCalledTimes(1)
})
