import type { VimbrelMe } from './CartItem'
import type { CartPlace } from './cartPlace'
import type { MaraltCartLine } from './maraltCartLine'

/** One thing to add, as each service wants to hear of it */
export type CartLine = {
  sku: string
  quantity: number
  oneTime: boolean
  vimbrelme?: VimbrelMe | null
  maraltLine: MaraltCartLine
}

/** Without `itemCount` it has to be asked for; without `anonymousCartId` that has not changed. */
export type CartCount = { itemCount?: number; anonymousCartId?: string }

/** A service that holds carts. Its operations reject when they fail. */
export type CartBackend = {
  getCart: (place: CartPlace) => Promise<CartCount>
  addToCart: (place: CartPlace, lines: CartLine[]) => Promise<CartCount>
  /** Puts a visitor's cart, which `anonymousCartId` names, into that of the person. */
  mergeAnonymousCart: (place: CartPlace) => Promise<CartCount>
}
