/** @jest-environment ./testing/testEnvironment.cjs */

import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { isAnythingInHand } from '@qv/services/inHand'
import { tabsShown } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestCheckout } from '@qv/testing/openTestCheckout'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { CheckoutStack } from '../../navigation/CheckoutStack'
import type { CheckoutRoutes } from '../../navigation/screens'
import { setSignupInfo, useCartStore } from '../../services/cart/cartStore'
import { forgetCart, inTurn, refreshCart } from '../../services/cart/checkoutCart'
import { updateCartScanCard } from '../../services/cart/nativeCart'
import { getClientMarket } from '../../services/client/clientMarket'
import type { Market } from '../../services/configuration/market'
import { toUpdateLines } from '../../services/sending/addCart'
import { openAdditions } from '../../services/sending/openAdditions'
import { sentCarts } from '../../services/sending/sentCarts'
import { Subscription, SubscriptionRequest } from '../../services/subscription/Subscription'
import { SubscriptionClient } from '../../services/subscription/SubscriptionClient'
import { useSubscriptionStore } from '../../services/subscription/subscriptionStore'
import { inOrderOfUse } from './inOrderOfUse'

const serum = '01110601'
const cream = '01110801'
const lipstick = '01411101'
const subscriptions = '/site/shop-service/api/v2/zrm'

/**
 * A line in the form the service sends. `ParentID` 0 is a line that stands by itself; another
 * number places it inside a set.
 */
const line = (LineID: number, ParentID: number, OneTime: boolean, RequestedQuantity = 1) => ({
  LineItem: { LineID, ParentID, OneTime, RequestedQuantity, SKU: serum },
})

test.each([
  ['a new total', [line(20, 0, true)], true, ['UPDATE', 20, 0, 3]],
  [
    'that of the line beside a set',
    [line(11, 10, true, 5), line(20, 0, true)],
    true,
    ['UPDATE', 20, 0, 3],
  ],
  ['a line of its own beside a set', [line(11, 10, true)], true, ['ADD', undefined, undefined, 2]],
  ['a monthly line', [line(20, 0, true)], false, ['ADD', undefined, undefined, 2]],
])('a product comes into a recurring order as %s', (_, LineItemDetails, oneTime, expected) => {
  const cart = { version: 1, country: 'US', lines: [{ sku: serum, quantity: 2, oneTime }] }
  const subscription = new Subscription({ SalesOrderDetail: { LineItemDetails } })
  const [sent] = toUpdateLines(cart, subscription)
  expect([sent?.action, sent?.lineId, sent?.parentId, sent?.quantity]).toEqual(expected)
  expect(sent).toMatchObject({ sku: serum, oneTime, payWithPoints: false })
})

test('what can be changed comes first, then what is sent first', () => {
  const of = (ShipToName: string, Editable: boolean, NextDeliveryDate?: string) =>
    new Subscription({ ShipToName, Editable, NextDeliveryDate })
  // B would be sent first, on 1 May, but cannot be changed and so goes last. Among the others C on
  // 2 May comes before A on 1 June, and D, which has no date, follows them.
  const list = [
    of('A', true, '2027-06-01'),
    of('D', true),
    of('B', false, '2027-05-01'),
    of('C', true, '2027-05-02'),
  ]
  expect(inOrderOfUse(list).map(each => each.shipToName)).toEqual(['C', 'A', 'D', 'B'])
})

describe('with what is in the cart', () => {
  let sandbox: TestSandbox
  let stop = () => {}
  beforeEach(async () => {
    ;({ sandbox, stop } = await openTestCheckout())
    // Two pieces of serum are in the recurring order and the cart below brings one more, which is
    // why the tests expect `x3` after one addition.
    await put('subscriptions/customer', { subscriptions: [{ lines: [`${serum}*2`], nextIn: 9 }] })
    // The second buyer has the cream alone, so the contents of the cart tell whose it is.
    await put('carts/distributor', { lines: [{ sku: cream }] })
    await put('carts/customer', { lines: [{ sku: serum, oneTime: false }, { sku: cream }] })
    // Comes last because signing in also reads the cart, which has to be prepared by then.
    await signIn('customer')
  })
  // The stores outlive a test. Work still under way is let finish before they are reset, as a late
  // answer could otherwise write into the state of the next test.
  afterEach(async () => {
    await act(() => inTurn(async () => {}))
    await allAnswered()
    stop()
    await useAuthStore.getState().signOut()
    forgetCart()
    sentCarts.store.setState({ records: {} })
    openAdditions.store.setState({ records: {} })
    useOverlayStore.getState().clearOverlays()
    await sandbox.close()
  })

  const put = (what: string, body: object) =>
    fetch(`${sandbox.origin}/control/${what}`, {
      method: 'PUT',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    })
  // The fault hits one request and is then used up, so a second try gets through without further
  // preparation.
  const fail = (method: string, fault: object) =>
    sandbox.control('faults', { path: `${subscriptions}/0`, method, times: 1, ...fault })

  async function signIn(person: string) {
    await act(() => useAuthStore.getState().customSignIn(person, 'pelto'))
    await act(refreshCart)
  }

  // Reads the store at the moment of the call, so it can be asked repeatedly inside `waitFor`.
  const cart = () => useCartStore.getState().cart.lineItems.map(({ sku }) => sku)

  /** A screen with nothing behind it, as a link opens it */
  function open(name: keyof CheckoutRoutes) {
    // The stack starts with this one route. A 'Cart' found in it later was therefore put there by
    // the screens themselves.
    const initialState = { routes: [{ name: 'Native Checkout', state: { routes: [{ name }] } }] }
    const app = renderScreens({ 'Native Checkout': CheckoutStack }, { initialState })
    // The names run from the bottom of the stack to the top, so the last one is the screen in
    // front.
    const screens = () => app.container.getRootState()?.routes[0]?.state?.routes.map(it => it.name)
    return { ...app, screens }
  }

  async function press(id: string | RegExp) {
    const element = await screen.findByTestId(id)
    await act(async () => fireEvent.click(element))
  }

  /** The button that adds the cart, as soon as it can be pressed */
  async function findUpdate() {
    // The digits keep `subscription-list` and the `subscription-line-` ids from matching. There
    // has to be exactly one card, since `findByTestId` fails on several.
    await press(/^subscription-\d+$/)
    const button = await screen.findByTestId<HTMLButtonElement>('add-to-subscription-update')
    // The panel opens before the order has been read, so the button can be there and still be
    // disabled.
    await waitFor(() => expect(button.disabled).toBe(false))
    return button
  }

  /** Of two presses one counts. */
  const update = (button: HTMLElement) =>
    act(async () => {
      // Both clicks fall into one `act`, before the panel is gone from the screen, so the second
      // one does reach a button.
      fireEvent.click(button)
      fireEvent.click(button)
    })

  /** Presses, and once the cart has gone out the recurring order cannot be read at first. */
  async function updateInSilence(button: HTMLElement, fault?: object) {
    if (fault) await fail('PUT', fault)
    // The answer is held so that the fault for reading can be set between the sending and whatever
    // follows it.
    const answer = holdAnswer('put', subscriptions)
    await update(button)
    await waitFor(async () => expect(await sent()).toBe(1))
    // Must not be set earlier: the order is also read before the cart is sent, and that read would
    // use up the fault.
    await fail('GET', { status: 500 })
    answer()
  }

  const findItems = async () => (await screen.findByTestId('subscription-items')).textContent
  // Counts what has reached the sandbox, so a change whose answer was lost is included.
  const sent = async () =>
    (await sandbox.requests(subscriptions)).filter(({ method }) => method === 'PUT').length

  test('a recurring order gets it and is shown, and the cart is empty', async () => {
    setSignupInfo({ checkForSignup: false, inSignup: true, signupSkus: [] })
    // They had begun a recurring order of its own.
    useSubscriptionStore.getState().setSubscriptionTncAgree(true)
    const { screens } = open('Add To Subscription')
    await update(await findUpdate())
    expect(await findItems()).toMatch(/serum.*x3.*day cream.*x1/)
    // The screen for adding is no longer in the stack, so going back from the confirmation leads
    // to the cart and not to a second addition.
    expect(screens()).toEqual(['Cart', 'Subscription Confirmation'])
    // As long as the confirmation is shown it holds on to its id, and a change of language or
    // country has to wait.
    expect(isAnythingInHand()).toBe(true)
    // Three pieces of serum and one cream make 4.
    expect(screen.getByTestId('confirmation-subtotal').textContent).toContain('(4)')
    expect(screen.getByTestId('subscription-header').textContent).toContain('---')
    expect((await screen.findByTestId('confirmation-payment')).textContent).toMatch(/ \d{4}\n/)
    // The signup flag was copied on mount, so the details are still there after the stores were
    // cleared.
    expect(screen.getByTestId('signup-details')).toBeTruthy()
    await waitFor(() => expect(cart()).toEqual([]))
    expect(await sent()).toBe(1)
    expect(useSubscriptionStore.getState().subscriptionTncAgree).toBe(false)
  })

  test('the question says to whom the recurring order goes, and what pays for it', async () => {
    open('Add To Subscription')
    await findUpdate()
    const panel = within(screen.getByTestId('add-to-subscription-panel'))
    panel.getByText('Maya Lindqvist')
    panel.getByText(/^\w+ ending in \d{4}$/)
    // The market no longer takes that kind of card.
    act(() => useSubscriptionStore.setState({ subscriptionPaymentTypes: [] }))
    // The pattern is anchored at the start, so it matches only if the kind of card is gone from
    // the text while the digits stay.
    panel.getByText(/^ending in \d{4}$/)
  })

  test('the question shows what a sale leaves of the prices, as the cart does', async () => {
    await put('carts/customer', { lines: [{ sku: lipstick, quantity: 2 }] })
    await act(refreshCart)
    open('Add To Subscription')
    await findUpdate()
    const line = await screen.findByTestId(`subscription-line-${lipstick}o`)
    // `textContent` joins the cells without a gap, so the count and the amount for both pieces run
    // together.
    await waitFor(() => expect(line.textContent).toContain('x2$43.20'))
  })

  test('who has redeemed a scan card reads that it does not go along', async () => {
    await put('carts/customer', { lines: [{ sku: '01510401', oneTime: false }] })
    await act(refreshCart)
    const { unmount } = open('Add To Subscription')
    await findUpdate()
    expect(screen.queryByTestId('add-to-subscription-cards')).toBeNull()
    // The first screen has to go before the second is opened, or the test ids would be found
    // twice.
    unmount()
    await act(() => updateCartScanCard({ scanNumber: '12345678', label: '' }))
    open('Add To Subscription')
    await findUpdate()
    expect(screen.getByTestId('add-to-subscription-cards').textContent).toContain('not added')
  })

  test('what was taken out of the recurring order elsewhere does not come back', async () => {
    // Five at first, so that a sum made from the old number can be told from one made from the
    // new.
    await put('subscriptions/customer', { subscriptions: [{ lines: [`${serum}*5`], nextIn: 9 }] })
    open('Add To Subscription')
    const button = await findUpdate()
    // She lowers it to one on another phone.
    const client = new SubscriptionClient(getClientMarket() as Market)
    const [{ order }] = (await client.getSubscriptions()) as [Subscription]
    const known = await client.getSubscription(order.orderId ?? '')
    const lineItems = known.recurringItems.map(line => ({ ...line, action: 'UPDATE', quantity: 1 }))
    const { orderId, countryCode, soldToMemberId } = known.order
    const change = { orderId, countryCode, soldToMemberId, lineItems }
    await client.updateSubscription(new SubscriptionRequest({ order: change }))
    await update(button)
    // One piece is left and the cart brings one: 2. Adding to the number read when the panel
    // opened would give 6.
    expect(await findItems()).toMatch(/serum.*x2.*day cream.*x1/)
  })

  test('one that was cancelled on another phone is not offered any more', async () => {
    // Replacing the recurring order gives it a new number though its lines are the same, so the
    // old number is gone as after a cancellation. The test does this at three moments: before the
    // cart is sent, before a card is pressed and while the app is in the background.
    const replace = (nextIn: number) =>
      put('subscriptions/customer', { subscriptions: [{ lines: [`${serum}*2`], nextIn }] })
    const offered = () => screen.queryAllByTestId(/^subscription-\d+$/).map(it => it.dataset.testid)
    open('Add To Subscription')
    const button = await findUpdate()
    const [first] = offered()
    await replace(9)
    await update(button)
    const text = await screen.findByTestId('checkout-message-text')
    expect(text.textContent).toContain('has been cancelled')
    await waitFor(() => expect(offered()).not.toEqual([first]))
    const [second] = offered()

    // Here the list is already out of date when the card is pressed, so reading the details finds
    // the order gone and the panel closes.
    await replace(9)
    await press(/^subscription-\d+$/)
    await waitFor(() => expect(offered()).not.toEqual([second]))
    expect(screen.queryByTestId('add-to-subscription-update')).toBeNull()
    const [third] = offered()

    await replace(9)
    // Nothing is pressed this time; coming back to the app is enough to have the list read again.
    act(() => bench.appState('background'))
    act(() => bench.appState('active'))
    await waitFor(() => expect(offered()).not.toEqual([third]))
    expect(offered()).toHaveLength(1)
    // The lost order was noticed before sending, so no change went out in the first case either.
    expect(await sent()).toBe(0)
  })

  test('a lost answer adds nothing twice', async () => {
    open('Add To Subscription')
    // The change is carried out and its answer then dropped, and the first read after it fails as
    // well. The outcome has to be found by reading on, not by sending again, which would give four
    // pieces of serum.
    await updateInSilence(await findUpdate(), { drop: true, after: true })
    expect(await findItems()).toMatch(/serum.*x3.*day cream.*x1/)
    expect(await sent()).toBe(1)
  })

  test('who leaves before it is known that the cart was added is told, and finds it empty', async () => {
    const { unmount } = open('Add To Subscription')
    await updateInSilence(await findUpdate(), { drop: true, after: true })
    unmount()
    await waitFor(() => expect(cart()).toEqual([]))
    // The screen is gone, so the news has to come as an overlay, and just one.
    expect(useOverlayStore.getState().overlays).toHaveLength(1)
  })

  test('after a failure the cart is as it was, and can be added', async () => {
    open('Add To Subscription')
    await fail('GET', { status: 500 })
    await press(/^subscription-\d+$/)
    await screen.findByTestId('checkout-message-text')
    // Without all lines of the recurring order nothing can be added to it.
    expect(screen.queryByTestId('add-to-subscription-update')).toBeNull()
    // With a reason it is a refusal, whatever the status.
    await fail('PUT', { status: 500, body: { messages: [{ level: 'ERROR' }] } })
    // Works because the first failure dropped the choice, so the card can be pressed anew.
    await update(await findUpdate())
    await screen.findByTestId('checkout-message-text')
    expect(cart()).toEqual([serum, cream])
    await update(await findUpdate())
    // Three and not four: the refused try has left nothing in the recurring order.
    expect(await findItems()).toMatch(/serum.*x3/)
  })

  // Status and text are the same in the three cases, so the type and the code alone decide on
  // which screen the reason appears.
  test.each([
    ['here', 'ShipException', ['Add To Subscription']],
    ['in the cart, where it can be mended', 'ShopException', ['Cart']],
    ['in the cart, which stays', 'OrderException', ['Cart'], 'requestInProgress'],
  ])('who is refused finds the reason %s', async (_, type, expected, code = '') => {
    const { screens } = open('Add To Subscription')
    const button = await findUpdate()
    const messages = [{ level: 'ERROR', type, code, message: 'We are packing it already.' }]
    await fail('PUT', { status: 409, body: { messages } })
    await update(button)
    await waitFor(() => expect(screens()).toEqual(expected))
    expect((await screen.findByTestId('checkout-message-text')).textContent).toBe(
      'We are packing it already.',
    )
    // Wherever the reason is shown, a refusal leaves the cart untouched.
    expect(cart()).toEqual([serum, cream])
  })

  test('a recurring order that cannot be shown has emptied the cart all the same', async () => {
    open('Add To Subscription')
    // No fault for the sending is given, so the addition succeeds and only the read for the
    // confirmation fails.
    await updateInSilence(await findUpdate())
    await screen.findByTestId('checkout-message-text')
    expect(screen.getByTestId('confirmation-new-order')).toBeTruthy()
    await waitFor(() => expect(cart()).toEqual([]))
  })

  test('who signs in meanwhile keeps their cart, and who comes back learns what was added', async () => {
    const { unmount } = open('Add To Subscription')
    const answer = holdAnswer('put', subscriptions)
    await update(await findUpdate())
    await waitFor(async () => expect(await sent()).toBe(1))
    // The buyer changes while the answer is held back, so it arrives when someone else is signed
    // in.
    await signIn('distributor')
    answer()
    await allAnswered()
    // The late success belongs to the first buyer; it must neither empty this cart nor open the
    // confirmation.
    expect(cart()).toEqual([cream])
    expect(screen.queryByTestId('subscription-confirmation')).toBeNull()
    unmount()
    await signIn('customer')
    // They are told wherever they are.
    tabsShown()
    // Back in their account, the first buyer is told of the addition and loses the lines that were
    // added.
    await waitFor(() => expect(useOverlayStore.getState().overlays).toHaveLength(1))
    await waitFor(() => expect(cart()).toEqual([]))
  })

  test('a link to the confirmation empties nothing, and one with an empty cart leads there', async () => {
    const { unmount } = open('Subscription Confirmation')
    await screen.findByTestId('confirmation-home')
    // Gives a removal that might have been queued the time to run; without this wait the cart
    // could look full merely because the check came too soon.
    await act(() => inTurn(async () => {}))
    expect(cart()).toEqual([serum, cream])
    unmount()
    await put('carts/customer', { lines: [] })
    await act(refreshCart)
    const { screens } = open('Add To Subscription')
    // The cart takes the place of the screen in the stack, so going back does not lead to it
    // again.
    await waitFor(() => expect(screens()).toEqual(['Cart']))
  })
})
