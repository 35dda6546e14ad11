import { families } from './families.ts'
import { kinds } from './kinds.ts'
import type { Product } from './products.ts'
import { available, type Stock } from './stock.ts'

/** What is used up can come every month; devices, tools and sets are only bought once. */
export const isSubscribable = ({ kind }: Product): boolean =>
  kind !== undefined && families[kinds[kind][4]].base !== ''

/** How many scan cards one piece of a recurring order brings */
export const scanCardsFor = ({ line }: Product) => (line.name === 'Vitalore' ? 1 : 0)

/** How many of it one cart may hold */
export const mostOf = (stock: Stock) => Math.min(available(stock), stock.maxQuantity ?? 99)
