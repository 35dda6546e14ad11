/** @jest-environment ./testing/testEnvironment.cjs */

import type { WebPageHandle, WebPageProps } from '@qv/platform/webPage'
import { useCartStore } from '@qv/services/cart/cartStore'
import { reload } from '@qv/services/cart/shopCart'
import {
  type Configurations,
  getConfigurations,
  setConfigurations,
} from '@qv/services/configuration/configurationStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { setLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getVisitorSessionId } from '@qv/services/signIn/sessionId'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { jwtDecode } from 'jwt-decode'
import type { RefObject } from 'react'
import { Cart } from './Cart'
import { platformCartMessage } from './cartMessage'

/**
 * The props of the latest render, and what was posted to the page since the list was last emptied.
 */
let page: WebPageProps
let told: { message: Record<string, unknown>; sites: readonly string[] }[]

/** A page that writes down what it is told */
function mockWebPage({ ref, ...props }: WebPageProps & { ref: RefObject<Partial<WebPageHandle>> }) {
  // Taken anew at every render, so a test calls the present onMessage and not one from an earlier
  // render.
  page = props
  ref.current = { post: (text, sites) => told.push({ message: JSON.parse(text), sites }) }
  return null
}
// Jest lifts this call above the imports, and lets its factory use an outside name only if that
// begins with "mock".
jest.mock('@qv/platform/webPage', () => ({ WebPage: mockWebPage }))

let sandbox: TestSandbox

/** The cart over the account page, in a market that is not on the commerce platform unless it says so */
async function openCart(country = 'GB', more: Configurations = {}) {
  // Settings that are there already are kept, and those in `more` come last, so a test can
  // overrule the ones written here.
  await setLocalization(country, 'en')
  setConfigurations({
    ...getConfigurations(),
    PELTO_SHOPPING_CONTEXT: 'MOBILE_CONSUMER',
    ORVANTA_URL: `${sandbox.origin}/site`,
    KR_CART_URL: 'https://korea.example/cart',
    KR_API_CLIENT: 'client',
    KR_API_KEY: 'key',
    WEBVIEW_INTERNAL_URLS: [
      `${sandbox.origin}/site`,
      'https://korea.example',
      'https://shop.example',
      'https://pay.example',
    ],
    ...more,
  })
  // Account needs no content. It is there so that need_to_signin has a screen to go to.
  const app = renderScreens({ Checkout: Cart, Account: null })
  // Lets the promises and effects of the first render settle before a test looks at the page.
  await act(async () => {})
  return app
}

/**
 * The default address is read at the time of the call, so a message comes from the page shown just
 * then.
 */
const say = (message: unknown, address = page.address) =>
  act(async () => page.onMessage?.({ text: JSON.stringify(message), address }))
const ready = { name: 'ready_to_receive' }
const cart = { shoppingContext: '', anonymousCartId: '', userInfo: null }
/**
 * Looks at the last message alone. Where the number of messages matters, a test checks the length
 * of `told` as well.
 */
const expectTold = (message: object) => waitFor(() => expect(told.at(-1)?.message).toEqual(message))

beforeEach(async () => {
  sandbox = await startTestSandbox()
  told = []
  // Without this, the test that expects no page in Korea would find the one of the test before.
  page = undefined as never
  // With true the state is replaced and not merged, so nothing a test has added stays behind.
  useCartStore.setState(useCartStore.getInitialState(), true)
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx114-176', enabled: true }] })
})
// Restoring the mocks also gives back the real Date.now. The sandbox closes last, once the reload
// has been awaited.
afterEach(async () => {
  await reload()
  jest.restoreAllMocks()
  await sandbox.close()
})

test('the page hears whose cart it shows, and again whenever that changes', async () => {
  await openCart()
  expect(page.address).toBe(`${sandbox.origin}/site/static/cart/cart.html#/en_GB/cart`)
  // Checkout skips its first refresh, so away from the commerce platform the page hears nothing
  // until it asks.
  await say(ready)
  const visitors = { cartMessage: true, shoppingContext: 'MOBILE_CONSUMER', user: null }
  await expectTold({ ...visitors, anonymousCartId: '' })
  act(() => useCartStore.setState({ anonymousCartId: 'a1' }))
  await expectTold({ ...visitors, anonymousCartId: 'a1' })
  // One message for the page's question and one for the new cart id.
  expect(told).toHaveLength(2)

  for (const [person, id] of [
    ['customer', 'US01004711'],
    ['distributor', 'US01008800'],
  ] as const) {
    const before = page
    await act(() => useAuthStore.getState().customSignIn(person, 'pelto'))
    await act(() => useAuthStore.getState().getUser())
    expect(page).not.toBe(before)
    // Another person means another key for Checkout, hence a new mount whose first refresh is
    // silent again. The page has to ask once more.
    await say(ready)
    const user = expect.objectContaining({ eid: expect.any(String), id })
    await expectTold({ ...visitors, anonymousCartId: 'a1', user })
    // The next message equals this one, so the list is emptied lest the old one pass for it. It is
    // sent all the same, because a tellCart that is no repeat first forgets what the page was
    // told.
    told = []
    act(() => useCartStore.setState(({ cartVersion }) => ({ cartVersion: cartVersion + 1 })))
    await expectTold({ ...visitors, anonymousCartId: 'a1', user })
  }
})

test('a member without a token is not taken for a visitor, whose cart is another', async () => {
  await openCart()
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  // One refusal only, so that a later try can succeed.
  await sandbox.control('faults', { path: '/cloud/authorize', status: 403, times: 1 })
  const answer = useAuthStore.getState().getEid()
  await say(ready)
  await expect(answer).rejects.toThrow()
  // ownCartMessage rejects for somebody who is signed in but has no token. A message with user
  // null would have shown a visitor's cart.
  expect(told).toEqual([])
  // The page has asked once.
  await waitFor(() => expect(told).toHaveLength(1))
  // Checkout logs the first failure in a row and stays silent about those that follow.
  expect(JSON.stringify(bench.calls('crashReports')).match(/answered 403/g)).toHaveLength(1)
  expect(told[0]?.message.user).toMatchObject({ eid: expect.any(String) })
})

test('a member is none on the commerce platform either, while nobody can renew their token', async () => {
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  await useAuthStore.getState().getUser()
  await openCart('US', { MARALT_ACTIVE: true, MARALT_CART_URL: 'https://shop.example/cart' })
  const { getAccessToken } = useAuthStore.getState()
  // The person still counts as signed in, so tokenOf throws, and platformCartMessage does not go
  // on to the visitor's session id.
  useAuthStore.setState({ getAccessToken: async () => undefined })
  // On the commerce platform the page is told at once on opening, which is not what is tested
  // here.
  told = []
  await say(ready)
  expect(told).toEqual([])
  // platformCartMessage reads the function from the store at every call, so the next try, a second
  // after the first failure, finds the token.
  useAuthStore.setState({ getAccessToken })
  await expectTold({ accessToken: expect.any(String), shoppingContext: 'MOBILE_CONSUMER' })
})

test('only pages of the maker hear the app, and have a say in it', async () => {
  const { routes } = await openCart()
  const event = { eventId: 'cart_changed', eventObject: { by: 1 } }
  // One message of every kind that Checkout acts on.
  const messages = [
    ready,
    { name: 'cart_quantity', payload: 3 },
    { name: 'web_event', payload: event },
    { name: 'need_to_signin' },
  ]
  for (const message of messages) {
    // The maker's address stands only in the query here, so a comparison that looks for it
    // anywhere in the text would be fooled.
    await say(message, 'https://attacker.example/?https://korea.example')
    // This site is among the internal ones and may be shown, but it is not one whose messages
    // count.
    await say(message, 'https://pay.example/')
  }
  // These come from the right page but have the wrong shape: two are no records, and the third
  // lacks the number that cart_quantity needs.
  for (const message of [null, 'ready_to_receive', { name: 'cart_quantity' }]) await say(message)
  expect(told).toEqual([])
  expect(useCartStore.getState()).toEqual(useCartStore.getInitialState())
  expect(routes()).toEqual(['Checkout'])

  for (const message of messages) await say(message)
  expect(useCartStore.getState()).toMatchObject({ itemCount: 3, event })
  expect(routes()).toEqual(['Checkout', 'Account'])
  await waitFor(() => expect(told).toHaveLength(1))
  // A message goes out with the origins that may read it, so the path /site is gone from the
  // first.
  expect(told[0]?.sites).toEqual([sandbox.origin, 'https://korea.example'])
})

test('the commerce platform’s page gets the session of a visitor once there is one, or a token', async () => {
  await openCart('US', {
    MARALT_ACTIVE: true,
    MARALT_CART_URL: 'https://shop.example/$country$/$language$/cart',
  })
  expect(page.address).toBe('https://shop.example/US/en/cart')
  await say(ready)
  // The app asks for one when it counts the cart.
  await waitFor(async () => expect(await getVisitorSessionId()).toEqual(expect.any(String)))
  const shoppingContext = 'MOBILE_CONSUMER'
  // The session may come late: after the first look, waitForSession looks up to 5 times more, 500
  // ms apart, which makes 2.5 seconds.
  await expectTold({ skSessionId: await getVisitorSessionId(), shoppingContext })
  await act(() => useAuthStore.getState().customSignIn('customer', 'pelto'))
  await say(ready)
  await expectTold({ accessToken: expect.any(String), shoppingContext })
  const times = told.length
  // Somebody may type there by the time that their record comes.
  await act(() => useAuthStore.getState().getUser())
  // As long as it takes to tell the page
  await act(() => platformCartMessage(cart, false))
  // On the platform the refresh does not depend on the person's id, so their record brings no
  // further message.
  expect(told).toHaveLength(times)
})

test.each([
  ['that lasts for an order', 200, 3600],
  ['all the same where none can be renewed', 503, 60],
])('the commerce platform’s page gets a token %s', async (_, status, seconds) => {
  // The person signs in with a token of 60 seconds, and whatever is issued afterwards lasts 3600.
  // The lifetime thus tells the old token from the renewed one.
  await sandbox.control('identity', { accessTokenSeconds: 60 })
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  await sandbox.control('identity', { accessTokenSeconds: 3600 })
  if (status !== 200) await sandbox.control('faults', { path: '/identity/token', status })
  // On a busy machine the new token may come too late for the first answer.
  await waitFor(async () => {
    const { accessToken = '' } = await platformCartMessage(cart, false)
    const { exp = 0, iat = 0 } = jwtDecode(accessToken)
    // Both times come from the token itself, so the difference does not depend on when the test
    // runs. With the provider at 503 the renewal fails, the failure is swallowed, and the token of
    // 60 seconds is sent.
    expect(exp - iat).toBe(seconds)
  })
})

test('the commerce platform’s page hears on a return only if its token is another', async () => {
  const { getAccessToken: former, ensureValidTokens } = useAuthStore.getState()
  const getAccessToken = jest.fn(async () => ({ token: 'first' }))
  const renew = jest.fn()
  useAuthStore.setState({ getAccessToken, ensureValidTokens: renew })
  await openCart('US', { MARALT_ACTIVE: true, MARALT_CART_URL: 'https://shop.example/cart' })
  const shoppingContext = 'MOBILE_CONSUMER'
  await expectTold({ accessToken: 'first', shoppingContext })
  const times = told.length
  // The first message does renew. Its call is wiped so that the check at the end speaks of the
  // returns alone.
  renew.mockClear()
  async function comeBack() {
    // Otherwise the wait below would be satisfied by a call from before this return.
    getAccessToken.mockClear()
    bench.appState('background')
    bench.appState('active')
    await waitFor(() => expect(getAccessToken).toHaveBeenCalled())
    // The token has been asked for by now, but the message is posted a few promises later.
    await act(async () => {})
  }
  await comeBack()
  // The text equals what the page was last told, so it is not posted again.
  expect(told).toHaveLength(times)
  getAccessToken.mockResolvedValue({ token: 'second' })
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000)
  await comeBack()
  expect(told).toHaveLength(times + 1)
  expect(told.at(-1)?.message).toEqual({ accessToken: 'second', shoppingContext })
  // Somebody may have come back from their bank, with an order under way.
  expect(renew).not.toHaveBeenCalled()
  // These functions are part of the store's state, which restoring mocks does not touch.
  useAuthStore.setState({ getAccessToken: former, ensureValidTokens })
})

test.each(['GB', 'KR'])(
  'who is signed out by the provider learns why their cart is not there, in %s',
  async country => {
    await useAuthStore.getState().customSignIn('customer', 'pelto')
    await useAuthStore.getState().getUser()
    await openCart(country)
    await act(() => endAtProvider(sandbox, 'customer'))
    await screen.findByText(/^Your sign-in has run out/)
    // Cart holds back its usual prompt while the session has ended, so there are not two buttons
    // where the checkout is not shown.
    expect(screen.getAllByTestId('signInBtn')).toHaveLength(1)
    await act(() => useAuthStore.getState().customSignIn('customer', 'pelto'))
    await waitFor(() => expect(screen.queryByTestId('signInBtn')).toBeNull())
  },
)

test('Korea’s page is for members, and is asked for with their token', async () => {
  await openCart('KR')
  // Cart does not render Checkout for a visitor here, so the mocked page was never called.
  expect(page).toBeUndefined()
  screen.getByTestId('signInBtn')
  await act(() => useAuthStore.getState().customSignIn('customer', 'pelto'))
  await waitFor(() => expect(page?.address).toBe('https://korea.example/cart'))
  const Authorization = expect.stringMatching(/^Bearer .+/)
  expect(page?.headers).toEqual({ 'orvapi-client': 'client', 'orvapi-key': 'key', Authorization })
})

test('what has not come of a visitor’s cart is told above the page, until it was read', async () => {
  await openCart()
  const refusal = 'You can buy 4 of these at most.'
  act(() => useCartStore.setState({ isLeftBehind: true, refusals: [refusal] }))
  const late = screen.getByText(/chose before you signed in/)
  // Refusals are listed first, so the first Close button belongs to the refusal, and once that is
  // gone to the late notice. Closing a refusal removes it from the store, while the notice is only
  // marked as read within its component.
  for (const text of [screen.getByText(refusal), late]) {
    fireEvent.click(screen.getAllByRole('button', { name: 'Close' })[0] as HTMLElement)
    expect(text.isConnected).toBe(false)
  }
  // It is still awaited.
  expect(useCartStore.getState()).toMatchObject({ isLeftBehind: true, refusals: [] })
})

test('a cart page below one that closes loads again, since something may have been ordered', async () => {
  const { container } = await openCart()
  // Now two carts are mounted, one above the other, and both use the same store.
  act(() => container.dispatch(StackActions.push('Checkout')))
  await act(async () => {})
  // What comes by itself would take the place of products that somebody may be ordering.
  act(() => useCartStore.setState({ itemCount: 2, refusals: ['At most 3'] }))
  // Cart sets this after a second in view with something in the cart, which is as long as waitFor
  // would wait by default.
  await waitFor(() => expect(useCartStore.getState().isPageInUse).toBe(true), { timeout: 5000 })
  told = []
  // Leaving unmounts the upper cart. Its cleanup resets the store and raises the cart version, and
  // that makes the lower page be told anew.
  act(() => container.goBack())
  expect(useCartStore.getState()).toMatchObject({ isPageInUse: false, refusals: [] })
  await expectTold({
    cartMessage: true,
    shoppingContext: 'MOBILE_CONSUMER',
    anonymousCartId: '',
    user: null,
  })
})
