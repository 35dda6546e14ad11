/** @jest-environment ./testing/testEnvironment.cjs */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { getClientMarket } from '../client/clientMarket'
import type { Market } from '../configuration/market'
import type { OrderClient } from '../order/OrderClient'
import { ShippingProfileClient } from '../profiles/ShippingProfileClient'
import { SubscriptionClient } from '../subscription/SubscriptionClient'
import { placeOnce, readyToOrder } from './orderForTests'
import { sentCarts } from './sentCarts'
import { keepPaid, settleCart } from './settleCart'

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
})
afterEach(async () => {
  // The records outlive a test, and an order left open here would be asked for before the next
  // test could place its own.
  sentCarts.store.setState({ records: {} })
  jest.restoreAllMocks()
  await sandbox.close()
})

const serum = { sku: '01110601', quantity: 2, oneTime: true }

/**
 * `settleCart` takes both clients, though the orders here come once. The country is fixed, so this
 * serves only the tests that shop in US.
 */
const settle = (orderClient: OrderClient) =>
  settleCart(
    { orderClient, subscriptionClient: new SubscriptionClient(getClientMarket() as Market) },
    'US',
  )

/**
 * The country is set before the sign-in, and the cart is filled last, so that it belongs to this
 * person in this market.
 */
async function openOrder(person: string, country: string) {
  await shopIn(sandbox.origin, country)
  await useAuthStore.getState().customSignIn(person, 'pelto')
  return readyToOrder([serum])
}

test.each([
  ['customer', 'US'],
  ['distributor', 'US'],
  ['preferred', 'CA'],
])('the %s pays an order in %s with a saved card', async (person, country) => {
  const { client, pay } = await openOrder(person, country)
  // The sandbox refuses a card with this code. A refusal is final, so the second try below goes
  // out at once and is not held up by the first.
  const refused = await placeOnce(client, pay('000'))
  expect(refused).toMatchObject({ outcome: 'failed', messages: [{ type: 'PaymentException' }] })
  const placed = await placeOnce(client, pay('737'))
  expect(placed).toMatchObject({
    outcome: 'placed',
    order: { orderId: expect.any(String), lineItems: [{ ...serum, price: expect.any(Number) }] },
  })
})

test('an order whose answer is lost is placed once', async () => {
  const { client, pay } = await openOrder('customer', 'US')
  // With `after: true` the order is created before the 504 is given. The app sees a failure and
  // has to look for the order.
  const fault = { path: '/cloud/order/v1', method: 'POST', status: 504, after: true, times: 1 }
  await sandbox.control('faults', fault)
  expect(await placeOnce(client, pay('737'))).toMatchObject({ outcome: 'placed' })
  // Counts what the service has, not what the app believes: a creation sent twice would show up
  // here as two orders.
  const orders = await fetch(`${sandbox.origin}/control/orders`)
  expect(await orders.json()).toHaveLength(1)
})

test('an order is paid on an outside page, and its address is checked before', async () => {
  const { client, pay, market } = await openOrder('customer', 'US')
  const address = { street: '418 Juniper Lane', city: 'Provo', region: 'UT', postalCode: '84601' }
  const check = await new ShippingProfileClient(market).validateAddress({ market: 'US', address })
  expect(check).toMatchObject({ analysis: { verificationStatus: 'Verified' } })

  // The bank asks the owner of the card there.
  const placing = await placeOnce(client, pay('003'))
  expect(placing).toMatchObject({ outcome: 'toPay' })
  // The expectation above has checked the outcome, but it does not narrow the type, hence the
  // cast.
  const { redirectUrl } = placing as { redirectUrl: string }
  const landing = `${sandbox.origin}/shop/static/checkout/checkout.html`
  const choice = { method: 'POST', body: new URLSearchParams({ choice: 'pay' }) }
  // This request is what pays. The redirect is not followed, as nothing on the page it leads to is
  // needed here.
  await fetch(`${redirectUrl}&landingUrl=${landing}`, { ...choice, redirect: 'manual' })
  // Nothing has told the app of the payment, so `settleCart` must learn of it from the service.
  expect(await settle(client)).toMatchObject({
    outcome: 'placed',
    order: { orderId: expect.any(String) },
  })
})

const unknown = { status: 404 }
/**
 * An answer that succeeds but names no state. It has to count like the 404 above.
 */
const silent = { status: 200, body: {} }

// The same answer means different things with time: right after the sending a 404 leaves the order
// unknown, and 94 s later it has failed. A 500 says nothing about the payment, so it stays unknown
// even then.
test.each([
  ['does not know', unknown, 0, 'unknown'],
  ['does not know', unknown, 94_000, 'failed'],
  ['says nothing of', silent, 0, 'unknown'],
  ['says nothing of', silent, 94_000, 'failed'],
  ['cannot tell', { status: 500 }, 94_000, 'unknown'],
])('a payment that its service %s (%j) after %i ms is %s', async (_, answer, age, outcome) => {
  const { client, pay } = await openOrder('customer', 'US')
  expect(await placeOnce(client, pay('003'))).toMatchObject({ outcome: 'toPay' })
  // The fault is set only after the order waits for its payment, and it has no `times`, so later
  // questions meet it as well.
  await sandbox.control('faults', { path: '/cloud/extpay', ...answer })
  const now = Date.now()
  // Only `Date.now` is moved, and it stands still. The age of the order is tested without waiting
  // for it.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + age)
  expect(await settle(client)).toMatchObject({ outcome })
  // A failed order is closed, so there is nothing left to ask about.
  if (outcome === 'failed') return
  // Whoever is through with the payment page late may have paid only then.
  clock.mockReturnValue(now + 200_000)
  // 200 s are well past the 94 s at which a 404 meant that the order had failed. That it is
  // unknown again is due to this call.
  await keepPaid('US')
  expect(await settle(client)).toMatchObject({ outcome })
})
