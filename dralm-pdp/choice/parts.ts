import type { PDPProduct, ServicePart } from '@qv/dralm-api/products/productDetails'
import { listOf } from '../content/lists'

type PartProduct = ServicePart['product']

/** A product within a bundle, with the variant of it that the buyer has chosen */
export type BundlePart = Omit<ServicePart, 'product'> & {
  product: Omit<PartProduct, 'variants'> & {
    variants: NonNullable<NonNullable<PartProduct['variants']>[number]>[]
  }
  selectedVariant: number
}

/** All products of a bundle, each in its first variant */
export const partsOf = ({ bundle }: PDPProduct): BundlePart[] =>
  listOf(bundle?.kitProducts)
    .filter(({ product }) => product)
    .map(({ product, ...part }) => ({
      ...part,
      product: { ...product, variants: listOf(product.variants) },
      selectedVariant: 0,
    }))

/** What a set comes with where nobody can choose */
export const unchosen = (parts: BundlePart[]): BundlePart[] =>
  parts.map(part => ({ ...part, selectedVariant: 0 }))

export const chosenVariant = ({ product, selectedVariant }: BundlePart) =>
  product.variants[selectedVariant]

export const skusOf = (parts: BundlePart[]) => parts.flatMap(part => chosenVariant(part)?.sku ?? [])

export const titleOf = (part: BundlePart) => chosenVariant(part)?.title || part.product.title || ''
