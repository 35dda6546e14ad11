import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect, useState } from 'react'
import { BusyLayer } from '../look/BusyLayer'
import type { CheckoutRoutes } from '../navigation/screens'
import { settleLastOrder } from '../services/subscription/orderRoads'
import { useOrderClients } from '../services/subscription/useOrderClients'
import { settleAddition } from '../subscription/add/addCart'
import { showAddition } from '../subscription/add/showAddition'
import { beginAnew } from './beginAnew'
import { showConfirmation } from './showConfirmation'

/**
 * Holds back a new order until it is known what has come of the last one, which the app may have lost
 * with a restart. If that stands, the person is thanked for it. The same goes for a cart that was added
 * to a recurring order.
 */
export function AfterEarlierOrder({ children }: { children: ReactNode }) {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  const clients = useOrderClients()
  const [isKnown, setIsKnown] = useState(false)
  // Below the page on which it is paid, nobody has to ask.
  const isInView = useIsFocused()
  useEffect(() => {
    if (!clients || isKnown || !isInView) return
    let isOpen = true
    const log = (error: unknown) =>
      console.error('It is not known what has come of the last order', describeError(error))
    async function ask(asked: NonNullable<typeof clients>) {
      const placing = await settleLastOrder(asked).catch(log)
      const order = placing?.outcome === 'placed' && placing.order
      if (order && isOpen) return showConfirmation(navigation, order, true)
      if (order) return beginAnew(order)
      const changed = await settleAddition(asked.subscriptionClient).catch(log)
      if (changed && isOpen) showAddition(navigation, changed)
      else if (isOpen) setIsKnown(true)
    }
    void ask(clients)
    return () => {
      isOpen = false
    }
  }, [clients, isKnown, isInView, navigation])
  return isKnown || !isSignedIn ? children : <BusyLayer testId="earlier-order-busy" />
}
