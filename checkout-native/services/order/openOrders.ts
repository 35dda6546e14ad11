import { describeError } from '@qv/services/logging/describeError'
import { lastWrite } from '@qv/services/storedState'
import { createStoredStore, readBack } from '@qv/services/storedStore'

/** Which cart was ordered. After the order it is deleted, unless it has changed since. */
export type OrderedCart = { id?: string; version: number }

/** An order that was sent, and nobody knows yet what has come of it */
export type OpenOrder = {
  externalId: string
  cart: OrderedCart
  /** When it was sent, in milliseconds since 1970 */
  at: number
  /** The outside page on which it is to be paid, if it is */
  redirectUrl?: string
}

const storageKey = 'openOrders'

/** After that the person has learnt by other ways whether their order came. */
const longestOpen = 86_400_000

type OpenOrders = { orders: Record<string, OpenOrder | undefined> }

/**
 * By account number. They stay on the phone, since a person may come back after a restart, and the
 * next person is not asked about them.
 */
export const useOpenOrders = createStoredStore<OpenOrders>(storageKey, ['orders'], () => ({
  orders: {},
}))

export async function getOpenOrder(accountNumber: string): Promise<OpenOrder | undefined> {
  await readBack(useOpenOrders)
  const order = useOpenOrders.getState().orders[accountNumber]
  return order && Date.now() - order.at < longestOpen ? order : undefined
}

/** Resolves once it lies on the phone; without an order there is nothing open any more. */
export async function setOpenOrder(accountNumber: string, order?: OpenOrder): Promise<void> {
  await readBack(useOpenOrders)
  useOpenOrders.setState(({ orders }) => ({ orders: { ...orders, [accountNumber]: order } }))
  await lastWrite(storageKey).catch((error: unknown) =>
    console.error('An open order was not stored', describeError(error)),
  )
}
