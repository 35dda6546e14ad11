import { products as all, findProduct, type Product } from './products.ts'
import { shopOf } from './shops.ts'

/** What every shop shows first. The CMS names some of them, so the smallest shop sells them too. */
const first = `019080 011106 set-radiance-duo 011208 011085 014111 015104 012130 011720 019082
  013150 011086 011087 011088 011089 011090 011091 011108`.split(/\s+/)

/** The same number for the same text, spread evenly */
export function scatter(text: string): number {
  let hash = 2166136261
  for (const character of text)
    hash = Math.imul(hash ^ (character.codePointAt(0) ?? 0), 16777619) >>> 0
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b)
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35)
  return (hash ^ (hash >>> 16)) >>> 0
}

const mixed = [
  ...first.flatMap(id => findProduct(id) ?? []),
  ...all
    .filter(({ id }) => !first.includes(id))
    .sort((a, b) => scatter(a.id) - scatter(b.id) || a.id.localeCompare(b.id)),
]

/** Whether every shop shows this product first */
export const isFirst = (id: string) => first.includes(id)

/** The products that a market sells, in the order of its shop window */
export const productsIn = (country: string): readonly Product[] =>
  mixed.slice(0, shopOf(country)?.size ?? 0)
