/*
 * Gathers everything the page tells into one object. Fields that are chosen alike in both cases go
 * into `shared`; the rest comes from the parts when no variant is chosen, and otherwise from the
 * variant with the product as its fallback. Details and usage are lists in both cases, so one
 * shape serves a single product and a bundle.
 */
import type { PDPProduct, PDPVariant } from '@qv/dralm-api/products/productDetails'
import type { BundlePart } from '../choice/parts'
import * as bundle from './bundleContent'
import { contentOf, hasItems, listOf } from './records'

/** Products of one kind often say the same. */
const distinct = <T>(list: T[]) => [
  ...new Map(list.map(item => [JSON.stringify(item), item])).values(),
]

/**
 * What the sections of the page tell: of a variant its own, or else its product's; of a bundle its
 * own and that of the products in it.
 */
export function chooseContent(
  product: PDPProduct,
  chosen: PDPVariant | undefined,
  parts: BundlePart[],
) {
  const common = contentOf(product)
  // Without a variant this is an empty object, so the choices in `shared` fall back to the
  // product's content.
  const own = contentOf(chosen)
  const shared = {
    benefits: own.benefits?.benefits ? own.benefits : common.benefits,
    ingredients: bundle.firstOf(own.ingredients, common.ingredients),
    partIngredients: bundle.bundleIngredients(parts),
    faqs: bundle.firstOf(own.faqs, common.faqs),
    results: hasItems(own.results?.summary) ? own.results : common.results,
    features: bundle.firstOf(own.features, common.features),
    sustainability: common.sustainability,
  }
  if (!chosen)
    return {
      ...shared,
      details: bundle.bundleDetails(parts),
      usage: bundle.bundleUsage(parts),
      resources: distinct(bundle.bundleResources(parts)),
      disclaimers: distinct(bundle.bundleDisclaimers(parts)),
      warnings: distinct(bundle.bundleWarnDisclaimers(parts)),
    }

  const { usage } = own
  // A video or warnings alone do not count as usage. The choice is for the whole record: a variant
  // with only steps hides the product's recommendations.
  const hasUsage = [usage?.steps, usage?.recommendations, usage?.additionalText].some(hasItems)
  // `listOf` around a single value yields a list of one, or [] when neither record has it.
  return {
    ...shared,
    details: listOf([own.productDetails?.description ? own.productDetails : common.productDetails]),
    usage: listOf([hasUsage ? usage : common.usage]),
    resources: bundle.firstOf(own.resources, common.resources),
    disclaimers: bundle.firstOf(own.disclaimers, common.disclaimers),
    warnings: bundle.firstOf(own.disclaimerWarnings, common.disclaimerWarnings),
  }
}

export type PageContent = ReturnType<typeof chooseContent>
