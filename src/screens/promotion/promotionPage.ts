/*
 * Describes the single content query behind a promotion's page: the page's texts, the promotion
 * with its SKUs, and the labels of the product cards.
 */
import { cardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/**
 * Derived from the query, so it follows any change to the card labels.
 */
export type PromotionCardLabels = Entry<
  CollectionsOf<typeof FETCH_PROMO_PRODUCTS_DATA>['productFeed']
>

/**
 * The caller passes key as a variable, and the $key in the promotion's filter takes its value.
 */
export const FETCH_PROMO_PRODUCTS_DATA = contentQuery(
  'FETCH_PROMO_PRODUCTS_DATA',
  {
    result: from('all_promo_landing_page', {
      addToCartMessage: from('add_to_cart_message', text),
      headerTitle: from('header_title', text),
      noProductsLabel: from('no_products_label', text),
      productCountLabel: from('product_count_label', text),
    }),
    productList: from(
      'all_pelto_promotion',
      {
        key: text,
        /** SKUs */
        products: [text],
      },
      '{ key: $key }',
    ),
    productFeed: from('all_mobile_product_feed', cardLabels),
  },
  { missing: 'is empty', variables: ['key'] },
)
