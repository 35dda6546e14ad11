import type { World } from '../world.ts'
import { families } from './families.ts'
import { isShown, isSoldIn } from './gaps.ts'
import { kinds } from './kinds.ts'
import { findProduct, type Product } from './products.ts'
import { productsIn } from './selection.ts'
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

/** Whether a market sells this variant or set at all */
export function isSoldAt(country: string, sku: string): boolean {
  const product = findProduct(sku)
  const variant = product?.variants.find(each => each.sku === sku)
  if (!product || !(variant || (product.set && product.id === sku))) return false
  const isThere = productsIn(country).includes(product) && isShown(product)
  return isThere && (!variant || isSoldIn(variant, country))
}
