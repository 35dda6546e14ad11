import { readSchedule, type Schedule } from '../subscription/schedule'
import type { CheckoutState } from './checkoutState'
import { useCheckoutStore } from './checkoutStore'
import type { Order } from './Order'

/** Each choice is a record of its own, so that one which was made since is told from it. */
export type SentChoices = Pick<CheckoutState, 'addressChoice' | 'chosenPayment'> & {
  /** When it was to come, if that is every month */
  schedule: Schedule
}

const madeOf = new WeakMap<Order, SentChoices>()

/** Whoever makes an order from what is chosen says so here. Something else may be chosen before it goes out. */
export function keepChoices(order: Order): Order {
  const { addressChoice, chosenPayment } = useCheckoutStore.getState()
  madeOf.set(order, { addressChoice, chosenPayment, schedule: readSchedule() })
  return order
}

/** The order goes out, and what it was made of ends with it. Gives back a function for an order that is refused. */
export function noteSent(order: Order): () => void {
  const { sentChoices: former } = useCheckoutStore.getState()
  const sentChoices = madeOf.get(order)
  if (!sentChoices) return () => {}
  useCheckoutStore.setState({ sentChoices })
  return () =>
    useCheckoutStore.setState(now =>
      now.sentChoices === sentChoices ? { sentChoices: former } : now,
    )
}
