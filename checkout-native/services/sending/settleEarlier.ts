import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession, type Session } from '@qv/services/signIn/session'
import { keptByAccount } from '../client/keptByAccount'
import { messagesOf, type OrderClient } from '../order/OrderClient'
import type { SubscriptionClient } from '../subscription/SubscriptionClient'
import { hasOpen } from './hasOpen'
import { type Added, settleAddition } from './settleAddition'
import { type Placing, settleOrder, toUnknown, type Unknown } from './settleOrder'
import { settleSubscription } from './settleSubscription'

export type OrderClients = { orderClient: OrderClient; subscriptionClient: SubscriptionClient }

/** `isEarlier`: it is the answer to a former try, with choices of its own. */
export type Placed = Extract<Placing, { outcome: 'placed' }> & { isEarlier?: boolean }

/** What has come of a cart that was sent, on whatever way; undefined if there is none to ask for */
export type Outcome = Placing | Placed | Added | undefined

/** Whether the same products may have been ordered already, so that no cart is sent. */
export const isInTheWay = (outcome: Outcome): outcome is Placed | Added | Unknown =>
  ['placed', 'added', 'unknown'].includes(outcome?.outcome ?? '')

const getAccountNumber = () => String(useAuthStore.getState().user?.user_profile?.sapId)

async function findEarlier(clients: OrderClients): Promise<Outcome> {
  const { orderClient, subscriptionClient } = clients
  const questions = [
    () => settleSubscription(subscriptionClient),
    () => settleOrder(orderClient),
    () => settleAddition(subscriptionClient),
  ]
  let last: Outcome
  try {
    for (const ask of questions) {
      const found = await ask()
      if (found?.outcome === 'placed') return { ...found, isEarlier: true }
      if (isInTheWay(found)) return found
      last = found ?? last
    }
    return last
  } catch (error) {
    // Without a connection the person's tokens may not be had, and so nobody can ask.
    if (await hasOpen(getAccountNumber(), subscriptionClient.country)) return toUnknown(error)
    throw error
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
  const accountNumber = getAccountNumber()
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

/**
 * Sends a cart, unless the last one may have ordered the same products: then what has come of that is
 * the answer. Undefined while another is being sent. It never rejects; `failure` is what the log says then.
 */
export async function sendAfterEarlier(
  clients: OrderClients,
  send: () => Promise<Outcome>,
  failure: string,
): Promise<Outcome> {
  if (ofNow(sending)) return undefined
  const session = currentSession()
  async function sendNext(): Promise<Outcome> {
    try {
      const earlier = await session.whileSignedIn(ask(clients))
      return isInTheWay(earlier) ? earlier : report(await send(), session, failure)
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
