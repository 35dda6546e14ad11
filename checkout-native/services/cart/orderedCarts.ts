import { keptByAccount } from '../client/keptByAccount'

/** A cart as it was when it was ordered */
export type OrderedCart = { id?: string; version: number; country: string }

/** They are still to be deleted, or the same products would be ordered again. */
export const orderedCarts = keptByAccount<OrderedCart>('orderedCarts')
