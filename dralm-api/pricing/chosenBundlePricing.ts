import type { PricedBundle } from './PricedProduct'
import type { Amount, Points, Price, ProductPricing, Promotion } from './ProductPricing'
import { withoutNoise } from './values'

/** A chosen variant with its price for one piece; nothing where it has none */
export type ChosenLine = { pricing: ProductPricing | undefined; quantity: number }

const numberOf = (amount: Amount | undefined) => Number(amount ?? 0)

type PriceField = Exclude<keyof Price, 'currencyCode'>

/** A line without such a price counts with its regular one; where no line has it, nor has the sum. */
function sumOf(lines: ChosenLine[], regular: PriceField, special?: PriceField) {
  if (special && !lines.some(({ pricing }) => pricing?.price?.[special])) return null
  return lines.reduce((sum, { pricing, quantity }) => {
    const price = pricing?.price ?? {}
    return sum + numberOf((special && price[special]) || price[regular]) * quantity
  }, 0)
}

const less = (sum: number | null, discount: number) => sum && withoutNoise(sum - discount)

/** With the bundle's discount, the regular price can be the lower one. */
const unlessAbove = (sales: number | null, regular: number | null) =>
  numberOf(sales) > numberOf(regular) ? null : sales

const isPriced = ({ pricing }: ChosenLine) =>
  typeof pricing?.price?.retail === 'number' && typeof pricing.price.wholesale === 'number'

/**
 * A bundle of chosen products costs what they cost, less the bundle's discounts, which sale prices
 * do not get. The result is empty where nothing is chosen or something has no price.
 */
export function priceChosenBundle(
  bundle: PricedBundle,
  lines: ChosenLine[],
  quantity: number,
): ProductPricing {
  const last = lines.at(-1)
  if (!last || !lines.every(isPriced)) return {}

  const times = (sum: number | null) => sum && withoutNoise(sum * quantity)
  const sums = {
    retail: times(sumOf(lines, 'retail')),
    retailSales: times(sumOf(lines, 'retail', 'retailSales')),
    retailSubscription: times(sumOf(lines, 'retail', 'retailSubscription')),
    wholesale: times(sumOf(lines, 'wholesale')),
    wholesaleSales: times(sumOf(lines, 'wholesale', 'wholesaleSales')),
    wholesaleSubscription: times(sumOf(lines, 'wholesale', 'wholesaleSubscription')),
  }
  const retailDiscount = (numberOf(sums.retail) * numberOf(bundle.retailDiscount)) / 100
  const wholesaleDiscount = (numberOf(sums.wholesale) * numberOf(bundle.wholesaleDiscount)) / 100

  const pointsOf = (group: 'subscription' | 'wholesale'): Points => {
    const point = (name: keyof Points, discount: number | null | undefined) => {
      const sum = lines.reduce(
        (total, line) => total + numberOf(line.pricing?.points?.[group]?.[name]) * line.quantity,
        0,
      )
      return Math.max(0, withoutNoise(sum * quantity - numberOf(discount)))
    }
    return {
      cv: point('cv', bundle.cvDiscount),
      pv: point('pv', bundle.pvDiscount),
      sb: point('sb', bundle.sbDiscount),
    }
  }

  const [promotion = {}] = [last.pricing?.promotions ?? []].flat() as Promotion[]
  const { offerId, promotionClass, discount, message } = promotion
  const retail = less(sums.retail, retailDiscount)
  const wholesale = less(sums.wholesale, wholesaleDiscount)
  return {
    points: { subscription: pointsOf('subscription'), wholesale: pointsOf('wholesale') },
    price: {
      retail,
      retailSales: unlessAbove(sums.retailSales, retail),
      retailSubscription: less(sums.retailSubscription, retailDiscount),
      wholesale,
      wholesaleSales: unlessAbove(sums.wholesaleSales, wholesale),
      wholesaleSubscription: less(sums.wholesaleSubscription, wholesaleDiscount),
    },
    promotions: { offerId, promotionClass, discount, message },
    priceWithoutDiscount: sums,
  }
}
