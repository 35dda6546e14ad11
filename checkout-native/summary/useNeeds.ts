import { useAuthStore } from '@qv/services/signIn/authStore'
import { type NavigationProp, StackActions, useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCart, useCartStore } from '../services/cart/cartStore'
import { refreshCart } from '../services/cart/checkoutCart'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { useSubscriptionClients } from '../services/subscription/useSubscriptionClients'
import { useSavedAddresses } from '../shipping/address/useSavedAddresses'
import { beginSubscription } from '../subscription/shipDates'

/**
 * What an order needs before it can be looked at; who lacks it is led to where they get it. Nobody
 * enters anything before they are let in.
 */
export function useNeeds(navigation: NavigationProp<CheckoutRoutes>, isLetIn: boolean) {
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  const hasAddress = useCheckoutStore(s => Boolean(s.selectedShippingAddress))
  const addresses = useSavedAddresses()
  const cart = useCart()
  const load = useCartStore(s => s.load)
  const hasDay = useSubscriptionStore(s => Boolean(s.selectedSubscriptionType || s.zrmDeliveryDate))
  const { optionsClient: options } = useSubscriptionClients()
  const isFocused = useIsFocused()

  const isEmpty = cart.lineItems.length === 0
  const needsCart = !isSignedIn || (isEmpty && load === 'loaded')
  const needsAddress = isLetIn && !needsCart && !hasAddress && Boolean(addresses.list)
  // The cart asks for the day itself, so that only a link leads here without one.
  const needsDay = isLetIn && hasAddress && !hasDay && cart.hasSubscriptionItems()
  useEffect(() => {
    // Below another screen it waits until that has been left.
    if (!isFocused) return
    if (needsCart) return openOverCart(navigation)
    useCheckoutStore.getState().setIsForcedShippingAddressEntry(needsAddress)
    const next = needsAddress
      ? 'Edit Shipping Address'
      : needsDay
        ? beginSubscription(options)
        : 'Order Summary'
    if (next !== 'Order Summary') navigation.dispatch(StackActions.replace(next))
  }, [navigation, isFocused, needsCart, needsAddress, needsDay, options])

  if (isEmpty && load === 'failed') return { state: 'failed', retry: refreshCart } as const
  if (!hasAddress && addresses.state === 'failed')
    return { state: 'failed', retry: addresses.retry } as const
  return { state: isEmpty || !hasAddress ? 'waiting' : 'ready' } as const
}
