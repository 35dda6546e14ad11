/*
 * Checks which banners are chosen for a person and where a press on one leads. The press tests put
 * a banner on the Home route among empty routes, press its button and read the current route from
 * the navigation container. Sign-in state and overlays live in global stores, so both are reset
 * before each test.
 */
import { useOverlayStore } from '@qv/mobile-ui'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { Navigation } from '../../tabs/Navigation'
import { Banner, BannerCardType } from './Banner'
import { chooseBanners } from './chooseBanners'
import type { BannerTarget } from './useOpenBanner'

/**
 * One banner for each known slug, in the order of their declaration. The expected lists below
 * therefore also check that choosing keeps the order.
 */
const banners = Object.values(BannerCardType).map(slug => ({ slug }))
/**
 * Chooses once for each owner given and returns one list of slugs apiece. The added 'spring' is a
 * slug that the chooser does not know and so must stay.
 */
const slugs = (...owned: Parameters<typeof chooseBanners>[1][]) =>
  owned.map(it => chooseBanners([...banners, { slug: 'spring' }], it).map(({ slug }) => slug))

test('each banner speaks to what the person owns', () => {
  const glisane = { deviceType: DeviceType.Glisane }
  const corvessa = { deviceType: DeviceType.Corvessa }
  expect(
    slugs({ devices: [glisane], selfieCount: 0 }, { devices: [corvessa], selfieCount: 2 }),
  ).toEqual([
    [
      'glisane_connected_device',
      'corvessa_no_connected_device',
      'skin_consultation_banner',
      'no_selfie_timeline_banner',
      'spring',
    ],
    [
      'glisane_no_connected_device',
      'corvessa_connected_device',
      'skin_consultation_banner',
      'selfie_timeline_banner',
      'spring',
    ],
  ])
})

/**
 * The sign-in prompt is kept in the overlay store and not in the banner's own tree, so something
 * must draw it before a test can find its text.
 */
const TopOverlay = () => useOverlayStore(s => s.overlays.at(-1))?.overlayComponent ?? null

/**
 * The target is spread last, so a test can replace the default reference to the Selfie Timeline.
 */
function press(target: BannerTarget) {
  const { container } = renderScreens(
    {
      Home: <Banner buttonText="Go" buttonCTAReference="Selfie Timeline" {...target} />,
      Devices: null,
      MyProfile: null,
      'Selfie Timeline': null,
    },
    { beside: <TopOverlay /> },
  )
  fireEvent.click(screen.getByText('Go'))
  return container
}

beforeEach(() => {
  // The second argument replaces the whole state instead of merging into it, so nothing that an
  // earlier test set is left over.
  useAuthStore.setState(useAuthStore.getInitialState(), true)
  useOverlayStore.getState().clearOverlays()
})

// The same banner leads a signed-in person to the named route and a visitor to a fixed tab. For
// 'spring' there is no such tab, so the visitor stays on Home.
test.each([
  ['a signed-in person', 'glisane_connected_device', true, 'Selfie Timeline'],
  ['a visitor', 'glisane_connected_device', false, 'Devices'],
  ['a visitor', 'skin_consultation_banner', false, 'MyProfile'],
  ['a visitor', 'spring', false, 'Home'],
])('%s who presses "%s" is led to their page', (_who, type, isAuthenticated, route) => {
  const container = press({ type, isAuthenticated })
  expect(container.getCurrentRoute()?.name).toBe(route)
})

const Stack = createNativeStackNavigator()
const Devices = () => (
  <Stack.Navigator>
    <Stack.Screen name="All devices">{() => null}</Stack.Screen>
    <Stack.Screen name="Another device">{() => null}</Stack.Screen>
  </Stack.Navigator>
)
const Home = () => <Banner isAuthenticated buttonText="Go" buttonCTAReference="Devices" />

test('a device is among all of them, also where the tab was left on another one', async () => {
  const tabs = [
    { name: 'Home', component: Home },
    { name: 'Devices', component: Devices },
  ]
  const { container } = renderScreens({ Tabs: <Navigation tabs={tabs} /> })
  // With initial set to false, 'All devices' stays beneath the other screen in the tab's stack.
  // The later press must lead back to it and not merely show the tab as it was left.
  act(() => container.navigate('Devices', { screen: 'Another device', initial: false }))
  act(() => container.navigate('Home'))
  fireEvent.click(screen.getByText('Go'))
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('All devices'))
})

test('a visitor is asked to sign in first, and then gets where they wanted to go', () => {
  // Without the forced sign-in this type would lead a visitor to MyProfile. With it, the route
  // that the content names is kept for afterwards.
  const container = press({ type: 'no_selfie_timeline_banner', forceAuthentication: true })
  screen.getByText('Not So Fast')
  expect(container.getCurrentRoute()?.name).toBe('Home')

  // Only the store changes here. The banner still has its old props, so the way on must come from
  // the waiting prompt.
  act(() => useAuthStore.setState({ isAuthenticated: true }))
  expect(screen.queryByText('Not So Fast')).toBeNull()
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'Selfie Timeline',
    params: { originPath: 'Home_Homev2' },
  })
})

test('a further press beside the prompt asks no second time', () => {
  press({ forceAuthentication: true })
  // Closing once must leave no prompt. Had the second press stacked another one, its text would
  // still be found.
  fireEvent.click(screen.getByText('Go'))
  fireEvent.click(screen.getByTestId('login-prompt-close-btn'))
  expect(screen.queryByText('Not So Fast')).toBeNull()
})

test('a prompt that is swept away leaves no sign-in behind', () => {
  const container = press({ forceAuthentication: true })
  act(() => useOverlayStore.getState().clearOverlays())
  act(() => useAuthStore.setState({ isAuthenticated: true }))
  expect(container.getCurrentRoute()?.name).toBe('Home')
})
