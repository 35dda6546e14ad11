import type { World } from '../world.ts'
import type { Product } from './products.ts'

const hour = 3_600_000
const day = 24 * hour

/** A sale of limited time, as the sales-event service sends it, with what becomes cheaper */
export type Sale = {
  eventName: string
  startTimestamp: number
  endTimestamp: number
  markets: string[]
  eventEnabled: boolean
  /** Percent off; a sale for customers only has none for distributors, and the other way round. */
  retail?: number
  wholesale?: number
  /** Names of lines, product ids or SKUs; everything without it */
  products?: string[]
}

const everywhere = ['US', 'CA', 'MX', 'JP', 'GB', 'AU', 'DE', 'KR']

const start = (): Sale[] => {
  const now = Date.now()
  const sale = (
    eventName: string,
    from: number,
    to: number,
    rest: Partial<Sale> & Pick<Sale, 'markets'>,
  ): Sale => ({
    eventName,
    startTimestamp: now + from,
    endTimestamp: now + to,
    eventEnabled: true,
    ...rest,
  })
  return [
    sale('GLOW_DAYS', -2 * day, 5 * day, {
      markets: ['US', 'CA', 'MX', 'GB', 'AU', 'DE'],
      retail: 20,
      wholesale: 20,
      products: ['Aquivelle', 'Tintessa'],
    }),
    // Overlaps with the one above, for customers alone
    sale('FRIENDS_WEEKEND', -day, 2 * day, {
      markets: ['US', 'GB', 'DE'],
      retail: 30,
      products: ['011204', '011206', '012130'],
    }),
    sale('PARTNER_DAYS', -3 * day, 3 * day, {
      markets: ['US', 'CA', 'DE'],
      wholesale: 10,
      products: ['Vitalore'],
    }),
    sale('EVENING_HOUR', hour / 4, 1.25 * hour, {
      markets: everywhere,
      retail: 25,
      wholesale: 25,
      products: ['Corvessa'],
    }),
    sale('SAKURA_WEEK', -day, 6 * day, {
      markets: ['JP'],
      retail: 10,
      wholesale: 10,
      products: ['Rosamere', 'Aquivelle', 'Petalina'],
    }),
    sale('SPRING_SALE', -9 * day, -day, { markets: everywhere, retail: 15, wholesale: 15 }),
    sale('AUTUMN_PREVIEW', 12 * day, 19 * day, {
      markets: everywhere,
      retail: 15,
      wholesale: 15,
      products: ['Tenora', 'Noctave'],
    }),
    sale('CANCELLED_SALE', -day, day, { markets: ['US', 'DE'], eventEnabled: false, retail: 50 }),
  ]
}

export const sales = (world: World) => world.get(start)

/** What runs or will run in a market for a product, in the order of the names */
export const salesFor = (
  world: World,
  country: string,
  product: Product,
  sku: string,
  at = Date.now(),
) =>
  sales(world)
    .filter(
      ({ markets, eventEnabled, endTimestamp, products }) =>
        eventEnabled &&
        endTimestamp >= at &&
        markets.includes(country) &&
        (!products || [product.line.name, product.id, sku].some(it => products.includes(it))),
    )
    .sort((a, b) => (a.eventName < b.eventName ? -1 : 1))

export const runs = ({ startTimestamp, endTimestamp }: Sale, at = Date.now()) =>
  startTimestamp <= at && at <= endTimestamp
