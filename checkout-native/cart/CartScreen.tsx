/*
 * Draws the cart page: a search on top and, while that is closed, either an error page or the
 * messages, rows and totals. The outer component does no more than build a key, so that another
 * person or country starts the inner one with fresh state. The inner one refreshes the cart at
 * each focus and picks what to show from the load state, the session and whether there are lines.
 * Its content part sends the rows' changes before it opens a way out, then reads the store again
 * to choose the next page.
 */
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { PressShield } from '@qv/mobile-ui/base/PressShield'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { type NavigationProp, useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { themes } from '../look/theme'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCart, useCartStore } from '../services/cart/cartStore'
import { refreshCart } from '../services/cart/checkoutCart'
import { addItemToCart } from '../services/cart/nativeCart'
import { getCartCountry, getCartLanguage } from '../services/configuration/market'
import { useDowntimeStore } from '../services/downtime/downtimeStore'
import { Messages } from '../services/messages/Messages'
import { clearMessages } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { PaymentTypes } from '../services/profiles/paymentTypes'
import { useOptionsClient } from '../services/subscription/useOptionsClient'
import { beginSubscription } from '../subscription/shipDates'
import { CartSummary } from './CartSummary'
import { LineItems } from './LineItems'
import { sendRows } from './rowsInView'
import { SignInForCart } from './SignInForCart'
import { CartSearch } from './search/CartSearch'
import { useLineChanges } from './useLineChanges'
import { useSignupCheck } from './useSignupCheck'

/** The cart, with a search for more to put into it */
export function CartScreen() {
  const person = usePersonKey()
  // Without a locale the country is undefined, which still gives a usable key; once a locale
  // arrives the key changes and the cart is mounted anew.
  const { country } = useLocalization().locale ?? {}
  // What was begun with one cart, such as a search with its prices, is not for another one.
  return <OwnCart key={`${person} ${country}`} />
}

function OwnCart() {
  const cart = useCart()
  const load = useCartStore(s => s.load)
  const isChanging = useCartStore(s => s.isBusy)
  // While this is true the rows and totals are unmounted, not just hidden, so state held in them,
  // such as an unfolded description, is gone when the search closes.
  const [isSearchOpen, setIsSearchOpen] = useState(false)
  const [isSearching, setIsSearching] = useState(false)
  const hasSessionEnded = useIsOwnerAway()
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  useSignupCheck()
  // Asked once per mount. The void matters: an effect may return nothing but a cleanup function,
  // so a result must not slip out of the arrow.
  useEffect(() => void useDowntimeStore.getState().getDownTime(), [])
  // A refused order leads back here, and its products may have new prices or quantities.
  useFocusEffect(useCallback(() => void refreshCart(), []))

  // Lines that are already there stay visible when a refresh fails, since the error page needs an
  // empty cart. Empty and waiting draws just the spinner; empty and loaded draws the notice with
  // the totals under it. Empty and failed after the session has ended, with nobody signed in,
  // leads to the sign-in part instead of the error page.
  const isEmpty = cart.lineItems.length === 0
  return (
    <SafeArea edges={['left', 'right', 'bottom']} style={styles.screen} {...accessibility('cart')}>
      <CartSearch
        country={getCartCountry()}
        language={getCartLanguage()}
        onIsActive={setIsSearchOpen}
        onIsBusy={setIsSearching}
        onAddItem={addItemToCart}
      />
      {!isSearchOpen &&
        (isEmpty && load === 'failed' && (isSignedIn || !hasSessionEnded) ? (
          <ErrorScreen refresh={refreshCart} />
        ) : (
          <>
            <Messages category="CART" isInPlace />
            <FormScroll>
              {hasSessionEnded && <SignInForCart />}
              {isEmpty && load === 'loaded' && !hasSessionEnded && <EmptyCart />}
              {!(isEmpty && (load === 'waiting' || hasSessionEnded)) && <CartContent />}
            </FormScroll>
          </>
        ))}
      {/* The second press on a product that was found would change one in the cart. */}
      {!isSearchOpen && <PressShield key={cart.lineItems.length} />}
      {(isChanging || isSearching || load === 'waiting') && (
        <View style={styles.busy} {...accessibility('cart-busy')}>
          <Spinner size="xl" />
        </View>
      )}
    </SafeArea>
  )
}

function EmptyCart() {
  const text = useSharedText('cartIsEmpty', 'Your cart is empty.')
  return (
    <Text style={styles.empty} {...accessibility('cart-empty')}>
      {text}
    </Text>
  )
}

function CartContent() {
  const cart = useCart()
  const events = salesEvents.getActiveEvents()
  const changes = useLineChanges()
  const optionsClient = useOptionsClient()
  const { run } = useOneRun()
  const isSignedIn = useAuthStore(s => s.isAuthenticated)
  const navigation = useNavigation<NavigationProp<CheckoutRoutes & ReactNavigation.RootParamList>>()

  function findNext() {
    if (!isSignedIn) return 'PreSignIn'
    // The rows may just have changed it.
    const { cart } = useCartStore.getState()
    // The render's cart was captured before the rows were sent. If a box was ticked just before
    // the press, that copy can still lack the subscription item that the store has by now.
    return cart.hasSubscriptionItems() ? beginSubscription(optionsClient) : 'Order Summary'
  }

  /** What follows is about the cart as the person sees it, so that has to be the service's first. */
  const leave = (open: () => void) =>
    run(async () => {
      // Taken before the wait, so that the later check compares with the buyer who pressed the
      // button.
      const isSameBuyer = rememberBuyer()
      const isTaken = await sendRows()
      // Meanwhile they may have left, or a notification have opened another page.
      if (isTaken && isSameBuyer() && navigation.isFocused()) open()
    })

  // The default of -1 overwrites a preference left by an earlier PayPal press. The plain checkout
  // button calls this through an arrow, so a press event can't land in the parameter.
  const goOn = (paymentTypeId = -1) =>
    leave(() => {
      // Runs after the rows were accepted, so a refusal leaves its message standing. The
      // preference is set before navigating, for the next page to find it.
      clearMessages(['CART'])
      useCheckoutStore.getState().setPaymentTypePreference(paymentTypeId)
      navigation.navigate(findNext())
    })
  return (
    <>
      <LineItems lineItems={cart.lineItems} {...changes} />
      <CartSummary
        cartTotals={cart.getTotals(events)}
        onPressGoToCheckout={() => goOn()}
        onPressPayPal={() => goOn(PaymentTypes.PPAL)}
        onPressScanCard={() => leave(() => navigation.navigate('Scan Card'))}
        onPressAddToSubscription={() => leave(() => navigation.navigate('Add To Subscription'))}
      />
    </>
  )
}

const { colors, fontSize } = themes

/**
 * The busy layer is drawn last and fills the whole page, so it covers the search too and takes
 * touches meant for what lies under it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteSmoke },
  empty: {
    padding: 32,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.lg,
    lineHeight: 24,
    textAlign: 'center',
    color: colors.darkPrimary,
  },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(52, 52, 52, 0.1)',
  },
})
