/*
 * Runs the shop's cart through its hook, inside the real provider, against a played server and
 * stored data. Configuration, localization and the auth store are shared modules, so each test
 * sets what it depends on before it renders. The long test follows one visitor from the stored
 * cart id through loading to adding, and checks both the state of the hook and the requests that
 * went out. The table at the end checks the cart page, its headers and the right to check out by
 * country and member.
 */
import { storage } from '@qv/platform/storage'
import { playServer } from '@qv/testing/playServer'
import { act, renderHook, waitFor } from '@testing-library/react'
import { setConfigurations } from '../configuration/configurationStore'
import { setLocalization } from '../localization/localization'
import { pageShown } from '../navigation/firstPage'
import { useAuthStore } from '../signIn/authStore'
import { CartProvider } from './CartProvider'
import { useCart } from './useCart'
import { shopsWaitingCarts } from './waitingCarts'

const openApp = () => renderHook(useCart, { wrapper: CartProvider }).result

beforeEach(() => {
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockImplementation()
  useAuthStore.setState({ getUser: async () => undefined })
  setConfigurations({
    PELTO_SHOPPING_CONTEXT: 'MOBILE_CONSUMER',
    ORVANTA_URL: 'https://maker',
    ORVANTA_CLOUD_URL: 'https://cloud',
    CUSTOMER_API_CLIENT_ID: 'app',
    CUSTOMER_API_CLIENT_SECRET: 'secret',
    KR_CART_URL: 'https://korea/cart',
    KR_API_CLIENT: 'client',
    KR_API_KEY: 'key',
  })
})
afterEach(() => jest.restoreAllMocks())

test('has no cart outside of its provider', () => {
  expect(() => renderHook(useCart)).toThrow('useCart must be used within a CartProvider')
})

test('shows the cart of the last visit behind the first page, and then adds to it', async () => {
  await setLocalization('DE', 'de')
  // The slash in the id is there on purpose: it has to arrive as `a%2F1`, or it would split the
  // path.
  await storage.setItem('cartId', JSON.stringify({ anonymousCartMap: { DE: 'a/1' }, userId: '' }))
  shopsWaitingCarts.restart()
  // The server answers with 2 + 1 = 3 at first. A put adds one whatever it carries, so 4 after
  // adding two items shows that the count comes from the answer and not from a sum in the app.
  let quantity = 2
  const sent = playServer(({ method }) => {
    if (method === 'put') quantity += 1
    return { data: { cart: { id: 'a/1', lineItems: [{ quantity }, { quantity: 1 }] } } }
  })
  const app = openApp()
  // Nothing is loaded until the first page is shown, so the stored cart must not be visible yet.
  expect(app.current).toMatchObject({ itemCount: 0, userInfo: null })
  pageShown()
  await waitFor(() => expect(app.current).toMatchObject({ itemCount: 3, anonymousCartId: 'a/1' }))

  const vimbrelme = { code: 'c', name: 'n', label: 'l' }
  const purchaseTypes = { buyOnce: false, subscription: true }
  // The first item can only be had by subscription and goes out with `oneTime: false`. The second
  // says nothing of its purchase types and counts as bought once.
  const items = [{ sku: '1', purchaseTypes }, { sku: '2' }]
  await act(async () => expect(await app.current.addItemToCart({ items, vimbrelme })).toBe(true))
  expect(app.current.itemCount).toBe(4)
  const [load, add] = sent
  expect(load?.url).toBe('https://cloud/cart/v2/getAnonymousCart/a%2F1')
  expect(add).toMatchObject({
    url: 'https://cloud/cart/v2/updateAnonymousCart/a%2F1',
    headers: { client_id: 'app', client_secret: 'secret' },
  })
  const product = { vimbrelmeCode: 'c', vimbrelmeName: 'n', vimbrelmeLabel: 'l' }
  // An exact comparison: a visitor's body must carry no `accountId`.
  expect(add?.body).toEqual({
    country: 'DE',
    type: 'market',
    version: -1,
    actions: [
      { action: 'add', product: { gpid: '', oneTime: false, quantity: 1, sku: '1', ...product } },
      { action: 'add', product: { gpid: '', oneTime: true, quantity: 1, sku: '2', ...product } },
    ],
  })
})

test.each([
  ['DE', undefined, true, 'https://maker/static/cart/cart.html#/de_DE/cart', {}],
  ['KR', undefined, false, 'https://korea/cart', {}],
  [
    'KR',
    'KR1',
    true,
    'https://korea/cart',
    { 'orvapi-client': 'client', 'orvapi-key': 'key', Authorization: 'Bearer token' },
  ],
])('opens the page of the cart in %s for %s', async (country, sapId, mayOpen, page, headers) => {
  await setLocalization(country, country.toLowerCase())
  // `setState` merges, so `user` is named even when undefined; otherwise a member from another row
  // would stay signed in.
  useAuthStore.setState({
    user: sapId ? { user_profile: { sapId } } : undefined,
    getAccessToken: async () => (sapId ? { token: 'token' } : undefined),
  })
  const { canCheckout, getCartUrl, getCartPageHeaders } = openApp().current
  expect(canCheckout()).toBe(mayOpen)
  expect(getCartUrl()).toBe(page)
  expect(await getCartPageHeaders()).toEqual(headers)
})
