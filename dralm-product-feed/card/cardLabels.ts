import type { Entry } from '@qv/services/content/contentQuery'
import { type Answer, text } from '@qv/services/content/fields'

/** What the CMS has for a card: `labels: from('all_mobile_product_feed', cardLabels)` */
export const cardLabels = {
  ok_label: text,
  bundle_label: text,
  out_of_stock_label: text,
  backordered_label: text,
  sales_overwrite_label: text,
  select_option_label: text,
  select_your_option_label: text,
  add_to_cart_label: text,
  product_unavailable_text: text,
} as const

export type CardLabels = Entry<Answer<typeof cardLabels>>

/** The same as the card takes it; what is empty leaves its own text in place. */
export const toCardTexts = (labels: CardLabels) => ({
  ...labels,
  backorderedLabel: labels.backordered_label,
  salesOverwriteLabel: labels.sales_overwrite_label,
  addToCartButtonText: labels.add_to_cart_label,
})
