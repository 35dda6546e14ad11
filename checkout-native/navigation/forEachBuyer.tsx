import { useLocalization } from '@qv/services/localization/localization'
import { useOpener } from '@qv/services/signIn/useOpener'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native'
import { type ComponentType, useEffect } from 'react'
import { openOverCart } from './openOverCart'
import type { CheckoutRoutes } from './screens'

/**
 * A screen that begins anew for another person or country: what was entered is not for them. Whoever is
 * signed out by the provider is led to the cart, which says so.
 */
export const forEachBuyer = (Screen: ComponentType) =>
  function BuyersScreen() {
    const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
    const person = usePersonKey()
    const { country } = useLocalization().locale
    const isAway = useOpener() === 'away'
    const isFocused = useIsFocused()
    useEffect(() => {
      if (isAway && isFocused) openOverCart(navigation)
    }, [isAway, isFocused, navigation])
    return isAway ? null : <Screen key={`${person} ${country}`} />
  }
