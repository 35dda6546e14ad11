/*
 * Checks how people learn what has come of an order: on the confirmation, opened from a checkout
 * screen that has signed up for it, or else in an overlay over the page in view. An end is told
 * once, stays until it is closed, and is shown only to the person whose order it was. The tests
 * follow this through the number of overlays and through the ends in sentCarts, which stay in the
 * record until they have been read. Many of them draw the OverlayStack only afterwards, because
 * the overlays wait in their store.
 */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { tabsShown } from '@qv/services/navigation/firstPage'
import { breakSession, resumeSession } from '@qv/services/signIn/brokenSession'
import { endSession } from '@qv/services/signIn/session'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { placeOf } from '../services/client/keptByAccount'
import { getCartCountry } from '../services/configuration/market'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import { keepChoices, noteSent } from '../services/order/sentChoices'
import type { SentEnd } from '../services/sending/nextSent'
import { loseAnswer } from '../services/sending/orderForTests'
import { sentCarts } from '../services/sending/sentCarts'
import { useStringsStore } from '../services/strings/stringsStore'
import { toShipDate } from '../services/subscription/ShipDate'
import { AfterEarlierOrder } from './AfterEarlierOrder'
import { keepOffered, tellEnd, thank, thankFrom, thankLate, useConfirmed, useThanks } from './thank'

/**
 * Makes a new object each time. Whether something has been told already hangs on the object, so
 * two calls stand for two orders.
 */
const placed = () => ({ outcome: 'placed' as const, order: new Order(), messages: [] })
const count = () => useOverlayStore.getState().overlays.length

const close = () => fireEvent.click(screen.getByText('Close'))
/**
 * Reads the ends that this account has not read yet, in the country of the current cart.
 */
const endsOf = async (accountNumber: string) =>
  (await sentCarts.get(placeOf(accountNumber, { country: getCartCountry() })))?.ends

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  // Ending the session closes what showAnywhere still holds. Clearing the overlays alone would
  // leave it in its map, and it would come up again in a later test.
  await endSession()
  useOverlayStore.getState().clearOverlays()
})

test('people are told once what has come of an order, however many have waited for it', () => {
  const [done, failed] = [placed(), { outcome: 'failed' as const, messages: [] }]
  thank(done)
  // The same object, told in two ways, makes one overlay. The failed order adds the second,
  // however often it is told.
  tellEnd(done)
  expect(count()).toBe(1)
  tellEnd(failed)
  tellEnd(failed)
  expect(count()).toBe(2)
})

test('an order that the page in view offers to pay is not told over it', async () => {
  const end = { outcome: 'toPay' as const, redirectUrl: 'https://bank' }
  tellEnd(end)
  // Comes after tellEnd and still prevents the overlay, so an order to be paid is not shown at
  // once but a moment later.
  keepOffered(end)
  // Lets that moment pass. Without it the count would be 0 in any case and prove nothing.
  await new Promise(resolve => setTimeout(resolve))
  expect(count()).toBe(0)
  // A copy is another object, which no page has offered, so this one is told.
  tellEnd({ ...end })
  await new Promise(resolve => setTimeout(resolve))
  expect(count()).toBe(1)
})

test('the confirmation opens from the screen that has come last', () => {
  const [former, latter] = [{ dispatch: jest.fn() }, { dispatch: jest.fn() }]
  const stopFormer = thankFrom(former)
  const stop = thankFrom(latter)
  // The former screen signs off after the latter has signed up, as when one screen replaces
  // another. That must not take away the latter's place.
  stopFormer()
  thank(placed())
  expect([former.dispatch.mock.calls.length, latter.dispatch.mock.calls.length]).toEqual([0, 1])
  stop()
})

function Confirmation() {
  useConfirmed()
  return null
}

test.each([
  ['their owner', 'Maya', false, 1],
  ['somebody else', 'Theo', false, 0],
  ['their owner, who had left them before,', 'Maya', true, 0],
])(
  'after a session has ended over the thanks, %s reads them again: %s',
  async (_, person, hasLeft, times) => {
    // With a screen signed up, the thanks go to the confirmation and not into an overlay. The
    // component drawn below stands for that confirmation.
    const stop = thankFrom({ dispatch: jest.fn() })
    thank(placed())
    stop()
    const { unmount } = render(<Confirmation />)
    // Leaving the confirmation counts as having read it, so nothing comes back with the session.
    if (hasLeft) unmount()
    await breakSession('Maya')
    expect(count()).toBe(0)
    resumeSession(person)
    expect(count()).toBe(times)
  },
)

function Summary() {
  useThanks()
  return null
}

// The summary has signed up but lies below another page. The thanks must not change the routes
// under that page, so they come as an overlay.
test('below another page no confirmation opens', () => {
  const initialState = { routes: [{ name: 'Order Summary' }, { name: 'Device' }] }
  const { routes } = renderScreens({ 'Order Summary': Summary, Device: null }, { initialState })
  thank(placed())
  expect([routes(), count()]).toEqual([['Order Summary', 'Device'], 1])
  // It gets its number later.
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  expect(container.textContent).toContain('waits for your payment')
})

// Both ends belong to a country other than that of the cart. The text has to name it, and there
// must be no button that leads to the order.
test.each([
  [
    { outcome: 'toPay' as const, redirectUrl: 'https://bank', country: 'JP' },
    'waits for its payment',
  ],
  [{ outcome: 'failed' as const, messages: [], country: 'JP' }, 'was not placed'],
])('whoever buys in another country by now reads where it was: %j', async (end, text) => {
  tellEnd(end)
  await new Promise(resolve => setTimeout(resolve))
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  // Stops after the first letter, because the country may appear by its name or, where the list
  // lacks it, by its code.
  expect(container.textContent).toContain('another country (J')
  expect(container.textContent).toContain(text)
  // An empty summary would open there.
  expect(container.textContent).not.toContain('To the order')
})

test('thanks for an order of another country leave the checkout of this one as it is', async () => {
  await buyAs('1')
  const screen = { dispatch: jest.fn() }
  const stop = thankFrom(screen)
  thank({ ...placed(), kept: { accountNumber: '1', country: 'JP', id: 1 } })
  stop()
  // A confirmation opened here would show the checkout of the wrong country, so the screen that
  // has signed up is passed over.
  expect(screen.dispatch).not.toHaveBeenCalled()
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  expect(container.textContent).toContain('another country (J')
})

test('an order that was placed as its session ended takes along what came back with its person', async () => {
  playServer(() => ({ data: {} }))
  await buyAs('1')
  const { setSelectedShippingAddress } = useCheckoutStore.getState()
  setSelectedShippingAddress({ shippingCity: 'Bonn' })
  // Notes the choices as sent with an order. Only then can late thanks tell that the address
  // belongs to what was ordered and may go.
  noteSent(keepChoices(new Order()))
  const kept = { accountNumber: '1', country: getCartCountry(), id: 1 }
  // The same account but another country: the address chosen here must outlast it. The next call,
  // for this country, clears it.
  thankLate({ ...kept, country: 'JP' }, { kind: 'placed', orderId: '76' })
  expect(useCheckoutStore.getState().selectedShippingAddress).not.toBeNull()
  thankLate(kept, { kind: 'placed', orderId: '77' })
  expect(useCheckoutStore.getState().selectedShippingAddress).toBeNull()
})

/**
 * Noon in UTC falls on January 20th in nearly all time zones, while midnight would still be the
 * 19th west of Greenwich.
 */
const later = toShipDate(new Date('2027-01-20T12:00Z'))

// The first column is the title of a row and also its account number, so no row finds the records
// of another one.
test.each<[string, Omit<SentEnd, 'id'>, string]>([
  ['an order', { kind: 'placed', orderId: '77' }, 'Order number: 77'],
  [
    'a recurring order',
    { kind: 'placed', orderId: '77', isMonthly: true },
    'Subscription number: 77',
  ],
  ['an addition to one', { kind: 'added', orderId: '77' }, 'Subscription number: 77'],
  ['one not paid yet', { kind: 'placed', isMonthly: true }, 'waits for your payment'],
  [
    'one that comes every month from a later day',
    { kind: 'placed', isMonthly: true, schedule: { first: later, monthly: later } },
    'First on Jan 20th',
  ],
  [
    'one whose day only its service knows',
    { kind: 'placed', orderId: '78', isMonthly: true },
    'First on Feb 15th',
  ],
  ['one of an earlier version of the app', { kind: 'placed', isMonthly: true }, 'Every month'],
])('thanks over another page tell of %s', async (accountNumber, end, text) => {
  await buyAs(accountNumber)
  const ZRMDetail = { NextDeliveryDate: '2099-02-15' }
  // Only the recurring order 78 is known to the service. The others get a 404 and have to do with
  // what was kept about them.
  playServer(({ url }) =>
    url.endsWith('/78') ? { data: { ZRMResponse: { ZRMDetail } } } : { status: 404 },
  )
  useStringsStore.setState({
    subscription: { zrmOptions: 'Every month', firstOrderText: 'First on {shipMonth} {shipDay}' },
  })
  const { kind, orderId = '' } = end
  const place = { accountNumber, country: getCartCountry() }
  // Two ends with the same content: the first is told at once by thank, the second later by
  // thankLate. Both ways must give the same text.
  const ends = [1, 2].map(id => ({ ...end, id }))
  await sentCarts.set(placeOf(accountNumber, place), { ends })
  const order = new Order({ orderId })
  thank({
    ...(kind === 'added' ? { outcome: kind, orderId } : { ...placed(), order }),
    kept: { ...place, id: 1 },
  })
  thankLate({ ...place, id: 2 }, end)
  expect(count()).toBe(2)
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  // A text that occurs twice splits the whole into three pieces, one more than the number of
  // overlays.
  await waitFor(() => expect(container.textContent?.split(text)).toHaveLength(3))
})

test('thanks are kept until the app is in front', async () => {
  await buyAs('1')
  const ends = [{ id: 1, kind: 'placed', orderId: '77' } as const]
  // The key is written out here in the form that placeOf gives it: the account, a space and the
  // country.
  await sentCarts.set(`1 ${getCartCountry()}`, { ends })
  bench.appState('background')
  const stop = thankFrom({ dispatch: jest.fn() })
  thank({ ...placed(), kept: { accountNumber: '1', country: getCartCountry(), id: 1 } })
  stop()
  await new Promise(resolve => setTimeout(resolve))
  // The confirmation was opened in the background, where nobody sees it, so its end must stay in
  // the record until the app is active.
  expect(await endsOf('1')).toHaveLength(1)
  bench.appState('active')
  await waitFor(async () => expect(await endsOf('1')).toEqual([]))
})

test('thanks over another page go with their person, and come again until they are closed', async () => {
  const end = { id: 5, kind: 'placed', orderId: '78' } as const
  const kept = { accountNumber: '2001', country: getCartCountry(), id: end.id }
  await sentCarts.set(placeOf('2001', kept), { ends: [end] })
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  const done = { ...placed(), order: new Order({ orderId: '78' }), kept }
  const come = (accountNumber: string) => act(() => buyAs(accountNumber))

  await come('2001')
  act(() => thank(done))
  // Changing pages takes ordinary overlays away, but the thanks are made to last and are still
  // there.
  act(() => useOverlayStore.getState().clearPageOverlays())
  screen.getByText('Order number: 78')

  await come('2002')
  // Its answer may come that late.
  act(() => thank({ ...done }))
  act(() => thankLate(kept, end))
  expect(container.textContent).toBe('')

  await come('2001')
  act(() => thankLate(kept, end))
  act(() => useOverlayStore.getState().clearOverlays())
  act(() => thankLate(kept, end))
  act(() => thankLate(kept, end))
  // Being cleared away is not being read: after three late calls there is one overlay, and the end
  // is still in the record. Only closing it removes the end, and then a further call shows
  // nothing.
  expect([count(), (await endsOf('2001'))?.length]).toEqual([1, 1])
  close()
  await waitFor(async () => expect(await endsOf('2001')).toEqual([]))
  act(() => thankLate(kept, end))
  expect(container.textContent).toBe('')
})

test('who has not read that their order failed reads it when they are back', async () => {
  tellEnd({ outcome: 'failed', messages: [] })
  await breakSession('Maya')
  expect(count()).toBe(0)
  // The failure was told within the session and never closed, so it returns together with its
  // person.
  resumeSession('Maya')
  expect(count()).toBe(1)
})

test('what has come of an order is there until it is closed, also after maintenance', () => {
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  // Maintenance replaces the whole app: the overlays are cleared, and tabsShown reports when the
  // pages are back. That report makes showAnywhere show again what is unread.
  const passMaintenance = () => {
    act(() => useOverlayStore.getState().clearOverlays())
    expect(container.textContent).toBe('')
    act(tabsShown)
  }
  for (const tell of [() => tellEnd({ outcome: 'failed', messages: [] }), () => thank(placed())]) {
    act(tell)
    passMaintenance()
    // Finding the button already proves that the overlay is back, as the query throws without it.
    // After closing, the next round must bring nothing.
    close()
    passMaintenance()
    expect(container.textContent).toBe('')
  }
})

test('whoever leaves while their last order is looked for learns what has come of it', async () => {
  await buyAs('1001')
  await loseAnswer('1001', 'lost', 94_000)
  let answer = () => {}
  // The promise runs its function at once, so answer is the real one before anybody calls it. All
  // requests wait for this one promise.
  const asked = new Promise<{ status: number }>(resolve => {
    answer = () => resolve({ status: 404 })
  })
  playServer(() => asked)
  const { unmount } = renderScreens({
    'Order Summary': <AfterEarlierOrder>A new order</AfterEarlierOrder>,
  })
  // Makes sure that the search is under way. Leaving earlier would test a screen that had not
  // asked anything yet.
  await screen.findByTestId('earlier-order-busy')
  unmount()
  // The answer finds the screen gone, so what has come of the order can only be told in an
  // overlay.
  answer()
  await waitFor(() => expect(count()).toBe(1))
})
