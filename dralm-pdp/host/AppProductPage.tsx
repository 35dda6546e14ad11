import { useAddToCart } from '@qv/checkout-native/useAddToCart'
import { getCurrencySymbol } from '@qv/dralm-api/products/currency'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { phone } from '@qv/platform/phone'
import { getConfig } from '@qv/services/configuration/configurationStore'
import { Utils } from '@qv/services/globalVariables/Utils'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { usePriceKind } from '@qv/services/signIn/usePriceKind'
import { Index } from '../loading/Index'
import type { ProductPageProps } from '../loading/ProductDetailsController'
import type { Offer } from '../page/useOffer'
import { quietAdds } from './quietAdds'

type Own = 'market' | 'language' | 'isMemberPricing' | 'showPV' | 'onAddToOfferPress'

type Props = Omit<ProductPageProps, Own> & {
  /** Whoever opened the page tells by itself what went into the cart. */
  isQuiet?: boolean
  /** Told of each press on the cart button that counts */
  onAdd?: (offer: Offer) => void
  /** Between the lower edge and the message that something is in the cart */
  toastOffset?: number
}

/** The page of a product as the app shows it: in its market, with the person's prices and cart. */
export function AppProductPage({ isQuiet = false, onAdd, toastOffset, ...page }: Props) {
  const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const { isMember, hasPoints } = usePriceKind()
  const addToCart = useAddToCart()

  async function add(offer: Offer) {
    onAdd?.(offer)
    const result = await addToCart(offer.item, offer.quantity)
    if (result.status !== 'added') return
    if (isQuiet) return quietAdds.emit()
    const message = page.contentStackData?.added_to_cart_toast ?? ''
    const text = message.replace('{itemCount}', String(result.itemCount))
    showQVToast(ToastTypes.ADD_TO_CART_TOAST, text, undefined, 3000, toastOffset)
  }

  return (
    <>
      <Index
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
        onAddToOfferPress={add}
      />
      <QVToast />
    </>
  )
}
