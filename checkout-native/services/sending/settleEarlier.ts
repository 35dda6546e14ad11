import { Logger } from '@qv/services/logging/Logger'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { currentSession, type Session } from '@qv/services/signIn/session'
import { isAnotherCart } from '../cart/Cart'
import { isAlike } from '../cart/cartSteps'
import { readCartNow } from '../cart/checkoutCart'
import { keptByAccount } from '../client/keptByAccount'
import { messageTexts } from '../messages/messageTexts'
import { messagesOf } from '../order/OrderClient'
import { poll } from '../order/poll'
import { hasOpen } from './hasOpen'
import type { OrderedCart } from './orderedCart'
import { isInTheWay, type OrderClients, type Outcome, refuse, toUnknown } from './placing'
import { settleAddition } from './settleAddition'
import { settleCart } from './settleCart'

async function findEarlier(clients: OrderClients): Promise<Outcome> {
  const { subscriptionClient } = clients
  const { country } = subscriptionClient
  try {
    const order = await settleCart(clients, country)
    if (isInTheWay(order)) return order
    const addition = await settleAddition(subscriptionClient)
    return addition?.outcome === 'failed' ? (order ?? addition) : (addition ?? order)
  } catch (error) {
    // Without a connection the person's tokens may not be had, and so nobody can ask.
    if (await hasOpen(knownAccountNumber(), country)) return toUnknown(error)
    throw error
  }
}

/**
 * Why a cart cannot go out. On another phone its products may have been taken out or ordered; more of
 * them are for another time.
 */
async function findObstacle(ordered: OrderedCart): Promise<Outcome> {
  try {
    const now = await readCartNow()
    const isThere = ordered.lines?.every(line =>
      now.lineItems.some(item => isAlike(item, line) && item.quantity >= line.quantity),
    )
    return isThere !== false && !isAnotherCart(now, ordered)
      ? undefined
      : refuse(messageTexts.cartChangedElsewhere, undefined, 'ShopException')
  } catch (error) {
    return refuse(messageTexts.cartNotRead, error)
  }
}

/**
 * The accounts whose lost cart was reported. Nothing else is sent until it is found, so that it is the
 * same one that is asked for again, also after a restart.
 */
const reportedCarts = keptByAccount<true>('reportedCarts')

/**
 * Tells the log of a cart that was not ordered, or of which nobody knows. A refusal with a reason is
 * no fault, and somebody who has left learns the rest when they come back.
 */
async function report(end: Outcome, { isCurrent }: Session, failure: string): Promise<Outcome> {
  if (!isCurrent()) return end
  const accountNumber = knownAccountNumber()
  const wasReported = await reportedCarts.get(accountNumber)
  const isLost = end?.outcome === 'unknown' || undefined
  if (isLost !== wasReported) await reportedCarts.set(accountNumber, isLost)
  if (wasReported) return end
  if (end?.outcome === 'unknown')
    Logger.error('Nobody knows whether a cart was ordered', 'settleEarlier', end.error)
  if (end?.outcome === 'failed' && end.error && !end.messages.length)
    Logger.error(failure, 'settleEarlier', end.error)
  return end
}

/** A cart that is being sent, or looked for, in the time of one person */
type Turn = { session: Session; outcome: Promise<Outcome> }
let sending: Turn | undefined
let asking: Turn | undefined

const ofNow = (turn: Turn | undefined) => (turn?.session.isCurrent() ? turn : undefined)

function ask(clients: OrderClients): Promise<Outcome> {
  const held = ofNow(asking)
  if (held) return held.outcome
  const session = currentSession()
  const outcome = findEarlier(clients).then(end => report(end, session, 'An order did not arrive'))
  const turn = { session, outcome }
  asking = turn
  const end = () => {
    if (asking === turn) asking = undefined
  }
  outcome.then(end, end)
  return outcome
}

/**
 * What has come of that which this person has sent last, or is sending now. Whoever asks meanwhile gets
 * the same answer, so that nobody is thanked twice.
 */
export const settleEarlier = (clients: OrderClients): Promise<Outcome> =>
  ofNow(sending)?.outcome ?? ask(clients)

/** Asks for a while how a payment stands that the person has made, since a bank can take its time. */
export const waitForPayment = (clients: OrderClients): Promise<Outcome> =>
  poll(
    () => settleEarlier(clients),
    earlier => earlier?.outcome !== 'toPay',
  ).catch(() => settleEarlier(clients))

/**
 * Sends a cart, unless the last one may have ordered the same products: then what has come of that is
 * the answer. Undefined while another is being sent. It never rejects; `failure` is what the log says then.
 */
export async function sendAfterEarlier(
  clients: OrderClients,
  cart: OrderedCart,
  send: () => Promise<Outcome>,
  failure: string,
): Promise<Outcome> {
  if (ofNow(sending)) return undefined
  const session = currentSession()
  async function sendNext(): Promise<Outcome> {
    try {
      const earlier = await session.whileSignedIn(ask(clients))
      if (isInTheWay(earlier)) return earlier
      const obstacle = await session.whileSignedIn(findObstacle(cart))
      return report(obstacle ?? (await send()), session, failure)
    } catch (error) {
      const messages = messagesOf(error)
      await report({ outcome: 'failed', messages, error }, session, failure)
      // Nothing was sent, so that this is no failure of the order itself.
      return { outcome: 'failed', messages }
    }
  }
  const outcome = sendNext()
  const turn = { session, outcome }
  sending = turn
  try {
    return await outcome
  } finally {
    if (sending === turn) sending = undefined
  }
}
