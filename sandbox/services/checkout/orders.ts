/*
 * Serves the routes on which orders are priced, placed and read again, and the status of a payment
 * made outside. Pricing and placing both start with priceOrder; placing then passes the result to
 * placePricedOrder, and wirePlacing makes the answer. The two routes that read an order get it
 * from expectOrder, which checks whose it is. Orders are kept in the world.
 */
import { type Call, Refusal, type Service } from '../../router.ts'
import { orders } from '../../world/checkout/orders.ts'
import type { World } from '../../world/world.ts'
import { eidOfHeader, expectEid } from '../eid.ts'
import { expectHeaders } from '../expect.ts'
import { client, expectBuyer } from './buyer.ts'
import { orderMessage } from './orderMessages.ts'
import { wirePlacedOrder } from './orderRecords.ts'
import { paymentPageOf } from './paymentPage.ts'
import { placePricedOrder, wirePlacing } from './placePricedOrder.ts'
import { priceOrder, wireSimulation } from './priceOrder.ts'

const path = '/cloud/order/v1'

/** Prices orders and places them. Whatever is in the way of one is told in the service's messages. */
export const orderService: Service = ({ world }) => {
  const simulate = async (call: Call) => {
    // The const assertion keeps "SIMULATE" and "once" as literal types; otherwise they would widen
    // to string.
    const options = { action: 'SIMULATE', kind: 'once' } as const
    const priced = priceOrder(world, call, await call.json(), options)
    const { order, choices, messages } = wireSimulation(world, priced)
    return { json: { SalesOrderResponse: { ...order, ...choices }, status: 200, messages } }
  }

  return {
    [`PUT ${path}`]: simulate,
    'PUT /site/shop-service/api/v2/order/anonymous': simulate,

    async [`POST ${path}`](call) {
      const options = { action: 'CREATE', kind: 'once' } as const
      // The order is priced again instead of taking over the sent totals. The total the person has
      // seen goes along separately to placePricedOrder.
      const priced = priceOrder(world, call, await call.json(), options)
      const placed = placePricedOrder(world, priced, { total: priced.request.total })
      const response = wirePlacing(placed, call.origin)
      return { json: { SalesOrderResponse: response, status: 200, messages: [] } }
    },

    [`GET ${path}/:id`](call) {
      const { order } = expectOrder(world, call)
      return {
        json: {
          SalesOrderResponse: {
            SalesOrderDetail: wirePlacedOrder(order),
            Messages: [],
            redirectUrl: paymentPageOf(order, call.origin),
          },
        },
      }
    },

    'GET /cloud/extpay/v1/status/:id'(call) {
      // expectBuyer is needed here for the language of the message; expectOrder checks the owner.
      const { language } = expectBuyer(world, call)
      const { order } = expectOrder(world, call)
      // Until the order has a number, sapOrderId and the order in the answer are both null, as
      // after the choice "wait".
      const { payment: code, orderId } = order
      if (!code) throw new Refusal(404, { error: 'This order was not paid on an outside page' })
      // The number stands beside the order, which does not have it yet.
      const detail = { ...wirePlacedOrder(order), OrderID: null }
      // A cancelled payment is not a failure here: its code is sent without a message.
      const hasFailed = code === 'DECLINED' || code === 'ERROR'
      return {
        json: {
          PaymentStatus: { code, sapOrderId: orderId },
          salesOrderResponse: orderId ? { SalesOrderDetail: detail, Messages: [] } : null,
          messages: hasFailed ? [orderMessage({ code: 'paymentDeclined' }, language)] : [],
        },
      }
    },
  }
}

/** An order of the person who asks; nobody hears of those of others. */
function expectOrder(world: World, call: Call) {
  expectHeaders(call, client)
  const { accountNumber } = expectEid(world, eidOfHeader(call))
  const order = orders(world).get(call.params.id ?? '')
  // An unknown id gives no order, so its owner is undefined and differs from the account number as
  // well. Both cases end in the same 404, which does not reveal that an order exists.
  if (order?.owner !== accountNumber) throw new Refusal(404, { error: 'There is no such order' })
  return { order }
}
