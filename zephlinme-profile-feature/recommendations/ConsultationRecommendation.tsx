/*
 * Brings together three things that load on their own: the editors' texts, the recommended
 * products and whether the customer agreed to share them. Their states are reduced to a single
 * `view`, which decides what is on screen: reading texts, a spinner, an error, the landing page or
 * the tabs. Recommendations that are new go through the landing page, if it is switched on, and
 * may be shared; known ones skip both. Prices are added to the products afterwards, and the cart
 * is reached from the header or the footer.
 */
import { RecommendationSettingsContext } from '@qv/common-consultation'
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { SkinRecommendationLanding } from '@qv/common-consultation/recommendations/SkinRecommendationLanding'
import { useAddedToast } from '@qv/common-consultation/recommendations/useAddedToast'
import { LoadingRecommendation } from '@qv/common-consultation/skin/loading/LoadingRecommendation'
import { recommendationView } from '@qv/common-consultation/skin/recommendationView'
import { useSharing } from '@qv/common-consultation/skin/sharing/useSharing'
import { useSponsorShare } from '@qv/common-consultation/skin/sharing/useSponsorShare'
import { useCurrentPrices } from '@qv/common-consultation/skin/useCurrentPrices'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { getCartInUse, getCartRoute } from '@qv/services/cart/cartInUse'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { usePriceKind } from '@qv/services/signIn/usePriceKind'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RECOMMENDATION } from '../content/consultationPages'
import type { RecommendationProps } from '../entry/pageProps'
import { eventIdentifier } from '../store/constants'
import { useConsultationStore } from '../store/consultationStore'
import { RecommendationFooter } from './RecommendationFooter'
import { RecommendedTabs } from './RecommendedTabs'
import { recommendationSettings } from './recommendationSettings'
import { useRecommendations } from './useRecommendations'

/**
 * Names this page in the content request and in the logged events.
 */
const component = 'ConsultationRecommendation'

/** What to buy for somebody's skin, by what they have answered */
export function ConsultationRecommendation({
  navigation,
  id,
  title,
  profileName,
}: RecommendationProps) {
  const content = useContent(RECOMMENDATION, component, { type: id })
  const { load, retry } = useRecommendations(id)
  const sharing = useSharing()
  const hasLanding = useConfigurationStore(s =>
    Boolean(s.configurations.SKIN_CONSULTATION_RECOMMENDATION_LANDING),
  )
  const { isMember } = usePriceKind()
  const openRoute = useOpenRoute()
  // Starts as true, so the reading texts count as unfinished until `LoadingRecommendation` reports
  // otherwise.
  const [isReading, setReading] = useState(true)
  // Set from the landing page when somebody asks for more. It switches `hasLanding` off, which
  // opens the way to the tabs.
  const [isMore, setMore] = useState(false)
  // Runs once when the page mounts, not with each render, so overlays opened here later are left
  // alone.
  useEffect(() => useOverlayStore.getState().clearPageOverlays(), [])
  const added = useConsultationStore(s => s.commonStrings.addedToCartToast)
  // `||` also replaces an empty text from the editors, which `??` would let through.
  useAddedToast(added || 'Added to cart')

  // Undefined until the products are ready, so the lines below have one value to test instead of a
  // status.
  const found = load.status === 'ready' ? load : undefined
  const productContent = useCurrentPrices(found?.products)
  // Who comes back to them has read what there is to read, and has shared them or not.
  const isKnown = found?.isFresh === false
  // Counts the products that have content, not the recommended steps. Recommendations can be ready
  // while this is still false, and then there is no landing page.
  const hasProducts = Object.keys(productContent).length > 0
  // Failed texts that are being reloaded count as loading, so a retry does not keep showing the
  // error. Consent that is still unknown matters only for new recommendations, since known ones
  // are not shared again.
  const view = recommendationView({
    texts: content.status === 'failed' && content.reloading ? 'loading' : content.status,
    products: load.status,
    isSharingUnknown: !isKnown && sharing.status === 'unknown',
    isReading,
    isRetry: isKnown,
    hasLanding: hasLanding && !isKnown && !isMore && hasProducts,
  })
  const entries = content.status === 'ready' ? content.entries : undefined
  // Before the texts are ready all three are undefined, which is why `labels` is read with `?.`
  // and a fallback further down.
  const { labels, landing, share_recommendation } = entries?.result ?? {}

  // `log('RecommendationsExit', 'RecommendationCloseBtnClicked')` sends an event ending in
  // `_RecommendationsExit`, with the action `ZephlinProfile-RecommendationCloseBtnClicked`.
  const log = (event: string, action: string, params = {}) =>
    Logger.event(`${eventIdentifier[id]}_${event}`, component, params, `ZephlinProfile-${action}`)
  // Gets undefined until new recommendations are shown in the tabs, so neither the landing page
  // nor a return visit shares anything. The callback logs a share that succeeded.
  useSponsorShare(
    sharing,
    found && !isKnown && view === 'products'
      ? {
          recommendations: found.recommendations,
          texts: share_recommendation,
          customerName: profileName,
        }
      : undefined,
    () => log('ShareSuccess', 'RecommendationAgreementContunueBtnClicked'),
  )

  // Starts again only what has failed: if the texts failed but the products are there, the
  // products are not chosen anew. If both failed, both start.
  function tryAgain() {
    if (content.status === 'failed') content.refresh()
    if (load.status === 'failed') retry()
  }
  // The count and the route are read at the press, so they fit the cart as it is then and not as
  // it was at the last render.
  function proceedToCart() {
    const { itemCount } = getCartInUse()
    log('RecommendationsCartView', 'ProceedToCart', { itemCount })
    openRoute(getCartRoute())
  }
  function close() {
    // The second press of a double one would leave the page below as well.
    if (!navigation.isFocused()) return
    log('RecommendationsExit', 'RecommendationCloseBtnClicked')
    navigation.goBack()
  }

  // Shared by the landing page and the tabs, so both show the same products and prices. It is
  // undefined until the recommendations are ready, hence the check for `products` beside each
  // view.
  const products = found && {
    // Steps without a single product to show say nothing.
    data: hasProducts ? { result: { recommendations: found.recommendations } } : {},
    productContent,
    skinRecommendationData: { ...labels, recommendation_landing: landing },
    focusAreaData: entries?.focusarea.focus_area_list,
    productFeedCSData: entries?.productfeed,
    showWWHL: isMember,
    onPressCard: (sku: string) =>
      openRoute('Product Detail', { initialSku: sku, preventToast: true }),
  }
  // `loadingText` stays undefined until the texts arrive and becomes an empty list if they have no
  // loading labels, which keeps "not yet" apart from "none". An error code is shown for failed
  // texts only; failed products have none. The footer stays away while loading or after an error.
  return (
    <ConsultationPage
      label={`${id}-recommendation-container`}
      title={title}
      left={<CloseButton pressHandler={close} />}
      right={<AccountAndCart inEveryMarket goToCheckout={proceedToCart} />}
    >
      <RecommendationSettingsContext value={recommendationSettings}>
        <View style={styles.body}>
          <QVToast />
          {view === 'loading' && (
            <LoadingRecommendation
              loadingText={entries && (labels?.loading_labels ?? [])}
              setShowingLoading={setReading}
            />
          )}
          {view === 'waiting' && <Spinner size="xl" />}
          {view === 'failed' && (
            <PageError
              label="sc-recommendation-error"
              errorCode={content.status === 'failed' ? content.errorCode : undefined}
              refresh={tryAgain}
            />
          )}
          {view === 'landing' && products && (
            <SkinRecommendationLanding setIsMore={setMore} {...products} />
          )}
          {view === 'products' && products && (
            <RecommendedTabs id={id} labels={labels} {...products} />
          )}
        </View>
        {products && (view === 'landing' || view === 'products') && (
          <RecommendationFooter
            text={labels?.proceed_to_cart_button || 'Go to cart'}
            onPress={proceedToCart}
          />
        )}
      </RecommendationSettingsContext>
    </ConsultationPage>
  )
}

/**
 * Lets the body fill the height that the footer leaves.
 */
const styles = StyleSheet.create({ body: { flex: 1 } })
