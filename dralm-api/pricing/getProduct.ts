import { isEnvironmentName, type PricingEnvironment, selectEnvironment } from './environments'
import type { PricedProduct } from './PricedProduct'
import { createProductHandle, type ProductHandle } from './productHandle'
import { askProductService, getProductById } from './productService'
import { presentOf } from './values'

/** By its id (or a variant's SKU or global id), by its slug, or as it was loaded elsewhere */
export type ProductProps = {
  fromId?: string
  fromSlug?: string
  data?: PricedProduct
  market?: string
  language?: string
  /** "dev", "test" or "prod" */
  env?: string
  okta?: string
  useContentSource?: string
}

const missingEnv = 'Missing env in props, please include the environment and re-initialize' as const

async function load(props: ProductProps, environment: Partial<PricingEnvironment>) {
  const { fromId, fromSlug, data, useContentSource, okta = null } = props
  const market = props.market || 'US'
  const language = props.language || 'en'
  const variables = { market, language, useContentSource, quantity: 1, okta }
  const answer = fromId
    ? await getProductById(environment, { ...variables, id: fromId })
    : fromSlug
      ? await askProductService(environment, 'ProductBySlug', { ...variables, slug: fromSlug })
      : data
  const product = answer ?? {}
  const source = product.productDataSource
  product.productDataSource = {
    ...source,
    market: source?.market || market,
    language: source?.language || language,
  }
  if (fromId) {
    for (const variant of presentOf(product.variants)) {
      const { sku, id, globalId } = variant
      if ([sku, id, globalId].includes(fromId)) variant.matchingVariant = true
    }
  }
  return product
}

/** A product that cannot be loaded is an empty record, whose prices are empty, too. */
export async function getProduct(props: ProductProps = {}): Promise<ProductHandle> {
  const { fromId, fromSlug, data, env } = props
  if (!fromId && !fromSlug && !data) return createProductHandle({})
  if (!isEnvironmentName(env)) return createProductHandle({ error: missingEnv })
  const environment = selectEnvironment(env)
  return createProductHandle(await load(props, environment), environment)
}
