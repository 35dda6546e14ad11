/*
 * Translates the commerce platform's answer into prices, points and promotions. Each value is
 * looked up by its facet name and passes through `discountFacets`, which decides from the
 * promotions' messages whether a reduction is a sale; `priceOf` and `subscriptionPoint` then
 * derive what subscribers pay and get. The points come last because GRP may be computed from the
 * retail and wholesale subscription prices. An answer without facets throws, which
 * `askCommercePrices` turns into an empty result.
 */
import type { PointGroups, Points, Price, Promotion } from './ProductPricing'
import { hasContent, rounded, withoutNoise } from './values'

type Value = number | null | undefined

/** One kind of price or points in the commerce platform's answer */
type Facet = { value?: Value; afterDiscount?: Value; original?: Value }

export type CommerceAnswer = {
  isSubscribeSaveEnabled?: boolean
  totalValue?: { priceFacets?: Record<string, Record<string, Value> | null> | null } | null
  promotion?: Promotion[] | null
}

type CommercePricing = { points: PointGroups; price: Price; promotions: Promotion[] }

/** Nothing but these messages tells promotions apart. */
const bundleOffer = 'Price Offer for Bundle'
const subscriberOffer = '10% off for active subscriber'

/**
 * A reduced value is that of a sale only while there is a promotion besides the offer for bundles,
 * which lowers the regular value, and the subscribers' 10 %, which are no part of a sale.
 */
function discountFacets(facet: Facet, promotions: Promotion[]): Facet {
  const { value, afterDiscount } = facet
  // Only undefined ends here. A null reduction goes on, so that a sale price is never left
  // undefined where the platform sent null.
  if (value === undefined || afterDiscount === undefined) return facet
  const messages = promotions.map(({ message }) => message)
  // `every` is also true for an empty list, so a reduction without any promotion is dropped: 50
  // reduced to 40 stays 50 with no sale.
  if (messages.every(message => message === bundleOffer || message === subscriberOffer)) {
    // With the bundle offer, 50 reduced to 40 becomes a regular 40. Where the reduced value is
    // null, 50 remains.
    const regular = messages.includes(bundleOffer) ? (afterDiscount ?? value) : value
    return { ...facet, value: regular, afterDiscount: null }
  }
  if (!afterDiscount || !messages.includes(subscriberOffer)) return facet
  // The reduced value is 90 % of the sale price, so a ninth of it restores the rest: 27 + 3 = 30.
  return { ...facet, afterDiscount: withoutNoise(afterDiscount + afterDiscount / 9) }
}

/**
 * `||` makes a reduced value of 0 count as none, so the regular value is used.
 */
const valueNow = ({ value, afterDiscount }: Facet) => afterDiscount || value

/** What a subscriber pays where "subscribe and save" is on */
const lessTenPercent = (value: Value) => (value ? rounded(value * 0.9) : null)

const eachPoint = <T extends Points[keyof Points]>(read: (name: string) => T) => ({
  cv: read('CV'),
  pv: read('PV'),
  sb: read('SB'),
  grp: read('GRP'),
})

/** Prices and points for the whole quantity that the platform was asked for */
export function readCommercePricing(
  answer: CommerceAnswer | undefined,
  currencyCode?: string | null,
): CommercePricing {
  const facets = answer?.totalValue?.priceFacets
  if (!facets || !hasContent(facets)) throw new Error('the answer has no prices')
  const canSave = answer.isSubscribeSaveEnabled === true
  const promotions = answer.promotion ?? []

  const facet = (name: string): Facet => {
    const fields = facets[name] ?? {}
    // The field names repeat the facet's name, as in "PV", "PVAfterDiscount" and "PVOriginal"; the
    // order of the endings must match the destructuring.
    const [value, afterDiscount, original] = ['', 'AfterDiscount', 'Original'].map(
      ending => fields[name + ending],
    )
    return discountFacets({ value, afterDiscount, original }, promotions)
  }

  const priceOf = (name: string, subscriptionName: string) => {
    const regular = facet(name)
    const subscribed = facet(subscriptionName)
    // A subscription facet of its own goes first, even if its value comes to nothing and gives
    // null. Without one, subscribers pay the current price, sale included.
    const subscription = hasContent(subscribed) ? valueNow(subscribed) || null : valueNow(regular)
    return { ...regular, subscription: canSave ? lessTenPercent(regular.value) : subscription }
  }
  const retail = priceOf('Regular Price', 'Sub Retail Price')
  const wholesale = priceOf('Wholesale Price', 'Sub Wholesale Price')
  const member = priceOf('Member Price', 'Sub Member Price')

  // A single subscription facet among these is enough to make points without their own facet count
  // as 0 instead of as the regular ones.
  const hasSubscription = ['CV', 'PV', 'SB', 'GRP', 'Retail Price', 'Wholesale Price'].some(name =>
    hasContent(facet(`Sub ${name}`)),
  )
  const subscriptionPoint = (name: string) => {
    const regular = valueNow(facet(name))
    // The 10 % come off the points as they are after a reduction, whereas `priceOf` takes them off
    // the regular price.
    if (canSave) return lessTenPercent(regular) ?? 0
    if (!hasSubscription) return regular
    const own = valueNow(facet(`Sub ${name}`))
    if (typeof own === 'number') return own.toFixed(2)
    if (name !== 'GRP') return 0
    // Without a GRP facet for subscriptions the two prices give it: 19 retail and 16 wholesale
    // make "3.00".
    return ((retail.subscription || 0) - (wholesale.subscription || 0)).toFixed(2)
  }

  return {
    price: {
      currencyCode,
      retail: retail.value,
      retailSales: retail.afterDiscount,
      retailSubscription: retail.subscription,
      retailOriginal: retail.original,
      wholesale: wholesale.value,
      wholesaleSales: wholesale.afterDiscount,
      wholesaleSubscription: wholesale.subscription,
      wholesaleOriginal: wholesale.original,
      member: member.value,
      memberSales: member.afterDiscount,
      memberSubscription: member.subscription,
      memberOriginal: member.original,
    },
    points: {
      wholesale: eachPoint(name => valueNow(facet(name))),
      original: eachPoint(name => facet(name).original),
      subscription: eachPoint(subscriptionPoint),
    },
    promotions: promotions.map(({ offerId, promotionClass, discount, message }) => ({
      offerId,
      promotionClass,
      discount,
      message,
    })),
  }
}
