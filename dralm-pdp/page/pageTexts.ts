/** As the CMS has them, or with names such as "skuLabel" */
export type PageLabels = { [name: string]: string | null | undefined }

/**
 * What the page says where its editors have written nothing, and the fields that hold the text. The
 * CMS has no field for some of what bundles say: there the next best one stands in.
 */
const texts = {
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
  value: ['Value', 'bundle_value'],

  partQuantity: ['ITEM QUANTITY:', 'item_quantity'],
  selectPart: ['Select Product:', 'select_product', 'select_variant_label'],
  includedInBundle: [
    'Included in this bundle',
    'included_in_bundle_label',
    'product_details_items_label',
  ],

  details: ['Product Details', 'product_details_tab_label'],
  detailsItems: ['', 'product_details_items_label'],
  benefits: ['Benefits', 'benifits_tab_label'],
  usage: ['Usage', 'usage_tab_label'],
  bundleUsage: [
    'How to Use It',
    'usage_accordion_label',
    'usage_accoridion_label',
    'usage_tab_label',
  ],
  usageSteps: ['Steps', 'usage_steps_label'],
  usageRecommendation: ['Recommendation', 'usage_recommendation_label'],
  usageWarnings: ['Warnings', 'usage_warnings_label'],
  video: ['Video', 'video_accordion'],
  playVideo: ['Play', 'video_play_label'],
  ingredients: ['Ingredients', 'ingredients_tab_label'],
  keyIngredients: ['Key Ingredients', 'key_ingredients_label'],
  allIngredients: ['All Ingredients', 'all_ingredients_label'],
  activeIngredients: ['Active Ingredients', 'active_ingredients_label'],
  inactiveIngredients: ['Inactive Ingredients', 'inactive_ingredients_label'],
  otherIngredients: ['Other Ingredients', 'other_ingredients_label'],
  faqs: ['FAQs', 'faq_tab_label'],
  resources: ['Resources', 'resource_tab_label'],
  results: ['Results', 'results_label'],
  resultsSummary: ['Summary', 'summary_title'],
  resultsList: ['Results', 'results_subtitle'],
  resultsReport: ['Report', 'report_title'],
  features: ['Features', 'features_label'],
  sustainability: ['Sustainability', 'sustainability_label'],
  sustainabilityHighlights: ['Highlight', 'highlight_title'],
  disclaimers: ['Disclaimers', 'disclaimers_tab_label'],
  warnings: ['Disclaimers Warning', 'disclaimers_warning_label'],
  eventDisclaimer: ['Sales Event Disclaimer', 'active_event_disclaimer_value'],
} as const

export type PageTexts = Record<
  keyof typeof texts | 'addToCart' | 'share' | 'partIngredients',
  string
>

const inCamelCase = (name: string) => name.replace(/_(\w)/g, (_, letter) => letter.toUpperCase())

const written = (labels: PageLabels, fields: readonly string[]) => {
  const names = fields.flatMap(field => [inCamelCase(field), field])
  return names.map(name => labels[name]).find(Boolean)
}

/** What the page says. Its host names the buttons that the CMS leaves without a text. */
export function pageTexts(
  labels: PageLabels = {},
  { add = 'Add To Cart', share }: { add?: string; share?: string } = {},
): PageTexts {
  const details = written(labels, ['product_details_tab_label'])
  return {
    ...(Object.fromEntries(
      Object.entries(texts).map(([name, [usual, ...fields]]) => [
        name,
        written(labels, fields) ?? usual,
      ]),
    ) as Record<keyof typeof texts, string>),
    addToCart: written(labels, ['add_to_cart_button_label']) ?? (add || 'Add To Offer'),
    share: written(labels, ['share_button_label']) ?? (share || 'Quick share'),
    // The brackets hold the link.
    partIngredients:
      written(labels, ['bundle_ingredient_redirect']) ??
      (details ? `[${details}]` : 'More details on the product page [here]'),
  }
}
