import type { ProductCardProps } from './ProductCard'

const isObject = (value: unknown) =>
  typeof value === 'function' || (typeof value === 'object' && value !== null)

/**
 * Whether a card would look the same with other properties: with the same record of a product, and the
 * same texts, numbers and switches. Functions, styles and lists are new at each drawing, so of them it
 * only counts whether they are there.
 */
export function looksSame(before: ProductCardProps, now: ProductCardProps) {
  const names = Object.keys({ ...before, ...now }) as (keyof ProductCardProps)[]
  return (
    before.product === now.product &&
    names.every(
      name => Object.is(before[name], now[name]) || (isObject(before[name]) && isObject(now[name])),
    )
  )
}
