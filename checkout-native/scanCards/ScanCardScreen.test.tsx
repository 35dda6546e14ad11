/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestCheckout } from '@qv/testing/openTestCheckout'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useCartStore } from '../services/cart/cartStore'
import { forgetCart, inTurn } from '../services/cart/checkoutCart'
import { useConfigStore } from '../services/configuration/configStore'
import { useMessageStore } from '../services/messages/messageStore'
import { initStrings } from '../services/strings/stringsStore'
import { ScanCardScreen } from './ScanCardScreen'

/** Each in the recurring order allows a scan card. */
const capsules = '01510401'

let sandbox: TestSandbox
let stop = () => {}

const signInAs = (person: string) => useAuthStore.getState().customSignIn(person, 'pelto')
/**
 * Passes an empty job through `inTurn` and waits for it within `act`, so that renders caused
 * meanwhile are applied before the next expectation.
 */
const settled = () => act(() => inTurn(async () => {}))

/** The screen over the cart, which has so many pieces every month */
async function open(quantity: number) {
  // `oneTime: false` matters: a line that is bought once adds nothing to the number of cards
  // allowed. The cart is put in place before the sign-in.
  await fetch(`${sandbox.origin}/control/carts/customer`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines: [{ sku: capsules, quantity, oneTime: false }] }),
  })
  await signInAs('customer')
  await initStrings('US', 'en', 'prod')
  await settled()
  await allAnswered()
  // The last route is the one in view. "Cart" lies beneath it, so that going back has somewhere to
  // lead.
  const initialState = { routes: [{ name: 'Cart' }, { name: 'Scan Card' }] }
  const app = renderScreens(
    { Cart: null, 'Scan Card': ScanCardScreen },
    { initialState, beside: <OverlayStack>{null}</OverlayStack> },
  )
  await settled()
  return app
}

/**
 * Undefined means that there is no field at all, '' that it is there and empty. The tests rely on
 * the difference.
 */
const typed = () => screen.queryByRole<HTMLInputElement>('textbox', { name: 'Card number' })?.value
const type = (name: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name }), { target: { value } })
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
/**
 * Each redeemed card is a group that has its number as label, so this lists the numbers in the
 * order of the page.
 */
const cards = () => screen.queryAllByRole('group').map(group => group.ariaLabel)
const messages = () => useMessageStore.getState().messages.map(({ text }) => text)

async function redeem(number: string) {
  type('Card number', number)
  press('Redeem')
  await settled()
}

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  // The cart's state outlives a single test, so it is dropped before the next checkout opens.
  forgetCart()
  ;({ sandbox, stop } = await openTestCheckout())
})
afterEach(async () => {
  // The order counts: what is still under way is waited for while `console.error` is muted and the
  // sandbox can answer; only then are the mocks restored and the sandbox closed.
  stop()
  await settled()
  await allAnswered()
  jest.restoreAllMocks()
  await sandbox.close()
})

test('redeems as many cards as the monthly products allow, and gives them back', async () => {
  // Two pieces with one card each make a limit of 2. The second card reaches it, and the field
  // gives way to the text about the limit; removing one makes it 1 < 2, and the field returns
  // empty.
  await open(2)
  await redeem('11111111')
  await redeem('22222222')
  expect(cards()).toEqual(['11111111', '22222222'])
  expect(typed()).toBeUndefined()
  screen.getByText('Scan cards for this cart: 2 at most')
  fireEvent.click(screen.getByTestId('scan-card-remove-0'))
  await settled()
  expect(cards()).toEqual(['22222222'])
  expect(typed()).toBe('')
})

test('keeps a number that may be taken at another try, but none that was refused', async () => {
  await open(1)
  // Only the first update fails. '123' therefore stays for the second press, which gets through
  // and is refused, and that empties the field. One message is left, since each attempt clears
  // those before it.
  await sandbox.control('faults', { path: '/cloud/cart/v3/update', status: 503, times: 1 })
  await redeem('123')
  expect(typed()).toBe('123')
  press('Redeem')
  await settled()
  expect(typed()).toBe('')
  expect(messages()).toEqual(['There is no card with this number.'])
})

// The columns are the outcome, the number, how many updates fail, the messages after the first
// press, and the page after each press of "Continue".
test.each<[string, string, number, string[], string[]]>([
  ['taken', '11111111', 0, [], ['Cart']],
  ['refused', '22', 0, ['There is no card with this number.'], ['Scan Card', 'Cart']],
  ['not answered', '11111111', 1, [expect.any(String)], ['Scan Card', 'Cart']],
])(
  'a card that is typed is redeemed before people go on, and keeps nobody if it is %s',
  async (_, number, times, told, expected) => {
    const { container } = await open(2)
    await sandbox.control('faults', { path: '/cloud/cart/v3/update', status: 503, times })
    type('Card number', number)
    const routes: (string | undefined)[] = []
    // Three presses at most, so that a page that never lets go fails the test instead of hanging
    // it.
    while (routes.at(-1) !== 'Cart' && routes.length < 3) {
      press('Continue')
      await settled()
      if (routes.length === 0) expect(messages()).toEqual(told)
      routes.push(container.getCurrentRoute()?.name)
    }
    expect(routes).toEqual(expected)
    // One request even where it takes two presses: a refused number is gone by then, and an
    // unanswered one no longer counts as new.
    expect(await sandbox.requests('/cloud/cart/v3/update')).toHaveLength(1)
    expect(useCartStore.getState().cart.scanCards).toHaveLength(told.length ? 0 : 1)
  },
)

test('asks before a number that is typed and not redeemed is lost', async () => {
  const { container } = await open(1)
  const back = () => act(() => container.goBack())
  type('Card number', '11111111')
  back()
  press('Stay')
  expect(typed()).toBe('11111111')
  back()
  press('Leave')
  // The page may change only some time after the press, so the route is waited for.
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('Cart'))
})

test('sends the name on a card where the market asks for it', async () => {
  await open(1)
  // Replaces the whole `cart` part of the configuration, within `act` so that the name's field is
  // there for the next line.
  act(() => useConfigStore.setState({ cart: { scanCardMkt: 'yesWithName' } }))
  type('Name on the card', 'Maya')
  await redeem('11111111')
  const [request] = await sandbox.requests('/cloud/cart/v3/update')
  expect(request).toHaveProperty('body.actions', [
    { action: 'addScanCard', scanCard: { scanNumber: '11111111', label: 'Maya' } },
  ])
})

test('says nothing to the next person of the card of the one before', async () => {
  await open(1)
  // Held before the press, so that the buyer can change between the request and its answer. The
  // wait below makes sure that the request has gone out as the first person's.
  const answer = holdAnswer('put', '/cart/v3/update')
  type('Card number', '123')
  press('Redeem')
  await waitFor(async () => expect(await sandbox.requests('/cloud/cart/v3/update')).toHaveLength(1))
  await act(() => signInAs('distributor'))
  answer()
  await settled()
  await allAnswered()
  // '123' is a number that gets refused, so a message would show here if the late answer still
  // counted. With 0 cards and a limit of 0 there is no field either, just the text.
  expect(messages()).toEqual([])
  expect(cards()).toEqual([])
  screen.getByText('Scan cards for this cart: 0 at most')
})
