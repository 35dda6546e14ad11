import type { Product } from './Product'

const mark = (product: Product, named: string): Product => ({
  ...product,
  variants: product.variants.map(row =>
    row.sku === named ? { ...row, matchingVariant: true } : row,
  ),
})

const findNamed = ({ variants }: Product, skus: readonly string[]) =>
  skus.find(asked => variants.some(({ sku }) => sku === asked))

/**
 * Marks in each product the variant that was asked for; of several, the one that was named first. Where
 * that one is not sold here, somebody has to choose among the others: none of them was meant.
 */
export const markNamed = (products: Product[], skus: readonly string[]): Product[] =>
  products.map(product => {
    const { id, variants } = product
    const named = findNamed(product, skus)
    if (named) return mark(product, named)
    const isWhole = skus.includes(id) || variants.some(({ ID }) => skus.includes(ID))
    // What has no name of its own is no choice.
    return isWhole || !variants[0]?.variantLabel ? product : { ...product, needsChoice: true }
  })

/**
 * Marks the variants whose numbers stand in what somebody has typed, as "01110602" or "0111 0602". Where
 * such a variant cannot be offered, another one is to be chosen. All else that was found stays as it is.
 */
export function markTyped(products: Product[], text: string): Product[] {
  // Asian keyboards have wide digits, too.
  const words = text.normalize('NFKC').split(/[^0-9A-Za-z]+/)
  const numbers = [...words, words.join('')]
  return products.map(product => {
    const named = findNamed(product, numbers)
    if (named) return mark(product, named)
    const typedUnlisted = numbers.find(number => product.unlisted?.includes(number))
    return typedUnlisted ? { ...product, typedUnlisted, needsChoice: true } : product
  })
}
