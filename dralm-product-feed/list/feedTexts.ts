import type { CardTexts } from '../card/ProductCard'

type OnCards = Omit<CardTexts, 'backorderedLabel' | 'salesOverwriteLabel' | 'addToCartButtonText'>

/** The texts of the product list and its cards. An empty one leaves the built-in one in its place. */
export type ProductFeedContentStackProps = OnCards & {
  backordered_label?: string
  sales_overwrite_label?: string
  products_label?: string
  product_label?: string
  add_label?: string
  product_selected_label?: string
  products_selected_label?: string
  product_out_of_stock_label?: string
  product_added_successfully?: string
  products_added_successfully?: string
}
