/*
 * Prices, begins, lists, changes and ends recurring orders. Requests that price or place one share
 * read, which checks the body, prices the order and settles the delivery day and the scan cards.
 * Placing then builds a subscription with begin and hands it to placePricedOrder together with the
 * priced order. The other routes find existing subscriptions in the world's map, by their owner. A
 * change is worked out on new lines and takes hold only after its checks have passed.
 */
import { type Call, Refusal, type Service } from '../../router.ts'
import { findCart, type ScanCard } from '../../world/carts.ts'
import {
  isEditable,
  nextSubscriptionNumber,
  numberLines,
  type Subscription,
  type SubscriptionLine,
} from '../../world/checkout/Subscription.ts'
import { subscriptions } from '../../world/checkout/subscriptions.ts'
import { type ConfigurationMap, configurationMap } from '../../world/configuration.ts'
import { addDays, dayOf, today } from '../../world/days.ts'
import type { Person } from '../../world/people.ts'
import type { World } from '../../world/world.ts'
import { expectOwn } from '../access.ts'
import { eidOfHeader, expectEid } from '../eid.ts'
import { expectFields, expectHeaders } from '../expect.ts'
import { client, expectBuyer } from './buyer.ts'
import { refuseOrder } from './orderMessages.ts'
import { withoutNumbers } from './orderPayment.ts'
import { readLines } from './orderRequest.ts'
import { placePricedOrder, wirePlacing } from './placePricedOrder.ts'
import {
  checkLines,
  expectOpen,
  type PricedOrder,
  priceOrder,
  wireSimulation,
} from './priceOrder.ts'
import { wireSchedule, wireSubscription } from './subscriptionRecords.ts'

const path = '/site/shop-service/api/v2/zrm'

type Wire = Record<string, unknown>

/** The day that was wanted, if the market sends anything then; without one, the next usual day */
function readDeliveryDate(wanted: string, map: ConfigurationMap): string | undefined {
  // Days are texts such as 2024-05-09, so what follows the eighth character is the day of the
  // month, here 9.
  const dayOfMonth = (day: string) => Number(day.slice(8))
  // The closed days are compared as text without leading zeros: "29,30,31" closes the last days of
  // a month, and the ninth would have to be written "9".
  const closed = String(map.zrmDisabledDates ?? '').split(',')
  // With a blackout of 2 on 2024-05-15 the first open day is 2024-05-17. Comparing the texts works
  // because the year comes first and all parts have a fixed width.
  const first = addDays(today(), Number(map.zrmBlackoutPeriod ?? 0))
  const isOpen = (day: string) => day >= first && !closed.includes(String(dayOfMonth(day)))
  if (!wanted) {
    // Seventy days reach past two months, so a usual day that falls into the blackout is found
    // again a month later. If the usual day is closed or not configured, nothing is found and the
    // result is undefined.
    const next = Array.from({ length: 70 }, (_, index) => addDays(today(), index))
    return next.find(day => isOpen(day) && dayOfMonth(day) === map.defaultZRMShipDate)
  }
  // The pattern alone would let 2024-02-31 through; a day that does not exist fails to come back
  // as the same text.
  if (!/^\d{4}-\d\d-\d\d$/.test(wanted) || dayOf(new Date(`${wanted}T12:00`)) !== wanted)
    throw new Refusal(400, { error: `"${wanted}" is not a day such as 2024-05-15` })
  // Undefined stands for a real day on which nothing is sent, which read answers with shipDayGone;
  // a text that is no day has already thrown.
  return isOpen(wanted) ? wanted : undefined
}

/**
 * Undefined means that the request did not speak of scan cards, and read then turns to the cart.
 * An empty list is an answer of its own and keeps the cart's cards out.
 */
function readScanCards(cards: unknown): ScanCard[] | undefined {
  if (cards === undefined) return undefined
  const { Scan } = expectFields({ Scan: cards }, { Scan: 'list' })
  return Scan.map(card => {
    const { ScanNumber, Label, Active, Action } = expectFields(card, {
      ScanNumber: 'text',
      Label: 'text',
      Active: 'text',
      Action: 'text',
    })
    if (Active !== 'true' || Action !== 'ADD')
      throw new Refusal(400, { error: 'A scan card is active, and its action is ADD' })
    return { scanNumber: ScanNumber, label: Label }
  })
}

/** Orders that come every month: people's own, new ones, and what is added to them. */
export const subscriptionService: Service = ({ world }) => {
  /** What both kinds of recurring orders share, whether they are priced or placed */
  const read = async (call: Call, action: 'SIMULATE' | 'CREATE') => {
    if (call.query.get('signup') !== 'false')
      throw new Refusal(400, { error: 'signup must be false here' })
    const body = await call.json()
    const zrm = expectFields(expectFields(body, { zrm: 'record' }).zrm, {
      SalesOrder: 'record',
      DeliveryDate: 'text',
      OrderFrequency: 'number',
    })
    // Pricing comes before the day, because the country whose calendar applies is taken from its
    // result.
    const priced = priceOrder(world, call, zrm.SalesOrder, { action, kind: 'monthly' })
    const { country } = priced.view
    // Without a configuration there is no blackout and no closed day, but no usual day either, so
    // an empty DeliveryDate is then refused.
    const map = configurationMap(world, 'Checkout', country, call.origin) ?? {}
    const deliveryDate = readDeliveryDate(zrm.DeliveryDate, map)
    if (!deliveryDate) return priced.refuse({ code: 'shipDayGone' })
    const owner = priced.person.accountNumber
    const scanCards =
      readScanCards((zrm as Wire).Scan) ??
      // An order without scan cards of its own takes those of the cart.
      findCart(world, { keeper: 'maker', country, owner })?.scanCards ??
      []
    return { body, priced, deliveryDate, frequency: zrm.OrderFrequency, scanCards }
  }
  type Request = Awaited<ReturnType<typeof read>>

  // Only builds the subscription and does not put it into the map, since an order may still have
  // to be paid for before anything begins. If the first order is sent now, it counts as one
  // already placed, and the lines wanted once are left out.
  const begin = (request: Request, isSentNow: boolean): Subscription => {
    const { priced, deliveryDate, frequency, scanCards } = request
    // Item is taken off because the lines are stored apart, where they can be changed. The
    // payments are replaced as well, by ones without their numbers.
    const { Item, ...order } = priced.request.wire
    return {
      id: nextSubscriptionNumber(world),
      owner: priced.person.accountNumber,
      country: priced.view.country,
      externalId: String(priced.request.externalId),
      order: {
        ...order,
        Payment: priced.request.payments.map(payment => withoutNumbers(world, payment)),
      },
      lines: numberLines(linesOf(priced, isSentNow)),
      createdOn: today(),
      nextDelivery: deliveryDate,
      lastPlaced: isSentNow ? today() : null,
      orders: isSentNow ? 1 : 0,
      frequency,
      scanCards,
    }
  }

  /** Whoever asks, and for which market: every request has another name for that. */
  const expectReader = (call: Call, countryKey: string) => {
    const { person, country, language } = expectBuyer(world, call)
    // The key is countryGroup, countries or countryCode, depending on the route. Its value must
    // agree with the country that expectBuyer found.
    if (call.query.get(countryKey) !== country)
      throw new Refusal(400, { error: `${countryKey} must be the country of the locale` })
    return { person, view: { world, origin: call.origin, country, language } }
  }

  // Filters by market as well as by owner, so the list and the count cover the same subscriptions.
  const ownedBy = (person: Person, country: string) =>
    [...subscriptions(world).values()].filter(
      each => each.owner === person.accountNumber && each.country === country,
    )

  return {
    // The id in this address and in that of the list is an account number, while the routes with a
    // bare id take the number of a subscription.
    [`GET ${path}/status/:id`](call) {
      const { person, view } = expectReader(call, 'countryGroup')
      expectOwn(person.accountNumber, call.params.id)
      const count = ownedBy(person, view.country).length
      return {
        json: {
          ZRMMemberStatusResponse: { MemberID: person.accountNumber, ActiveZRMCount: count },
        },
      }
    },

    [`GET ${path}/list/:id`](call) {
      const { person, view } = expectReader(call, 'countries')
      expectOwn(person.accountNumber, call.params.id)
      const list = ownedBy(person, view.country).map(each => wireSubscription(each, person, view))
      // Whoever has none gets no list at all.
      return { json: { ZRMListResponse: list.length > 0 ? { ZRM: list } : {} } }
    },

    [`GET ${path}/:id`](call) {
      const { person, view } = expectReader(call, 'countryCode')
      const subscription = expectSubscription(world, person, call.params.id)
      return { json: { ZRMResponse: { ZRMDetail: wireSubscription(subscription, person, view) } } }
    },

    // Only prices: no subscription is built, and the answer repeats the chosen day, which shows
    // the client what an empty DeliveryDate has become.
    async [`PUT ${path}`](call) {
      const { priced, deliveryDate, frequency } = await read(call, 'SIMULATE')
      const { order, choices, messages } = wireSimulation(world, priced)
      const ZRMDetail = { ...order, NextDeliveryDate: deliveryDate, OrderFrequency: frequency }
      return { json: { ZrmResponse: { ZRMDetail, ...choices }, status: 200, messages } }
    },

    async [`POST ${path}`](call) {
      const request = await read(call, 'CREATE')
      const subscription = begin(request, false)
      // No total is asked of the client here, so there is none to pass on. The route that sends at
      // once does pass one, and a total that differs from the price is refused there.
      const options = { total: undefined, isSentNow: false, subscription }
      const placed = placePricedOrder(world, request.priced, options)
      const ZRMDetail = { ...wirePlacing(placed, call.origin), ...wireSchedule(subscription) }
      return { json: { ZrmResponse: { ZRMDetail }, status: 200, messages: [] } }
    },

    // Runs through the same read, so the delivery day must be valid here too, although the first
    // order does not wait for it. The choices go into the order itself and not beside it.
    async 'PUT /cloud/order/v1/shipImmediate'(call) {
      const { priced } = await read(call, 'SIMULATE')
      const { order, choices, messages } = wireSimulation(world, priced)
      return { json: { SalesOrderResponse: { ...order, ...choices }, status: 200, messages } }
    },

    async [`POST ${path}/shipImmediate`](call) {
      const request = await read(call, 'CREATE')
      // The totals stand at the top of the body, beside zrm, so they are read from the body that
      // read hands back.
      const { OrderTotals } = expectFields(request.body, { OrderTotals: 'record' })
      const { GrandTotal } = expectFields(OrderTotals, { GrandTotal: 'number' })
      const placed = placePricedOrder(world, request.priced, {
        total: GrandTotal,
        subscription: begin(request, true),
      })
      const salesOrderResponse = wirePlacing(placed, call.origin)
      return {
        json: { ZrmShipImmediateResponse: { salesOrderResponse }, status: 200, messages: [] },
      }
    },

    async [`PUT ${path}/:id`](call) {
      const { person, view } = expectReader(call, 'countryCode')
      const { country, language } = view
      // Ownership is settled before the body is read, so someone else's number gives 404 whatever
      // was sent with it.
      const subscription = expectSubscription(world, person, call.params.id)
      const body = expectFields(await call.json(), { zrm: 'record', doc_number: 'text' })
      if (body.doc_number !== subscription.id)
        throw new Refusal(400, { error: 'doc_number is the number of another subscription' })
      const { SalesOrder } = expectFields(body.zrm, { SalesOrder: 'record', timestamp: 'number' })
      const order = expectFields(SalesOrder, {
        OrderAction: 'text',
        CountryCode: 'text',
        SoldToMemberID: 'text',
        Item: 'list',
      })
      expectOwn(person.accountNumber, order.SoldToMemberID)
      if (order.OrderAction !== 'MANAGE' || order.CountryCode !== country)
        throw new Refusal(400, { error: `The action must be MANAGE, the country ${country}` })
      expectOpen(world, country, language)
      if (!isEditable(subscription))
        refuseOrder({ code: 'subscriptionClosed' }, { language, status: 409 })

      const lines = changeLines(subscription.lines, order.Item)
      if (!lines) return refuseOrder({ code: 'subscriptionChanged' }, { language, status: 409 })
      const problem = checkLines(world, { country, lines })
      if (problem) refuseOrder(problem, { language })
      // Replaces the lines of the stored object itself, so nothing has to be written back to the
      // map. It comes after both checks, and a refused change therefore leaves the subscription as
      // it was.
      subscription.lines = lines
      return { json: { ZrmResponse: { ZRMDetail: wireSubscription(subscription, person, view) } } }
    },

    [`DELETE ${path}/:id`](call) {
      expectHeaders(call, client)
      const person = expectEid(world, eidOfHeader(call))
      // The lookup throws for a number that is unknown or belongs to someone else, before anything
      // is deleted.
      subscriptions(world).delete(expectSubscription(world, person, call.params.id).id)
      return { json: {} }
    },
  }
}

/** What comes again. Lines for one order alone are over once that has gone out. */
const linesOf = ({ request }: PricedOrder, isSentNow: boolean) =>
  request.lines
    .filter(({ oneTime }) => !(oneTime && isSentNow))
    .map(({ sku, quantity, oneTime, custom }) => ({ sku, quantity, oneTime, custom }))

/**
 * The lines after a change, or nothing where it does not fit them: an "UPDATE" names a line by its
 * number and says how many there shall be in all, and only what is not there yet can be added.
 */
function changeLines(lines: SubscriptionLine[], items: unknown[]): SubscriptionLine[] | undefined {
  // Each action works on the result of those before it, so adding the same product twice in one
  // request is refused. The array that was given is never altered.
  let changed = lines
  for (const { sku, quantity, oneTime, custom, wire } of readLines(items)) {
    // A product can stand in two lines, one that recurs and one for a single order, so both the
    // sku and oneTime decide which is meant.
    const known = changed.find(line => line.sku === sku && line.oneTime === oneTime)
    if (wire.Action === 'UPDATE') {
      // The number must fit the line found by its product. Parts of a set carry the number of
      // their set as ParentID and so cannot be changed by themselves.
      if (!known || wire.LineID !== known.lineId || wire.ParentID !== 0) return undefined
      changed = changed.map(line => (line === known ? { ...line, quantity } : line))
    } else if (wire.Action === 'ADD') {
      if (known) return undefined
      // New lines are numbered on from the highest number, so the existing ones keep theirs and
      // clients can go on naming them.
      const last = Math.max(...changed.map(({ lineId }) => lineId))
      changed = [...changed, ...numberLines([{ sku, quantity, oneTime, custom }], last)]
    } else throw new Refusal(400, { error: `There is no action "${wire.Action}"` })
  }
  return changed
}

function expectSubscription(world: World, person: Person, id: string | undefined): Subscription {
  const subscription = subscriptions(world).get(id ?? '')
  // A missing subscription has an undefined owner, which equals no account number, so one check
  // covers both unknown numbers and those of others.
  if (subscription?.owner !== person.accountNumber)
    throw new Refusal(404, { error: `The account has no subscription "${id}"` })
  return subscription
}
