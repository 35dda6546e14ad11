/** @jest-environment ./testing/testEnvironment.cjs */

import type { WebPageProps } from '@qv/platform/webPage'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { getHostedOktaSignInActive } from '@qv/services/globalVariables/globalStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { SignUp } from './SignUp'

/**
 * The props from the latest render of the mocked web page. Tests read `page` afresh for each
 * message, so they call the handler that belongs to the current `status`.
 */
let page: WebPageProps
jest.mock('@qv/platform/webPage', () => ({
  WebPage: (props: WebPageProps) => {
    page = props
    return null
  },
}))

const Inner = createNativeStackNavigator()

const Tabs = () => (
  <Inner.Navigator>
    <Inner.Screen name="Home">{() => null}</Inner.Screen>
    <Inner.Screen name="MyProfile">{() => null}</Inner.Screen>
  </Inner.Navigator>
)

/**
 * Puts the sign-up one navigator deeper. This inner navigator has no PreSignIn, so a reset to that
 * page has to be handled by the navigator above.
 */
const Account = () => (
  <Inner.Navigator>
    <Inner.Screen name="SignUp" component={SignUp as never} />
  </Inner.Navigator>
)

let sandbox: TestSandbox

/**
 * Opens the sign-up on top of PreSignIn. With a page behind it `canGoBack()` is true, so `leave`
 * goes back instead of resetting to its fallback route.
 */
function openScreen(params?: object) {
  const { container, routes } = renderScreens(
    { PreSignIn: null, SignUp, TabNavEntry: Tabs },
    { initialState: { routes: [{ name: 'PreSignIn' }, { name: 'SignUp', params }] } },
  )
  return {
    container,
    names: routes,
    current: () => container.getCurrentRoute()?.name,
  }
}

/**
 * Speaks as the page would. The default address is worked out at each call, so it is that of the
 * page shown then; pass another to speak as a different site. Awaiting inside `act` lets the state
 * changes settle before the next assertion.
 */
const say = (message: object, address = page.address) =>
  act(async () => page.onMessage?.({ text: JSON.stringify(message), address }))

beforeEach(async () => {
  sandbox = await startTestSandbox()
  // Must be set before a test renders the sign-up: the screen works out its address once, when it
  // mounts, and `isSignUpPage` compares the sender of each message with this same setting.
  setConfigurations({ ORVANTA_URL: `${sandbox.origin}/site` })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test('a new member is signed in and gets to the tab they wanted, whatever other pages say', async () => {
  const { names, current } = openScreen({ afterSignUpNav: 'MyProfile' })
  const account = await sandbox.createAccount()
  // Neither message comes from a configured site, so both are dropped before their text is even
  // parsed. The stack and the missing access token show that nothing came of them.
  await say(account, 'https://attacker.example/')
  await say({ redirectToPreSignIn: true }, 'https://attacker.example/')
  expect(names()).toEqual(['PreSignIn', 'SignUp'])
  expect(await useAuthStore.getState().getAccessToken()).toBeUndefined()

  // The same account, now from the page's own address, is accepted. The reset puts TabNavEntry in
  // place of the whole stack, with MyProfile open inside it, so the root has one route left while
  // the current route is the tab.
  await say(account)
  await waitFor(() => expect(current()).toBe('MyProfile'))
  expect(names()).toEqual(['TabNavEntry'])
})

// When the session token fails, `signInWith` falls back on the ordinary sign-in. If that succeeds,
// there is no `afterSignUpNav`, so `leave` goes back to PreSignIn. If it is closed, there is no
// access token to leave with, and cancelling is not shown as a failure, hence no alert in either
// case.
test.each([
  ['goes back once they sign in there', { person: 'customer' }, 'PreSignIn'],
  ['stays when they give up', 'close', 'SignUp'],
] as const)('a refused session token leads to the sign-in page; the app %s', async (...it) => {
  const [, choice, route] = it
  sandbox.person.choice = choice
  const { current } = openScreen()
  await say({ sessionToken: 'spent' })
  await waitFor(() => expect(sandbox.person.visited).not.toEqual([]))
  await waitFor(() => expect(screen.queryByTestId('sign-up-activity-indicator')).toBeNull())
  expect(current()).toBe(route)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('whoever leaves before they are signed in stays where they are', async () => {
  const { container, names } = openScreen({ afterSignUpNav: 'MyProfile' })
  const account = await sandbox.createAccount()
  // Not awaited yet: the test has to leave the screen while the sign-in is still under way.
  const signedIn = page.onMessage?.({ text: JSON.stringify(account), address: page.address })
  act(() => container.goBack())
  // The sign-in itself runs to its end and counts. Only the navigation is skipped, because
  // `leaveIfSignedIn` finds the screen no longer in focus.
  await act(async () => signedIn)
  expect(useAuthStore.getState().isAuthenticated).toBe(true)
  expect(names()).toEqual(['PreSignIn'])
})

test('whoever was signed in while another page lay over the sign-up finds no form when they come back', async () => {
  const { container, names } = openScreen({ afterSignUpNav: 'MyProfile' })
  const account = await sandbox.createAccount()
  const signedIn = page.onMessage?.({ text: JSON.stringify(account), address: page.address })
  // A push keeps the sign-up mounted underneath, only without focus, so the finished sign-in must
  // not pull the user away from the page on top.
  act(() => container.dispatch(StackActions.push('TabNavEntry')))
  await act(async () => signedIn)
  expect(names()).toEqual(['PreSignIn', 'SignUp', 'TabNavEntry'])
  // Regaining focus runs the check for an access token again. It finds one and resets to the tabs,
  // which is why the sign-up does not stay in the stack.
  act(() => container.goBack())
  await waitFor(() => expect(names()).toEqual(['TabNavEntry']))
})

// The mark is tied to focus: it is set as soon as the sign-up shows and cleared when the screen is
// left, not when a sign-in ends.
test('a return to the open sign-up is no return to the app', () => {
  const { container } = openScreen()
  expect(getHostedOktaSignInActive()).toBe(true)
  act(() => container.goBack())
  expect(getHostedOktaSignInActive()).toBe(false)
})

test('a page can lead back to the welcome page, and open another in the browser', async () => {
  const { names } = openScreen()
  const help = 'https://help.example/'
  // With both wishes in one message, `follow` opens the address first and resets afterwards.
  await say({ redirectToPreSignIn: true, openInExternalBrowser: true, url: help })
  expect(names()).toEqual(['PreSignIn'])
  expect(bench.calls('openAddress').map(({ args }) => args[0])).toEqual([help])
})

test('a page leads back to the welcome page also from within the account', async () => {
  const { routes } = renderScreens({ Account, PreSignIn: null })
  await say({ redirectToPreSignIn: true })
  expect(routes()).toEqual(['PreSignIn'])
})

// MyProfile is no root route, so it is looked for among the tabs; an unknown name such as Selfie
// Timeline ends on Home, the first tab. Maintenance is a root route and still is not opened, and
// SignUp names the screen itself; both end on PreSignIn, the page behind.
test.each([
  ['Checkout', 'Checkout'],
  ['MyProfile', 'MyProfile'],
  ['ACHIEVEMENTS_STACK', 'MyProfile'],
  ['Maintenance', 'PreSignIn'],
  ['SignUp', 'PreSignIn'],
  ['Selfie Timeline', 'Home'],
])('a link that names %s as the page to go back to leads to %s', async (goBack, expected) => {
  const { container } = renderScreens(
    {
      PreSignIn: null,
      SignUp,
      TabNavEntry: Tabs,
      Checkout: null,
      ACHIEVEMENTS_STACK: null,
      Maintenance: null,
    },
    { initialState: { routes: [{ name: 'PreSignIn' }, { name: 'SignUp', params: { goBack } }] } },
  )
  fireEvent.click(screen.getByTestId('sign-up-go-back-btn'))
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe(expected))
})
