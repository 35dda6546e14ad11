import { getActiveSalesEvents } from './activeSalesEvents'
import { selectEnvironment } from './environments'
import { getProduct, type ProductProps } from './getProduct'
import type { ProductPricing } from './ProductPricing'
import { askProductService } from './productService'

type PricingRequest = ProductProps & {
  quantity?: number | null
  auth?: string
  kitSkus?: string[] | null
  sponsorId?: string
}

type Conditions = [
  market: string,
  language: string,
  quantity?: number | null,
  env?: string,
  auth?: string,
  kitSkus?: string[] | null,
  useContentSource?: string,
  sponsorId?: string,
]

const requestOf = (
  product: Pick<ProductProps, 'fromId' | 'fromSlug'>,
  [market, language, quantity, env, auth, kitSkus, useContentSource, sponsorId]: Conditions,
): PricingRequest => ({
  ...product,
  market,
  language,
  quantity,
  env,
  auth,
  kitSkus,
  useContentSource,
  sponsorId,
})

/** The product is loaded without the token, which goes with the questions for prices only. */
async function price(request: PricingRequest, sku?: string): Promise<ProductPricing | undefined> {
  const { quantity, auth, kitSkus, sponsorId, env, ...props } = request
  if (!(props.fromId || props.fromSlug) || !props.market || !props.language) return {}
  const product = await getProduct({ ...props, env: env || 'test' })
  return product.getPricing(quantity, auth, sku, kitSkus, sponsorId)
}

/**
 * What products cost, for a quantity and a person. Nothing here fails with a service: what it did
 * not give is empty or missing, and callers keep what they have.
 */
export const productLib = {
  getPDPStrings: (market?: string, language?: string, env?: string) =>
    askProductService(selectEnvironment(env || 'prod'), 'PdpStrings', {
      market: market || 'US',
      language: language || 'en',
    }),

  getProduct,

  /** `fromId` is a product's id, or the SKU or global id of the variant whose price is wanted. */
  getPricingForId: (fromId: string, ...conditions: Conditions) =>
    price(requestOf({ fromId }, conditions), /^\d{8}$/.test(fromId) ? fromId : undefined),

  getPricingForSlug: (fromSlug: string, ...conditions: Conditions) =>
    price(requestOf({ fromSlug }, conditions)),

  getPublishedProducts: (
    market?: string,
    language?: string,
    env?: string,
    useContentSource?: string,
  ) =>
    askProductService(selectEnvironment(env), 'PublishedProducts', {
      market,
      language,
      limit: 700,
      useContentSource,
    }),

  /** Changes nothing: prices always follow the service's own events. */
  setActiveSalesEvents(_events: unknown[]) {},

  getActiveSalesEvents: (country: string) => getActiveSalesEvents(country),

  getProductsById: (
    ids: string[],
    market?: string,
    language?: string,
    useContentSource?: string,
    quantity?: number,
    okta?: string,
    env?: string,
  ) =>
    askProductService(selectEnvironment(env || 'prod'), 'ProductsById', {
      ids,
      market: market || 'US',
      language: language || 'en',
      useContentSource,
      quantity,
      okta,
    }),

  getCPStrings: (market?: string, language?: string, env?: string) =>
    askProductService(selectEnvironment(env || 'prod'), 'CpStrings', {
      market: market || 'US',
      language: language || 'en',
    }),
}
