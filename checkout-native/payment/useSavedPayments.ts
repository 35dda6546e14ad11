import { useEffect } from 'react'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { PaymentProfileClient } from '../services/profiles/PaymentProfileClient'
import { useDrovikPaymentProfileClient } from '../services/profiles/profileClients'
import { loadPayments } from './paymentChanges'

export const askAgainForPayments = () => useCheckoutStore.setState({ paymentsLoad: 'waiting' })

/** The client for a person's payments, which are loaded unless they are there. */
export function useSavedPayments(): {
  client: PaymentProfileClient | undefined
  load: 'waiting' | 'loaded' | 'failed'
} {
  const client = useDrovikPaymentProfileClient()
  const load = useCheckoutStore(s => s.paymentsLoad)
  // What failed before, perhaps at the app's start, is tried anew with each screen that needs it.
  useEffect(() => {
    if (useCheckoutStore.getState().paymentsLoad === 'failed') askAgainForPayments()
  }, [])
  useEffect(() => {
    if (client && load === 'waiting') void loadPayments(client)
  }, [client, load])
  return { client, load }
}
