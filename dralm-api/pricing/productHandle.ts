/*
 * Wraps a loaded product in an object that prices it and updates its bundle's stock. getPricing
 * decides who is asked: a bundle goes as a whole to the commerce or the content prices, depending
 * on the product's source, while variants are priced one after another and one result is chosen. A
 * single piece of a commerce product is priced by the product service instead. The methods share
 * the data record, and its productDataSource can be replaced between two variants, so it is read
 * afresh at each step.
 */
import { stockOfBundle } from './bundleStock'
import { askCommercePrices } from './commercePrices'
import { askContentPrices } from './contentPrices'
import type { PricingEnvironment } from './environments'
import type { BundleStock, PricedBundle, PricedProduct, PricedVariant } from './PricedProduct'
import type { ProductPricing } from './ProductPricing'
import { getProductById } from './productService'
import { isNullOrEmpty, isNullOrFieldsEmpty, presentOf } from './values'

type Variant = PricedVariant | null | undefined
type Bundle = PricedBundle | null | undefined

export type ProductHandle = {
  data: PricedProduct
  /**
   * A missing or zero quantity counts as 1. A product with neither bundle nor variants gives an
   * empty object.
   */
  getPricing(
    quantity?: number | null,
    auth?: string,
    sku?: string,
    kitSkus?: string[] | null,
    sponsorId?: string,
  ): Promise<ProductPricing | undefined>
  /** Writes the stock of the chosen products into the bundle, and gives it. */
  updateBundleAttributes(kitSkus?: string[]): BundleStock | undefined
  /** Prices of the commerce platform */
  getMrlPricing(
    variant: Variant,
    bundle: Bundle,
    kitSkus?: string[] | null,
    quantity?: number | null,
    auth?: string,
    productId?: string,
    sponsorId?: string,
  ): Promise<ProductPricing>
  /** Prices of the product service, with the sales of the market */
  getCsPricing(
    variant: Variant,
    bundle: Bundle,
    kitSkus: string[] | null | undefined,
    quantity: number | null | undefined,
    auth: string | undefined,
    market: string,
  ): Promise<ProductPricing | undefined>
}

/**
 * Operations on a loaded product. They write what they find into its records, and ask the services
 * of the environment that it was loaded from.
 */
export function createProductHandle(
  data: PricedProduct,
  environment?: Partial<PricingEnvironment>,
): ProductHandle {
  const marketOf = () => data.productDataSource?.market || 'US'

  /** The product service prices a variant for the person whose token it gets. */
  async function getPriceFromGraph(sku: string, auth?: string): Promise<ProductPricing> {
    // Kept from before the request, as the answer may bring no source, or one without market and
    // language.
    const before = data.productDataSource
    const answer = await getProductById(environment ?? {}, {
      id: sku,
      market: marketOf(),
      language: before?.language || null,
      useContentSource: null,
      quantity: 1,
      okta: auth,
    })
    // Without an answer the product keeps its source: the other variants are priced there, too.
    const source = answer?.productDataSource ?? before
    // The next variant is asked for with this market, so it must outlast an answer that names
    // none.
    data.productDataSource = {
      ...source,
      market: source?.market || before?.market || 'US',
      language: source?.language || before?.language || 'en',
    }
    // If several records carry the SKU, the last one counts.
    const priced = presentOf(answer?.variants)
      .filter(variant => variant.sku === sku)
      .at(-1)
    return priced ? { points: priced.points ?? undefined, price: priced.price ?? undefined } : {}
  }

  const handle: ProductHandle = {
    data,

    async getPricing(givenQuantity, auth, sku, kitSkus, sponsorId) {
      const quantity = givenQuantity || 1
      const { bundle } = data
      // A function rather than a constant, because getPriceFromGraph may put another source in
      // place while the variants are being priced.
      const isCommerceProduct = () => data.productDataSource?.source === 'maralt'
      const ask = (variant: Variant, ofBundle: Bundle, skus: string[] | null | undefined) =>
        isCommerceProduct()
          ? handle.getMrlPricing(variant, ofBundle, skus, quantity, auth, undefined, sponsorId)
          : handle.getCsPricing(variant, ofBundle, skus, quantity, auth, marketOf())

      // The bundle comes first: where there is one, the product's own variants are not priced.
      if (!isNullOrEmpty(bundle)) return ask(null, bundle, kitSkus)
      if (isNullOrFieldsEmpty(data.variants)) return {}

      let wanted = sku
      let choice: ProductPricing | undefined
      // Waits for each variant before the next, since they share the source. With SKU 10000002
      // wanted, the first variant's price is taken, then replaced by the second's, and the third
      // is priced but not chosen.
      for (const variant of presentOf(data.variants)) {
        // A variant marked as matching overrides the SKU that the caller gave.
        if (variant.matchingVariant) wanted = variant.sku
        const pricing =
          isCommerceProduct() && quantity === 1
            ? await getPriceFromGraph(variant.sku ?? '', auth)
            : await ask(variant, null, [])
        if (!choice || variant.sku === wanted) choice = { ...pricing }
      }
      return choice
    },

    updateBundleAttributes(kitSkus = []) {
      if (!data.bundle) return undefined
      const stock = stockOfBundle(data.bundle, kitSkus)
      // Writes into the existing bundle object, so whoever holds the product sees the new stock.
      Object.assign(data.bundle, stock)
      return stock
    },

    getMrlPricing: (variant, bundle, kitSkus, quantity, auth, productId, sponsorId) =>
      askCommercePrices(data, { variant, bundle, kitSkus, quantity, auth, productId, sponsorId }),

    // The token stops here: the content prices are asked for without it.
    getCsPricing: (variant, bundle, kitSkus, quantity, _auth, market) =>
      askContentPrices({ variant, bundle, kitSkus, quantity, market, environment }),
  }
  return handle
}
