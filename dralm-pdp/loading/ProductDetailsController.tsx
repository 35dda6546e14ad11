import type { ApolloClient } from '@apollo/client'
import { statusOf } from '@qv/dralm-api/products/Product'
import type { PDPProduct } from '@qv/dralm-api/products/productDetails'
import { DRALM_ERROR, ERRORTYPES, errorBackground } from '@qv/dralm-error'
import { useAnyNavigation } from '@qv/mobile-ui/navigation'
import { ActivityIndicator } from '@qv/mobile-ui/overlay/ActivityIndicator'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { settings } from '@qv/services/settings'
import { type ComponentProps, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DarkTheme, LightTheme } from '../look/palettes'
import { BackButton } from '../page/BackButton'
import { DRALM_ProductDetails, type ProductDetailsProps } from '../page/ProductDetails'
import { usePrices } from '../prices/usePrices'
import { hidesGroupOffers } from './siteSettings'
import { useProduct } from './useProduct'

/** What the page finds out by itself */
type Own =
  | 'productDetails'
  | 'hideGroup'
  | 'selectedIndex'
  | 'isAskedMissing'
  | 'bundlePrices'
  | 'priceLoading'
  | 'updateBundleProducts'

export type ProductPageProps = Omit<ProductDetailsProps, Own> & {
  /** Of the variant that is wanted, or the id of its product */
  sku?: string
  /** Where there is no SKU */
  globalId?: string
  /** With another one, the page shows what was asked for once more, whatever has been chosen there. */
  timesAsked?: number
  /** Of the product service; the app's own unless given */
  client?: ApolloClient
  /** Where the prices are asked for: "dev", "test" or "prod" */
  configEnv?: string
  /** The maker's web site */
  locationURL?: string
  /** The product is part of an offer, whose price is the same for everybody. */
  isProductOffer?: boolean
  /** Markets in which the brand never shows */
  brandLabelMarketBlacklist?: string[]
  /** The page's texts are on their way: it shows once they are there, and not in English before. */
  isWaiting?: boolean
  /** Otherwise a failure leaves an empty page. */
  showError?: boolean
  errorScreenContentStack?: ComponentProps<typeof DRALM_ERROR>['contentStack']
  /** In place of a new try when the sign-in has expired, or during maintenance */
  errorScreenLogoutHandler?: () => void
}

const outsideOfShop: (string | undefined)[] = [ERRORTYPES.ERROR401, ERRORTYPES.MAINTENANCE]

/** Loads a product for its page, and says in its place what is wrong. */
export function ProductDetailsController(props: ProductPageProps) {
  const { sku, globalId, market, language, client, showError = true, isLightTheme = true } = props
  const { product, errorType, load, ...state } = useProduct({
    id: sku || globalId || '',
    market,
    language,
    client,
  })
  const isLoading = state.isLoading || props.isWaiting
  const hideGroup = useHideGroup(props.locationURL ?? settings.webDomain, market)
  const navigation = useAnyNavigation()
  const goBack = props.onBackButtonPress ?? (() => navigation?.goBack())

  if (!isLoading && (!errorType || !showError))
    return (
      <PricedProduct key={props.timesAsked} {...props} product={product} hideGroup={hideGroup} />
    )

  const { colors } = isLightTheme ? LightTheme : DarkTheme
  const backgroundColor = colors[isLoading ? 'background' : errorBackground(errorType)]
  const logOut = outsideOfShop.includes(errorType) ? props.errorScreenLogoutHandler : undefined
  return (
    <SafeArea style={[styles.page, { backgroundColor }]}>
      <View style={styles.fill}>
        {isLoading ? (
          <ActivityIndicator />
        ) : (
          <DRALM_ERROR
            errorType={errorType}
            isLightTheme={isLightTheme}
            contentStack={props.errorScreenContentStack}
            onButtonPress={logOut ?? load}
            onGoBackTextPress={goBack}
          />
        )}
        {props.showBackButton !== false && <BackButton onPress={goBack} />}
      </View>
    </SafeArea>
  )
}

/** The site is asked before the product is known. */
function useHideGroup(site: string, market: string) {
  const [hideGroup, setHideGroup] = useState(false)
  useEffect(() => {
    let isCurrent = true
    void hidesGroupOffers(site, market).then(hides => {
      if (isCurrent) setHideGroup(hides)
    })
    return () => {
      isCurrent = false
    }
  }, [site, market])
  return hideGroup
}

type PricedProps = ProductPageProps & { product: PDPProduct; hideGroup: boolean }

function PricedProduct({ product, ...props }: PricedProps) {
  const { sku, globalId, market, language, configEnv = 'test' } = props
  const { variants, ...prices } = usePrices({
    product,
    market,
    language,
    configEnv,
    isProductOffer: props.isProductOffer,
    takesPartChoice: props.takesPartChoice,
    asked: { sku, globalId },
  })
  const asked = sku || globalId || ''
  const wanted = variants.findIndex(it => [it.sku, it.globalId, it.ID].includes(asked))
  const isSellable = (place: number) => statusOf(variants[place] ?? {}) === 'sellable'
  const isAskedMissing =
    wanted < 0
      ? // What has no name of its own is no choice: another number may mean the product all the same.
        asked !== product.id && Boolean(variants[0]?.variantLabel)
      : !isSellable(wanted) && variants.some((_, place) => isSellable(place))
  const isBrandShown = !(props.brandLabelMarketBlacklist ?? ['JP']).includes(market)
  return (
    <DRALM_ProductDetails
      {...props}
      {...prices}
      productDetails={{ ...product, variants }}
      selectedIndex={Math.max(0, wanted)}
      isAskedMissing={isAskedMissing}
      showBrandName={props.showBrandName !== false && isBrandShown}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fill: { flex: 1 },
})
