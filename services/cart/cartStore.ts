import { create } from 'zustand'
import { forgetWithPerson } from '../signIn/session'

/** What the shop's cart page tells of itself. */
export type CartEvent = { eventId: string; eventObject: Record<string, unknown> }

type CartStore = {
  itemCount: number
  /** Rises whenever the cart page has to load again, as once a visitor's cart has gone into an account's. */
  cartVersion: number
  event: CartEvent
  /** Of the visitor's cart in this market; empty when there is none */
  anonymousCartId: string
  /** The latest failure to add something */
  error?: unknown
  /** What the person should read of the latest addition, if there is more to say than that it failed */
  addingNote?: { text: string; isThere: boolean }
  /** Products that a visitor has chosen have not come into the account that is there now. */
  isLeftBehind: boolean
  /** Why some of them never will, in the words of its service */
  refusals: readonly string[]
  /** The cart page has shown products for a while. Until it closes, somebody may be ordering them. */
  isPageInUse: boolean
}

const noEvent: CartEvent = { eventId: '', eventObject: {} }
/** For whoever has just come, or gone to another market */
export const newcomer = { isLeftBehind: false, refusals: [], isPageInUse: false }

/** The shop's cart as the app last heard of it. The carts themselves lie with their services. */
export const useCartStore = create<CartStore>()(() => ({
  itemCount: 0,
  cartVersion: 0,
  event: noEvent,
  anonymousCartId: '',
  ...newcomer,
}))

export const setQuantity = (itemCount: number) => useCartStore.setState({ itemCount })
export const raiseCartVersion = () =>
  useCartStore.setState(({ cartVersion }) => ({ cartVersion: cartVersion + 1 }))
/** A cart page in use shows the thanks for an order once its cart is empty. */
export function showsThanks() {
  const { isPageInUse, itemCount } = useCartStore.getState()
  return isPageInUse && itemCount === 0
}
export const addRefusal = (words: string) =>
  useCartStore.setState(({ refusals }) => ({ refusals: [...new Set([...refusals, words])] }))
export const forgetRefusal = (words: string) =>
  useCartStore.setState(({ refusals }) => ({ refusals: refusals.filter(it => it !== words) }))
export const setCartEvent = (event: CartEvent) => useCartStore.setState({ event })

forgetWithPerson(() =>
  useCartStore.setState({
    itemCount: 0,
    event: noEvent,
    error: '',
    addingNote: undefined,
    ...newcomer,
  }),
)
