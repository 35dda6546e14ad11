import { addDays, today } from '../days.ts'
import type { World } from '../world.ts'
import { findProduct, type Product } from './products.ts'
import { isFirst, scatter } from './selection.ts'

export type Status =
  'sellable' | 'preview' | 'inactive' | 'discontinued' | 'stopped' | 'replacement' | 'bundleOnly'

export type Stock = {
  status: Status
  /** What lies in the warehouse */
  inStock: number
  /** What may be ordered beyond that, until the day when it comes */
  onOrder: number
  expected?: string
  /** How many of it one cart may hold, where that is less than usual */
  maxQuantity?: number
}

/** What `/control/products` or an order has changed, by SKU */
type ProductChange = Partial<Stock> & { retail?: number; wholesale?: number }
const noChanges = () => new Map<string, ProductChange>()
export const productChanges = (world: World) => world.get(noChanges)

const rare: Status[] = [
  'preview',
  'inactive',
  'discontinued',
  'stopped',
  'replacement',
  'bundleOnly',
]

const inWeeks = (weeks: number) => addDays(today(), weeks * 7)

/** Most things are there in plenty; the rest shows each state that the app knows. */
export function usualStock(sku: string): Stock {
  const lot = scatter(sku) % 100
  const plenty = 20 + (scatter(`${sku}.`) % 380)
  const { id = '', kind } = findProduct(sku) ?? {}
  const isDevice = kind === 'faceDevice' || kind === 'bodyDevice'
  if (isFirst(id))
    return {
      status: 'sellable',
      inStock: plenty,
      onOrder: 0,
      ...(isDevice && { maxQuantity: 3 }),
    }
  if (lot < 6) return { status: rare[lot] ?? 'sellable', inStock: plenty, onOrder: 0 }
  if (lot < 10) return { status: 'sellable', inStock: 0, onOrder: 0 }
  if (lot < 13)
    return { status: 'sellable', inStock: 0, onOrder: 150, expected: inWeeks(2 + (lot % 3)) }
  return { status: 'sellable', inStock: lot < 17 ? 3 : plenty, onOrder: 0 }
}

/** Of one SKU, the same in all markets */
export const stockOf = (world: World, sku: string): Stock => ({
  ...usualStock(sku),
  ...productChanges(world).get(sku),
})

/** How many can be ordered now */
export const available = ({ inStock, onOrder }: Stock) => inStock + onOrder

/** Of a set: as many as its scarcest part allows, each in its first variant */
export function stockOfSet(world: World, { set }: Product): Stock {
  const parts = (set?.parts ?? []).filter(part => part.mandatory)
  const stocks = parts.map(({ product, quantity }) => {
    const stock = stockOf(world, product.variants[0]?.sku ?? '')
    return { ...stock, inStock: stock.inStock / quantity, onOrder: stock.onOrder / quantity }
  })
  const inStock = Math.floor(Math.min(...stocks.map(stock => stock.inStock)))
  const reachable = Math.floor(Math.min(...stocks.map(available)))
  const expected = stocks
    .flatMap(stock => stock.expected ?? [])
    .sort()
    .at(-1)
  return {
    status: stocks.every(stock => ['sellable', 'bundleOnly'].includes(stock.status))
      ? 'sellable'
      : 'inactive',
    inStock,
    onOrder: reachable - inStock,
    maxQuantity: Math.min(...stocks.map(stock => stock.maxQuantity ?? 99)),
    ...(expected && reachable > inStock && { expected }),
  }
}

/** Takes out what somebody has bought. False when there is not enough of it. */
export function takeFromStock(world: World, sku: string, quantity: number): boolean {
  const stock = stockOf(world, sku)
  if (!findProduct(sku) || available(stock) < quantity) return false
  const inStock = Math.max(0, stock.inStock - quantity)
  const onOrder = stock.onOrder - (quantity - (stock.inStock - inStock))
  productChanges(world).set(sku, { ...productChanges(world).get(sku), inStock, onOrder })
  return true
}
