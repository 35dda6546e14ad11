import { SignInForCart } from '@qv/checkout-native/cart/SignInForCart'
import { WebPageScreen } from '@qv/checkout-native/web/WebPageScreen'
import { PageSignInPrompt } from '@qv/mobile-ui'
import { useCart } from '@qv/services/cart/useCart'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Logger } from '@qv/services/logging/Logger'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useEffect, useRef } from 'react'
import { Checkout, type CheckoutHandle } from './Checkout'

/** The cart and the checkout as pages of the shop, while the app's own are switched off. */
export function Cart() {
  const checkout = useRef<CheckoutHandle>(null)
  const { reloadCart, canCheckout } = useCart()
  const person = usePersonKey()
  const title = useSharedText('checkout', 'Checkout')
  const hasSessionEnded = useIsOwnerAway()
  const signInMessage = useSharedText('cartPromptMessage', '')
  // Whichever way the person leaves.
  useEffect(() => () => void reloadCart(), [reloadCart])

  function reload() {
    checkout.current?.webview?.reloadPage()
    Logger.event('Cart_Reload', 'Cart', undefined, 'cart-reload-button-click')
  }
  return (
    <WebPageScreen title={title} onReload={reload}>
      {hasSessionEnded && <SignInForCart />}
      {canCheckout() ? (
        // Another person gets a new page.
        <Checkout key={person} ref={checkout} />
      ) : (
        !hasSessionEnded && <PageSignInPrompt label="cart" message={signInMessage} />
      )}
    </WebPageScreen>
  )
}
