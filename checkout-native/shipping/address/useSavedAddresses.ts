/*
 * Reads the address list from the checkout store and has the store load it once a client exists.
 */
import { describeError } from '@qv/services/logging/describeError'
import { useEffect, useState } from 'react'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { useDrovikShippingProfileClient } from '../../services/profiles/profileClients'

/** The person's saved addresses, which are asked for unless they are known */
export function useSavedAddresses() {
  const client = useDrovikShippingProfileClient()
  const list = useCheckoutStore(s => s.shippingAddressList)
  const [hasFailed, setHasFailed] = useState(false)
  // A failure makes this false, so the effect does not ask again by itself. An empty list still
  // counts as known.
  const isMissing = !list && !hasFailed
  useEffect(() => {
    if (!client || !isMissing) return
    const { loadShippingAddressList } = useCheckoutStore.getState()
    loadShippingAddressList(client).catch((error: unknown) => {
      console.error('Failed to get shipping address list', describeError(error))
      setHasFailed(true)
    })
  }, [client, isMissing])
  return {
    list: list ?? undefined,
    state: list || !client ? 'ready' : hasFailed ? 'failed' : 'waiting',
    // Clearing the failure makes isMissing true again, which runs the effect for another try.
    retry: () => setHasFailed(false),
  } as const
}
