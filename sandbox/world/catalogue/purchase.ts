import type { World } from '../world.ts'
import { families } from './families.ts'
import { kinds } from './kinds.ts'
import { findProduct, type Product } from './products.ts'
import { available, type Stock, stockOf, stockOfSet } from './stock.ts'

/** What is used up can come every month; devices, tools and sets are only bought once. */
export const isSubscribable = ({ kind }: Product): boolean =>
  kind !== undefined && families[kinds[kind][4]].base !== ''

/** How many scan cards one piece of a recurring order brings */
export const scanCardsFor = ({ line }: Product) => (line.name === 'Vitalore' ? 1 : 0)

/** How many of it one cart may hold */
export const mostOf = (stock: Stock) => Math.min(available(stock), stock.maxQuantity ?? 99)

/** Of whatever can lie in a cart: a variant or a set */
export function stockToBuy(world: World, sku: string): Stock {
  const product = findProduct(sku)
  return product?.set ? stockOfSet(world, product) : stockOf(world, sku)
}
