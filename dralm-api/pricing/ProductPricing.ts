/** A number; a text with two decimals where it is a total for several pieces */
export type Amount = number | string | null

type PriceKind = 'retail' | 'wholesale' | 'member'

/** `...Sales` is the price of a sale, `...Original` the one before a change of price. */
export type Price = { currencyCode?: string | null } & {
  [Field in PriceKind | `${PriceKind}${'Sales' | 'Subscription' | 'Original'}`]?: Amount
}

export type Points = { cv?: Amount; pv?: Amount; sb?: Amount; grp?: Amount }

export type PointGroups = {
  wholesale?: Points | null
  subscription?: Points | null
  original?: Points | null
}

/** Of the commerce platform, or a sales event with its times and markets */
export type Promotion = {
  offerId?: string
  promotionClass?: string
  discount?: unknown
  message?: string
  startTimestamp?: number
  endTimestamp?: number
  eventEnabled?: boolean
  markets?: string[]
}

/** Empty where there is nothing to price or a service failed: callers keep their own prices. */
export type ProductPricing = {
  price?: Price
  points?: PointGroups
  /** A single record for a bundle of chosen products */
  promotions?: Promotion[] | Promotion
  /** For a bundle of chosen products: the sums before the bundle's discounts */
  priceWithoutDiscount?: Price
}
