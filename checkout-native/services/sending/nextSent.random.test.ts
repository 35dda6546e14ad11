/*
 * Lives through random shopping of one person, with a small service, bank and app in memory, and
 * checks the real rules for sent carts and the real search against it. Each action turns into
 * events that replace the app's record, while the service keeps its own orders and charges. Time
 * moves only when the run says so, and brings late orders and the bank's answers with it. A
 * contradiction between the two sides stops the run at that step, and doubled charges, messages or
 * removals are found at its end. The seed alone decides a run, so one that failed can be repeated.
 */
import { ServiceError } from '@qv/services/http/ServiceError'
import { Order } from '../order/Order'
import { lastArrival } from './arrival'
import { lookForCart } from './lookForCart'
import {
  findOpen,
  type Happened,
  idToSend,
  nextSent,
  nothingSent,
  type SentCarts,
  type SentEvent,
} from './nextSent'
import type { OrderClients } from './placing'

// A person orders, pays, is declined, waits and closes the app in any order, while the service loses
// answers. Whatever happens, each product is ordered once, and they learn each end once.

const second = 1000
const day = 86_400 * second
const notFound = () => Promise.reject(new ServiceError('notFound', 'There is no such order'))

/** The same numbers for the same run */
function makeDice(seed: number) {
  // Each number follows from the one before. Seed 1 gives the state 1103527590 and so about 0.514:
  // a chance of 0.5 fails, and a pick of two takes the second.
  let state = seed
  const next = () => {
    state = (state * 1_103_515_245 + 12_345) % 2_147_483_648
    return state / 2_147_483_648
  }
  // The number stays below 1, so the index stays within the list. Naming a value twice doubles its
  // share.
  const pick = <T>(...values: T[]): T => values[Math.floor(next() * values.length)] as T
  return { pick, chance: (share: number) => next() < share }
}

type Payment = 'PENDING' | 'PROCESSING' | 'SUCCESS' | 'DECLINED'
type Line = { sku: string; quantity: number; oneTime: boolean }
type PlacedOrder = {
  lines: Line[]
  orderId?: string
  isRejected?: boolean
  page?: string
  payment?: Payment
}
/**
 * One line that comes every month makes the whole cart monthly.
 */
const isMonthly = (lines: Line[]) => lines.some(({ oneTime }) => !oneTime)
/**
 * A payment in process counts without a number, just as the search takes it. A rejected order does
 * not stand, even if it has a page.
 */
const stands = (order?: PlacedOrder) =>
  Boolean(order && !order.isRejected && (order.orderId || order.payment === 'PROCESSING'))

async function live(seed: number) {
  const { pick, chance } = makeDice(seed)
  const log: string[] = []
  let now = 1_000_000
  // Numbers orders, products and external ids alike, so no name comes twice by accident.
  let count = 0

  // The service
  const orders = new Map<string, PlacedOrder>()
  // Requests that the app has given up on but that still reach the service later.
  let arriving: { at: number; id: string; card: string; lines: Line[] }[] = []
  /** The bank's word about a payment can take its time. */
  let banks: { at: number; order: PlacedOrder; payment: Payment }[] = []
  // Takes the products of an order each time it is paid. As each product gets its own name, a name
  // that is here twice was bought twice.
  const charged: string[] = []
  /** The service for orders may know nothing of monthly ones. */
  const knowsMonthly = chance(0.5)

  // The number given here makes the order stand, so that a further request under the same id is
  // answered as taken.
  function charge(id: string, order: PlacedOrder) {
    if (order.payment) order.payment = 'SUCCESS'
    order.isRejected = false
    order.orderId = `N${++count}`
    charged.push(...order.lines.map(({ sku }) => sku))
    log.push(`${now / second} charged ${id}`)
  }
  // An order that stands wins over any card. A wrong card leaves no order behind, while a rejected
  // one does, and a new try under that id replaces it.
  function receive(id: string, card: string, lines: Line[]): PlacedOrder | 'taken' | 'refused' {
    if (stands(orders.get(id))) return 'taken'
    if (card === 'wrong') return 'refused'
    const order: PlacedOrder =
      card === 'bank' ? { lines, page: `page ${id}`, payment: 'PENDING' } : { lines }
    if (card === 'rejected') order.isRejected = true
    orders.set(id, order)
    if (card === 'good') charge(id, order)
    return order
  }
  // The clock moves first, then what is due by then happens: late requests before the bank's
  // answers.
  function pass(time: number) {
    now += time
    for (const { id, card, lines } of arriving.filter(({ at }) => at <= now))
      receive(id, card, lines)
    arriving = arriving.filter(({ at }) => at > now)
    for (const { order, payment } of banks.filter(({ at }) => at <= now)) {
      if (payment === 'SUCCESS') {
        // Looks for this very object. If a new try has replaced the order under its id, no id is
        // found and nothing is charged.
        const [id = ''] = [...orders].find(([, each]) => each === order) ?? []
        if (!order.orderId && id) charge(id, order)
      } else {
        // A declined payment rejects the order, and one in process lets it stand without a number.
        order.payment = payment
        order.isRejected = payment === 'DECLINED'
      }
    }
    banks = banks.filter(({ at }) => at > now)
  }
  // Leaves out what comes only once, and orders that have no number yet, so a monthly order that
  // waits for its payment cannot be found here.
  const listMonthly = () =>
    [...orders.values()]
      .filter(({ orderId, lines }) => orderId && isMonthly(lines))
      .map(({ orderId = '', lines }) => ({
        order: { orderId, lineItems: lines.filter(({ oneTime }) => !oneTime) },
      }))
  const clients = {
    orderClient: {
      getOrderStatus(id: string) {
        const order = orders.get(id)
        // In about half of the runs a monthly order is unknown here even though it exists, so not
        // found must not be read as not ordered.
        if (!order || (isMonthly(order.lines) && !knowsMonthly)) return notFound()
        const { lines: lineItems, orderId, isRejected, page, payment } = order
        const status = isRejected ? 'REJECTED' : orderId ? 'OPEN' : 'PENDING'
        const redirectUrl = payment === 'PENDING' ? page : null
        return Promise.resolve({ order: { orderId, status, redirectUrl, lineItems } })
      },
      getPaymentStatus(id: string) {
        // An order that went through with a good card has no payment of this kind, and is not
        // found here either.
        const { payment: code, orderId: sapOrderId, lines: lineItems } = orders.get(id) ?? {}
        const order = sapOrderId && { orderId: sapOrderId, lineItems }
        return code ? Promise.resolve({ paymentStatus: { code, sapOrderId }, order }) : notFound()
      },
    },
    subscriptionClient: { getSubscriptions: async () => listMonthly() },
  } as unknown as OrderClients

  // The app
  let sent: SentCarts = nothingSent
  let pricedId: string | undefined
  const told: number[] = []
  let cart: Line[] = []
  // Each product is new, with a chance of 0.7 to come only once.
  const fill = () => void cart.push({ sku: `P${++count}`, quantity: 1, oneTime: chance(0.7) })
  const takenOut: string[] = []
  // Copies the lines, so that what is put into the cart later does not change what was sent.
  function cartNow() {
    if (!cart.length) fill()
    return { id: 'cart', version: 1, country: 'US', lines: [...cart] }
  }
  // Holds from an addition until the next cart is sent. In between, a message that the cart was
  // not placed would be wrong.
  let isAdded = false
  /** The ids of orders that the app knows to stand */
  const thanked = new Set<string>()
  const follow = (event: Happened) => {
    // Taken before the step, since the step may close it and the checks below need its id.
    const { open } = sent
    const step = nextSent(sent, { ...event, now } as SentEvent)
    sent = step.sent
    // "Not placed" is said of the last cart that went out, and holds.
    if (step.outcome === 'failed' && event.kind === 'found') {
      // A request with a good card that is still on its way will be charged, so calling it failed
      // now would invite a second order.
      const mayCome = arriving.some(each => each.id === open?.externalId && each.card === 'good')
      if (mayCome || isAdded) strays.push(`"not placed" for ${open?.externalId}`)
    }
    if (step.outcome === 'placed' && event.kind !== 'added' && open) {
      thanked.add(open.externalId)
      pricedId = undefined
    }
    return step.outcome
  }
  function hear() {
    // The push gives the new length, which is above 0, so the condition notes the message and goes
    // on to mark it as told. If the mark were lost, the id would be noted again.
    for (const { id, isTold } of sent.ends)
      if (!isTold && told.push(id)) follow({ kind: 'told', id })
  }
  /** Reading the cart takes out what was ordered. True if there was something. */
  function readCart(): boolean {
    const ordered = sent.ends.filter(end => end.cart)
    for (const { id, kind, orderId, cart: { lines = [] } = {} } of ordered) {
      // Lines without a quantity were not ordered, and stay in the cart.
      const skus = lines.filter(({ quantity }) => quantity).map(({ sku }) => String(sku))
      takenOut.push(...skus)
      cart = cart.filter(({ sku }) => !skus.includes(sku))
      const isOrdered = [...orders.values()].some(order =>
        skus.every(sku => order.lines.some(line => line.sku === sku)),
      )
      // What a payment under way is for, nobody says yet.
      if (kind === 'placed' && orderId && !isOrdered) strays.push(`${skus} taken out of the cart`)
      follow({ kind: 'taken out', id })
    }
    // Tells the caller to stop, so that a press does not send a cart that has just changed.
    return ordered.length > 0
  }
  async function settle(): Promise<string | undefined> {
    const began = findOpen(sent, now)
    if (!began) return undefined
    // Asks for a minute beyond the last moment at which the request may arrive, or beyond now if
    // that has passed.
    const until = Math.max(now, lastArrival(began.last)) + 60 * second
    while (now <= until) {
      // Read anew in each round, as both the events and the time that has passed can close it.
      const open = findOpen(sent, now)
      if (!open) return undefined
      // One question in ten gets no answer, and about half of those because the phone is offline.
      const finding = chance(0.1)
        ? { kind: 'silent' as const, isOffline: chance(0.5) }
        : (await lookForCart(clients, open)).finding
      const outcome = follow({ kind: 'found', finding })
      if (outcome) {
        log.push(`found ${finding.kind}: ${outcome}`)
        return outcome
      }
      // The app is closed while it waits.
      if (chance(0.1)) return 'unknown'
      pass(2 * second)
    }
    return 'unknown'
  }
  async function price() {
    const id = idToSend(sent, pricedId)
    // A new id is needed when an order already stands under the old one. Now and then a new one
    // comes without need, and the app has to cope with that too.
    const isNew = stands(orders.get(id ?? '')) || chance(0.1)
    pricedId = id && !isNew ? id : `ext-${++count}`
    if (sent.open && pricedId !== sent.open.externalId) {
      follow({ kind: 'priced', state: pick('taken', 'doubted') })
      await settle()
    }
  }
  async function press() {
    const earlier = await settle()
    // A failed or missing earlier order lets the press go on. The cart is read only if the other
    // two conditions let it through.
    if (earlier === 'placed' || earlier === 'unknown' || readCart()) return
    const cart = cartNow()
    const { lines } = cart
    const marks = {
      before: listMonthly().map(({ order }) => order.orderId),
      skus: lines.filter(({ oneTime }) => !oneTime).map(({ sku }) => sku),
    }
    const id = idToSend(sent, pricedId) ?? `ext-${++count}`
    // Recorded before the service gets anything, so that an app that closes right afterwards still
    // knows what to look for.
    follow({ kind: 'sent', externalId: id, cart, monthly: isMonthly(lines) ? marks : undefined })
    isAdded = false
    const at = now
    // Nothing may come of any other order by now, but of one that a whole day has told nothing about.
    for (const [other, order] of orders)
      if (other !== id && stands(order) && !thanked.has(other)) strays.push(other)
    // The present request is not on this list yet, so whatever is found here belongs to an earlier
    // cart that could still be charged.
    if (arriving.some(each => each.id !== id && !thanked.has(each.id))) strays.push('on its way')
    if (sent.open?.externalId !== id) throw new Error('Sent without a record')
    lastSent.set(id, now)
    const card = pick('good', 'wrong', 'bank', 'rejected')
    log.push(`${now / 1000} sent ${id} with ${card}`)
    // Of all requests about 0.4 lose their answer: 0.2 arrive later, 0.1 arrive at once in
    // silence, and 0.1 do not arrive.
    const isLost = chance(0.4)
    if (isLost && chance(0.5))
      arriving.push({ at: now + pick(5, 20, 55) * second, id, card, lines })
    else {
      const answer = chance(isLost ? 0.5 : 1) ? receive(id, card, lines) : undefined
      if (!isLost && answer) {
        if (answer === 'taken' || answer === 'refused')
          follow({
            kind: 'answered',
            at,
            answer: { kind: answer === 'taken' ? 'taken' : 'failed' },
          })
        else if (answer.isRejected) follow({ kind: 'answered', at, answer: { kind: 'failed' } })
        else if (answer.page)
          follow({ kind: 'answered', at, answer: { kind: 'toPay', redirectUrl: answer.page } })
        else {
          const order = new Order({ orderId: answer.orderId, lineItems: lines })
          follow({ kind: 'answered', at, answer: { kind: 'placed', order } })
        }
        // Taken says only that an order stands under this id, so the search has to find out which.
        if (answer === 'taken') await settle()
        return
      }
    }
    // The app is closed before it can note that there was no answer.
    if (chance(0.2)) return
    follow({ kind: 'answered', at, answer: { kind: 'unknown' } })
    await settle()
  }
  const lastSent = new Map<string, number>()
  const strays: string[] = []

  /** The cart goes to a recurring order. */
  async function add() {
    // An addition is held back by an open order just as a press is, or the same cart could be
    // bought both ways.
    const earlier = await settle()
    if (earlier === 'placed' || earlier === 'unknown' || readCart()) return
    follow({ kind: 'added', orderId: 'R1', cart: cartNow() })
    isAdded = true
    readCart()
  }

  function pay() {
    const open = sent.open
    const order = open && orders.get(open.externalId)
    if (!open?.toPay || order?.payment !== 'PENDING') return
    // One answer of the bank at a time, so an order is not both paid and declined.
    if (banks.some(bank => bank.order === order)) return
    const payment = pick<Payment>('SUCCESS', 'DECLINED', 'PROCESSING')
    banks.push({ at: now + pick(0, 4, 40) * second, order, payment })
    log.push(`paid ${open.externalId}: ${payment}`)
    // In the other half of the cases the person does not come back from the page, and the app must
    // learn of the payment by asking.
    if (chance(0.5)) follow({ kind: 'through' })
    pass(second)
  }

  for (let step = 0; step < 25; step += 1) {
    pass(second)
    // Two of the eight choices are a press, so about every fourth step tries to order.
    await pick(press, press, price, pay, settle, add, fill, () =>
      pass(pick(1, 30, 100, 3600) * second),
    )()
    // Some messages stay unheard for a while, so that ends pile up over several steps.
    if (chance(0.8)) hear()
    if (strays.length) throw new Error(`Run ${seed} went wrong with ${strays}:\n${log.join('\n')}`)
  }
  // Late requests take at most 55 seconds and the bank at most 40, so everything has arrived
  // before the last look.
  pass(2 * day)
  await settle()
  hear()
  return { charged, told, takenOut, log }
}

test('a cart is ordered once, and each end is told once, whatever happens', async () => {
  for (let seed = 1; seed <= 3000; seed += 1) {
    const { charged, told, takenOut, log } = await live(seed)
    // A set drops what is doubled, so a smaller size means that something was charged, told or
    // taken out twice.
    const isOnce = [charged, told, takenOut].every(
      list => new Set<unknown>(list).size === list.length,
    )
    if (!isOnce) throw new Error(`Run ${seed} has happened twice:\n${log.join('\n')}`)
  }
})
