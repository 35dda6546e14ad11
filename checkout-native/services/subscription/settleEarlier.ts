import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession, type Session } from '@qv/services/signIn/session'
import type { OrderClient } from '../order/OrderClient'
import { type Placing, settleOrder } from '../order/settleOrder'
import { hasOpen } from './hasOpen'
import type { SubscriptionClient } from './SubscriptionClient'
import { type Added, settleAddition } from './settleAddition'
import { settleSubscription } from './settleSubscription'

export type OrderClients = { orderClient: OrderClient; subscriptionClient: SubscriptionClient }

/** `isEarlier`: it is the answer to a former try, with choices of its own. */
export type Placed = Extract<Placing, { outcome: 'placed' }> & { isEarlier?: boolean }

/** What has come of a cart that was sent, on whatever way; undefined if there is none to ask for */
export type Outcome = Placing | Placed | Added | undefined

/** Whether the same products may have been ordered already, so that no cart is sent. */
export const isInTheWay = (outcome: Outcome): outcome is Placed | Added | { outcome: 'unknown' } =>
  ['placed', 'added', 'unknown'].includes(outcome?.outcome ?? '')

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
    const accountNumber = String(useAuthStore.getState().user?.user_profile?.sapId)
    if (await hasOpen(accountNumber, subscriptionClient.country)) return { outcome: 'unknown' }
    throw error
  }
}

/** A cart that is being sent, or looked for, in the time of one person */
type Turn = { session: Session; outcome: Promise<Outcome> }
let sending: Turn | undefined
let asking: Turn | undefined

const ofNow = (turn: Turn | undefined) => (turn?.session.isCurrent() ? turn : undefined)

function ask(clients: OrderClients): Promise<Outcome> {
  const turn = ofNow(asking) ?? { session: currentSession(), outcome: findEarlier(clients) }
  asking = turn
  const end = () => {
    if (asking === turn) asking = undefined
  }
  turn.outcome.then(end, end)
  return turn.outcome
}

/**
 * What has come of that which this person has sent last, or is sending now. Whoever asks meanwhile gets
 * the same answer, so that nobody is thanked twice.
 */
export const settleEarlier = (clients: OrderClients): Promise<Outcome> =>
  ofNow(sending)?.outcome ?? ask(clients)

/**
 * Sends a cart, unless the last one may have ordered the same products: then what has come of that is
 * the answer. Undefined while another is being sent.
 */
export async function sendAfterEarlier<Sent extends Outcome>(
  clients: OrderClients,
  send: () => Promise<Sent>,
): Promise<Sent | Placed | Added | { outcome: 'unknown' } | undefined> {
  if (ofNow(sending)) return undefined
  const session = currentSession()
  async function sendNext() {
    const earlier = await session.whileSignedIn(ask(clients))
    return isInTheWay(earlier) ? earlier : send()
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
