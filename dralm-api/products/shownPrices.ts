import type { ServiceVariant } from './ServiceProduct'

type SalePrices = { price?: number | null; pv?: number | null }

type PricesBySale = {
  retail?: Record<string, SalePrices | null> | null
  wholesale?: Record<string, SalePrices | null> | null
}

/** What `pricingJson` may hold: prices by the names of sales, or those of the commerce platform */
type Pricing = PricesBySale & {
  totalValue?: {
    priceAfterDiscount?: number | null
    priceFacets?: {
      'Wholesale Price'?: { 'Wholesale PriceAfterDiscount'?: number | null } | null
      PV?: { PV?: number | null } | null
    } | null
  } | null
}

type Shown = {
  retailPrice: number | undefined
  wholeSalePrice: number | undefined
  PV: number | undefined
}

type SaleNow = { [Key in keyof Shown]?: number | null }

/**
 * A later sale has the say, in each of the three by itself: one for customers alone leaves members
 * the price of another. A price of 0 is none.
 */
export function saleNow({ retail, wholesale }: PricesBySale, activeSales: string[]): SaleNow {
  const sale: SaleNow = {}
  for (const name of activeSales) {
    sale.retailPrice = retail?.[name]?.price || sale.retailPrice
    sale.wholeSalePrice = wholesale?.[name]?.price || sale.wholeSalePrice
    sale.PV = wholesale?.[name]?.pv ?? sale.PV
  }
  return sale
}

function commercePrices({ totalValue }: Pricing): SaleNow {
  const { 'Wholesale Price': wholesale, PV } = totalValue?.priceFacets ?? {}
  if (!wholesale) return {}
  return {
    retailPrice: totalValue?.priceAfterDiscount,
    wholeSalePrice: wholesale['Wholesale PriceAfterDiscount'],
    PV: PV?.PV,
  }
}

/**
 * What a variant or a bundle costs now: its list prices, the service's own sale prices where there
 * are any, and over them those of the sales that run. With `salesOnly` the two in between do not
 * count. It throws on a `pricingJson` that is no JSON: without it, nobody knows the price.
 */
export function shownPrices(
  { price, points, pricingJson }: Pick<ServiceVariant, 'price' | 'points' | 'pricingJson'>,
  activeSales: string[],
  { salesOnly }: { salesOnly: boolean },
): Shown {
  const { retail, wholesale, retailSales, wholesaleSales } = price ?? {}
  const pricing: Pricing | null = pricingJson ? JSON.parse(pricingJson) : null
  let now: SaleNow = {}
  if (pricing?.retail && pricing.wholesale) now = saleNow(pricing, activeSales)
  else if (pricing && !salesOnly) now = commercePrices(pricing)
  return {
    retailPrice: now.retailPrice || (!salesOnly && retailSales) || (retail ?? undefined),
    wholeSalePrice:
      now.wholeSalePrice || (!salesOnly && wholesaleSales) || (wholesale ?? undefined),
    PV: now.PV ?? points?.wholesale?.pv ?? undefined,
  }
}
