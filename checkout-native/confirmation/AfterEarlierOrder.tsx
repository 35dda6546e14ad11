import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect, useState } from 'react'
import { BusyLayer } from '../look/BusyLayer'
import { settleEarlier } from '../services/sending/settleEarlier'
import { useOrderClients } from '../services/sending/useOrderClients'
import { tellEnd, thank, useThanks } from './thank'
import { useSearchText } from './useSearchText'

/**
 * Holds back a screen from which the cart can be sent, until it is known what has come of the last one,
 * which the app may have lost with a restart. If that stands, the person is thanked for it. Where
 * nobody can tell, it is asked again before anything is sent.
 */
export function AfterEarlierOrder({ children }: { children: ReactNode }) {
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  const clients = useOrderClients()
  const [isKnown, setIsKnown] = useState(false)
  // Under the payment page this is out of view; that page asks by itself.
  const isInView = useIsFocused()
  useThanks()
  useEffect(() => {
    if (!clients || isKnown || !isInView) return
    let isOpen = true
    async function ask(asked: NonNullable<typeof clients>) {
      const { whileSignedIn } = currentSession()
      const earlier = await whileSignedIn(settleEarlier(asked)).catch((error: unknown) =>
        console.warn('The last order could not be asked for', describeError(error)),
      )
      if (earlier?.outcome === 'placed' || earlier?.outcome === 'added') thank(earlier)
      else if (isOpen) {
        setIsKnown(true)
        // The person has waited for the answer, so they are told that there is no order.
        if (earlier?.outcome === 'failed') tellEnd(earlier)
      }
    }
    void ask(clients)
    return () => {
      isOpen = false
    }
  }, [clients, isKnown, isInView])
  const isWaiting = isSignedIn && !isKnown
  const text = useSearchText(isWaiting && isInView, 3000)
  return isWaiting ? <BusyLayer testId="earlier-order-busy" text={text} /> : children
}
