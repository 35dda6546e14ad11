import { type BundlePart, chosenVariant } from '../choice/parts'
import { type Details, hasItems, listOf, type Usage, type Warning } from './records'

/** The name of a bundle's part, over what is told about it */
export type OfPart<T> = T & { productTitle?: string }

const titleOf = (part: BundlePart) => chosenVariant(part)?.title || part.product.title || ''

const skuOf = (part: BundlePart) => chosenVariant(part)?.sku || part.product.sku || ''

export const bundleDetails = (parts: BundlePart[]): OfPart<Details>[] =>
  parts.flatMap(part => {
    const details = [chosenVariant(part), part.product]
      .map(record => record?.productDetails)
      .find(it => it?.description)
    return details ? [{ ...details, productTitle: titleOf(part) }] : []
  })

export const bundleUsage = (parts: BundlePart[]): OfPart<Usage>[] =>
  parts.flatMap(part => {
    const usage = chosenVariant(part)?.usage ?? part.product.usage
    return usage && hasItems(usage.recommendations)
      ? [{ ...usage, productTitle: titleOf(part) }]
      : []
  })

/** Only who has ingredients: they are read on the page of that product. */
export const bundleIngredients = (parts: BundlePart[]) =>
  parts
    .filter(part => [chosenVariant(part), part.product].some(it => hasItems(it?.ingredients)))
    .map(part => ({ title: titleOf(part), sku: skuOf(part) }))

/** The first of two lists that has anything in it */
export const firstOf = <T>(...lists: ((T | null)[] | null | undefined)[]): T[] =>
  listOf(lists.find(hasItems))

export const bundleResources = (parts: BundlePart[]) =>
  parts.flatMap(part => firstOf(chosenVariant(part)?.resources, part.product.resources))

/** Here the product's own come first. */
export const bundleDisclaimers = (parts: BundlePart[]): string[] =>
  parts.flatMap(part => firstOf(part.product.disclaimers, chosenVariant(part)?.disclaimers))

export const bundleWarnDisclaimers = (parts: BundlePart[]): Warning[] =>
  parts.flatMap(part =>
    firstOf(chosenVariant(part)?.disclaimerWarnings, part.product.disclaimerWarnings),
  )
