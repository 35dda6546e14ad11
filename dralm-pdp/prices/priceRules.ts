import type { PDPVariant } from '@qv/dralm-api/products/productDetails'
import { type BundlePart, chosenVariant } from '../choice/parts'
import { type Amount, amountOf, specialAmountOf } from './amounts'

/** Prices are totals for `quantity` bundles. */
export type BundlePrices = {
  quantity: number
  price: {
    retail?: number | null
    wholesale?: number | null
    retailSales?: number | null
    wholesaleSales?: number | null
  }
  /** Points; nothing where the bundle has none */
  pv?: number | null
}

/** What is sold on the page: a variant, or a bundle as a whole */
export type Item = { variant?: PDPVariant; bundle?: BundlePrices }

export type Shown = {
  /** For one piece, 0 for what is free; a sale price only in a sale */
  regular?: number
  sale?: number
  points: number | string
}

/** A price that is no lower than the regular one is no sale. */
function shown(regularPrice: Amount, salePrice: Amount, quantity = 1) {
  const regular = amountOf(regularPrice)
  const sale = specialAmountOf(salePrice)
  return {
    regular: regular && regular / quantity,
    sale: sale && (!regular || sale < regular) ? sale / quantity : undefined,
  }
}

/** Down to hundredths, without falling below one that binary fractions only just miss */
const cut = (points: number) => Math.floor(Number((points * 100).toFixed(6))) / 100

/** What one piece costs whoever looks at the page */
export function pricesOf({ variant, bundle }: Item, isMember: boolean): Shown {
  if (bundle) {
    const { quantity, price, pv } = bundle
    const [regular, sale] = isMember
      ? [price.wholesale, price.wholesaleSales]
      : [price.retail, price.retailSales]
    return {
      ...shown(regular, sale, quantity),
      points: pv === undefined || pv === null ? '0.00' : cut(pv / quantity),
    }
  }
  const [regular, sale] = isMember
    ? [variant?.wholeSalePrice, variant?.wholesaleSalesPrice]
    : [variant?.retailPrice, variant?.retailSalesPrice]
  return {
    ...shown(regular, sale),
    points: variant?.pvSales || variant?.PV || '0.00',
  }
}

type RetailLine = {
  variant?: PDPVariant
  market: string
  isMember: boolean
  /** Whether members see the retail price beside their own */
  showRetailPrice: boolean
  /** Markets that show the price of a subscription in its place */
  subscriptionMarkets: readonly string[]
  /** Japan's visitors see it for all that can be subscribed to. */
  showJapanKvt: boolean
}

/** The second price, under the one that the person pays; that of a subscription is their own, too. */
export function retailLinePrice(line: RetailLine): number | undefined {
  const { variant, market, isMember } = line
  if (!variant) return undefined
  const showsSubscription = line.subscriptionMarkets.includes(market)
  const subscription = specialAmountOf(
    isMember ? variant.wholesaleSubscription : variant.retailSubscription,
  )
  const isShown = line.showJapanKvt
    ? variant.purchaseTypes?.subscription
    : isMember && line.showRetailPrice && (!showsSubscription || subscription)
  if (!isShown) return undefined
  return (showsSubscription ? subscription : undefined) ?? amountOf(variant.retailPrice)
}

/** What the parts of a bundle cost by themselves */
export const bundleValue = (parts: BundlePart[], isMember: boolean) =>
  parts.reduce((sum, part) => {
    const price = chosenVariant(part)?.price
    return sum + (part.quantity || 0) * ((isMember ? price?.wholesale : price?.retail) || 0)
  }, 0)
