import { createEvents } from '@qv/platform/createEvents'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { takeBackMessage } from '../messages/messageStore'
import { type Cart, hasSomeOf } from './Cart'
import type { CartAnswer, CartPlace } from './cartClient'
import { setCart, useCartStore } from './cartStore'

type Held = CartAnswer & { place: CartPlace }

/** What the service last said, and about whose cart */
let held: Held | undefined
/** The cart as it was last shown for that */
let shown: Cart | undefined
/** Changes that have not ended yet */
let waiting = 0

/** Undefined as long as nothing is known of the cart of whoever is there */
export const getHeld = (): Held | undefined => (held?.place.isCurrent() ? held : undefined)

export function dropHeld() {
  held = undefined
  shown = undefined
}

/** The details of the message that the cart could not be loaded */
export const loadFailed = 'The cart was not loaded'

/** That message goes as soon as the cart is asked for again. Why a change failed is still to be read. */
export function setLoad(load: 'waiting' | 'loaded' | 'failed') {
  if (load !== 'failed') takeBackMessage(loadFailed)
  useCartStore.setState({ load })
}

/**
 * Nothing is left of the cart of whoever is there, and no order from this phone has emptied it: what they
 * have chosen for it is over. `hasNext`: another cart has taken its place.
 */
export const cartEmptied = createEvents<{ hasNext: boolean }>()

/** What somebody whose session had ended has left here: it may be gone when they are back. */
let left: Cart | undefined
forgetWithPerson(() => {
  left = undefined
})
keepUnsent(() => {
  const cart = getHeld()?.cart
  return () => {
    left = cart
  }
})

/** Somebody may have emptied it on another phone, and begun with other products there. */
const isGone = (before: Cart | undefined, now: Cart): boolean =>
  Boolean(before?.lineItems.length) && !hasSomeOf(now, { id: before?.id, lines: before?.lineItems })

/** Drops the answer if that person has left, or has changed the market, since it was asked for. */
export function keep(place: CartPlace, answer: CartAnswer, { isOrdered = false } = {}) {
  if (!place.isCurrent()) return
  const before = left ?? getHeld()?.cart
  left = undefined
  held = { ...answer, place }
  setLoad('loaded')
  if (!isOrdered && isGone(before, answer.cart))
    cartEmptied.emit({ hasNext: answer.cart.lineItems.length > 0 })
}

/** A screen that shows a change ahead of its answer keeps showing it while more are on their way. */
export function showHeld() {
  const now = getHeld()
  const isAhead = shown && useCartStore.getState().cart !== shown
  if (!now || (isAhead && waiting > 0)) return
  setCart(now.cart)
  shown = useCartStore.getState().cart
  useCartStore.setState({ version: now.version })
}

/** Shows that the cart is changing, and then what has come of it. */
export async function whileBusy<T>(work: () => Promise<T>): Promise<T> {
  waiting += 1
  useCartStore.setState({ isBusy: true })
  try {
    return await work()
  } finally {
    waiting -= 1
    useCartStore.setState({ isBusy: waiting > 0 })
    showHeld()
  }
}
