import type { OrderedCart } from './orderedCart'
import { findSent, follow, readSent } from './sentCarts'

// Carts that were ordered and still lie with their service. Until they are deleted there, their
// products could be ordered again.

/** Does not wait until the phone's storage has been read, unlike `getOrdered`. */
export const findOrdered = (accountNumber: string, country: string): OrderedCart | undefined =>
  findSent({ accountNumber, country }).ends.find(({ cart }) => cart)?.cart

export async function getOrdered(
  accountNumber: string,
  country: string,
): Promise<OrderedCart | undefined> {
  await readSent({ accountNumber, country })
  return findOrdered(accountNumber, country)
}

/** For a cart that is to be emptied, whatever has come of it */
export async function keepOrdered(accountNumber: string, cart: OrderedCart): Promise<void> {
  await follow({ accountNumber, country: cart.country }, { kind: 'given up', cart })
}

/** The products that `getOrdered` has given are no longer in the cart. */
export async function forgetOrdered(accountNumber: string, country: string): Promise<void> {
  const place = { accountNumber, country }
  const ordered = (await readSent(place)).ends.find(({ cart }) => cart)
  if (ordered) await follow(place, { kind: 'taken out', id: ordered.id })
}
