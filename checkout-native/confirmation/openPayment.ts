import { type NavigationProp, StackActions } from '@react-navigation/native'
import type { CheckoutRoutes } from '../navigation/screens'
import { useConfigStore } from '../services/configuration/configStore'
import { getCartCountry, getCartLanguage } from '../services/configuration/market'

/** Where an outside payment page leads back to */
function getLandingUrl(): string {
  const base = useConfigStore.getState().mrlMarkets?.Webview_Base_URL ?? ''
  const place = `#/${getCartLanguage()}_${getCartCountry()}/externalPayment`
  return `${base}static/checkout/checkout.html${encodeURIComponent(place)}`
}

/** Opens the outside page on which an order is paid. */
export const openPayment = (
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>,
  pageUrl: string,
) => {
  const redirectUrl = `${pageUrl}&landingUrl=${getLandingUrl()}`
  navigation.dispatch(StackActions.push('Order Payment', { redirectUrl }))
}
