import { useAddToCart } from '@qv/checkout-native/useAddToCart'
import { getCurrencySymbol } from '@qv/dralm-api'
import { ProductFeed } from '@qv/dralm-product-feed'
import { getProductSearchClient } from '@qv/services/cms/productClients'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { Utils } from '@qv/services/globalVariables/Utils'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { settings } from '@qv/services/settings'
import { usePriceKind } from '@qv/services/signIn/usePriceKind'
import { type ErrorPage, errorTemplates } from '../shopErrors'
import type { ProductFeedLabels } from './productsPage'

type Props = {
  labels: ProductFeedLabels
  errors: ErrorPage
  /** Called with the SKU of a card's variant, or of a suggested product */
  onPress: (sku: string) => void
}

/** What the market sells, with the prices of whoever is signed in. */
export function MyProductFeed({ labels, errors, onPress }: Props) {
  const { isMember, hasPoints } = usePriceKind()
  const addToCart = useAddToCart()
  const showsCategories = useConfigurationStore(s => s.configurations.PELTO_SHOW_PRODUCT_CATEGORIES)
  const showsSearch = useConfigurationStore(s => s.configurations.PELTO_SHOW_PRODUCT_SEARCH)
  const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
  // The result header has its own name for the button's text.
  const searchLabels = { ...labels, filter: labels.filter_label }

  return (
    <ProductFeed
      onProductCardClick={onPress}
      market={market}
      language={getLocalization(LocalizationFormat.CS_JUST_LANGUAGE)}
      currencyVal={getCurrencySymbol(market)}
      appTitle={Utils.isTestEnv() ? 'Pelto Test' : 'Pelto Prod'}
      environment={Utils.getEnvName()}
      qjServiceClientId={settings.configurationClientId}
      ApolloClientForSearch={getProductSearchClient()}
      contentStackData={labels}
      searchContentStackData={searchLabels}
      errorScreenContentStack={errorTemplates(errors)}
      // Also on a dark phone, since the whole app is light.
      isLighttheme
      isMemberPricing={isMember}
      showPV={hasPoints}
      showProductBrand={false}
      showProductCategory={Boolean(showsCategories)}
      showSearchField={Boolean(showsSearch)}
      showBackorderedLabel
      setProductsLimit={20}
      setLazyLoadProductsLimit={20}
      setLazyLoadSearchProductsLimit={20}
      allowMultiselection={false}
      addSelectedProducts={variants => {
        for (const variant of variants) void addToCart(variant)
      }}
    />
  )
}
