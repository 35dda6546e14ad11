import type { ProductCardProps } from '../card/ProductCard'

const names = [
  'market',
  'currencyVal',
  'showPV',
  'showPrice',
  'showProductTitle',
  'showProductBrand',
  'showVariantSelectOption',
  'showBackorderedLabel',
  'showOosLabel',
  'showSaleLabel',
  'showBundleLabel',
  'useSaleOverwrite',
  'productImageStyle',
  'ProductBrandStyle',
  'ProductRetailPriceStyle',
  'ProductWholeSalePriceStyle',
  'ProductTitleStyle',
  'variantCardStyle',
  'variantColorViewStyle',
  'variantLabelTextStyle',
  'errorMessageViewStyle',
  'errorMessageTextStyle',
  'okButtonStyle',
  'okButtonTextStyle',
] as const satisfies (keyof ProductCardProps)[]

/** What goes from a list to every card as it is */
export type CardOptions = Pick<ProductCardProps, (typeof names)[number]>

/**
 * Takes them out of what a list is given. With the rest, such as the text that is looked for, all cards
 * would be drawn again whenever it changes.
 */
export const cardOptionsOf = (props: CardOptions): CardOptions =>
  Object.fromEntries(names.map(name => [name, props[name]]))
