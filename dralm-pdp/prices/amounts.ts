import { formatPrice } from '@qv/dralm-product-feed/card/formatPrice'

/** A price as a service sends it */
export type Amount = number | string | null | undefined

/** What is free costs 0; what has no price has no amount, nor has what is no number. */
export function amountOf(price: Amount): number | undefined {
  const amount = price === null || price === '' ? Number.NaN : Number(price)
  return Number.isNaN(amount) ? undefined : amount
}

/** For prices that something need not have, as that of a sale: 0 is none. */
export const specialAmountOf = (price: Amount) => amountOf(price) || undefined

/** Nothing for a missing price, where `formatPrice` writes 0 */
export function priceText(price: Amount, format: Parameters<typeof formatPrice>[1]) {
  const amount = amountOf(price)
  return amount === undefined ? undefined : formatPrice(amount, format)
}
