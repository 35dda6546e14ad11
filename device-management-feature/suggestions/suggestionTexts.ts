/*
 * Names the CMS texts of the suggestions: the upsell header, the labels of the product cards and
 * the alert after adding to the cart. Both widgets read them through `usePartContent`, and
 * `AlertTexts` is derived from them, so a field renamed here changes there too.
 */
import { partQuery } from '@qv/device-records/partContent'
import { cardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { from, text } from '@qv/services/content/fields'

export const SUGGESTION_TEXTS = partQuery('fetchAllProductUpsellWidget', {
  widget: from('all_product_upsell_widget', { upsell_widget_header: text }),
  cards: from('all_mobile_product_feed', cardLabels),
  alert: from('all_product_upsell_added_to_cart_alert', {
    body_text: text,
    // With the number of items as "$1"
    single_item_count_text: text,
    multiple_item_count_text: text,
    close_alert_button_text: text,
    view_cart_button_text: text,
  }),
})
