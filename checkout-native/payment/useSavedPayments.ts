import { useEffect, useState } from 'react'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { useDrovikPaymentProfileClient } from '../services/profiles/profileClients'
import { loadPayments } from './paymentChanges'

export const askAgainForPayments = () => useCheckoutStore.setState({ paymentsLoad: 'unknown' })

/**
 * The client for a person's payments, which are loaded unless they are there or on their way. With
 * `isAnew` they are asked for even if they are there: something may have changed since.
 */
export function useSavedPayments({ isAnew = false } = {}) {
  const client = useDrovikPaymentProfileClient()
  const load = useCheckoutStore(s => s.paymentsLoad)
  const [isOpening, setIsOpening] = useState(true)
  useEffect(() => {
    if (!client) return
    // What failed before, perhaps at the app's start, is tried anew with each screen that needs it.
    const isDue = isOpening ? isAnew || load !== 'loaded' : load === 'unknown'
    setIsOpening(false)
    // Another screen may have asked just now.
    const isOnItsWay = useCheckoutStore.getState().paymentsLoad === 'waiting'
    if (isDue && !isOnItsWay) void loadPayments(client)
  }, [client, load, isAnew, isOpening])
  return { client, load: isOpening && load === 'failed' ? 'waiting' : load }
}
