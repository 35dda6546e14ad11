/*
 * Works out the prices, points and totals of one record under the running sales events. findSales
 * reads the record's pricingJson and picks one event for customers and one for members;
 * priceWithSales lays their entries over copies of the record's values, then multiplies the result
 * by the quantity. The events must come in rising order of precedence, because the last one with a
 * price wins. The record itself is not changed.
 */
import { isRecord } from '@qv/services/isRecord'
import type { SalesEventEntry } from './activeSalesEvents'
import type { PricedRecord } from './PricedProduct'
import type { Amount, PointGroups, Points, Price, Promotion } from './ProductPricing'
import { fromJsonString, rounded } from './values'

/**
 * SB is in capitals in the sales data, but goes into the points as sb.
 */
type SaleEntry = { price?: Amount; cv?: Amount; pv?: Amount; SB?: Amount }

export type SalesEventPricing = {
  price: Price
  points: PointGroups
  promotions: Promotion[]
  /** For the whole quantity, as texts with two decimals */
  totalPrice: Price
  totalPoints: PointGroups
}

/**
 * Looks at own properties only, so an event named like an inherited one, such as "constructor",
 * finds nothing.
 */
function entryOf(group: unknown, name: string): SaleEntry | undefined {
  const entry = isRecord(group) && Object.hasOwn(group, name) ? group[name] : undefined
  return isRecord(entry) ? entry : undefined
}

/**
 * The last event that has a price for customers, and the last that has one for members, as in lists
 * of products: one for customers alone does not hide another's from members.
 */
function findSales(pricingJson: unknown, events: SalesEventEntry[]) {
  const prices = fromJsonString(pricingJson)
  const find = (group: unknown) => {
    // A missing price gives NaN and a zero gives 0. Both are falsy, so the search moves on to an
    // earlier event.
    const hasPrice = ({ eventName }: SalesEventEntry) => Number(entryOf(group, eventName)?.price)
    const event = events.findLast(hasPrice)
    return event && { event, entry: entryOf(group, event.eventName) }
  }
  return isRecord(prices) ? { retail: find(prices.retail), wholesale: find(prices.wholesale) } : {}
}

/**
 * Undefined where either amount is missing or zero, so that ?? can go on to the next pair of
 * prices.
 */
const difference = (a: Amount | undefined, b: Amount | undefined) =>
  Number(a) && Number(b) ? rounded(Number(a) - Number(b)) : undefined

/**
 * An amount of 15 for 3 pieces gives "45.00"; a missing or zero amount gives null.
 */
const totalOf = (quantity: number) => (amount: Amount | undefined) =>
  Number(amount) ? (Number(amount) * quantity).toFixed(2) : null

const totalPointsOf = (points: Points, total: ReturnType<typeof totalOf>): Points => ({
  cv: total(points.cv),
  pv: total(points.pv),
  sb: total(points.sb),
  grp: total(points.grp),
})

/**
 * The record's own prices, or those of a sale. A sale for retail customers alone leaves the points
 * of distributors as they are.
 */
export function priceWithSales(
  record: PricedRecord,
  events: SalesEventEntry[],
  quantity: number,
): SalesEventPricing {
  const sales = findSales(record.pricingJson, events)
  // Copies, because the sale is written into them below.
  const price: Price = { ...record.price }
  const wholesale: Points = { ...record.points?.wholesale }
  const subscription: Points = { ...record.points?.subscription }
  // An event found for both groups is the same object twice, and the set keeps it once. The retail
  // event comes first.
  const running = new Set([sales.retail, sales.wholesale].flatMap(sale => sale?.event ?? []))

  if (running.size > 0) {
    const { price: memberPrice, cv, pv, SB } = sales.wholesale?.entry ?? {}
    // Both sale prices are replaced together, so a group without a sale loses the one that the
    // record brought.
    price.retailSales = sales.retail?.entry?.price
    price.wholesaleSales = memberPrice
    // With ?? a sale's 0 counts as a value, and only a missing one leaves the record's points.
    wholesale.cv = cv ?? wholesale.cv
    wholesale.pv = pv ?? wholesale.pv
    wholesale.sb = SB ?? wholesale.sb
    // Sale prices count only as a pair. With 20 and no member price, the regular 30 and 24 give 6.
    wholesale.grp =
      difference(price.retailSales, price.wholesaleSales) ??
      difference(price.retail, price.wholesale) ??
      0
    subscription.grp = difference(price.retailSubscription, price.wholesaleSubscription) ?? 0
  }
  const promotions = [...running].map(
    ({ eventName, startTimestamp, endTimestamp, eventEnabled, markets }): Promotion => ({
      offerId: eventName,
      promotionClass: 'salesEvent',
      startTimestamp,
      endTimestamp,
      eventEnabled,
      markets,
    }),
  )

  // Taken after the sale has been laid over, so the totals follow the sale prices and points.
  const total = totalOf(quantity)
  return {
    price,
    points: { wholesale, subscription },
    promotions,
    totalPrice: {
      retail: total(price.retail),
      retailSales: total(price.retailSales),
      retailSubscription: total(price.retailSubscription),
      wholesale: total(price.wholesale),
      wholesaleSales: total(price.wholesaleSales),
      wholesaleSubscription: total(price.wholesaleSubscription),
      ...(price.currencyCode && { currencyCode: price.currencyCode }),
    },
    totalPoints: {
      subscription: totalPointsOf(subscription, total),
      wholesale: totalPointsOf(wholesale, total),
    },
  }
}
