/** @jest-environment ./testing/testEnvironment.cjs */
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { CheckoutStack } from '../navigation/CheckoutStack'
import { removeCart } from '../services/cart/cartClient'
import { useCartStore } from '../services/cart/cartStore'
import {
  findPlace,
  forgetCart,
  inTurn,
  readCartOnReturn,
  refreshCart,
} from '../services/cart/checkoutCart'
import { getClientMarket } from '../services/client/clientMarket'
import type { Market } from '../services/configuration/market'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { PaymentProfileClient } from '../services/profiles/PaymentProfileClient'
import { ShippingProfileClient } from '../services/profiles/ShippingProfileClient'
import { sentCarts } from '../services/sending/sentCarts'
import { followCheckout } from '../services/start/followCheckout'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'

/**
 * The quantity of two matters to the price test below. Spread with `oneTime: false`, the same
 * product becomes a monthly one.
 */
const serum = { sku: '01110601', quantity: 2, oneTime: true }

let sandbox: TestSandbox
/**
 * Does nothing until `openSummary` replaces it, so the clean-up can call it even when a test fails
 * before that.
 */
let stop = () => {}
beforeEach(async () => {
  sandbox = await startTestSandbox()
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled: true }] })
})
afterEach(async () => {
  // The empty task has no effect of its own: what counts is waiting until its turn has come. The
  // sandbox closes last, since the steps before may still talk to it.
  await act(() => inTurn(async () => {}))
  await allAnswered()
  stop()
  await useAuthStore.getState().signOut()
  forgetCart()
  // This store belongs to its module and outlives a test, so a cart sent in one would still count
  // as sent in the next.
  sentCarts.store.setState({ records: {} })
  await sandbox.close()
})

/**
 * Fills the cart at the service and not in the app, which learns of it only when it next reads the
 * cart.
 */
const fillCart = (person: string, lines: object[], country = 'US') =>
  fetch(`${sandbox.origin}/control/carts/${person}`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines, country }),
  })

/** The summary over the cart, with what somebody has in it */
async function openSummary(lines: object[], country = 'US') {
  // The order counts: the market comes first, and the cart is filled before the sign-in and read
  // before anything is rendered, so the summary finds its lines at once.
  await shopIn(sandbox.origin, country)
  stop = followCheckout()
  await fillCart('customer', lines, country)
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  await refreshCart()
  const state = { routes: [{ name: 'Cart' }, { name: 'Order Summary' }] }
  const initialState = { routes: [{ name: 'Products' }, { name: 'Native Checkout', state }] }
  const app = renderScreens({ Products: null, 'Native Checkout': CheckoutStack }, { initialState })
  // Gives back a function rather than a list, so that `waitFor` can ask again and see the routes
  // of that moment. The last root route is the checkout, whose own routes are named from the
  // bottom up.
  return () =>
    app.container
      .getRootState()
      ?.routes.at(-1)
      ?.state?.routes.map(({ name }) => name)
}

/**
 * Asks the service itself, so the tests count what was really placed and not what a screen says.
 */
const orders = async () => (await fetch(`${sandbox.origin}/control/orders`)).json()
/**
 * Looked up anew at each use, as a button kept from before may have been replaced meanwhile.
 */
const button = () => screen.getByTestId<HTMLButtonElement>('review-place-order')

/** The code can be typed before the price has come, which the order waits for. */
async function enterCode(value: string) {
  fireEvent.change(await screen.findByTestId('payment-card-code'), { target: { value } })
  await waitFor(() => expect(button().disabled).toBe(false))
}

test('a card that is declined can be tried again, and two presses place one order', async () => {
  const screens = await openSummary([serum])
  // The code decides here what becomes of the payment: 001 is declined, 003 leads to the page of
  // the bank, and 737 goes through.
  await enterCode('001')
  fireEvent.click(button())
  expect((await screen.findByTestId('checkout-message-text')).textContent).toMatch(/declined/)
  expect(await orders()).toEqual([])

  await enterCode('737')
  fireEvent.click(button())
  // This press comes while the first is still under way. `create` drops it, because `nextOrder`
  // gives back the same step for it.
  fireEvent.click(button())
  // The confirmation takes the place of the summary, so going back leads to the cart and not to an
  // order already placed.
  await waitFor(() => expect(screens()).toEqual(['Cart', 'Order Confirmation']))
  expect(await orders()).toHaveLength(1)
})

test('nothing is ordered once another phone has removed its payment, or has changed its address or removed it', async () => {
  await openSummary([serum])
  await enterCode('123')
  const market = getClientMarket() as Market
  // Read before anything changes, as the ids are needed later to delete the same address and
  // payment.
  const { selectedPayment, selectedShippingAddress } = useCheckoutStore.getState()
  const moved = { ...selectedShippingAddress, shippingAddress1: '9 Moved Away' }
  const client = new ShippingProfileClient(market)
  // Goes straight to the service, as another phone would, while this app still shows the former
  // address.
  await client.updateShippingAddress(moved)
  // `create` awaits `findChange` before it sends, and a change that is found takes the place of
  // the placing. So none of the three presses in this test may leave an order.
  fireEvent.click(button())
  await screen.findByText(/^Your order is no longer as you have seen it/)
  await screen.findByText('9 Moved Away')
  await waitFor(() => expect(button().disabled).toBe(false))

  await client.deleteShippingAddress(moved.beShippingAddressId as number)
  fireEvent.click(button())
  await screen.findByText(/^This address is no longer among your saved ones/)
  await waitFor(() => expect(button().disabled).toBe(false))
  // The deleted address has to stay in view, so that people see which one the message is about.
  // `getByText` throws if it is gone.
  screen.getByText('9 Moved Away')

  await new PaymentProfileClient(market).deletePayment(selectedPayment?.bePaymentTypeId as number)
  fireEvent.click(button())
  await screen.findByTestId('payment-missing')
  // The query gives null where `getBy` would throw, which is what waiting for something to vanish
  // needs.
  await waitFor(() => expect(screen.queryByTestId('order-busy')).toBeNull())
  expect(screen.getByTestId('checkout-message-text').textContent).toMatch(/Please choose another/)
  expect(await orders()).toEqual([])
})

/** Another phone orders the cart, and begins the next one with the same. */
async function orderElsewhere() {
  await removeCart(await findPlace(), useCartStore.getState().cart.id ?? '')
  // The new cart has the same line as the old one, so comparing products and quantities would not
  // show that it is another cart.
  await fillCart('customer', [serum])
}

// Both ways of noticing have to end alike: reading the cart on return, and a press that finds out
// only then.
test.each([
  ['are back in the app', () => act(readCartOnReturn)],
  ['press the button', async () => void fireEvent.click(button())],
])(
  'who has ordered their cart on another phone is led to the next one when they %s',
  async (_, notice) => {
    const screens = await openSummary([serum])
    await enterCode('123')
    await orderElsewhere()
    await notice()
    await waitFor(() => expect(screens()).toEqual(['Cart']))
    expect(screen.getByTestId('checkout-message-text').textContent).toMatch(/changed elsewhere/)
    // The card code was typed for the order that is gone, and must not be carried over to the next
    // cart.
    expect(useCheckoutStore.getState().cvv).toBeUndefined()
    expect(await orders()).toEqual([])
  },
)

test('nobody is taken away from the page of their bank by another cart', async () => {
  const screens = await openSummary([serum])
  await enterCode('003')
  fireEvent.click(button())
  const paying = ['Cart', 'Order Summary', 'Order Payment']
  await waitFor(() => expect(screens()).toEqual(paying))
  // The summary still lies in the stack beneath the page of the bank, and must not lead back to
  // the cart from there.
  await orderElsewhere()
  await act(readCartOnReturn)
  expect(screens()).toEqual(paying)
})

test('who is refused the price that they have seen finds the new one in the cart', async () => {
  const screens = await openSummary([serum])
  await enterCode('737')
  // The price changes only after the summary has been priced, so the press sends the old one. The
  // cart then has to show two at 70, which is $140.00.
  await fetch(`${sandbox.origin}/control/products/${serum.sku}`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ retail: 70 }),
  })
  fireEvent.click(button())
  await waitFor(() => expect(screens()).toEqual(['Cart']))
  const line = await screen.findByTestId(`cart-line-${serum.sku}o`)
  await waitFor(() => expect(line.textContent).toContain('$140.00'))
  expect(screen.getByTestId('checkout-message-text').textContent).toMatch(/price .* has changed/)
})

// Each row has what is typed, a fault of the service, the message, and the code that the order
// carries in the end. The spaces around “half” are dropped on the way, and a code that was not
// applied leaves null.
test.each<[string, string, object | undefined, RegExp, string | null]>([
  ['is good', ' half ', undefined, /code half was applied/, 'half'],
  ['is refused', 'NOPE', undefined, /no code “NOPE”/, null],
  ['cannot be checked', 'HALF', { status: 503, times: 1 }, /could not check this code/, null],
])(
  'a press with a typed code that %s applies it, and only the next one orders',
  async (_, code, fault, told, ordered) => {
    const screens = await openSummary([serum])
    await enterCode('737')
    const panel = screen.getByTestId('review-promotional-code')
    fireEvent.click(panel)
    const field = screen.getByTestId('review-promotional-code-input')
    fireEvent.change(field, { target: { value: code } })
    // The panel is pressed once more after typing, and the code in it still has to count.
    fireEvent.click(panel)
    // Set only once the first price is there, so that the fault meets the check of the code. It
    // strikes once, which lets the next press through.
    if (fault) await sandbox.control('faults', { path: '/cloud/order/v1', method: 'PUT', ...fault })
    fireEvent.click(button())
    // The second press must not slip an order past the code that is still being checked.
    fireEvent.click(button())
    await screen.findByText(told)
    expect(await orders()).toEqual([])

    await waitFor(() => expect(button().disabled).toBe(false))
    fireEvent.click(button())
    await waitFor(() => expect(screens()).toEqual(['Cart', 'Order Confirmation']))
    // An array has to match in length too, so this also proves that there is just one order.
    expect(await orders()).toMatchObject([{ detail: { ProductDiscountCode: ordered } }])
  },
)

// In both cases the summary itself leaves the stack, so going back does not return to a page that
// would lead on again.
test.each<[string, object[], string, string[]]>([
  ['has no address enters one', [serum], 'DE', ['Cart', 'Edit Shipping Address']],
  ['has nothing in the cart finds it there', [], 'US', ['Cart']],
])('who %s', async (_, lines, country, expected) => {
  const screens = await openSummary(lines, country)
  await waitFor(() => expect(screens()).toEqual(expected))
})

test.each<[string, string, string, object]>([
  ['a downtime', 'checkout-maintenance', 'downtime', { startsIn: 0, lasts: 60 }],
  ['a queue', 'waiting-room', 'waiting-room', { status: 'waitList', places: 0 }],
])('who has no address learns of %s before they enter one', async (_, label, what, body) => {
  // Set before the summary opens, since it asks for both as soon as it is there.
  await fetch(`${sandbox.origin}/control/${what}`, {
    method: what === 'downtime' ? 'POST' : 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  })
  const screens = await openSummary([serum], 'DE')
  await screen.findByTestId(label)
  // The same person is sent to the address form in the test above. Staying here shows that nobody
  // is asked for an address before they are let in.
  expect(screens()).toEqual(['Cart', 'Order Summary'])
})

test('what comes every month is ordered once people have chosen its day and agreed', async () => {
  // One product lies in the cart both as a single purchase and as a monthly one, so the order must
  // go by a road that asks for agreement.
  const screens = await openSummary([serum, { ...serum, oneTime: false }])
  const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
  // By a link, nobody has been asked yet.
  await press('subscription-type-future')
  await press('subscription-type-continue')
  await enterCode('737')
  // `create` stops at `checkAgreement` before it sends anything, so there is a message but no
  // order.
  fireEvent.click(button())
  expect(await screen.findByTestId('checkout-message-text')).toBeTruthy()
  expect(await orders()).toEqual([])

  await press('order-subscription')
  await press('subscription-agree')
  await press('edit-subscription-continue')
  await waitFor(() => expect(screen.queryByTestId('checkout-message-text')).toBeNull())
  fireEvent.click(button())
  await waitFor(() => expect(screens()).toEqual(['Cart', 'Order Confirmation']))
  expect((await screen.findByTestId('confirmation-header')).textContent).toMatch(/\d+(st|nd|rd|th)/)
  // The agreement held for this order only, and the next one has to ask for it again.
  expect(useSubscriptionStore.getState().subscriptionTncAgree).toBe(false)
})

test('whoever signs in meanwhile begins with their own cart, and agrees for themselves', async () => {
  const screens = await openSummary([{ ...serum, oneTime: false }])
  fireEvent.click(await screen.findByTestId('subscription-type-continue'))
  await screen.findByTestId('payment-card-code')
  act(() => useSubscriptionStore.getState().setSubscriptionTncAgree(true))
  // The second person has a monthly product too, so the emptied choices cannot be put down to a
  // cart that needs none.
  await fillCart('distributor', [{ ...serum, oneTime: false }])
  await act(() => useAuthStore.getState().customSignIn('distributor', 'pelto'))
  await waitFor(() => expect(screens()).toEqual(['Cart']))
  const { subscriptionTncAgree, selectedSubscriptionType } = useSubscriptionStore.getState()
  // The kind of subscription was chosen by the first person as well, and goes with the agreement.
  expect([subscriptionTncAgree, selectedSubscriptionType]).toEqual([false, null])
})
