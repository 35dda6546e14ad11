/*
 * Shows one promotion as a list of product cards that open a product or put it into the cart. Data
 * comes in two steps: the content gives the texts and the SKUs, and the SKUs then ask for the
 * products. Two nested PageBody components follow these steps, so the list needs both answers. The
 * cart hook sits in the screen itself, which stays mounted under a product's page and can show the
 * toast for what is added there.
 */
import { useGetProductsBySkus } from '@qv/dralm-api'
import { BackArrow, QVToast } from '@qv/mobile-ui'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { usePriceKind } from '@qv/services/signIn/usePriceKind'
import { StackActions, useNavigation } from '@react-navigation/native'
import { ProductCardList } from './ProductCardList'
import { FETCH_PROMO_PRODUCTS_DATA } from './promotionPage'
import { usePromotionCart } from './usePromotionCart'

/** The promotion's key; a link may come without one. */
export type PromotionParams = { identifier?: string }

type Props = { route: { params?: PromotionParams } }

/** What a promotion offers. A link may open another one in its place. */
export function PromotionalProducts({ route }: Props) {
  // A link without params or identifier gives an empty key, so the query has a string in either
  // case.
  const key = route.params?.identifier ?? ''
  // As React's key, it mounts a new Promotion when the identifier changes, so no state of the
  // previous one carries over.
  return <Promotion key={key} identifier={key} />
}

function Promotion({ identifier }: { identifier: string }) {
  const navigation = useNavigation()
  const content = useContent(FETCH_PROMO_PRODUCTS_DATA, 'PromotionalProducts', { key: identifier })
  // Until the content is ready both collections are undefined, and the SKU list below is empty.
  const { productList, productFeed } = content.status === 'ready' ? content.entries : {}
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const products = useGetProductsBySkus(productList?.products ?? [])
  const { isMember } = usePriceKind()
  // An empty text counts as missing here, which ?? would let through as a blank toast.
  const add = usePromotionCart(content.page?.addToCartMessage || 'Added to cart')

  /** To the shop's first page, also where a link has left nothing below this one */
  const goToShop = () => navigation.dispatch(StackActions.popTo('ProductsProducts'))

  // Shared by both bodies, so the identifiers are the same whichever request is busy or has
  // failed.
  const labels = { busyLabel: 'loading-indicator', errorLabel: 'promotion-error' }
  return (
    <TabPage title={content.page?.headerTitle} left={<BackArrow pressHandler={goToShop} />}>
      <PageBody content={content} {...labels}>
        {texts => (
          <PageBody content={products} {...labels}>
            {found => (
              <ProductCardList
                products={found}
                country={country}
                onPressCard={initialSku =>
                  navigation.navigate('Product Detail', { initialSku, preventToast: true })
                }
                handleProductAddToCart={add}
                contentStackProductsData={productFeed}
                showWholeSalePrice={isMember}
                productCountLabel={texts.productCountLabel}
                noProductsLabel={texts.noProductsLabel || 'No Products Available'}
                {...accessibility('promotion-productCard-list')}
              />
            )}
          </PageBody>
        )}
      </PageBody>
      <QVToast />
    </TabPage>
  )
}
