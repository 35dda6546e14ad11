/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStyle, useOverlayStore } from '@qv/mobile-ui'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { secureStorage } from '@qv/platform/secureStorage'
import { noteChange } from '@qv/services/cart/changesUnderWay'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { AccountNavigation } from '../AccountNavigation'
import { type AccountPageOption, FETCH_ALL_ACCOUNT_PAGE } from './accountPage'

/**
 * Gives an enabled in-app row that needs no account. `rest` is spread last, so each row below
 * states only how it differs.
 */
const option = (option_label: string, rest: Partial<AccountPageOption> = {}) => ({
  option_label,
  navigation_reference: 'ProfileMarketSelector',
  accessibility_label: option_label,
  login_required: false,
  enabled: true,
  is_external_link: false,
  ...rest,
})
/**
 * Each row after the plain one stands for one case: Private needs a user, Retired is disabled,
 * Help has a relative path and Blog a full address.
 */
const page = {
  title: 'Account',
  sign_in_message: 'Who are you?',
  sign_up_label: 'Sign up',
  sign_in_label: 'Sign in',
  account_default_imageConnection: { edges: [] },
  account_id_label: 'Number',
  option_list: [
    option('Market'),
    option('Private', { login_required: true }),
    option('Retired', { enabled: false }),
    option('Help', { is_external_link: true, navigation_reference: 'help/contact' }),
    option('Blog', { is_external_link: true, navigation_reference: 'https://blog.example/' }),
  ],
  sign_out_label: 'Sign out',
  sign_out_reference: null,
  app_label: 'Pelto',
  app_version: null,
  app_powered_by: 'Engine {version}.',
}

/**
 * Opens the account page on top of `TabNavEntry`. With `null` nothing is written to the cache, so
 * the page has to wait for its content.
 */
function openAccount(content: object | null = page) {
  if (content) {
    // The cache finds a result by query and variables, so the locale here has to be the one the
    // screen asks with.
    cmsClient.writeQuery({
      query: FETCH_ALL_ACCOUNT_PAGE.document,
      variables: { locale: 'US-en' },
      data: { result: { items: [content] } },
    })
  }
  // `TabNavEntry` comes first and is the start, so `goBack` has somewhere to lead; `SplashScreen`
  // is where a finished sign-out goes. The overlay stack beside them draws the prompts that tests
  // look for.
  const { container, routes } = renderScreens(
    { TabNavEntry: null, SplashScreen: null, Account: AccountNavigation },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  act(() => container.navigate('Account'))
  return { container, routes }
}

/**
 * Walks the fixture and not the screen, so the labels come in fixture order whatever order is
 * drawn.
 */
const shownOptions = () =>
  page.option_list.map(it => it.option_label).filter(label => screen.queryByText(label))
/**
 * A visitor gives one entry, as `useVisitRecord` returns before its second event when there is no
 * user.
 */
const events = () =>
  bench
    .calls('analytics')
    .filter(({ name }) => name === 'logEvent')
    .map(({ args }) => (args[1] as { account_id?: string }).account_id)

let account: TestSandbox

beforeEach(async () => {
  account = await openTestAccount()
})
afterEach(async () => {
  // Spies go first, so a test that fails before its own `mockRestore` does not leave storage
  // refusing while the account closes.
  jest.restoreAllMocks()
  await account.close()
})

test('what an earlier screen has put up gives way to the busy indicator', async () => {
  // With an empty store the page has no content to show, which keeps the busy indicator up for the
  // check below.
  await cmsClient.clearStore()
  const { pushOverlayComponent } = useOverlayStore.getState()
  pushOverlayComponent('An old prompt')
  openAccount(null)
  // Exactly one overlay proves both halves: the old prompt is gone, and the indicator was put up
  // after the clearing. In the other order the list would be empty.
  expect(useOverlayStore.getState().overlays).toEqual([
    expect.objectContaining({ style: OverlayStyle.Transparent }),
  ])
})

test('a visitor is asked to sign in, and sees what needs no account', async () => {
  // The test account starts signed in, so the visitor has to be made before the page is drawn.
  await useAuthStore.getState().resetAuthState()
  const { container } = openAccount()
  await screen.findByText('Who are you?')
  expect(shownOptions()).toEqual(['Market', 'Help', 'Blog'])
  expect(screen.queryByText('Sign out')).toBeNull()
  expect(events()).toEqual(['anonymous'])

  setConfigurations({ ORVANTA_URL: 'https://orvanta.example' })
  jest.spyOn(window, 'open').mockReturnValue(null)
  fireEvent.click(screen.getByText('Help'))
  fireEvent.click(screen.getByText('Blog'))
  expect(bench.calls('openAddress').map(({ args }) => args[0])).toEqual([
    'https://orvanta.example/help/contact',
    'https://blog.example/',
  ])

  fireEvent.click(screen.getByText('Market'))
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'ProfileMarketSelector',
    params: { screenTitle: 'Market' },
  })
})

test('a signed-in person sees their name and all options, and starts anew after signing out', async () => {
  const { routes } = openAccount()
  await screen.findByText('Maya')
  expect(screen.getByText('Number: US01004711')).toBeTruthy()
  expect(shownOptions()).toEqual(['Market', 'Private', 'Help', 'Blog'])
  fireEvent.click(screen.getByText('Sign out'))
  // Checked without waiting: the press itself sets `signingOut`, which hides the overview and with
  // it the button, so it cannot be pressed twice.
  expect(screen.queryByText('Sign out')).toBeNull()
  await waitFor(() => expect(routes()).toEqual(['SplashScreen']))
})

test('whoever leaves while the sign-out runs stays where they went, signed out', async () => {
  const { container, routes } = openAccount()
  fireEvent.click(await screen.findByText('Sign out'))
  // Leaving unmounts the page while `logout` is still waiting, so its `leave` callback finds
  // `shown` false and does not reset the navigation.
  act(() => container.goBack())
  await waitFor(() => expect(useAuthStore.getState().user).toBeUndefined())
  const anonymous = '/cloud/privacy-center-api/v1/user-agreements/anonymous'
  // The routes are read only once this request is in, which gives a wrong late jump to
  // `SplashScreen` time to show.
  await waitFor(async () => expect(await account.requests(anonymous)).toHaveLength(1))
  expect(routes()).toEqual(['TabNavEntry'])
})

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const isSignedIn = () => useAuthStore.getState().isAuthenticated

/** Begins a change of the cart, and gives back its end. */
function changeCart(hasArrived: boolean) {
  // Only a placeholder for the type checker; the promise's executor runs at once and puts the real
  // `resolve` here.
  let end = () => {}
  const ended = new Promise<void>(resolve => {
    end = resolve
  })
  // `hasArrived` is the verdict given when the change ends: `false` leads to the question about
  // the cart, `true` lets the sign-out go on.
  void noteChange(ended, () => hasArrived)
  return () => act(async () => end())
}

test('a change of the cart arrives before its person is signed out, or they are asked', async () => {
  const { routes } = openAccount()
  await screen.findByText('Maya')
  const endRefused = changeCart(false)
  press('Sign out')
  await endRefused()
  await screen.findByText('Your cart is not up to date yet')
  press('Stay')
  await screen.findByText('Maya')
  expect(isSignedIn()).toBe(true)

  const endMade = changeCart(true)
  press('Sign out')
  // Lets waiting promise callbacks run. Still being signed in after that shows that the sign-out
  // waits for the cart, not merely that it has not started.
  await act(async () => {})
  expect(isSignedIn()).toBe(true)
  await endMade()
  await waitFor(() => expect(routes()).toEqual(['SplashScreen']))
  expect(isSignedIn()).toBe(false)
})

test('who leaves during that wait is asked where they are, once, and no more after the session', async () => {
  const { container, routes } = openAccount()
  const question = 'Your cart is not up to date yet'
  async function signOutAndLeave() {
    await screen.findByText('Maya')
    press('Sign out')
    act(() => container.goBack())
  }
  const endRefused = changeCart(false)
  await signOutAndLeave()
  // The second press raises `latest`, so the first `logout` is no longer wanted when the change
  // ends, and only the second may ask.
  act(() => container.navigate('Account'))
  await signOutAndLeave()
  await endRefused()
  // `findByText` fails on more than one match, so this also proves that the question is asked
  // once.
  await screen.findByText(question)
  act(() => container.navigate('Account'))
  press('Stay')
  await screen.findByText('Maya')
  expect(screen.queryByText(question)).toBeNull()
  expect(isSignedIn()).toBe(true)

  const endAgain = changeCart(false)
  await signOutAndLeave()
  await endAgain()
  await screen.findByText(question)
  // The session ends while the question is open. It has to vanish by itself, since there is nobody
  // left to sign out.
  await endAtProvider(account, 'customer')
  await waitFor(() => expect(screen.queryByText(question)).toBeNull())
  expect(isSignedIn()).toBe(false)
  expect(routes()).toEqual(['TabNavEntry'])
})

test('who signs in again during that wait is not signed out by its end', async () => {
  const { container } = openAccount()
  await screen.findByText('Maya')
  const endMade = changeCart(true)
  press('Sign out')
  act(() => container.goBack())
  await endAtProvider(account, 'customer')
  expect(isSignedIn()).toBe(false)
  // Keeps the provider's page unanswered, so a new sign-in is under way, but not complete, when
  // the cart change ends.
  account.person.choice = 'wait'
  const { signIn, customSignIn } = useAuthStore.getState()
  // The expectation is attached before anything is awaited; otherwise the rejection, which comes
  // when `customSignIn` replaces this sign-in, could go unhandled.
  const isReplaced = expect(signIn()).rejects.toBeDefined()
  await waitFor(() => expect(account.person.visited.at(-1)).toContain('/identity/sign-in/'))
  // Taken after the new sign-in has begun, so it tells whether the old press ends this later
  // session.
  const { isCurrent } = currentSession()
  await endMade()
  // Nothing is meant to happen, so there is no event to wait for, and a fixed pause gives a late
  // sign-out its chance.
  await new Promise(resolve => setTimeout(resolve, 300))
  expect(isCurrent()).toBe(true)
  await customSignIn('customer', 'pelto')
  await isReplaced
})

test('says so when the phone does not give the session up', async () => {
  const { routes } = openAccount()
  const signOut = await screen.findByText('Sign out')
  // Set only once the page is drawn, so the refusal meets the sign-out and not the opening of the
  // account.
  const refusal = jest.spyOn(secureStorage, 'removeItem').mockRejectedValue(new Error('locked'))
  fireEvent.click(signOut)
  await screen.findByText('There was an error. Please try again')
  // `getByText` throws when nothing matches, so this line is itself the check that the person is
  // still signed in.
  screen.getByText('Number: US01004711')

  // With storage working again, a second press has to succeed from the failed state.
  refusal.mockRestore()
  fireEvent.click(screen.getByText('Sign out'))
  await waitFor(() => expect(routes()).toEqual(['SplashScreen']))
})
