/** @jest-environment ./testing/testEnvironment.cjs */

import { productLib } from '@qv/dralm-api/pricing/productLib'
import { storage } from '@qv/platform/storage'
import { checkoutsWaitingCarts } from '@qv/services/cart/waitingCarts'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { renderScreens } from '@qv/testing/renderScreens'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { CheckoutStack } from '../navigation/CheckoutStack'
import { isInSignup } from '../services/cart/cartStore'
import { forgetCart, inTurn } from '../services/cart/checkoutCart'
import { useMessageStore } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { followCheckout } from '../services/start/followCheckout'

/** At most three of it, and never in a recurring order */
const device = '01908001'
const serum = '01110602'

/**
 * A line without a quantity counts as one piece, and without oneTime as a single purchase: `{ sku:
 * serum, oneTime: false }` shows as "01110602* x 1".
 */
type Line = { sku: string; quantity?: number; oneTime?: boolean }

let sandbox: TestSandbox
/**
 * Holds the way to end the current followCheckout. A test that starts it again has to assign it
 * here, or afterEach would end the wrong one.
 */
let stop = () => {}

const switchCart = (enabled: boolean) =>
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled }] })
const signInAs = (person: string) => useAuthStore.getState().customSignIn(person, 'pelto')
/**
 * Awaits an empty job given to inTurn. It does so inside act, so that state which changes
 * meanwhile is rendered before the test goes on.
 */
const settled = () => act(() => inTurn(async () => {}))

/**
 * Writes straight into the sandbox, as another phone would. The page is not told, and nothing of
 * it appears in changes(), which reads the requests to the update path alone.
 */
const fillCart = (person: string, lines: Line[]) =>
  fetch(`${sandbox.origin}/control/carts/${person}`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines }),
  })

/** The cart of a person, or an empty one of a visitor, over the page of the products */
async function openCart(lines: Line[] = [], person?: string) {
  // The cart is filled before the sign-in, so that it is there when the app first asks. Without a
  // person the lines are not used, and nobody is signed out: after signInAs, openCart() opens the
  // cart of that person.
  if (person) {
    await fillCart(person, lines)
    await signInAs(person)
  }
  await settled()
  // Among it is which sales run.
  await allAnswered()
  const screens = {
    Products: null,
    'Native Checkout': CheckoutStack,
    PreSignIn: null,
    Checkout: null,
  }
  // Products lies beneath the cart, so that "cart-back" has somewhere to go.
  const initialState = { routes: [{ name: 'Products' }, { name: 'Native Checkout' }] }
  const app = renderScreens(screens, { initialState })
  await settled()
  return app
}

const setStock = (sku: string, inStock: number) =>
  fetch(`${sandbox.origin}/control/products/${sku}`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ inStock }),
  })

/** A row by its SKU, with an "*" for what comes every month */
const row = (name: string) =>
  within(
    screen.getByTestId(`cart-line-${name.endsWith('*') ? name.replace('*', 'a') : `${name}o`}`),
  )
/**
 * Finds the row anew with each press, since a change of quantity or kind may have drawn another
 * one.
 */
const press = (name: string, part: string) =>
  fireEvent.click(row(name).getByTestId(`cart-line-${part}`))

const shown = () =>
  screen.queryAllByTestId(/^cart-line-\d+[oa]$/).map(line => {
    // "cart-line-01110602a" gives the SKU "01110602" and the kind "a", so four pieces of it read
    // "01110602* x 4".
    const [, sku, kind] = /(\d+)(.)$/.exec(line.dataset.testid ?? '') ?? []
    const quantity = within(line).getByTestId<HTMLInputElement>('cart-line-quantity').value
    return `${sku}${kind === 'a' ? '*' : ''} x ${quantity}`
  })
/**
 * Waits until the rows match, in their order on the page. Where a test compares shown() directly
 * instead, the page has to be right at once, before the service has answered.
 */
const expectShown = (...lines: string[]) => waitFor(() => expect(shown()).toEqual(lines))
const messages = () => screen.queryAllByTestId('checkout-message-text').map(it => it.textContent)

/** What the cart service was asked to change, each as "SKU +1" */
async function changes() {
  // These are all update requests since the sandbox started, refused ones included. Expectations
  // therefore grow during a test and repeat what came before.
  const sent = await sandbox.requests('/cloud/cart/v3/update')
  return sent.map(({ body }) => {
    const { actions } = body as { actions: { product: Required<Line> }[] }
    return actions
      .map(({ product: { sku, quantity, oneTime } }) => {
        // A negative quantity brings its own sign, so only the plus is added: 3 reads "+3" and -4
        // reads "-4".
        return `${sku}${oneTime ? '' : '*'} ${quantity > 0 ? '+' : ''}${quantity}`
      })
      .join(', ')
  })
}
/**
 * Ends with the first match, so it cannot notice a request that comes later. To rule one out, wait
 * for longPause and compare again.
 */
const expectChanges = (...expected: string[]) =>
  waitFor(async () => expect(await changes()).toEqual(expected))

/** After which everything that waits has been told */
const longPause = () => act(() => new Promise(resolve => setTimeout(resolve, 600)))

/**
 * The change and the Enter are fired before the first await. A caller that does not await the
 * search can therefore act while its answer is still on the way.
 */
async function search(term: string) {
  const field = screen.getByRole('searchbox')
  fireEvent.change(field, { target: { value: term } })
  fireEvent.keyDown(field, { key: 'Enter' })
  await waitFor(() => expect(screen.queryByTestId('cart-busy')).toBeNull())
}

// The modules outlive a single test, so the stored cart id, the waiting carts and the cart itself
// are cleared first. The market has to be set before followCheckout starts on it.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await storage.removeItem('asyncCartId')
  checkoutsWaitingCarts.restart()
  forgetCart()
  switchCart(true)
  await shopIn(sandbox.origin, 'US')
  stop = followCheckout()
  // What a search finds keeps the prices that it came with.
  jest.spyOn(productLib, 'getPricingForId').mockResolvedValue(undefined)
})
// Requests are let finish before the sandbox closes, or they would fail into the next test. The
// mocks stay until then, for answers that come late.
afterEach(async () => {
  stop()
  await settled()
  await allAnswered()
  jest.restoreAllMocks()
  await sandbox.close()
})

test('some quick presses are one change, of the line that was pressed', async () => {
  await openCart(
    [
      { sku: serum, quantity: 2 },
      { sku: serum, oneTime: false },
    ],
    'customer',
  )
  // Three letters make three presses. The line goes from 1 to 4 on the page at once, and the
  // service hears of it as a single +3.
  for (const _ of 'abc') press(`${serum}*`, 'more')
  expect(shown()).toEqual([`${serum} x 2`, `${serum}* x 4`])
  await expectChanges(`${serum}* +3`)

  // A step back, and something that goes anyway, are no changes.
  press(serum, 'more')
  press(serum, 'less')
  // The service has 4 of it by now. The fifth is still waiting when the line is removed, so -4 is
  // sent and not -5.
  press(`${serum}*`, 'more')
  press(`${serum}*`, 'remove')
  await expectChanges(`${serum}* +3`, `${serum}* -4`)
  await expectShown(`${serum} x 2`)
  await longPause()
  await expectChanges(`${serum}* +3`, `${serum}* -4`)
})

test('a new quantity and another way to buy are both told, and at once to who leaves', async () => {
  // One of two pieces goes first, as -1. Turning the other into a recurring one takes two actions,
  // which travel in one request so that the piece is never in neither line.
  const { routes } = await openCart([{ sku: serum, quantity: 2 }], 'customer')
  press(serum, 'less')
  press(serum, 'recurring')
  await expectChanges(`${serum} -1`, `${serum} -1, ${serum}* +1`)
  await expectShown(`${serum}* x 1`)

  // The page is left before the pause that gathers presses is over, so leaving has to send the +1
  // itself. The route changes without waiting for the answer.
  press(`${serum}*`, 'more')
  fireEvent.click(screen.getByTestId('cart-back'))
  expect(routes()).toEqual(['Products'])
  await expectChanges(`${serum} -1`, `${serum} -1, ${serum}* +1`, `${serum}* +1`)
})

test('what is in hand stays so when the person comes back, and is about the cart as it is by then', async () => {
  await openCart([{ sku: serum, quantity: 2 }, { sku: device }], 'customer')
  // The page still shows two of the serum and one device. A press is a step, so the new 5 become
  // 6, in the recurring line. A typed number is a goal, so 3 over the new 2 sends +1.
  await fillCart('customer', [
    { sku: serum, quantity: 5, oneTime: false },
    { sku: device, quantity: 2 },
  ])
  press(serum, 'more')
  fireEvent.change(row(device).getByTestId('cart-line-quantity'), { target: { value: '3' } })
  bench.appState('background')
  bench.appState('active')
  await expectShown(`${serum}* x 6`, `${device} x 3`)
  await expectChanges(`${serum}* +1`, `${device} +1`)
  await settled()
  expect([shown(), messages()]).toEqual([[`${serum}* x 6`, `${device} x 3`], []])
})

test('more than there is, or than the service allows, does not stay', async () => {
  await openCart([{ sku: device, quantity: 2 }], 'customer')
  const sum = () => screen.getByTestId('cart-order-total').textContent
  const before = sum()
  // Two and two presses would make 4, one above the limit. The first press still counts and is
  // sent as +1; the second only brings the message.
  for (const _ of 'ab') press(device, 'more')
  const limit = 'You cannot order 4 of this product at the moment. Please choose fewer.'
  expect(messages()).toEqual([limit])
  await expectChanges(`${device} +1`)
  await settled()
  expect(messages()).toEqual([limit])
  expect(sum()).not.toBe(before)

  const body = { messages: [{ type: 'ERROR', message: 'Not today' }] }
  await sandbox.control('faults', { path: '/cloud/cart/v3/update', status: 409, body, times: 1 })
  // The page shows 2 before the answer is there. The refusal brings back the 3 that the service
  // has, and the sum with it, which is not the earlier one of two pieces.
  press(device, 'less')
  expect(shown()).toEqual([`${device} x 2`])
  await waitFor(() => expect(messages()).toEqual(['Not today']))
  expect(shown()).toEqual([`${device} x 3`])
  expect(sum()).not.toBe(before)
})

test('why a change was refused can be read although the next one succeeds', async () => {
  await openCart([{ sku: serum, quantity: 2 }, { sku: device }], 'customer')
  // Only the first request meets the refusal. The one for the device comes after it and succeeds,
  // and must not clear the message.
  const body = { messages: [{ type: 'ERROR', message: 'Not today' }] }
  await sandbox.control('faults', { path: '/cloud/cart/v3/update', status: 409, body, times: 1 })
  press(serum, 'more')
  press(device, 'more')
  await expectChanges(`${serum} +1`, `${device} +1`)
  await settled()
  await expectShown(`${serum} x 2`, `${device} x 2`)
  expect(messages()).toEqual(['Not today'])
})

test('fewer are always possible, and a quantity can be typed', async () => {
  await openCart([{ sku: serum, quantity: 9 }], 'customer')
  await setStock(serum, 5)
  // Eight are still more than the five in stock, yet the step down is sent.
  press(serum, 'less')
  await expectChanges(`${serum} -1`)
  const field = row(serum).getByTestId('cart-line-quantity')
  // The last entry, "7x", counts as 7: from 8 that is the second -1. The entries before it leave
  // no request behind.
  for (const value of ['0', '100', 'x', '7x']) fireEvent.change(field, { target: { value } })
  await expectChanges(`${serum} -1`, `${serum} -1`)
  await expectShown(`${serum} x 7`)
})

test('a number is judged once it is typed, and the next one begins anew', async () => {
  await openCart([{ sku: device, quantity: 1 }], 'customer')
  const field = row(device).getByTestId<HTMLInputElement>('cart-line-quantity')
  const add = (digit: string) => fireEvent.change(field, { target: { value: field.value + digit } })
  fireEvent.change(field, { target: { value: '8' } })
  // Adds to what the field holds, as a key would: "8" becomes "88". No message may come between
  // the digits, since a number can be too high or too low until it is complete.
  add('8')
  expect(field.value).toBe('88')
  expect(messages()).toEqual([])
  await longPause()
  const limit = 'You cannot order 88 of this product at the moment. Please choose fewer.'
  expect(messages()).toEqual([limit])
  // The refused 88 has left the field, and the 1 of the cart stands behind it as a placeholder. So
  // the next key gives "3" and not "883", which is +2.
  expect(field.placeholder).toBe('1')
  add('3')
  await expectChanges(`${device} +2`)
  await expectShown(`${device} x 3`)

  // Who leaves at once hears of it, too.
  add('0')
  fireEvent.click(screen.getByTestId('cart-back'))
  await settled()
  // Read from the store, because the page that would show the message has been left. "3" and "0"
  // made 30, and its message has taken the place of the one about 88.
  expect(useMessageStore.getState().messages.map(({ text }) => text)).toEqual([
    limit.replace('88', '30'),
  ])
  await expectChanges(`${device} +2`)
})

test('a change that was waiting is not for the next person', async () => {
  await openCart([{ sku: serum, quantity: 2 }], 'customer')
  press(serum, 'more')
  // Signs out before the +1 has been sent. The pause afterwards gives it the time in which it
  // would have gone out.
  await act(() => useAuthStore.getState().customSignOut())
  await longPause()
  expect(await changes()).toEqual([])
})

test('whoever is quicker than the start of the checkout loses nothing', async () => {
  await openCart([{ sku: serum, quantity: 2 }], 'customer')
  stop()
  press(serum, 'more')
  stop = followCheckout()
  await settled()
  expect(shown()).toEqual([`${serum} x 3`])
  await expectChanges(`${serum} +1`)
})

test('after a change of market it is the cart of that one', async () => {
  await openCart([{ sku: serum, quantity: 2 }], 'customer')
  await search('radiance')
  await act(() => shopIn(sandbox.origin, 'DE'))
  await settled()
  expect(screen.queryByTestId(/^cart-search-result/)).toBeNull()
  await search('radiance')
  fireEvent.click(screen.getByTestId(`cart-search-result-${serum}`))
  // One and not three: the two pieces belong to the cart of US, which this market does not show.
  await expectShown(`${serum} x 1`)
  press(serum, 'more')
  await expectChanges(`${serum} +1`, `${serum} +1`)
})

test('a visitor goes on to sign in, everybody else to the order', async () => {
  const { routes, container } = await openCart()
  await screen.findByTestId('cart-empty')
  await search('radiance')
  fireEvent.click(screen.getByTestId(`cart-search-result-${serum}`))
  await expectShown(`${serum} x 1`)
  fireEvent.click(screen.getByTestId('cart-continue'))
  await waitFor(() => expect(routes()).toEqual(['Products', 'Native Checkout', 'PreSignIn']))

  await signInAs('customer')
  act(() => container.goBack())
  await settled()
  // Nothing was put into the customer's cart here, so this piece is the one that the visitor
  // chose.
  await expectShown(`${serum} x 1`)
  fireEvent.click(screen.getByTestId('cart-continue'))
  await screen.findByTestId('order-summary')
})

test.each(['cart-continue', 'cart-paypal'])(
  'who goes on by "%s" takes along what they have just chosen, or reads why not',
  async way => {
    await openCart([{ sku: serum, quantity: 2, oneTime: false }], 'customer')
    const goOn = await screen.findByTestId(way)
    const body = { messages: [{ type: 'ERROR', message: 'Not today' }] }
    await sandbox.control('faults', { path: '/cloud/cart/v3/update', status: 409, body, times: 1 })
    press(`${serum}*`, 'recurring')
    fireEvent.click(goOn)
    // The refusal keeps the person in the cart: the line is recurring again, as the checked box
    // shows, and the next page has not opened.
    await waitFor(() => expect(messages()).toEqual(['Not today']))
    await screen.findByRole('checkbox', { checked: true })
    expect(screen.queryByRole('heading', { name: 'Subscription Type' })).toBeNull()

    press(`${serum}*`, 'recurring')
    fireEvent.click(goOn)
    // The second press comes while the change is still being sent. It must neither send it again
    // nor open the summary twice, which is counted below.
    fireEvent.click(goOn)
    // With something that comes every month, its beginning would be asked for.
    await screen.findByTestId('order-summary')
    await expectChanges(`${serum}* -2, ${serum} +2`, `${serum}* -2, ${serum} +2`)
    await act(() => allAnswered())
    expect(screen.getAllByTestId('order-summary')).toHaveLength(1)
    expect(shown()).toEqual([`${serum} x 2`])
  },
)

test('who has left the cart meanwhile is not led on', async () => {
  const { container, routes } = await openCart([{ sku: serum }], 'customer')
  // The delay keeps the change on its way, and with it the step that "cart-continue" has to wait
  // for, until the person has gone elsewhere.
  await sandbox.control('faults', { path: '/cloud/cart/v3/update', delay: 300, times: 1 })
  press(serum, 'more')
  fireEvent.click(screen.getByTestId('cart-continue'))
  act(() => container.navigate('PreSignIn' as never))
  await expectChanges(`${serum} +1`)
  await settled()
  expect(routes()).toEqual(['Products', 'Native Checkout', 'PreSignIn'])
  act(() => container.goBack())
  await expectShown(`${serum} x 2`)
})

test('who goes on with PayPal pays with it', async () => {
  await openCart([{ sku: serum }], 'customer')
  await expectShown(`${serum} x 1`)
  fireEvent.click(await screen.findByTestId('cart-paypal'))
  await screen.findByRole('button', { name: /, PayPal$/ })
  expect(useCheckoutStore.getState().selectedPayment?.paymentTypeId).toBe(119)
  await act(() => allAnswered())
})

test('what is sold out goes into the recurring order, or not into the cart at all', async () => {
  await openCart()
  await setStock(device, 0)
  await setStock(serum, 0)
  const choose = async (term: string, sku: string) => {
    await search(term)
    fireEvent.click(screen.getByTestId(`cart-search-result-${sku}`))
    await settled()
  }
  // The device can never be in a recurring order, so there is only the message and no request.
  await choose('glisane', device)
  expect(messages()).toEqual(['Glisane facial device, Pearl is sold out for now.'])
  expect(await changes()).toEqual([])

  const body = { messages: [{ type: 'ERROR', message: 'Not today' }] }
  await sandbox.control('faults', { path: '/cloud/cart/v3/update', status: 409, body, times: 1 })
  // Moving the serum to the recurring order can be refused as well. Then the reason is shown, and
  // not that it has been put there.
  await choose('radiance', serum)
  expect(messages()).toEqual(['Not today'])
  await choose('radiance', serum)
  expect(messages()).toEqual([
    'Radiance serum, 50 ml is sold out for now. We have put it into your recurring order.',
  ])
  await expectShown(`${serum}* x 1`)
})

test('a search says when it fails, and its answer counts only while it is wanted', async () => {
  await openCart([{ sku: serum }], 'customer')
  await sandbox.control('faults', { path: '/search', status: 503, times: 1 })
  await search('radiance')
  expect(messages()).toEqual([])
  // The lines of the cart are hidden while the search is open. Its first failure takes the place
  // of the results, with a button to repeat it, and brings no message.
  expect(shown()).toEqual([])
  fireEvent.click(screen.getByTestId('error-screen-button'))
  await screen.findByTestId(`cart-search-result-${serum}`)

  await sandbox.control('faults', { path: '/search', status: 503, times: 1 })
  const failure = 'That did not work. Please try again in a moment.'
  // Presses until the one failure has been met, however many presses that takes. The results found
  // before have to stay, with the message beside them.
  while (messages().length === 0) {
    fireEvent.click(screen.getByTestId('cart-search-more'))
    await act(() => allAnswered())
  }
  expect(messages()).toEqual([failure])
  screen.getByTestId(`cart-search-result-${serum}`)
  fireEvent.click(screen.getByTestId('cancel-button'))
  expect(messages()).toEqual([])

  await sandbox.control('faults', { path: '/search', delay: 200, times: 1 })
  const late = search('clarivon')
  fireEvent.click(screen.getByTestId('cancel-button'))
  await late
  expect(shown()).toEqual([`${serum} x 1`])
  await longPause()
  expect(screen.queryByTestId(/^cart-search-result/)).toBeNull()
})

test('a new member finds in the cart what they have to order first, once', async () => {
  const asked = () => sandbox.requests('/cloud/signup-requirements')
  // Keeps the answer back until the first page is gone, so the second one opens while the question
  // is still open. The product must not be added for both.
  await sandbox.control('faults', { path: '/cloud/signup-requirements', delay: 200, times: 1 })
  const first = await openCart([], 'newcomer')
  first.unmount()
  const second = await openCart()
  await expectShown('01110601 x 1')

  // As after a restart of the app
  second.unmount()
  stop()
  forgetCart()
  stop = followCheckout()
  await openCart()
  // Waits for the question of the third page. Without it the comparison below could pass before a
  // second piece had the chance to be added.
  await waitFor(async () => expect(await asked()).toHaveLength(3))
  await allAnswered()
  await settled()
  expect(shown()).toEqual(['01110601 x 1'])
})

test('what another phone has put into a new member’s cart does not come there again', async () => {
  await signInAs('newcomer')
  await settled()
  await fillCart('newcomer', [{ sku: '01110601' }])
  // So the page opens over the cart as it was.
  await sandbox.control('faults', { path: '/cloud/cart/v3/get', status: 503, times: 1 })
  const { unmount } = await openCart()
  await expectShown('01110601 x 1')
  await settled()
  // No update was sent: the required product counts as present although this page began with the
  // cart before it.
  expect([shown(), await changes()]).toEqual([['01110601 x 1'], []])
  expect(isInSignup()).toBe(true)

  // The other phone has ordered it.
  unmount()
  await fillCart('newcomer', [])
  const body = { SignupRequirements: { requirementsMet: true, signupSkus: [] } }
  await sandbox.control('faults', { path: '/cloud/signup-requirements', body })
  await openCart()
  await waitFor(() => expect(isInSignup()).toBe(false))
  await expectShown()
})

test('where the market wants it, nobody is asked to complete a sign-up while a sale runs', async () => {
  const values = { disableSalesEventSignupCheck: true }
  await sandbox.control('configuration', { map: 'Cart', country: 'US', values })
  await openCart([], 'newcomer')
  // Waits for the open page and for its work to end, since a list of no requests would also be
  // right before anything was asked.
  await screen.findByTestId('cart-add-to-recurring')
  await settled()
  expect(await sandbox.requests('/cloud/signup-requirements')).toEqual([])
})

test('a cart that cannot be had is asked for again', async () => {
  await sandbox.control('faults', { path: '/cloud/cart/v3/getCart', status: 503, times: 2 })
  await openCart([{ sku: serum }], 'customer')
  const tryAgain = await screen.findByTestId('error-screen-button')
  expect(messages()).toEqual([])
  fireEvent.click(tryAgain)
  await expectShown(`${serum} x 1`)
  expect(messages()).toEqual([])
})

const runOut = /^Your sign-in has run out/

test.each([
  ['customer', serum],
  ['distributor', device],
])(
  'who is signed out by the provider learns it in the cart, where "%s" can sign in',
  async (person, sku) => {
    const { container } = await openCart([{ sku: serum }], 'customer')
    await fillCart('distributor', [{ sku: device }])
    // This page would be empty, and say nothing.
    const params = { screen: 'Select Payment' }
    act(() => container.navigate('Native Checkout', params))
    await screen.findByTestId('select-payment')

    await act(() => endAtProvider(sandbox, 'customer'))
    await screen.findByText(runOut)
    expect(screen.queryByTestId('select-payment')).toBeNull()
    await settled()
    // The cart is neither shown nor called empty, as it is still there for its owner after signing
    // in.
    expect([shown(), screen.queryByTestId('cart-empty')]).toEqual([[], null])

    // Closing the sign-in without choosing anybody leaves the notice where it was.
    sandbox.person.choice = 'close'
    fireEvent.click(screen.getByTestId('signInBtn'))
    await screen.findByText(runOut)
    sandbox.person.choice = { person }
    // Makes a gap between being signed in and having the profile. The page must not say in it that
    // the cart is empty.
    await sandbox.control('faults', { path: '/identity/me', delay: 500, times: 1 })
    fireEvent.click(screen.getByTestId('signInBtn'))
    await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(true))
    expect(screen.queryByTestId('cart-empty')).toBeNull()
    await expectShown(`${sku} x 1`)
    expect(screen.queryByText(runOut)).toBeNull()
  },
)

test('who signs out by themselves leaves the empty cart of a visitor', async () => {
  await openCart([{ sku: serum }], 'customer')
  await expectShown(`${serum} x 1`)
  await act(() => useAuthStore.getState().customSignOut())
  await screen.findByTestId('cart-empty')
  expect(screen.queryByText(runOut)).toBeNull()
})

test('gives way to the other cart where that is in use', async () => {
  switchCart(false)
  const { routes } = await openCart()
  // The cart's route is replaced, not covered, so going back from the other one leads to Products.
  await waitFor(() => expect(routes()).toEqual(['Products', 'Checkout']))
})
