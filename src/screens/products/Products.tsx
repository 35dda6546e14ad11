/*
 * Draws the shop tab. The page's content is loaded first, and its entries are then handed to the
 * product feed as labels and error texts. A press in the feed leads to the detail page with the
 * SKU as `productId`. Title and toast stand outside the page body, so they do not depend on the
 * content.
 */
import { useQuickStartBanner } from '@qv/device-management-feature'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { MyProductFeed } from './MyProductFeed'
import { useProductsPage } from './productsPage'

/** The shop window */
export function Products() {
  const content = useProductsPage()
  // Stands in while the content is loading, and also where its title is empty.
  const usualTitle = useSharedText('products', 'Products')
  const QuickStartBanner = useQuickStartBanner()
  const navigation = useNavigation()
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)

  // The callback has to stay the same between draws, or the effect would run again and log a visit
  // without a new focus.
  useFocusEffect(useCallback(() => Logger.info('User navigated to the Products page.'), []))
  // Whenever the page is drawn: this is what analytics counts.
  useEffect(() => {
    // A signed-in account without a `sapId` is counted as anonymous too.
    const params = { account_id: accountNumber ?? 'anonymous' }
    Logger.event('Products_User_Id', 'Products', params, 'products-screen-visited')
  })

  return (
    <TabPage title={content.page?.title || usualTitle} QuickStartBanner={QuickStartBanner}>
      <PageBody content={content} busyLabel="products-busy" errorLabel="products-error">
        {(_, { entries }) => (
          <MyProductFeed
            labels={entries.all_mobile_product_feed}
            errors={entries.errors}
            onPress={productId => navigation.navigate('Product Detail', { productId })}
          />
        )}
      </PageBody>
      <QVToast />
    </TabPage>
  )
}
