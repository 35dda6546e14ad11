/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { isAnythingInHand } from '@qv/services/inHand'
import { tabsShown } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestCheckout } from '@qv/testing/openTestCheckout'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import type { NavigationState, PartialState } from '@react-navigation/native'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { CheckoutStack } from '../navigation/CheckoutStack'
import { setSignupInfo, useCartStore } from '../services/cart/cartStore'
import { forgetCart, inTurn, refreshCart } from '../services/cart/checkoutCart'
import { useMessageStore } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import { loseAnswer, placeOnce, readyToOrder } from '../services/sending/orderForTests'
import { sentCarts } from '../services/sending/sentCarts'
import { followCheckout } from '../services/start/followCheckout'
import { toShipDate } from '../services/subscription/ShipDate'
import { showSchedule } from '../services/subscription/schedule'
import { AfterEarlierOrder } from './AfterEarlierOrder'

// It has been open for long when there is something to pay, and has no questions of its own left.
jest.mock('../summary/OrderSummaryScreen', () => ({ OrderSummaryScreen: () => null }))

/**
 * The first test reads this quantity back as "(2)" beside the subtotal and "x2" on the product's
 * line.
 */
const serum = { sku: '01110601', quantity: 2, oneTime: true }

let sandbox: TestSandbox
/**
 * A variable, because the last test stops following the checkout and starts anew. It stores the
 * new `stop` here, so that the cleanup ends the one that is running.
 */
let stop = () => {}
beforeEach(async () => {
  ;({ sandbox, stop } = await openTestCheckout())
})
afterEach(async () => {
  // Gives the queue of cart work an empty job and waits for it, so that earlier work does not run
  // on into the cleanup. `act` lets React take in what changes meanwhile.
  await act(() => inTurn(async () => {}))
  stop()
  await useAuthStore.getState().signOut()
  forgetCart()
  sentCarts.store.setState({ records: {} })
  useOverlayStore.getState().clearOverlays()
  jest.restoreAllMocks()
  // Closed last, since the steps above may still need the server.
  await sandbox.close()
})

/** An order for what is in the cart, paid with a card whose code decides what comes of it */
async function order(code: string) {
  // The order of steps counts: the cart belongs to the customer who signs in, it is filled
  // directly on the server, and `refreshCart` then brings it into the app's store.
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  await fetch(`${sandbox.origin}/control/carts/customer`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines: [serum] }),
  })
  await refreshCart()
  const { client, pay, payment } = await readyToOrder([serum])
  const sent = pay(code)
  const placing = await placeOnce(client, sent)
  // The store gets the order as it was sent, not as it was answered. A test that needs the placed
  // one takes it from the returned `placing` and sets it itself.
  useCheckoutStore.setState({ order: sent, selectedPayment: payment ?? null })
  return placing
}

/**
 * Opens the checkout inside the app's navigation, with the cart below the given screens, so that
 * there is something to return to.
 */
function open(...routes: PartialState<NavigationState>['routes']) {
  const state = { routes: [{ name: 'Cart' }, ...routes] }
  const initialState = { routes: [{ name: 'Products' }, { name: 'Native Checkout', state }] }
  const app = renderScreens({ Products: null, 'Native Checkout': CheckoutStack }, { initialState })
  // Reads the names afresh at each call, so it can be repeated in `waitFor` until the navigation
  // has settled.
  const screens = () => {
    const inner = app.container.getRootState()?.routes.at(-1)?.state
    return inner?.routes.map(({ name }) => name)
  }
  return { ...app, screens }
}

const textOf = (id: string) => screen.getByTestId(id).textContent

test('an order is shown once more, and the next one begins with an empty cart', async () => {
  const placing = await order('737')
  // Stops with a clear message if the card was refused, and tells TypeScript that `placing.order`
  // exists from here on.
  if (placing?.outcome !== 'placed') throw new Error('The order was not placed')
  useCheckoutStore.getState().setOrder(placing.order)
  // Set before the screen opens, so that the confirmation also shows the details of a new account.
  setSignupInfo({ checkForSignup: false, inSignup: true, signupSkus: [] })
  const { screens } = open({ name: 'Order Confirmation' })
  await screen.findByTestId('order-confirmation')
  await waitFor(() =>
    expect(textOf('confirmation-number')).toBe(`Order number: ${placing.order.orderId}`),
  )
  expect(isAnythingInHand()).toBe(true)
  expect(textOf('confirmation-date')).toMatch(/^Ordered on \d\d\/\d\d\/\d{4}$/)
  // The first line ends in four digits of the card, and the second in its expiry, such as
  // "12/2030". The line break is the one with which `PaymentMethod` joins them.
  expect(textOf('confirmation-payment')).toMatch(/\d{4}\n.*\d+\/\d+$/)
  expect(textOf('confirmation-subtotal')).toMatch(/\(2\)\$\d+\.\d\d$/)
  expect(textOf(`confirmation-line-${serum.sku}`)).toMatch(/x2\$\d+/)
  // Cart and stored order are emptied while the confirmation is still open. The product's line has
  // to outlast both, so the screen must keep its own copy of what it shows.
  await waitFor(() => expect(useCartStore.getState().cart.lineItems).toEqual([]))
  expect(useCheckoutStore.getState().order.orderId).toBeUndefined()
  expect(screen.getByTestId(`confirmation-line-${serum.sku}`)).toBeTruthy()
  // Who has become a member with it is told their number.
  const { sapId } = useAuthStore.getState().user?.user_profile ?? {}
  // The app knows it before the account's service has answered.
  expect(textOf('signup-id')).toBe(`Account number${sapId}`)
  await waitFor(() => expect(textOf('signup-username')).toMatch(/@/))

  // Signing out takes the order off the screen, as it belongs to the person who has left, but the
  // button for a new order remains.
  await act(() => useAuthStore.getState().signOut())
  expect(screen.queryByTestId('confirmation-number')).toBeNull()
  expect(isAnythingInHand()).toBe(false)
  fireEvent.click(screen.getByTestId('confirmation-new-order'))
  // The confirmation is gone from the stack, so nobody can go back to it from the cart.
  await waitFor(() => expect(screens()).toEqual(['Cart']))
})

// Each row has a country, extra fields for the recurring order, what the header must say, and
// whether the shipping method is shown. In the last row the header names no day of departure, and
// the method appears.
test.each([
  ['CA', {}, /leaves us on \w+ \d+\w\w\. The following/, false],
  ['US', {}, /leaves us on \w+ \d+\w\w\. The following/, false],
  // The service chooses the day there.
  ['JP', {}, /leaves us on \w+ \d+\w\w\. The following/, false],
  ['US', { lastAgo: 0 }, /\d{4}You can change or end your recurring order/, true],
])(
  'thanks for a monthly order that is found in %s (%j) say when it comes',
  async (country, sent, when, isSentAsUsual) => {
    await shopIn(sandbox.origin, country)
    await useAuthStore.getState().customSignIn('preferred', 'pelto')
    const answer = await fetch(`${sandbox.origin}/control/subscriptions/preferred`, {
      method: 'PUT',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({
        subscriptions: [{ lines: [serum.sku], nextIn: 20, country, ...sent }],
      }),
    })
    // The server's own id becomes the number of the order, by which the confirmation can find the
    // recurring order again.
    const [{ id: orderId }] = await answer.json()
    const lineItems = [{ sku: serum.sku, oneTime: false }]
    const shipping = { shippingMethod: { code: 'G1', description: '3 to 5 working days' } }
    useCheckoutStore.getState().setOrder(new Order({ orderId, lineItems, shipping }))
    open({ name: 'Order Confirmation' })
    await waitFor(() => expect(textOf('confirmation-header')).toMatch(when))
    // Looked up anew at each try. It is asked for after the header has its text, since before that
    // a missing method would prove nothing.
    const method = () => screen.queryByTestId('confirmation-ship-method')
    await waitFor(() => expect(method() !== null).toBe(isSentAsUsual))
  },
)

// The order has no `orderId`, just an `externalId`. Its day comes from the schedule that is put in
// place first: 2031-05-20 is written as "May 20th".
test('thanks for a monthly order of which only its day is known after a restart name that day', async () => {
  const day = toShipDate(new Date('2031-05-20'))
  showSchedule({ first: day, monthly: day })
  useCheckoutStore.getState().setOrder(new Order({ externalId: '77' }))
  open({ name: 'Order Confirmation' })
  await waitFor(() => expect(textOf('confirmation-header')).toMatch(/leaves us on May 20th\./))
})

/**
 * A function, because each test has a sandbox of its own, whose address is not known when this
 * line is read.
 */
const landing = () => `${sandbox.origin}/shop/static/checkout/checkout.html`
/** Presses a button of the payment page. */
const choose = (address: string, choice: string) =>
  fetch(address, { method: 'POST', body: new URLSearchParams({ choice }), redirect: 'manual' })

test('an order that is found in another country shows nothing of the cart there', async () => {
  await order('000')
  // This order has another product than the cart, so a line that came from the cart would give
  // itself away.
  useCheckoutStore
    .getState()
    .setOrder(new Order({ orderId: '77', lineItems: [{ sku: '01010101' }] }))
  open({ name: 'Order Confirmation' })
  // Waiting for the expected line first makes sure that the list is there before the other product
  // is found missing.
  expect(await screen.findByTestId('confirmation-line-01010101')).toBeTruthy()
  expect(screen.queryByTestId(`confirmation-line-${serum.sku}`)).toBeNull()
  expect(useCartStore.getState().cart.lineItems).toHaveLength(1)
})

// Whoever has pressed "pay" on the payment page is led to the confirmation, which replaces the
// summary. Without a press the order is still unpaid, and the person stays on the summary.
test.each([
  ['pay', ['Cart', 'Order Confirmation']],
  ['', ['Cart', 'Order Summary']],
])('after a restart, an order with the choice "%s" leads to %j', async (choice, expected) => {
  const placing = await order('003')
  // An order with this code is not finished yet: its answer has the address of a payment page.
  const { redirectUrl } = placing as { redirectUrl: string }
  // The address already has a query, hence the "&". `choose` does not follow the redirect that
  // answers it, so the landing page is not loaded.
  if (choice) await choose(`${redirectUrl}&landingUrl=${landing()}`, choice)
  // Forgets the order in memory, as a restart does. `AfterEarlierOrder` has to find it by what was
  // kept elsewhere.
  useCheckoutStore.getState().clearOrder()
  const summary = <AfterEarlierOrder>A new order</AfterEarlierOrder>
  const { routes } = renderScreens(
    { Cart: null, 'Order Summary': summary, 'Order Confirmation': <>Thank you</> },
    { initialState: { routes: [{ name: 'Cart' }, { name: 'Order Summary' }] } },
  )
  // Whoever has not paid says whether they order anew.
  if (!choice) fireEvent.click(await screen.findByTestId('order-to-pay-anew'))
  expect(await screen.findByText(choice ? 'Thank you' : 'A new order')).toBeTruthy()
  expect(routes()).toEqual(expected)
})

test('who wants to pay for what was ordered elsewhere meanwhile is led to the cart', async () => {
  await order('003')
  const { routes } = renderScreens(
    { Cart: null, 'Order Summary': <AfterEarlierOrder>A new order</AfterEarlierOrder> },
    { initialState: { routes: [{ name: 'Cart' }, { name: 'Order Summary' }] } },
  )
  const pay = await screen.findByTestId('order-to-pay-pay')
  // The cart is emptied on the server after the button has appeared, so the app still believes in
  // the old one when the button is pressed.
  await fetch(`${sandbox.origin}/control/carts/customer`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines: [] }),
  })
  fireEvent.click(pay)
  await waitFor(() => expect(routes()).toEqual(['Cart']))
  // The person is not just moved to the cart: one message there tells them why.
  expect(useMessageStore.getState().messages).toMatchObject([{ category: 'CART' }])
})

test('whoever waits for an order after a restart learns that there is none', async () => {
  await order('000')
  const { sapId = '' } = useAuthStore.getState().user?.user_profile ?? {}
  // No order on the server was sent with the id "lost", so the search for it ends without a
  // result.
  await loseAnswer(sapId, 'lost', 94_000)
  renderScreens(
    { Cart: null, 'Order Summary': <AfterEarlierOrder>A new order</AfterEarlierOrder> },
    {
      initialState: { routes: [{ name: 'Cart' }, { name: 'Order Summary' }] },
    },
  )
  expect(await screen.findByText('A new order')).toBeTruthy()
  // One overlay tells the person of it, and the product is still in the cart, ready to be ordered
  // again.
  expect(useOverlayStore.getState().overlays).toHaveLength(1)
  expect(useCartStore.getState().cart.lineItems).toHaveLength(1)
})

test('an order that was lost with a restart is told wherever the person is', async () => {
  const placing = await order('737')
  const { order: placed } = placing as { order: Order }
  // As it was when the app was closed, before the answer came.
  const { sapId = '' } = useAuthStore.getState().user?.user_profile ?? {}
  // Unlike "lost" above, this id belongs to an order that was really placed, so the search finds
  // it and can show its number.
  await loseAnswer(sapId, placed.externalId ?? '')
  stop()
  // Following the checkout anew stands for the restart. What is rendered next has no checkout
  // screen, so the order number has to come from an overlay.
  stop = followCheckout()
  render(<OverlayStack>Home</OverlayStack>)
  tabsShown()
  expect(await screen.findByText(`Order number: ${placed.orderId}`)).toBeTruthy()
  await waitFor(() => expect(useCartStore.getState().cart.lineItems).toEqual([]))
})
