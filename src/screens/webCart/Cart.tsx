import { SignInForCart } from '@qv/checkout-native/cart/SignInForCart'
import { MessageType } from '@qv/checkout-native/services/messages/Message'
import { MessageList } from '@qv/checkout-native/services/messages/Messages'
import { WebPageScreen } from '@qv/checkout-native/web/WebPageScreen'
import { PageSignInPrompt } from '@qv/mobile-ui'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { addingTexts } from '@qv/services/cart/addingTexts'
import { forgetRefusal, raiseCartVersion, useCartStore } from '@qv/services/cart/cartStore'
import { useCart } from '@qv/services/cart/useCart'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Logger } from '@qv/services/logging/Logger'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useEffect, useRef, useState } from 'react'
import { Checkout, type CheckoutHandle } from './Checkout'

/** Until then, the app may still try anew to get what has not come. */
const inUseAfterMs = 1000

/** The cart and the checkout as pages of the shop, while the app's own are switched off. */
export function Cart() {
  const checkout = useRef<CheckoutHandle>(null)
  const { reloadCart, readMissing, canCheckout, itemCount, isPageInUse } = useCart()
  const person = usePersonKey()
  const title = useSharedText('checkout', 'Checkout')
  const hasSessionEnded = useIsOwnerAway()
  const signInMessage = useSharedText('cartPromptMessage', '')
  const isInView = useIsScreenInView()
  const isGettingUsed = isInView && itemCount > 0 && !isPageInUse
  useEffect(() => {
    if (!isGettingUsed) return
    const timer = setTimeout(() => useCartStore.setState({ isPageInUse: true }), inUseAfterMs)
    return () => clearTimeout(timer)
  }, [isGettingUsed])
  useEffect(() => {
    void readMissing()
    // Whichever way the person leaves. A cart page that lies below may show what they have ordered here.
    return () => {
      useCartStore.setState({ isPageInUse: false, refusals: [] })
      raiseCartVersion()
      void readMissing()
      void reloadCart()
    }
  }, [readMissing, reloadCart])

  function reload() {
    useCartStore.setState({ isPageInUse: false })
    void readMissing()
    checkout.current?.webview?.reloadPage()
    Logger.event('Cart_Reload', 'Cart', undefined, 'cart-reload-button-click')
  }
  return (
    <WebPageScreen title={title} onReload={reload}>
      {hasSessionEnded && <SignInForCart />}
      {/* Phones read it out as it comes, and only in view. */}
      {isInView && <AboutVisitorsCart />}
      {canCheckout() ? (
        // Another person gets a new page.
        <Checkout key={person} ref={checkout} />
      ) : (
        !hasSessionEnded && <PageSignInPrompt label="cart" message={signInMessage} />
      )}
    </WebPageScreen>
  )
}

/** What has not come into the cart of what its person chose before they signed in */
function AboutVisitorsCart() {
  const isLeftBehind = useCartStore(s => s.isLeftBehind)
  const refusals = useCartStore(s => s.refusals)
  const [isRead, setRead] = useState(false)
  const late = isLeftBehind && !isRead ? [addingTexts.leftBehind] : []
  return (
    <MessageList
      isInPlace
      messages={[
        ...refusals.map(text => ({ ord: text, text, messageType: MessageType.ERROR })),
        ...late.map(text => ({ ord: text, text, messageType: MessageType.INFO })),
      ]}
      close={text => {
        if (refusals.includes(text)) forgetRefusal(text)
        else setRead(true)
      }}
    />
  )
}
