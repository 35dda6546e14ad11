/*
 * Lets tests and other tools look at and change the state of the checkout while the sandbox runs:
 * orders, subscriptions, payment types and the waiting room. The handlers work on the same
 * collections in the world that they read from, so a change counts from the next request on. Input
 * is checked before these collections are changed, and what does not fit ends in a Refusal.
 */
import { Refusal, type Service } from '../../router.ts'
import { makeSubscription, type SubscriptionStart } from '../../world/checkout/makeSubscription.ts'
import {
  orders,
  type PaymentState,
  paymentStates,
  settlePayment,
} from '../../world/checkout/orders.ts'
import { findPaymentType, paymentOffers } from '../../world/checkout/paymentTypes.ts'
import { subscriptions } from '../../world/checkout/subscriptions.ts'
import { waitingRoom } from '../../world/checkout/waitingRoom.ts'
import { expectFields, expectPerson } from '../expect.ts'

const statuses = ['PENDING', 'OPEN', 'REJECTED'] as const

/** Steers the checkout from outside; README.md lists what can be done. */
export const checkoutControlService: Service = ({ world }) => ({
  'GET /control/orders': () => ({ json: [...orders(world).values()] }),

  async 'PATCH /control/orders/:id'(call) {
    const { id = '' } = call.params
    // A Map keeps the order of insertion, so "last" is the order that was added most recently.
    const order = id === 'last' ? [...orders(world).values()].at(-1) : orders(world).get(id)
    if (!order) throw new Refusal(404, { error: `There is no order "${id}"` })
    const change = await call.json()
    const status = statuses.find(name => name === change.status)
    const payment = paymentStates.find(name => name === change.payment)
    if (!status && !payment)
      throw new Refusal(400, {
        error: `A status is one of ${statuses}, a payment ${paymentStates}`,
      })
    // The payment is settled first, so that a status named in the same request has the last word.
    if (payment) settlePayment(world, order, payment satisfies PaymentState)
    if (status) order.status = status
    return { json: order }
  },

  'GET /control/subscriptions': () => ({ json: [...subscriptions(world).values()] }),

  async 'PUT /control/subscriptions/:username'(call) {
    const person = expectPerson(world, { username: call.params.username })
    const { subscriptions: wanted } = expectFields(await call.json(), { subscriptions: 'list' })
    // All new subscriptions are made before the old ones go, so a bad entry in the list leaves the
    // stored ones in place.
    const made = wanted.map(start => {
      expectFields(start, { lines: 'list', nextIn: 'number' })
      return makeSubscription(world, person, start as SubscriptionStart)
    })
    const known = subscriptions(world)
    // The list replaces what this person had; an empty one removes all of it. Deleting from a Map
    // while going through it is allowed.
    for (const { id, owner } of known.values()) if (owner === person.accountNumber) known.delete(id)
    for (const subscription of made) known.set(subscription.id, subscription)
    return { json: made }
  },

  async 'PUT /control/payment-types/:country'(call) {
    const { country = '' } = call.params
    const { ids } = expectFields(await call.json(), { ids: 'list' })
    const unknown = ids.find(id => !findPaymentType(id))
    // Compared with undefined, because an unknown id of 0 is false in a condition and would slip
    // through.
    if (unknown !== undefined) throw new Refusal(400, { error: `No payment type ${unknown}` })
    paymentOffers(world)[country] = ids as number[]
    return { status: 204 }
  },

  async 'PATCH /control/waiting-room'(call) {
    const { queue, tickets } = waitingRoom(world)
    const change = await call.json()
    const other = Object.keys(change).find(
      name => !Object.hasOwn(queue, name) && name !== 'tickets',
    )
    if (other) throw new Refusal(400, { error: `A queue has no "${other}"` })
    const { tickets: forgotten, ...rest } = change
    // Emptied in place, since the waiting room holds on to this very array. The tickets are kept
    // out of rest, so they never become a setting of the queue.
    if (forgotten) tickets.splice(0)
    Object.assign(queue, rest)
    return { json: { ...queue, tickets: tickets.length } }
  },
})
