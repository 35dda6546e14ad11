/*
 * Connects the product page to the running app. Market, language, prices and cart come from app
 * services and hooks and go down as props, while a press on the cart button comes back up through
 * `add`. Its outcome is either shown as a toast here or, for a quiet page, sent through
 * `quietAdds` to whoever listens.
 */
import { useAddToCart } from '@qv/checkout-native/useAddToCart'
import { getCurrencySymbol } from '@qv/dralm-api/products/currency'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { phone } from '@qv/platform/phone'
import { getPDPClient } from '@qv/services/cms/productClients'
import { getConfig } from '@qv/services/configuration/configurationStore'
import { Utils } from '@qv/services/globalVariables/Utils'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { usePriceKind } from '@qv/services/signIn/usePriceKind'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Index } from '../loading/Index'
import type { ProductPageProps } from '../loading/ProductDetailsController'
import { pageTexts } from '../page/pageTexts'
import type { Offer } from '../page/useOffer'
import { quietAdds } from './quietAdds'
import { useTakesPartChoice } from './useTakesPartChoice'

/** The message that something is in the cart stands above the button that did it. */
const cartButtonHeight = 70

/**
 * Settled by this component, and therefore taken out of the props that a caller may pass.
 */
type Own =
  'market' | 'language' | 'isMemberPricing' | 'showPV' | 'takesPartChoice' | 'onAddToOfferPress'

type Props = Omit<ProductPageProps, Own> & {
  /** Whoever opened the page tells by itself what went into the cart. */
  isQuiet?: boolean
  /** Told of each press on the cart button that counts */
  onAdd?: (offer: Offer) => void
}

/** The page of a product as the app shows it: in its market, with the person's prices and cart. */
export function AppProductPage({ isQuiet = false, onAdd, ...page }: Props) {
  // Also decides the currency symbol, so the two cannot disagree.
  const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const { isMember, hasPoints } = usePriceKind()
  const addToCart = useAddToCart()
  const takesPartChoice = useTakesPartChoice()
  const { top, bottom } = useSafeAreaInsets()

  // `onAdd` is told before the cart answers, so it also hears of attempts that fail. Any status
  // but 'added' ends here without a message. On success exactly one of the two ways is taken: the
  // event with the item count, or the toast.
  async function add(offer: Offer) {
    onAdd?.(offer)
    const result = await addToCart(offer.item, offer.quantity)
    if (result.status !== 'added') return
    if (isQuiet) return quietAdds.emit(result.itemCount)
    // `replace` with a string swaps only the first '{itemCount}'. A text such as '{itemCount} in
    // cart' becomes '3 in cart' for a count of 3.
    const text = pageTexts(page.contentStackData).addedToCart.replace(
      '{itemCount}',
      String(result.itemCount),
    )
    showQVToast(ToastTypes.ADD_TO_CART_TOAST, text, undefined, 3000)
  }

  // The order of the props matters: those before `{...page}` are defaults that a caller can
  // override, those after it are fixed. The toast's room adds the button's height to the bottom
  // inset, so an inset of 34 gives 104.
  return (
    <>
      <Index
        client={getPDPClient()}
        market={market}
        language={getLocalization(LocalizationFormat.CS_JUST_LANGUAGE)}
        configEnv={Utils.getEnvName()}
        locationURL={getConfig('ORVANTA_URL')}
        currencyVal={getCurrencySymbol(market)}
        isMemberPricing={isMember}
        showPV={hasPoints}
        showBrandName={false}
        showquicksharebutton={false}
        tagLabelTop={phone.platform === 'ios' ? 30 : 0}
        {...page}
        takesPartChoice={takesPartChoice}
        onAddToOfferPress={add}
      />
      <View style={[styles.toasts, { top }]}>
        <QVToast room={bottom + cartButtonHeight} />
      </View>
    </>
  )
}

/**
 * The layer covers the page below the top inset. With 'box-none' it takes no touches itself, so
 * the page beneath stays usable, while the toast inside can still be pressed.
 */
const styles = StyleSheet.create({
  toasts: { position: 'absolute', right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
})
