import type { Product, Variant } from './products.ts'

/** What no shop's data is free of, so that the app meets it here too */
const gaps = {
  /** Still on the list of a market, but taken out of the catalogue */
  gone: ['012639', '014314'],
  /** Without a price for members */
  withoutWholesale: ['019106', '018163'],
  /** Without a word that tells it from the others */
  withoutLabel: ['01111403', '01233002'],
  /** Not sold in these markets, which get nothing in its place */
  notSoldIn: { '01421106': ['US', 'JP'], '01411106': ['GB', 'DE'] } as Record<string, string[]>,
  /** A set whose list of variants is missing, which is no empty list */
  withoutVariants: ['set-petipluma-baby'],
  withoutPicture: ['019101'],
}

export const isGone = ({ id }: Product) => gaps.gone.includes(id)
export const hasWholesale = ({ id }: Product) => !gaps.withoutWholesale.includes(id)
export const hasLabel = ({ sku }: Variant) => !gaps.withoutLabel.includes(sku)
export const isSoldIn = ({ sku }: Variant, country: string) =>
  !gaps.notSoldIn[sku]?.includes(country)
export const hasVariantList = ({ id }: Product) => !gaps.withoutVariants.includes(id)
export const hasPicture = ({ id }: Product) => !gaps.withoutPicture.includes(id)

/** Whether a list can show it at all */
export const isShown = (product: Product) =>
  !isGone(product) && hasWholesale(product) && hasVariantList(product)
