/*
 * Prepares orders against a sandbox and puts a lost order into the memory of the app. A market has
 * to be set and somebody signed in before readyToOrder runs, which picks the default address, has
 * the order priced, and returns a function that adds the payment to the priced order. That order
 * can then go to placeOnce. loseAnswer sends nothing and only writes the record that such a
 * sending would leave.
 */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getClientMarket } from '../client/clientMarket'
import type { Market } from '../configuration/market'
import { Order } from '../order/Order'
import { OrderClient } from '../order/OrderClient'
import type { OrderLineItem } from '../order/orderFields'
import { PaymentProfileClient } from '../profiles/PaymentProfileClient'
import { ShippingProfileClient } from '../profiles/ShippingProfileClient'
import { SubscriptionClient } from '../subscription/SubscriptionClient'
import { toOrderedCart } from './orderedCart'
import { placeByRoad } from './orderRoads'
import { sentCarts } from './sentCarts'

/** For tests with a sandbox: an order of somebody who has signed in, which only needs to be placed */
export async function readyToOrder(lineItems: OrderLineItem[]) {
  const market = getClientMarket() as Market
  const client = new OrderClient(market)
  const addresses = await new ShippingProfileClient(market).getShippingAddresses()
  const payments = await new PaymentProfileClient(market).getSavedPayments({ includeAll: true })
  const order = new Order({
    soldToMemberId: useAuthStore.getState().user?.user_profile?.sapId,
    countryCode: market.country,
    lineItems,
  }).setShippingAddressFromProfile(addresses?.find(({ defaultShipping }) => defaultShipping))
  // Pricing comes before paying, because its answer also names the payment types, among which that
  // of the default payment is looked up.
  const { order: priced, extraInfo } = await client.orderSimulate(order)
  const payment = payments.find(({ defaultPayment }) => defaultPayment)
  const type = extraInfo?.availablePayments?.find(({ id }) => id === payment?.paymentTypeId)
  // Each call builds a new order from the same price, so a refused code can be followed by
  // another.
  const pay = (verificationCode: string) =>
    new Order(priced ?? {}).setPaymentFromProfile(payment, {
      type: type?.paymentClass ?? undefined,
      paymentOfsId: type?.ofsId ?? undefined,
      verificationCode,
    })
  return { client, pay, market, payment }
}

/** Places an order without anything monthly, as its summary does. */
export const placeOnce = (orderClient: OrderClient, order: Order) => {
  const subscriptionClient = new SubscriptionClient(getClientMarket() as Market)
  return placeByRoad({ orderClient, subscriptionClient }, order, { name: 'oneTime' })
}

/** As it is after a restart before the answer to an order has come */
export function loseAnswer(accountNumber: string, externalId = 'lost', age = 0): Promise<void> {
  // An age of 3,600,000 makes it a try that went out an hour ago.
  const at = Date.now() - age
  // It has no end of its wait, since that is only set when an answer comes in.
  const last = { at, state: 'open', cart: toOrderedCart() } as const
  return sentCarts.set(`${accountNumber} US`, { open: { externalId, since: at, last }, ends: [] })
}
