import { type NavigationProp, useNavigationState } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { openChangedCart } from '../navigation/openChangedCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { cartEmptied } from '../services/cart/heldCart'

/**
 * Leads to the cart once another one has taken its place, as after an order from another phone: its order
 * may go elsewhere, and be paid otherwise, than the one that was looked at. An order that is on its way
 * says so itself, and nobody is taken away from the page on which they pay.
 */
export function useSameCart(navigation: NavigationProp<CheckoutRoutes>, isPlacing: boolean) {
  const [hasNext, setHasNext] = useState(false)
  const isPaying = useNavigationState(({ routes }) => routes.at(-1)?.name === 'Order Payment')
  useEffect(() => {
    if (isPlacing) return undefined
    const hearing = cartEmptied.on(event => setHasNext(event.hasNext))
    return () => hearing.remove()
  }, [isPlacing])
  useEffect(() => {
    if (!hasNext || isPaying) return
    openChangedCart(navigation)
  }, [hasNext, isPaying, navigation])
}
