import type { Offer } from '@qv/dralm-pdp'
import { AppProductPage } from '@qv/dralm-pdp/host/AppProductPage'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { useContent } from '@qv/services/content/useContent'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useCallback, useEffect, useState } from 'react'
import { errorTemplates } from '../shopErrors'
import { FETCH_ALL_PRODUCT_DETAIL } from './productDetailPage'

export type ProductDetailRouteParams = {
  /** A SKU, or the id of a product */
  productId?: string
  /** The same, where there is no `productId` */
  initialSku?: string
  /** The page that opened this one shows the toast about what went into the cart. */
  preventToast?: boolean
}

type Props = NativeStackScreenProps<
  { 'Product Detail': ProductDetailRouteParams | undefined },
  'Product Detail'
>

/** All about a product, and the way into the cart. It has no header: the page brings its way back. */
export function ProductDetail({ navigation, route }: Props) {
  const { productId, initialSku, preventToast } = route.params ?? {}
  const content = useContent(FETCH_ALL_PRODUCT_DETAIL, 'ProductDetail')
  const { labels, errors } = content.status === 'ready' ? content.entries : {}
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  const isVisitor = useAuthStore(s => !s.user)
  // A link to a page that is open already gives it new parameters.
  const [asked, setAsked] = useState({ params: route.params, times: 1 })
  if (asked.params !== route.params) setAsked({ params: route.params, times: asked.times + 1 })

  useFocusEffect(
    useCallback(() => {
      const product = { id: productId ?? '', sku: initialSku ?? '' }
      Logger.info('User navigated to the Product Details page for product', product)
    }, [productId, initialSku]),
  )
  // Whenever the page is drawn: this is what analytics counts.
  useEffect(() => {
    const params = {
      account_id: accountNumber ?? 'anonymous',
      product_sku: initialSku ?? productId,
    }
    Logger.event(
      'ProductDetail_Open_Product',
      'ProductDetail',
      params,
      'productDetail-screen-visited',
    )
  })

  function logAdd({ item, quantity }: Offer) {
    const { routes, index } = navigation.getState()
    const isAdvised = (routes[index - 1]?.name as string) === 'SkinConsultationFeature'
    Logger.event(
      isAdvised ? 'skinV2RecommendationAddToCart' : 'add_to_cart',
      'ProductDetail',
      { sku: item.sku, price: item.retailPrice, quantity },
      'ProductDetails-AddToOffer-BtnClicked',
    )
  }

  if (content.status === 'failed')
    return (
      <ContentPage
        label="product-detail"
        content={content}
        busyLabel="product-detail-busy"
        errorLabel="product-detail-error"
      >
        {() => null}
      </ContentPage>
    )
  return (
    <AppProductPage
      sku={productId ?? initialSku}
      timesAsked={asked.times}
      contentStackData={labels}
      isWaiting={content.status === 'loading'}
      errorScreenContentStack={errorTemplates(errors)}
      useProductSaleLabel
      showJapanKvt={isVisitor && getLocalization(LocalizationFormat.JUST_COUNTRY) === 'JP'}
      isQuiet={preventToast}
      onAdd={logAdd}
      onBackButtonPress={() => {
        if (navigation.isFocused()) navigation.goBack()
      }}
      ingredientRedirectPress={part =>
        navigation.navigate('Product Detail', { productId: part, preventToast })
      }
    />
  )
}
