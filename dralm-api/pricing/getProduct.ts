/*
 * Turns an id, a slug or an already loaded record into a product handle. `processProps` decides
 * which form applies, `load` fetches the record or passes it on, and `getProduct` completes its
 * market and language before handing it over with the environment. Without a usable form or a
 * known environment name, nothing is loaded and the selected environment stays as it was.
 */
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

const missingEnv = 'Missing env in props, please include the environment and re-initialize'

/**
 * An id goes before a slug and a slug before data. Each form needs a known `env`, even data that
 * is already loaded; where no form is given, a missing `env` is not reported.
 */
function processProps(props?: ProductProps) {
  if (!props) return 'empty'
  const { fromId, fromSlug, data, env } = props
  const form = fromId ? 'id' : fromSlug ? 'slug' : data ? 'data' : undefined
  return form && !isEnvironmentName(env) ? 'missingEnv' : form
}

type Locale = { market: string; language: string }

async function load(
  { fromId, fromSlug, data, useContentSource, okta }: ProductProps,
  locale: Locale,
  environment: Partial<PricingEnvironment>,
) {
  const variables = { ...locale, useContentSource, quantity: 1, okta: okta || null }
  if (fromId) return getProductById(environment, { ...variables, id: fromId })
  // This is the caller's own object, so `getProduct` sets `productDataSource` on it and not on a
  // copy.
  if (!fromSlug) return data
  return askProductService(environment, 'ProductBySlug', { ...variables, slug: fromSlug })
}

/** A product that cannot be loaded is an empty record, whose prices are empty, too. */
export async function getProduct(props?: ProductProps): Promise<ProductHandle> {
  const form = processProps(props)
  if (form === 'missingEnv') return createProductHandle({ error: missingEnv })
  if (!props || !form) return createProductHandle({})

  // This also sets the default for calls that name no environment. The local constant keeps the
  // right one for the handle if another call selects a different one during the `await` below.
  const environment = selectEnvironment(props.env)
  const locale = { market: props.market || 'US', language: props.language || 'en' }
  const product = (await load(props, locale, environment)) ?? {}
  const source = product.productDataSource
  // What the record says goes first, and the requested locale only fills gaps. The commerce
  // address takes its locale from here, such as "en_US".
  product.productDataSource = {
    ...source,
    market: source?.market || locale.market,
    language: source?.language || locale.language,
  }
  // The id may be that of a variant, so the mark keeps which one was meant. An id that fits no
  // variant marks none.
  if (form === 'id') {
    for (const variant of presentOf(product.variants)) {
      const { sku, id, globalId } = variant
      if ([sku, id, globalId].includes(props.fromId)) variant.matchingVariant = true
    }
  }
  return createProductHandle(product, environment)
}
