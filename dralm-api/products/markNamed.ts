import type { Product } from './Product'

/**
 * Marks in each product the variant that was asked for; of several, the one that was named first. Where
 * that one is not sold here, somebody has to choose among the others: none of them was meant.
 */
export const markNamed = (products: Product[], skus: readonly string[]): Product[] =>
  products.map(product => {
    const { id, variants } = product
    const named = skus.find(asked => variants.some(({ sku }) => sku === asked))
    if (named)
      return {
        ...product,
        variants: variants.map(row =>
          row.sku === named ? { ...row, matchingVariant: true } : row,
        ),
      }
    const isWhole = skus.includes(id) || variants.some(({ ID }) => skus.includes(ID))
    // What has no name of its own is no choice.
    return isWhole || !variants[0]?.variantLabel ? product : { ...product, needsChoice: true }
  })
