/*
 * Picks the variant that stands for each line of a bundle and derives the stock of the whole from
 * these. `stockOfBundle` works on what `chosenVariants` returns, so a line that yields no variant
 * has no say in counts, dates or status. The requests to the commerce platform use the same
 * choice, so a change to it also alters the SKUs that are sent there.
 */
import type { BundleStock, KitLine, PricedBundle, PricedVariant } from './PricedProduct'
import { presentOf } from './values'

type ChosenVariant = { line: KitLine; variant: PricedVariant; isListed: boolean }

export const variantsOf = (line: KitLine) => presentOf(line.product?.variants)

/** Of each line the variant that is listed; a mandatory line without one has its first variant. */
export function chosenVariants(
  { kitProducts }: PricedBundle,
  kitSkus: readonly string[],
): ChosenVariant[] {
  return presentOf(kitProducts).flatMap(line => {
    const variants = variantsOf(line)
    // A variant without a SKU cannot be listed. Where several of a line are listed, the first in
    // the line's order is taken.
    const listed = variants.find(({ sku }) => sku !== undefined && kitSkus.includes(sku))
    const variant = listed ?? (line.isMandatory ? variants[0] : undefined)
    // An optional line without a listed variant drops out here, through the empty array.
    return variant ? [{ line, variant, isListed: variant === listed }] : []
  })
}

const withdrawn = ['NOT_RELEASED_FOR_SALE', 'STOP_STATUS', 'DISCONTINUED', 'inactive', 'INACTIVE']

/** A bundle is there as often as the scarcest of its products; without any it is not. */
export function stockOfBundle(bundle: PricedBundle, kitSkus: readonly string[]): BundleStock {
  const chosen = chosenVariants(bundle, kitSkus)
  const variants = chosen.map(({ variant }) => variant)
  // Each line is rounded down before the least is taken, as a bundle needs whole sets: 7 pieces at
  // 2 each allow 3. A line quantity of 0 or none counts as 1. Without the check for no lines,
  // `Math.min()` would give Infinity.
  const leastOf = (count: (variant: PricedVariant) => number) =>
    chosen.length === 0
      ? 0
      : Math.min(
          ...chosen.map(({ line, variant }) => Math.floor(count(variant) / (line.quantity || 1))),
        )

  const availableQuantity = leastOf(({ atpQuantity }) => atpQuantity ?? 0)
  const maxQuantity = leastOf(
    ({ atpQuantity, backorderQuantity }) => (backorderQuantity ?? 0) + (atpQuantity ?? 0),
  )
  const backordered = variants.filter(({ status }) => status?.inventory === 'backordered')
  const isBackordered = backordered.length > 0
  // The dates are sorted as text below, which puts the latest last for a form such as 2024-06-15.
  const dates = backordered.flatMap(({ backorderedAvailableDate: date }) => (date ? [date] : []))
  const isWithdrawn = variants.some(({ status }) => withdrawn.includes(status?.status ?? ''))

  return {
    status: {
      status: isWithdrawn ? 'inactive' : 'sellable',
      isBackordered,
      backorderedAvailableDate: dates.sort().at(-1),
      inventory:
        isBackordered && maxQuantity > 0
          ? 'backordered'
          : availableQuantity > 0
            ? 'inStock'
            : 'outOfStock',
    },
    availableQuantity,
    atpQuantity: availableQuantity,
    maxQuantity,
    backorderQuantity: Math.max(0, maxQuantity - availableQuantity),
    dangerousGoods: variants.some(({ dangerousGoods }) => dangerousGoods === true),
  }
}
