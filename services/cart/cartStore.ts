import { create } from 'zustand'
import { forgetWithPerson } from '../signIn/session'

/** What the shop's cart page tells of itself. */
export type CartEvent = { eventId: string; eventObject: Record<string, unknown> }

type CartStore = {
  itemCount: number
  /** Rises whenever a visitor's cart has gone into an account's: the cart page then shows another. */
  cartVersion: number
  event: CartEvent
  /** Of the visitor's cart in this market; empty when there is none */
  anonymousCartId: string
  /** The latest failure to add something */
  error?: unknown
  /** What the person should read of the latest addition, if there is more to say than that it failed */
  addingNote?: { text: string; isThere: boolean }
}

const noEvent: CartEvent = { eventId: '', eventObject: {} }

/** The shop's cart as the app last heard of it. The carts themselves lie with their services. */
export const useCartStore = create<CartStore>()(() => ({
  itemCount: 0,
  cartVersion: 0,
  event: noEvent,
  anonymousCartId: '',
}))

export const setQuantity = (itemCount: number) => useCartStore.setState({ itemCount })
export const setCartEvent = (event: CartEvent) => useCartStore.setState({ event })

forgetWithPerson(() =>
  useCartStore.setState({ itemCount: 0, event: noEvent, error: '', addingNote: undefined }),
)
