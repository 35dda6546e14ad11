/*
 * Puts the recommendation page together from content, recommended products and sharing state.
 * `recommendationView` turns their states into one view name, and that name picks what is drawn:
 * the loading texts, a waiting picture, an error page, the landing, or the tabs with their footer.
 * The landing and the tabs get one shared set of props, so they show the same answer and products.
 * A retry asks again for what has failed and marks the page as retried, which goes into the choice
 * of view.
 */
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { SkinRecommendationLanding } from '@qv/common-consultation/recommendations/SkinRecommendationLanding'
import { useAddedToast } from '@qv/common-consultation/recommendations/useAddedToast'
import { LoadingRecommendation } from '@qv/common-consultation/skin/loading/LoadingRecommendation'
import { recommendationView } from '@qv/common-consultation/skin/recommendationView'
import { useSharing } from '@qv/common-consultation/skin/sharing/useSharing'
import { useSponsorShare } from '@qv/common-consultation/skin/sharing/useSponsorShare'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { getCartInUse, getCartRoute } from '@qv/services/cart/cartInUse'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { customerName } from '@qv/services/signIn/customerName'
import { usePriceKind } from '@qv/services/signIn/usePriceKind'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import {
  FETCH_ALL_PRODUCT_DETAIL,
  FETCH_SKIN_RECOMMENDATION_DATA,
} from '../content/recommendationPages'
import { FETCH_SKIN_FOCUS_AREA_DATA } from '../content/skinPages'
import { useSkinPages } from '../navigation/useSkinPages'
import { Utils } from '../state/Utils'
import { RecommendationFooter } from './RecommendationFooter'
import { RecommendedTabs } from './RecommendedTabs'
import { useRecommendations } from './useRecommendations'
import { WaitingPicture } from './WaitingPicture'

const component = 'SkinRecommendation'
const log = (event: string, params = {}) => Logger.event(event, component, params)

/** What to buy for somebody's skin, by what they have answered */
export function SkinRecommendation() {
  // The status of this content takes part in choosing the view. The two reads below use just their
  // `page`, so a failure there means missing texts, not an error page.
  const content = useContent(FETCH_SKIN_RECOMMENDATION_DATA, component)
  const focusAreas = useContent(FETCH_SKIN_FOCUS_AREA_DATA, component).page?.focus_area_list
  const cartTexts = useContent(FETCH_ALL_PRODUCT_DETAIL, component).page
  const { status, answer, products, ask } = useRecommendations()
  const sharing = useSharing()
  const landing = useConfigurationStore(
    s => s.configurations.SKIN_CONSULTATION_RECOMMENDATION_LANDING,
  )
  const { isMember } = usePriceKind()
  const name = useAuthStore(s => (s.user ? customerName(s.user) : ''))
  const openRoute = useOpenRoute()
  const { backToSections } = useSkinPages()
  // Starts as true, and the loading view is handed the setter. So the choice of view also waits
  // for that view to report its end, not just for the data.
  const [isReading, setReading] = useState(true)
  const [isRetry, setRetry] = useState(false)
  const [isMore, setMore] = useState(false)
  // The empty list makes this run on mount and not after later draws, which would close overlays
  // opened from the page itself.
  useEffect(() => useOverlayStore.getState().clearPageOverlays(), [])
  useAddedToast(cartTexts?.added_to_cart_toast || 'Added to cart ({itemCount})')

  const texts = content.page
  // While missing texts are read again this counts as loading, whatever `content.status` still
  // says. The landing needs its configuration, some products, and that nobody has asked for more
  // yet.
  const view = recommendationView({
    texts: content.reloading && !texts ? 'loading' : content.status,
    products: status,
    isSharingUnknown: sharing.status === 'unknown',
    isReading,
    isRetry,
    hasLanding: Boolean(landing) && !isMore && !Utils.isEmpty(products),
  })
  // Undefined in the other views, the landing included, so there is nothing to share until the
  // tabs are shown. The hook below is still called on each draw, as React requires.
  const recommendations = view === 'products' ? answer.result?.recommendations : undefined
  useSponsorShare(
    sharing,
    recommendations
      ? { recommendations, texts: texts?.share_recommendation, customerName: name }
      : undefined,
    () => log('skinV2ShareSuccess'),
  )

  function retry() {
    // Not set back while the page is mounted, so later waits count as retries too.
    setRetry(true)
    // Just the failed part is asked for again: with content failed and products ready, the
    // products stay as they are.
    if (content.status === 'failed') content.refresh()
    if (status === 'failed') void ask()
  }
  function proceedToCart() {
    // The cart is read at the press, not while drawing, so the count and the route are those of
    // that moment.
    log('skinV2RecommendationsCartView', { itemCount: getCartInUse().itemCount })
    openRoute(getCartRoute())
  }
  function close() {
    log('skinV2RecommendationsExit')
    backToSections()
  }

  const shown = {
    data: answer,
    productContent: products,
    focusAreaData: focusAreas,
    productFeedCSData: content.status === 'ready' ? content.entries.productfeed : undefined,
    showWWHL: isMember,
    onPressCard: (sku: string) =>
      openRoute('Product Detail', { initialSku: sku, preventToast: true }),
  }
  // The products view needs `texts` as well; without them neither tabs nor footer are drawn. The
  // bottom edge is padded on the landing alone, which has no footer below it.
  return (
    <ConsultationPage
      label="skin-consultation-container-recommendation"
      headerLabel="sc-recommendation-header"
      title={texts?.header}
      left={<CloseButton pressHandler={close} />}
      right={<AccountAndCart goToCheckout={proceedToCart} />}
    >
      <SafeArea edges={view === 'landing' ? ['bottom'] : []} style={styles.body}>
        <QVToast />
        {view === 'loading' && (
          <LoadingRecommendation
            loadingText={
              content.status === 'ready'
                ? (texts?.recommendation_landing?.loading_labels ?? [])
                : undefined
            }
            setShowingLoading={setReading}
          />
        )}
        {view === 'waiting' && <WaitingPicture picture={texts?.gif_iconConnection} />}
        {view === 'failed' && (
          <PageError
            label="sc-recommendation-error"
            errorCode={content.status === 'failed' ? content.errorCode : undefined}
            refresh={retry}
          />
        )}
        {view === 'landing' && (
          <SkinRecommendationLanding
            skinRecommendationData={texts}
            setIsMore={setMore}
            {...shown}
          />
        )}
        {view === 'products' && texts && <RecommendedTabs texts={texts} {...shown} />}
      </SafeArea>
      {view === 'products' && texts && (
        <RecommendationFooter texts={texts} onPress={proceedToCart} />
      )}
    </ConsultationPage>
  )
}

const styles = StyleSheet.create({ body: { flex: 1, backgroundColor: 'white' } })
