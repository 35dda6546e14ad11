/*
 * Follows links through real navigators, to see which page is open afterwards and what was left on
 * the way. A tab holds a stack of its own, and a banner beside the screens supplies the function
 * that follows links. The first test brings a tab back to its first page from several places; the
 * second returns to a root page that lies below another.
 */
import { Navigation } from '@pelto/screens/tabs/Navigation'
import { renderScreens } from '@qv/testing/renderScreens'
import { usePreventRemove } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, waitFor } from '@testing-library/react'
import { useDeepLinkNavigation } from './deepLinks'

const Nothing = () => null

const held = jest.fn()
/**
 * Read when `Held` renders, so each case sets it before the page is opened.
 */
let isHeld: boolean
function Held() {
  usePreventRemove(isHeld, held)
  return null
}

const Stack = createNativeStackNavigator()
const Profile = () => (
  <Stack.Navigator>
    <Stack.Screen name="First" component={Nothing} />
    <Stack.Screen name="Selfies" component={Held} />
  </Stack.Navigator>
)

/**
 * Filled when `Banner` renders, so it can be called only after `renderScreens`. The banner stands
 * outside of all screens, so the route is looked up from the root state.
 */
let follow: (link: string) => void
function Banner() {
  follow = useDeepLinkNavigation(true).navigateToDeepLink
  return null
}

const TabNavEntry = () => (
  <Navigation
    tabs={[
      { name: 'Home', component: Nothing },
      { name: 'MyProfile', component: Profile },
    ]}
  />
)

// The columns are the starting place, the page expected at the end, what is opened over or beside
// "Selfies" first, and whether "Selfies" refuses to go.
test.each([
  ['its own tab', 'First', undefined, false],
  ['another tab', 'First', 'Home', false],
  ['a page above', 'First', 'Account', false],
  ['its own tab, where something is unsaved', 'Selfies', undefined, true],
  ['another tab, where something is unsaved', 'Selfies', 'Home', true],
])('a link to a tab shows its first page, from %s', async (_, page, from, isUnsaved) => {
  isHeld = isUnsaved
  held.mockClear()
  const { container } = renderScreens({ TabNavEntry, Account: null }, { beside: <Banner /> })
  const open = () => container.getCurrentRoute()?.name
  act(() => container.navigate('TabNavEntry', { screen: 'MyProfile' }))
  // `initial: false` keeps "First" beneath "Selfies". The stack's index is then 1, and only a
  // stack with an index above 0 is sent back to its top.
  act(() =>
    container.navigate('TabNavEntry', {
      screen: 'MyProfile',
      params: { screen: 'Selfies', initial: false },
    }),
  )
  await waitFor(() => expect(open()).toBe('Selfies'))
  if (from === 'Home') act(() => container.navigate('TabNavEntry', { screen: 'Home' }))
  if (from === 'Account') act(() => container.navigate('Account'))
  expect(open()).toBe(from ?? 'Selfies')
  act(() => follow('pelto://myProfile'))
  await waitFor(() => expect(open()).toBe(page))
  // A refused removal calls `held` once and leaves "Selfies" open. Without unsaved changes the
  // page goes and nothing is asked.
  expect(held).toHaveBeenCalledTimes(isUnsaved ? 1 : 0)
})

test('a link to a page that is open below another one leads back to it', () => {
  const { container, routes } = renderScreens(
    { TabNavEntry, SkinConsultationFeature: null, 'Product Detail': null },
    { beside: <Banner /> },
  )
  act(() => container.navigate('SkinConsultationFeature'))
  // A product's parameters carry no `source`, so `pop` is false and the page is laid on top.
  act(() => follow('pelto://product/01110601'))
  expect(routes()).toEqual(['TabNavEntry', 'SkinConsultationFeature', 'Product Detail'])
  // These parameters come from `fromLink`, so `pop` is true: the open consultation comes back and
  // the product above it goes, leaving two routes of three.
  act(() => follow('pelto://skinConsultation'))
  expect(routes()).toEqual(['TabNavEntry', 'SkinConsultationFeature'])
})
