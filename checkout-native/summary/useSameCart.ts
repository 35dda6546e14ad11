import type { NavigationProp } from '@react-navigation/native'
import { useEffect } from 'react'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { cartEmptied } from '../services/cart/heldCart'
import { showMessage } from '../services/messages/messageStore'
import { cartChanged } from '../services/sending/settleEarlier'

/**
 * Leads to the cart once another one has taken its place, as after an order from another phone: its order
 * may go elsewhere, and be paid otherwise, than the one that was looked at. An order that is on its way
 * says so itself.
 */
export function useSameCart(navigation: NavigationProp<CheckoutRoutes>, isPlacing: boolean) {
  useEffect(() => {
    if (isPlacing) return undefined
    const hearing = cartEmptied.on(({ hasNext }) => {
      if (!hasNext) return
      showMessage(cartChanged(), 'ERROR', 'CART')
      openOverCart(navigation)
    })
    return () => hearing.remove()
  }, [navigation, isPlacing])
}
