import { getCurrencySymbol } from '@qv/dralm-api'
import { ProductFeed } from '@qv/dralm-product-feed'
import { getProductSearchClient } from '@qv/services/cms/productClients'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { Utils } from '@qv/services/globalVariables/Utils'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { settings } from '@qv/services/settings'
import { accountTypeOf } from '@qv/services/signIn/accountTypeOf'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { errorTemplates } from './errorTemplates'
import type { ErrorEntry, ProductFeedLabels } from './productsPage'

type Props = {
  labels: ProductFeedLabels
  errors: ErrorEntry[] | undefined
  /** Called with the SKU of a card's variant, or of a suggested product */
  onPress: (sku: string) => void
}

/** What the market sells, with the prices of whoever is signed in. */
export function MyProductFeed({ labels, errors, onPress }: Props) {
  const accountType = useAuthStore(s => s.user && accountTypeOf(s.user))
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
      isMemberPricing={accountType !== undefined && accountType !== 'CUST'}
      showPV={accountType === 'DIST'}
      showProductBrand={false}
      showProductCategory={Boolean(showsCategories)}
      showSearchField={Boolean(showsSearch)}
      showBackorderedLabel
      setProductsLimit={20}
      setLazyLoadProductsLimit={20}
      setLazyLoadSearchProductsLimit={20}
      allowMultiselection={false}
    />
  )
}
