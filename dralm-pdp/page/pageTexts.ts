/*
 * Holds the page's default English texts together with the names of the CMS fields that can
 * replace them, and turns both into the texts the components use. Adding an entry to the table is
 * enough to extend the type, and its second element, unless null, also joins the fields that
 * pageLabels lists for the query.
 */
import { type PageLabels, readTexts, type Texts, type TextTable } from './readTexts'

/** What the page says above its sections and below them; each section has its own texts. */
export const texts = {
  sku: ['ITEM', 'sku_label'],
  quantity: ['Quantity', 'quantity_label'],
  outOfStock: ['Out Of Stock', 'out_of_stock_label'],
  selectVariant: ['Select your option', 'select_variant_label'],
  unavailable: ['Product Unavailable', 'product_unavailable'],
  unavailableMessage: [
    'This Product is currently unavailable in your country or region. Please select another Product.',
    'product_unavailable_message',
  ],
  ok: ['Ok', 'ok_label'],
  backorder: ['Product backordered', 'back_order_label'],
  backorderUntil: ['Product backordered, your order will ship by', 'back_order_expected_label'],
  sale: ['Sale', 'sale_label'],
  bundle: ['Bundle', 'bundle_label'],
  pv: ['PV', 'pv_label'],
  retailPrice: ['Retail Price', 'retail_price'],
  value: ['Value', null, 'bundle_value'],

  partQuantity: ['ITEM QUANTITY:', 'item_quantity'],
  selectPart: ['Select Product:', 'select_variant_label', 'select_product'],
  includedInBundle: [
    'Included in this bundle',
    'product_details_items_label',
    'included_in_bundle_label',
  ],

  addToCart: ['', 'add_to_cart_button_label'],
  share: ['', 'share_button_label'],
  addedToCart: ['Added to cart ({itemCount})', 'added_to_cart_toast'],
} satisfies TextTable

/**
 * Derived from the table, so a misspelt key fails to compile wherever a text is used.
 */
export type PageTexts = Texts<typeof texts>

/** Its host names the buttons that the CMS leaves without a text. */
export function pageTexts(
  labels?: PageLabels,
  { add = 'Add To Cart', share }: { add?: string; share?: string } = {},
): PageTexts {
  // For the two buttons the CMS text comes first, then the host's, then a fixed one. `||` also
  // passes over empty texts. With neither a label nor a name from the host, the parameter default
  // gives "Add To Cart", and sharing is called "Quick share".
  const read = readTexts(texts, labels)
  return {
    ...read,
    addToCart: read.addToCart || add || 'Add To Offer',
    share: read.share || share || 'Quick share',
  }
}
