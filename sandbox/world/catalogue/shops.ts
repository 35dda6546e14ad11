import { findMarket } from '../markets.ts'

export type Shop = {
  currency: string
  /** What a dollar of the list price is here */
  rate: number
  /** List prices are whole multiples of this. */
  step: number
  /** It sells through the commerce platform, which has prices, offers and facets of its own. */
  commerce: boolean
  /** How many products are sold here, at most */
  size: number
  /** Where one range of prices ends and the next begins, for those who filter by them */
  bounds: number[]
}

const shops: Record<string, Shop> = {
  US: {
    currency: 'USD',
    rate: 1,
    step: 0.5,
    commerce: true,
    size: 1000,
    bounds: [15, 30, 60, 120, 1000],
  },
  CA: {
    currency: 'CAD',
    rate: 1.35,
    step: 0.5,
    commerce: true,
    size: 320,
    bounds: [20, 40, 80, 160, 1000],
  },
  MX: {
    currency: 'MXN',
    rate: 18.5,
    step: 5,
    commerce: true,
    size: 150,
    bounds: [300, 600, 1200, 2500],
  },
  JP: {
    currency: 'JPY',
    rate: 148,
    step: 10,
    commerce: true,
    size: 240,
    bounds: [2000, 4000, 8000, 20000],
  },
  GB: {
    currency: 'GBP',
    rate: 0.8,
    step: 0.5,
    commerce: false,
    size: 60,
    bounds: [12, 25, 50, 100],
  },
  AU: {
    currency: 'AUD',
    rate: 1.5,
    step: 0.5,
    commerce: false,
    size: 47,
    bounds: [20, 40, 80, 160],
  },
  DE: {
    currency: 'EUR',
    rate: 0.95,
    step: 0.1,
    commerce: false,
    size: 200,
    bounds: [15, 30, 60, 120, 1000],
  },
  ID: {
    currency: 'IDR',
    rate: 15800,
    step: 1000,
    commerce: false,
    size: 18,
    bounds: [200000, 500000, 1000000],
  },
  KR: {
    currency: 'KRW',
    rate: 1380,
    step: 100,
    commerce: false,
    size: 120,
    bounds: [20000, 40000, 80000, 160000],
  },
}

/** Nothing where the maker does not sell. */
export const shopOf = (country: string): Shop | undefined =>
  findMarket(country) && Object.hasOwn(shops, country) ? shops[country] : undefined

/** These have no smaller coins. */
const digits = ({ currency }: Shop) => (['JPY', 'IDR', 'KRW'].includes(currency) ? 0 : 2)

export const toCoins = (shop: Shop, amount: number) =>
  Number((amount + Number.EPSILON).toFixed(digits(shop)))
