import { useEffect } from 'react'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { useDrovikPaymentProfileClient } from '../services/profiles/profileClients'
import { loadPayments } from './paymentChanges'

export const askAgainForPayments = () => useCheckoutStore.setState({ paymentsLoad: 'unknown' })

/** The client for a person's payments, which are loaded unless they are there or on their way. */
export function useSavedPayments() {
  const client = useDrovikPaymentProfileClient()
  const load = useCheckoutStore(s => s.paymentsLoad)
  // What failed before, perhaps at the app's start, is tried anew with each screen that needs it.
  useEffect(() => {
    if (useCheckoutStore.getState().paymentsLoad === 'failed') askAgainForPayments()
  }, [])
  useEffect(() => {
    if (client && load === 'unknown') void loadPayments(client)
  }, [client, load])
  return { client, load }
}
