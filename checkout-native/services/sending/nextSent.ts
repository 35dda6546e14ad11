import type { OrderLineItem, OrderRecord, OrderTotals } from '../order/orderFields'
import type { Schedule } from '../subscription/schedule'
import { canArriveUntil, endOfWait, isDayAgo, lastArrival, longestWork } from './arrival'
import { findCartOf, type OrderedCart, onlyOrdered } from './orderedCart'

/** How a monthly order is known whose number did not come back */
export type MonthlyMarks = {
  /** The numbers of those that the person had before */
  before: string[]
  /** What is to come every month */
  skus: string[]
  /** What was ordered; the list no longer has what comes only once. Earlier versions did not keep it. */
  lines?: OrderLineItem[]
  /** What it costs now; the list has the sums of the next order. */
  totals?: OrderTotals | null
  /** When it comes. As long as its payment is under way, its service does not tell. */
  schedule?: Schedule
}

/**
 * How the last try to order a cart stands:
 * - open: nobody knows yet what has come of it
 * - taken: the service says that it has an order under this id, and nobody has found it yet
 * - doubted: the service prices the cart under another id, as if it had an order under this one
 * - over: there is no such order, or it waits for its payment
 */
type TryState = 'open' | 'taken' | 'doubted' | 'over'

type Try = {
  /** When it was sent, in milliseconds since 1970 */
  at: number
  /** Until then it can still arrive, once its request has ended. */
  until?: number
  state: TryState
  /** Missing once its products have left the cart in another way */
  cart?: OrderedCart
  monthly?: MonthlyMarks
  /** Another went out before it under the same id, and the service may still tell of that one. */
  isRepeated?: boolean
  /** The service has told of it once, so that it did arrive. */
  isThere?: boolean
  /** The person knows that it came to nothing, so that they hear only of an order that stands. */
  isTold?: boolean
}

/** An order that waits for its payment on a page outside of the app */
type ToPay = {
  redirectUrl: string
  /** Its service may not know the payment before that. */
  until: number
  cart?: OrderedCart
  schedule?: Schedule
  /** The person is through with that page, so that the payment may be under way. */
  hasPaid?: boolean
  /** The cart goes out again, so that this is told only if it was paid after all. */
  isFormer?: boolean
}

/** A cart that has gone out, and of which no order has come that is known */
export type OpenCart = {
  /**
   * The cart keeps this id for as long, whatever is in it: by that the service keeps a second order
   * out. Empty for a monthly order that was priced without one.
   */
  externalId: string
  /** When it first went out */
  since: number
  last: Try
  toPay?: ToPay
}

/** Products that were ordered or have come into a recurring order */
export type SentEnd = {
  /** Of its own, among those that the app knows */
  id: number
  kind: 'placed' | 'added'
  /** Missing as long as a payment is on its way */
  orderId?: string
  /** Its number is that of a recurring order. */
  isMonthly?: boolean
  /** When that comes, if it is known */
  schedule?: Schedule
  /** What of it still lies in the account's cart, and could be ordered again */
  cart?: OrderedCart
  /** Its person has read the thanks. */
  isTold?: boolean
}

/** All that the app has to remember of what an account has sent in one country */
export type SentCarts = {
  open?: OpenCart
  /** Something has gone out under it, so that it is not for the next cart. */
  usedId?: string
  /** Until each is told, and out of the cart */
  ends: SentEnd[]
}

/** What a service tells of a cart that has gone out */
export type Finding =
  /** It is ordered, or its payment is under way. */
  | { kind: 'stands'; order: OrderRecord }
  | { kind: 'toPay'; redirectUrl?: string | null }
  | { kind: 'rejected' }
  /** There is no such order, or not yet. */
  | { kind: 'absent' }
  /** There is one that has neither a number yet nor a page to pay on. */
  | { kind: 'atWork' }
  /** It did not say, however often it was asked. */
  | { kind: 'silent'; isOffline?: boolean }

/** "unknown" if there was none that says anything */
export type Answer =
  | { kind: 'placed'; order: OrderRecord }
  | { kind: 'toPay'; redirectUrl: string }
  | { kind: 'failed' | 'unknown' | 'taken' }

export type SentEvent = { now: number } & (
  | { kind: 'sent'; externalId: string; cart: OrderedCart; monthly?: MonthlyMarks }
  /** What came back for the try that went out at that time */
  | { kind: 'answered'; at: number; answer: Answer }
  | { kind: 'found'; finding: Finding }
  /** A price says, or has it seem, that there is an order under the id of this cart. */
  | { kind: 'priced'; state: 'taken' | 'doubted' }
  /** The person is through with the payment page. */
  | { kind: 'through' }
  /** They order anew in place of paying, or have emptied the cart. */
  | { kind: 'left unpaid' }
  /** The cart has come into a recurring order. */
  | { kind: 'added'; orderId: string; cart: OrderedCart }
  /** A cart is to be emptied, whatever has come of it. */
  | { kind: 'given up'; cart: OrderedCart }
  | { kind: 'told'; id: number }
  /** The products of an order are no longer in the cart. */
  | { kind: 'taken out'; id: number }
)

/** An event without its time, which is now */
export type Happened = SentEvent extends infer Event
  ? Event extends SentEvent
    ? Omit<Event, 'now'>
    : never
  : never

/** What has come of a cart. "none": there is nothing to tell. */
export type SentOutcome = 'placed' | 'toPay' | 'failed' | 'unknown' | 'none'

/** Without an outcome it has to be asked again. */
export type SentStep = { sent: SentCarts; outcome?: SentOutcome }

export const nothingSent: SentCarts = { ends: [] }

/** A day after it went out, nothing is kept back for it any more. */
const isOver = ({ since, last }: OpenCart, now: number) =>
  isDayAgo(last.state === 'taken' ? since : last.at, now)

/** What there is to ask for. Whatever went out is asked for once more after a day. */
export const findOpen = ({ open }: SentCarts, now: number): OpenCart | undefined =>
  open && (open.last.state !== 'over' || open.toPay || isOver(open, now)) ? open : undefined

/**
 * When the order comes that was found; undefined if it can be one of two, with choices of their own, or
 * comes only once.
 */
export function findSchedule({ last, toPay }: OpenCart): Schedule | undefined {
  if (toPay && last.state === 'over') return toPay.schedule
  return toPay && last.isRepeated ? undefined : last.monthly?.schedule
}

/** The id under which the cart goes out next; undefined if that which came with its price was used. */
export const idToSend = ({ open, usedId }: SentCarts, priced?: string | null): string | undefined =>
  open?.externalId || (priced && priced !== usedId ? priced : undefined)

const end = (sent: SentCarts, ended: SentEnd): SentCarts => ({
  ...sent,
  ends: [...sent.ends, ended],
})

/** The id is not used again, since an order may have come of it. */
const close = ({ open, usedId, ...sent }: SentCarts): SentCarts => ({
  ...sent,
  usedId: open?.externalId || usedId,
})

const keep = (sent: SentCarts, open: OpenCart): SentCarts => ({ ...sent, open })

/** The last try is no longer looked for. */
const drop = (open: OpenCart, toPay: ToPay | undefined): OpenCart => ({
  ...open,
  last: { ...open.last, state: 'over' },
  toPay,
})

function place(sent: SentCarts, open: OpenCart, order: OrderRecord): SentStep {
  const { last, toPay } = open
  const carts = last.state === 'over' && toPay ? [toPay.cart, last.cart] : [last.cart, toPay?.cart]
  const sentCart = findCartOf(order, carts)
  const cart = sentCart && onlyOrdered(sentCart, order)
  const isMonthly = cart?.lines?.some(({ oneTime, quantity }) => oneTime === false && quantity > 0)
  const placed = {
    id: last.at,
    kind: 'placed',
    orderId: order.orderId ?? undefined,
    isMonthly: isMonthly || undefined,
    schedule: isMonthly ? findSchedule(open) : undefined,
    cart,
  } as const
  return { sent: close(end(sent, placed)), outcome: 'placed' }
}

/** What a payment that was left or is under way comes to */
function afterPayment(sent: SentCarts, open: OpenCart, finding: Finding, now: number): SentStep {
  const { toPay } = open
  const tell = (outcome: SentOutcome): SentOutcome => (toPay?.isFormer ? 'none' : outcome)
  const without = keep(sent, drop(open, undefined))
  switch (finding.kind) {
    case 'toPay':
      if (toPay?.hasPaid) return place(sent, open, {})
      return isOver(open, now)
        ? { sent: close(sent), outcome: 'none' }
        : { sent, outcome: tell('toPay') }
    case 'rejected':
      return { sent: without, outcome: tell('failed') }
    default:
      // The order may still be on its way, so that its payment is not known yet.
      return toPay && now <= endOfWait(toPay.until, now)
        ? { sent, outcome: tell('unknown') }
        : { sent: without, outcome: tell('failed') }
  }
}

function afterFinding(sent: SentCarts, open: OpenCart, finding: Finding, now: number): SentStep {
  const { last, toPay } = open
  if (finding.kind === 'stands') return place(sent, open, finding.order)
  if (finding.kind === 'silent')
    // A question that reached nobody does not count.
    return isOver(open, now) && !finding.isOffline
      ? { sent: close(sent), outcome: 'none' }
      : { sent }
  if (last.state === 'over') {
    if (toPay) return afterPayment(sent, open, finding, now)
    return { sent: close(sent), outcome: 'none' }
  }

  const isLate = now >= lastArrival(last, now)
  const isClaimed = last.state !== 'open'
  const unknown: SentStep = { sent, ...(isLate && { outcome: 'unknown' }) }
  if (isOver(open, now)) {
    // Whoever had to wait all the time for an order that the service says to have can order again.
    const isKnown = !isClaimed && finding.kind !== 'atWork'
    return { sent: close(sent), outcome: isKnown ? 'failed' : 'none' }
  }
  switch (finding.kind) {
    case 'rejected':
      if ((last.isRepeated || isClaimed) && !isLate) return { sent }
      // The service takes nothing more under this id, though no order stands.
      if (isClaimed) return { sent: close(sent), outcome: last.isTold ? 'none' : 'failed' }
      return { sent: keep(sent, drop(open, undefined)), outcome: 'failed' }
    case 'toPay': {
      const redirectUrl = finding.redirectUrl || toPay?.redirectUrl
      if (!redirectUrl || (redirectUrl === toPay?.redirectUrl && !isLate)) return unknown
      // It is the one that the person has left before.
      if (toPay && last.isTold)
        return {
          sent: keep(sent, drop(open, toPay)),
          outcome: toPay.isFormer ? 'none' : 'toPay',
        }
      const { cart, monthly } = last
      // Nobody is asked to pay for what has left the cart in another way.
      const isFormer = !cart
      const schedule = monthly?.schedule
      const waiting = { redirectUrl, cart, schedule, until: canArriveUntil(now), isFormer }
      return { sent: keep(sent, drop(open, waiting)), outcome: isFormer ? 'none' : 'toPay' }
    }
    case 'absent':
      if (last.state === 'taken' || last.isThere || !isLate) return unknown
      if (last.state === 'doubted') return { sent: close(sent), outcome: 'none' }
      return { sent: keep(sent, drop(open, toPay)), outcome: 'failed' }
    default:
      // It is waited for a little longer.
      if (now > lastArrival(last, now) + longestWork) return unknown
      return last.isThere
        ? { sent }
        : { sent: keep(sent, { ...open, last: { ...last, isThere: true } }) }
  }
}

function afterAnswer(
  sent: SentCarts,
  open: OpenCart,
  { now, at, answer }: Extract<SentEvent, { kind: 'answered' }>,
): SentStep {
  if (answer.kind === 'placed') return place(sent, open, answer.order)
  const { last } = open
  // The cart has gone out again since.
  if (last.at !== at) return { sent }
  const until = canArriveUntil(now)
  if (answer.kind === 'failed')
    return { sent: keep(sent, drop(open, open.toPay)), outcome: 'failed' }
  // Without an id, nobody could ask how the payment stands, so that the order itself is looked for.
  if (answer.kind === 'toPay' && open.externalId) {
    const { cart, monthly } = last
    const toPay = { redirectUrl: answer.redirectUrl, cart, schedule: monthly?.schedule, until }
    return { sent: keep(sent, drop(open, toPay)), outcome: 'toPay' }
  }
  const state = answer.kind === 'taken' ? 'taken' : 'open'
  return { sent: keep(sent, { ...open, last: { ...last, until, state } }) }
}

/**
 * What follows for a cart that goes out, from what the person does, what services answer, and the time
 * that has passed. A restart changes nothing: all this lies on the phone.
 */
export function nextSent(sent: SentCarts, event: SentEvent): SentStep {
  const { open } = sent
  const { now } = event
  switch (event.kind) {
    case 'sent': {
      const { externalId, cart, monthly } = event
      const isRepeated = open !== undefined
      const toPay = open?.toPay && { ...open.toPay, isFormer: true }
      const last: Try = { at: now, state: 'open', cart, monthly, isRepeated }
      return { sent: keep(sent, { externalId, since: open?.since ?? now, last, toPay }) }
    }
    case 'answered':
      return open ? afterAnswer(sent, open, event) : { sent }
    case 'found':
      return open ? afterFinding(sent, open, event.finding, now) : { sent, outcome: 'none' }
    case 'priced': {
      // What is looked for anyway stays as it is.
      if (open?.last.state !== 'over') return { sent }
      // Its answer came, so that there is nothing to wait for.
      const last = { ...open.last, until: now, state: event.state, isTold: true }
      return { sent: keep(sent, { ...open, last }) }
    }
    case 'through': {
      if (!open?.toPay) return { sent }
      const toPay = { ...open.toPay, hasPaid: true, until: canArriveUntil(now) }
      return { sent: keep(sent, { ...open, toPay }) }
    }
    case 'left unpaid': {
      // Whoever has paid is told if nothing has come of it.
      if (!open?.toPay || open.toPay.hasPaid) return { sent }
      return { sent: keep(sent, { ...open, toPay: { ...open.toPay, isFormer: true } }) }
    }
    case 'added': {
      const { orderId, cart } = event
      const added = end(sent, { id: now, kind: 'added', orderId, cart })
      if (!open) return { sent: added, outcome: 'placed' }
      // Its products leave the cart once, even if the former order is paid after all.
      const { last, toPay } = open
      const former = toPay && { ...toPay, cart: undefined, isFormer: true }
      const gone = { ...open, last: { ...last, cart: undefined }, toPay: former }
      return { sent: keep(added, gone), outcome: 'placed' }
    }
    case 'given up':
      return { sent: end(sent, { id: now, kind: 'placed', cart: event.cart, isTold: true }) }
    case 'told':
    case 'taken out': {
      const change = event.kind === 'told' ? { isTold: true } : { cart: undefined }
      const ends = sent.ends
        .map(ended => (ended.id === event.id ? { ...ended, ...change } : ended))
        .filter(({ isTold, cart }) => !isTold || cart)
      return { sent: { ...sent, ends } }
    }
  }
}
