/** @jest-environment ./testing/testEnvironment.cjs */

import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import type { WebPageProps } from '@qv/platform/webPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestCheckout } from '@qv/testing/openTestCheckout'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { CheckoutStack } from '../navigation/CheckoutStack'
import { forgetCart, inTurn, refreshCart } from '../services/cart/checkoutCart'
import { getClientMarket } from '../services/client/clientMarket'
import type { Market } from '../services/configuration/market'
import { useMessageStore } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { OrderClient } from '../services/order/OrderClient'
import { placeOnce, readyToOrder } from '../services/sending/orderForTests'
import { sentCarts } from '../services/sending/sentCarts'
import { settleEarlier } from '../services/sending/settleEarlier'
import { SubscriptionClient } from '../services/subscription/SubscriptionClient'

/**
 * Holds the props that the web page was last drawn with, so that a test can call onMessage,
 * mayOpen and onFailure as the page itself would. Nothing resets it between tests: openPayment has
 * to wait until it holds the address of its own order.
 */
let page: WebPageProps
/**
 * Each drawing replaces the object, so the same object later on means that the page was not drawn
 * in between.
 */
function mockWebPage(props: WebPageProps) {
  page = props
  return null
}
// Jest lifts this call above the imports and lets its factory use outer names only if they begin
// with "mock". The function has to be a declaration too, since that exists before the lines above
// have run.
jest.mock('@qv/platform/webPage', () => ({ WebPage: mockWebPage }))
// It has been open for long when there is something to pay, and has no questions of its own left.
jest.mock('../summary/OrderSummaryScreen', () => ({ OrderSummaryScreen: () => null }))

let sandbox: TestSandbox
let stop = () => {}
beforeEach(async () => {
  ;({ sandbox, stop } = await openTestCheckout())
})
// The stores live as long as the module, so what one test leaves in them would be counted by the
// next: an old message would break the expectation of none. The sandbox closes last, because
// signing out and the work before it may still call it.
afterEach(async () => {
  await act(() => inTurn(async () => {}))
  stop()
  await useAuthStore.getState().signOut()
  forgetCart()
  useOverlayStore.getState().clearOverlays()
  useMessageStore.setState({ messages: [] })
  sentCarts.store.setState({ records: {} })
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Builds the clients when they are asked for, since the market is there only after the checkout
 * has been set up. The cast relies on that.
 */
function getClients() {
  const market = getClientMarket() as Market
  return {
    orderClient: new OrderClient(market),
    subscriptionClient: new SubscriptionClient(market),
  }
}

/**
 * A function, because the sandbox gets its origin only in beforeEach.
 */
const landing = () => `${sandbox.origin}/shop/static/checkout/checkout.html`
/**
 * Sends what isComplete reads: a JSON text with a name, and the address of the page that speaks.
 * By default that address has the host of the shop. A test passes another one to be refused.
 */
const tell = (name: string, address = landing()) =>
  act(async () => page.onMessage?.({ text: JSON.stringify({ name }), address }))

/** Where the landing page goes on; some banks write it in plain characters. */
const place = '%23%2Fen_US%2FexternalPayment'

/** An order that is to be paid on the page of a bank, and that page */
async function openPayment() {
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  const lines = [{ sku: '01110601', quantity: 2, oneTime: true }]
  await fetch(`${sandbox.origin}/control/carts/customer`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines }),
  })
  // The lines went straight to the server, so the app has to fetch the cart before an order can be
  // made of it.
  await refreshCart()
  const { client, pay, payment } = await readyToOrder(lines)
  const order = pay('003')
  const placing = await placeOnce(client, order)
  // Only this outcome carries a redirectUrl. Throwing ends a test whose setup went wrong here, and
  // tells the compiler which outcome is left.
  if (placing?.outcome !== 'toPay') throw new Error('Nothing is to be paid')
  // The summary is mocked and chooses nothing, so the order and its payment are put into the store
  // by hand for the screens that follow.
  useCheckoutStore.setState({ order, selectedPayment: payment ?? null })
  // Built in the form that isLanding takes apart: it splits at "&landingUrl=" and cuts the rest at
  // "%23", which leaves the origin with /shop/static/checkout/checkout.html to compare with.
  const redirectUrl = `${placing.redirectUrl}&landingUrl=${landing()}${place}`
  const routes = [
    { name: 'Cart' },
    { name: 'Order Summary' },
    { name: 'Order Payment', params: { redirectUrl } },
  ]
  // The payment lies over the cart and the summary, so going back has somewhere to lead. The
  // checkout is the last route of the root, which is where screens() looks for its stack.
  const { container, unmount } = renderScreens(
    { Products: null, 'Native Checkout': CheckoutStack },
    {
      initialState: {
        routes: [{ name: 'Products' }, { name: 'Native Checkout', state: { routes } }],
      },
    },
  )
  await waitFor(() => expect(page?.address).toBe(redirectUrl))
  return {
    container,
    unmount,
    // Names the screens of the checkout from the bottom up, so the last one is in view.
    screens: () =>
      container
        .getRootState()
        ?.routes.at(-1)
        ?.state?.routes.map(({ name }) => name),
    /** Presses a button of the payment page. */
    choose: (choice: string) =>
      fetch(redirectUrl, {
        method: 'POST',
        body: new URLSearchParams({ choice }),
        redirect: 'manual',
      }),
  }
}

// An order that stands takes the place of both the summary and the payment, and only the cart
// stays below it. A payment that is still awaited counts as such an order. Without one the summary
// is in view again.
test.each([
  ['pay', ['Cart', 'Order Confirmation']],
  ['wait', ['Cart', 'Order Confirmation']],
  ['decline', ['Cart', 'Order Summary']],
  ['cancel', ['Cart', 'Order Summary']],
])('after the choice "%s" on the payment page come %j', async (choice, expected) => {
  const { screens, choose } = await openPayment()
  await choose(choice)
  // The first message has the right name but a foreign host, the second the right host but another
  // name. Neither may lead to a question about the payment, which the empty list of requests
  // shows.
  await tell('payment_complete', 'https://other.example/')
  await tell('something_else')
  expect(await sandbox.requests('/cloud/extpay')).toHaveLength(0)
  await tell('payment_complete')
  // The page may say it twice. One request in all shows that the second message starts nothing.
  await tell('payment_complete')
  await waitFor(() => expect(screens()).toEqual(expected))
  expect(await sandbox.requests('/cloud/extpay')).toHaveLength(1)
  const isPlaced = expected.includes('Order Confirmation')
  // The queries below do not wait, so the confirmation has to be complete before they count what
  // is on it.
  if (isPlaced) await screen.findByTestId('confirmation-total')
  // What is still to be paid has no number yet, and may be paid in another way than was chosen here.
  const isOpen = choice === 'wait'
  expect(screen.queryAllByTestId('confirmation-to-be-paid')).toHaveLength(isOpen ? 1 : 0)
  expect(screen.queryAllByTestId('confirmation-payment')).toHaveLength(choice === 'pay' ? 1 : 0)
  // A declined or cancelled payment leaves one message for the summary to show, a placed order
  // none.
  await waitFor(() => expect(useMessageStore.getState().messages).toHaveLength(isPlaced ? 0 : 1))
})

test('a state that could not be had is asked for again, and the summary says so', async () => {
  const { screens, choose } = await openPayment()
  await choose('pay')
  // Only one answer fails, so the question that the retry button asks gets the true state, which
  // is paid.
  await sandbox.control('faults', { path: '/cloud/extpay', status: 500, times: 1 })
  await tell('payment_complete')
  const again = await screen.findByTestId('order-unknown-retry')
  expect(useMessageStore.getState().messages).toMatchObject([
    { category: 'CHECKOUT', text: expect.stringContaining('do not know yet') },
  ])
  // Kept to be compared by identity: drawing the page again would put another object into the
  // variable.
  const closed = page
  fireEvent.click(again)
  await waitFor(() => expect(screens()).toEqual(['Cart', 'Order Confirmation']))
  // The payment page does not open once more for that.
  expect(page).toBe(closed)
})

// The back key asks for the state of the payment as well, so someone who has paid lands on the
// confirmation though the page never said that it was complete.
test.each([
  ['', ['Cart', 'Order Summary']],
  ['pay', ['Cart', 'Order Confirmation']],
])('the back key after the choice "%s" leads to %j', async (choice, expected) => {
  const { container, screens, choose } = await openPayment()
  if (choice) await choose(choice)
  act(() => container.goBack())
  await waitFor(() => expect(screens()).toEqual(expected))
})

test('who pays and presses the back key at once is not asked to pay again', async () => {
  const { container, screens } = await openPayment()
  // Holds up the first answer, so that the message of the page arrives while the question of the
  // back key is still open. Nothing was chosen, so without that message the way would lead to the
  // summary.
  await sandbox.control('faults', { path: '/cloud/extpay', delay: 500, times: 1 })
  act(() => container.goBack())
  // Its service still calls the payment pending.
  await tell('payment_complete')
  await waitFor(() => expect(screens()).toEqual(['Cart', 'Order Confirmation']))
})

/** The payment page, or one to which it has led, gives no answer. */
const fail = () => act(async () => page.onFailure?.('Status 502'))

// A failure says nothing about the money: the state at the service decides where to go, not the
// page.
test.each([
  ['pay', ['Cart', 'Order Confirmation']],
  ['decline', ['Cart', 'Order Summary']],
])('a page that fails after the choice "%s" leads to %j', async (choice, expected) => {
  const { screens, choose } = await openPayment()
  await choose(choice)
  await fail()
  await waitFor(() => expect(screens()).toEqual(expected))
})

test('a page that fails is opened again only while there is something to pay', async () => {
  const { screens, choose } = await openPayment()
  const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
  // The ref tells one opening of the page from another. The props would not do, as they are
  // replaced with every drawing.
  const first = page.ref
  await fail()
  await press('payment-page-refresh')
  await waitFor(() => expect(page.ref).not.toBe(first))
  await waitFor(() => expect(screen.queryByTestId('order-payment-busy')).toBeNull())

  const second = page.ref
  // Now the state itself cannot be had. The payment is made before the retry, so the retry finds
  // an order that stands and must leave the page as it was, with the second ref.
  await sandbox.control('faults', { path: '/cloud/extpay', status: 500, times: 1 })
  await fail()
  await screen.findByTestId('order-unknown')
  await choose('pay')
  await press('order-unknown-retry')
  await waitFor(() => expect(screens()).toEqual(['Cart', 'Order Confirmation']))
  expect(page.ref).toBe(second)
})

test('whoever goes back from a page that has failed is at the summary', async () => {
  const { screens } = await openPayment()
  await fail()
  fireEvent.click(await screen.findByTestId('payment-page-back'))
  await waitFor(() => expect(screens()).toEqual(['Cart', 'Order Summary']))
})

// The bank's word comes late: until then the service calls each of these payments pending.
test.each([
  ['fails', () => fail()],
  ['says nothing', async () => {}],
])('a payment counts when the landing page %s', async (_, happen) => {
  const { screens } = await openPayment()
  // Here the place follows a plain "#", while the payment address has it as "%23". isLanding cuts
  // at either and compares host and path, so both count as the way back.
  act(() => void page.mayOpen?.(`${landing()}#/en_US/externalPayment`))
  await happen()
  await waitFor(() => expect(screens()).toEqual(['Cart', 'Order Confirmation']))
})

test('a payment counts when the app is closed on the way back', async () => {
  const { unmount } = await openPayment()
  // A "%23" starts no fragment, so the place stays part of the path. That is why isLanding asks
  // only how the path begins.
  act(() => void page.mayOpen?.(`${landing()}${place}`))
  unmount()
  // The way back has to be noted outside the screen, which is gone by now. It is asked for
  // repeatedly, as the noting may still be under way.
  await waitFor(async () =>
    expect(await settleEarlier(getClients())).toMatchObject({ outcome: 'placed' }),
  )
})

test('whoever does not wait for the state of their payment is told it elsewhere, once', async () => {
  const { container, screens, choose } = await openPayment()
  await choose('decline')
  const answer = holdAnswer('get', '/cloud/extpay')
  await tell('payment_complete')
  // The first press stays on the page while the answer is out and only says that one may leave.
  // The second one leaves.
  act(() => container.goBack())
  expect(screens()).toContain('Order Payment')
  await screen.findByText(/You can leave this page/)
  act(() => container.goBack())
  expect(screens()).toEqual(['Cart', 'Order Summary'])
  answer()
  // The result comes as an overlay because its screen is gone. The empty list of messages shows
  // that it is not told a second time at the summary.
  await waitFor(() => expect(useOverlayStore.getState().overlays).toHaveLength(1))
  expect(useMessageStore.getState().messages).toEqual([])
})

test('nobody pays for the person before them', async () => {
  const { screens, choose } = await openPayment()
  await choose('pay')
  await act(() => useAuthStore.getState().customSignIn('distributor', 'pelto'))
  await waitFor(() => expect(screens()).toEqual(['Cart']))
  // The variable still holds the props of the closed page, so this calls the handler of the person
  // before. It must neither ask for the payment nor move a screen.
  await tell('payment_complete')
  expect(screens()).toEqual(['Cart'])
  expect(await sandbox.requests('/cloud/extpay')).toHaveLength(0)
})
