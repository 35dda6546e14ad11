import type { ProductStatus } from '@qv/dralm-api/products/Product'
import type { PDPProduct } from '@qv/dralm-api/products/productDetails'
import { type Content, listOf } from '../content/records'

type PartVariant = Content & {
  sku?: string | null
  title?: string | null
  variantLabel?: string | null
  variantColor?: string | null
  price?: { retail?: number | null; wholesale?: number | null } | null
  status?: ProductStatus | null
  availableQuantity?: number | null
  productImages?: { url?: string | null }[] | null
}

/** A product within a bundle, with the variant of it that the buyer has chosen */
export type BundlePart = {
  isMandatory?: boolean | null
  quantity?: number | null
  product: Content & {
    id?: string | null
    sku?: string | null
    title?: string | null
    refundPolicy?: string | null
    productImages?: { url?: string | null }[] | null
    variants: PartVariant[]
  }
  selectedVariant: number
}

type SentPart = Omit<BundlePart, 'selectedVariant'>

/** All products of a bundle, each in its first variant */
export const partsOf = ({ bundle }: PDPProduct): BundlePart[] =>
  listOf(bundle?.kitProducts as SentPart[] | null | undefined)
    .filter(({ product }) => product)
    .map(({ product, ...part }) => ({
      ...part,
      product: { ...product, variants: listOf(product.variants) },
      selectedVariant: 0,
    }))

export const chosenVariant = ({ product, selectedVariant }: BundlePart) =>
  product.variants[selectedVariant]

export const skusOf = (parts: BundlePart[]) => parts.flatMap(part => chosenVariant(part)?.sku ?? [])
