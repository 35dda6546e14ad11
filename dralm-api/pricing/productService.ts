/*
 * Asks the product service's GraphQL endpoint for products and page texts. The table of operations
 * holds the root field, variables and selection of each query; documentOf turns an entry into the
 * query text, and askProductService sends it and takes the root field out of the answer. Failures
 * end here as a warning and undefined, so callers must handle a missing answer but need no catch.
 * getProductById puts the common defaults in front of this.
 */
import { callService } from '@qv/services/http/callService'
import type { PricingEnvironment } from './environments'
import type { PricedProduct } from './PricedProduct'
import { CategoryTranslationsQuery, TranslationsQuery } from './pageTextFields'
import { ProductQuery, ProductsQuery } from './productFields'
import { reportFailure } from './reportFailure'

/** Each asks for one root field, with arguments named as its variables. */
const operations = {
  ProductById: {
    root: 'productById',
    variables:
      '$id: String!, $market: String, $language: String, $quantity: Int, $okta: String, $useContentSource: String',
    fields: ProductQuery,
  },
  ProductsById: {
    root: 'productsById',
    variables:
      '$ids: [String!]!, $market: String, $language: String, $useContentSource: String, $quantity: Int, $okta: String',
    fields: `validCount totalCount skip ${ProductsQuery}`,
  },
  ProductBySlug: {
    root: 'productBySlug',
    variables:
      '$slug: String!, $market: String, $language: String, $useContentSource: String, $quantity: Int, $okta: String',
    fields: ProductQuery,
  },
  PublishedProducts: {
    root: 'publishedProducts',
    variables: '$market: String, $language: String, $limit: Int, $useContentSource: String',
    fields: 'totalCount validCount productIds',
  },
  PdpStrings: {
    root: 'pdpStrings',
    variables: '$market: String, $language: String',
    fields: TranslationsQuery,
  },
  CpStrings: {
    root: 'cpStrings',
    variables: '$market: String, $language: String',
    fields: CategoryTranslationsQuery,
  },
} as const

export type PublishedProducts = { totalCount: number; validCount: number; productIds: string[] }
export type ProductList = {
  validCount: number
  totalCount: number
  skip: number
  products: PricedProduct[]
}

/**
 * Ties each operation to the type of its root field. A new operation needs an entry here under the
 * same name, or the result of askProductService cannot be typed.
 */
type Answers = {
  ProductById: PricedProduct
  ProductsById: ProductList
  ProductBySlug: PricedProduct
  PublishedProducts: PublishedProducts
  PdpStrings: Record<string, unknown>
  CpStrings: Record<string, string>
}

type Variables = Record<string, string | string[] | number | null | undefined>

/**
 * Every declared variable is also passed to the root field under its own name, so the declarations
 * are the single place to add an argument.
 */
function documentOf(operationName: keyof typeof operations) {
  const { root, variables, fields } = operations[operationName]
  // Turns "$id: String!, $market: String" into "id: $id, market: $market". In the replacement, $$
  // stands for a literal dollar sign and $1 for the name. A type ends at the next comma, so it
  // must not contain one.
  const given = variables.replace(/\$(\w+): [^,]+/g, '$1: $$$1')
  return `query ${operationName}(${variables}) { ${root}(${given}) { ${fields} } }`
}

/** Nothing where the service fails, or has no such thing; a variable that is undefined is not sent. */
export async function askProductService<Name extends keyof typeof operations>(
  { graphqlUrl }: Partial<PricingEnvironment>,
  operationName: Name,
  variables: Variables,
): Promise<Answers[Name] | undefined> {
  try {
    // Thrown inside the try, so a missing address is reported like a failed call and nothing is
    // sent.
    if (!graphqlUrl) throw new Error('The environment has no product service')
    // The await matters: without it a rejected call would leave the function past the catch.
    return await callService({
      method: 'post',
      address: graphqlUrl,
      body: { variables, operationName, query: documentOf(operationName) },
      // A root field that is null or absent becomes undefined, without a warning.
      read: (answer?: { data?: Record<string, Answers[Name] | null> | null }) =>
        answer?.data?.[operations[operationName].root] ?? undefined,
    })
  } catch (error) {
    reportFailure(`${operationName} failed`, error)
  }
}

type ProductById = {
  id: string
  market?: string | null
  language?: string | null
  useContentSource?: string | null
  quantity?: number
  /** The person's access token, for whom the service then prices the product */
  okta?: string | null
}

/**
 * A quantity of 0 is asked for as 1. Null values are sent as null, while undefined ones drop out
 * of the request.
 */
export const getProductById = (
  environment: Partial<PricingEnvironment>,
  { id, market, language, useContentSource, quantity, okta }: ProductById,
) =>
  askProductService(environment, 'ProductById', {
    market,
    language,
    id,
    useContentSource,
    quantity: quantity || 1,
    okta,
  })
