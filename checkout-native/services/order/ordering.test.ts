/** @jest-environment ./testing/testEnvironment.cjs */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { getClientMarket } from '../client/clientMarket'
import type { Market } from '../configuration/market'
import { PaymentProfileClient } from '../profiles/PaymentProfileClient'
import { ShippingProfileClient } from '../profiles/ShippingProfileClient'
import { Order } from './Order'
import { OrderClient } from './OrderClient'
import { placeOrder } from './placeOrder'
import { settleOrder } from './settleOrder'

let sandbox: TestSandbox
beforeEach(async () => {
  // Each test starts a sandbox of its own, so the orders that one test counts are not those of
  // another.
  sandbox = await startTestSandbox()
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

const serum = { sku: '01110601', quantity: 2, oneTime: true }

/** Somebody with an order that only needs to be placed */
async function readyToOrder(person: string, country: string) {
  await shopIn(sandbox.origin, country)
  await useAuthStore.getState().customSignIn(person, 'pelto')
  const market = getClientMarket() as Market
  const client = new OrderClient(market)
  const addresses = await new ShippingProfileClient(market).getShippingAddresses()
  const payments = await new PaymentProfileClient(market).getSavedPayments({ includeAll: true })
  const order = new Order({
    soldToMemberId: useAuthStore.getState().user?.user_profile?.sapId,
    countryCode: country,
    lineItems: [serum],
  }).setShippingAddressFromProfile(addresses?.find(({ defaultShipping }) => defaultShipping))
  // The order is priced before it gets a payment, because the answer also lists the payment types
  // on offer. The class and the ofsId of the saved payment's type are taken from there.
  const { order: priced, extraInfo } = await client.orderSimulate(order)
  const payment = payments.find(({ defaultPayment }) => defaultPayment)
  const type = extraInfo?.availablePayments?.find(({ id }) => id === payment?.paymentTypeId)
  // Each call builds a new Order from the priced one, so a second attempt with another code does
  // not reuse the Order that was refused.
  const pay = (verificationCode: string) =>
    new Order(priced ?? {}).setPaymentFromProfile(payment, {
      type: type?.paymentClass ?? undefined,
      paymentOfsId: type?.ofsId ?? undefined,
      verificationCode,
    })
  return { client, pay, market }
}

test.each([
  ['customer', 'US'],
  ['distributor', 'US'],
  ['preferred', 'CA'],
])('the %s pays an order in %s with a saved card', async (person, country) => {
  const { client, pay } = await readyToOrder(person, country)
  // The sandbox refuses the code 000 and takes 737. After a refusal placeOrder clears the open
  // order it had kept for the account, and the same person can then order again.
  const refused = await placeOrder(client, pay('000'))
  expect(refused).toMatchObject({ outcome: 'failed', messages: [{ type: 'PaymentException' }] })
  const placed = await placeOrder(client, pay('737'))
  // toMatchObject wants arrays of equal length, so the placed order must have exactly this one
  // line, with the SKU, quantity and kind that were asked for.
  expect(placed).toMatchObject({
    outcome: 'placed',
    order: { orderId: expect.any(String), lineItems: [{ ...serum, price: expect.any(Number) }] },
  })
})

test('an order whose answer is lost is placed once', async () => {
  const { client, pay } = await readyToOrder('customer', 'US')
  // The fault hits one POST only, so later requests get their usual answers and the order can be
  // looked for.
  const fault = { path: '/cloud/order/v1', method: 'POST', status: 504, after: true, times: 1 }
  await sandbox.control('faults', fault)
  expect(await placeOrder(client, pay('737'))).toMatchObject({ outcome: 'placed' })
  const orders = await fetch(`${sandbox.origin}/control/orders`)
  // The outcome 'placed' alone would not show a second order, which is why the sandbox's own list
  // is counted.
  expect(await orders.json()).toHaveLength(1)
})

test('an order is paid on an outside page, and its address is checked before', async () => {
  const { client, pay, market } = await readyToOrder('customer', 'US')
  // This address goes to the check only. The order keeps the one that readyToOrder took from the
  // profile.
  const address = { street: '418 Juniper Lane', city: 'Provo', region: 'UT', postalCode: '84601' }
  const check = await new ShippingProfileClient(market).validateAddress({ market: 'US', address })
  expect(check).toMatchObject({ analysis: { verificationStatus: 'Verified' } })

  // The bank asks the owner of the card there.
  const placing = await placeOrder(client, pay('003'))
  expect(placing).toMatchObject({ outcome: 'toPay' })
  // An expectation does not narrow the type for the compiler, hence the cast.
  const { redirectUrl } = placing as { redirectUrl: string }
  const landing = `${sandbox.origin}/shop/static/checkout/checkout.html`
  const choice = { method: 'POST', body: new URLSearchParams({ choice: 'pay' }) }
  // The landing address is added with "&" because the redirect URL already has a query. The
  // redirect is not followed, since only the choice to pay has to arrive.
  await fetch(`${redirectUrl}&landingUrl=${landing}`, { ...choice, redirect: 'manual' })
  // settleOrder is not told which order is meant. Before this, placeOrder has kept the open order
  // with its externalId and redirectUrl under the account number.
  expect(await settleOrder(client, { hasPaid: true })).toMatchObject({
    outcome: 'placed',
    order: { orderId: expect.any(String) },
  })
})
