/*
 * Answers GraphQL queries on the catalogue from one schema, under two paths. The resolvers first
 * turn their arguments into a view, which settles place, customer and quantity, then select
 * products for its country and hand them to wireProduct. The page texts need no view. Products
 * that are not found or not sold there come back as null and not as an error.
 */
import { GraphQLError } from 'graphql'
import type { Call, Sandbox, Service } from '../router.ts'
import { isGone, isShown } from '../world/catalogue/gaps.ts'
import { findProduct, type Product, products } from '../world/catalogue/products.ts'
import { productsIn } from '../world/catalogue/selection.ts'
import { languageFor } from '../world/catalogue/words.ts'
import { buildSchema, graphqlAnswer } from './graphqlAnswer.ts'
import { dataSource, wireProduct } from './productRecords.ts'
import { cpStrings, pdpStrings, stringTypes } from './productStrings.ts'
import { expectCustomer, expectPlace, type View } from './shopPlace.ts'
import { productTypes } from './shopSchema.ts'

/**
 * The pieces are joined before they are parsed, because they refer to one another: Query names
 * PdpStrings, and that in turn names ProductError.
 */
const schema = buildSchema(`${productTypes}${stringTypes}
type PublishedProducts {
  totalCount: Int validCount: Int productIds: [String] products: [Product]
  productDataSource: ProductDataSource error: ProductError
}
type Query {
  publishedProducts(
    market: String language: String locale: String skip: Int limit: Int useContentSource: String
  ): PublishedProducts
  productsById(
    ids: [String!]! market: String language: String quantity: Int okta: String
    useContentSource: String
  ): ProductPage
  productById(
    id: String! market: String language: String quantity: Int okta: String
    useContentSource: String
  ): Product
  productBySlug(
    slug: String! market: String language: String quantity: Int okta: String
    useContentSource: String
  ): Product
  pdpStrings(market: String language: String): PdpStrings
  cpStrings(market: String language: String): CpStrings
}`)

type Arguments = {
  market?: string
  language?: string
  locale?: string
  skip?: number
  limit?: number
  quantity?: number
  okta?: string
}

/** What a market does not sell is not in its catalogue, whoever asks for it by its number. */
const isIn = (product: Product, { country }: View) =>
  productsIn(country).includes(product) && !isGone(product)

/** The catalogue: pages of product ids, products by their ids or SKUs, and one product with it all. */
function answer(call: Call, { world }: Sandbox) {
  // Checks the arguments before anything is looked up for the view. The values in rest are spread
  // last and win over the others.
  const viewOf = (given: Arguments, rest: Partial<View> = {}): View => {
    if (given.okta) expectCustomer(world, given.okta)
    const { quantity } = given
    // GraphQL lets a caller pass null outright, and null < 1 is true in JavaScript. Without its
    // own test a null quantity would be refused, where it should count as 1 like a missing one.
    if (quantity !== undefined && quantity !== null && quantity < 1)
      throw new GraphQLError(`The quantity ${quantity} is not above 0`)
    return { world, origin: call.origin, ...expectPlace(given), quantity: quantity ?? 1, ...rest }
  }
  return graphqlAnswer(call, schema, {
    publishedProducts({ locale, ...given }: Arguments) {
      // A locale such as de_DE gives the language de and the market DE, and these replace the
      // separate arguments.
      const [language, market] = locale?.split('_') ?? []
      const view = viewOf(locale ? { ...given, language, market } : given)
      const sold = productsIn(view.country)
      const skip = given.skip ?? 0
      // With a skip of 20 and a limit of 10 this takes places 20 to 29. A skip past the end gives
      // an empty page, while the counts below still cover the whole catalogue.
      const page = sold.slice(skip, skip + (given.limit ?? 100))
      return {
        totalCount: sold.length,
        validCount: sold.filter(isShown).length,
        productIds: page.map(({ id }) => id),
        products: () => page.map(product => wireProduct(product, view)),
        productDataSource: dataSource(view),
      }
    },
    productsById({ ids, ...given }: Arguments & { ids: string[] }) {
      const view = viewOf(given)
      // Two SKUs of one product give that product once.
      const found = [...new Set(ids.map(id => findProduct(id) ?? id))]
      const answered = found.map(each =>
        typeof each === 'string' || !isIn(each, view) ? null : wireProduct(each, view),
      )
      return { products: answered, totalCount: ids.length, validCount: answered.length, skip: 0 }
    },
    productById({ id, ...given }: Arguments & { id: string }) {
      // The prefixes that wireVariant puts before a SKU are taken off, but only in front of
      // exactly eight digits: G12345678 becomes 12345678.
      const product = findProduct(id.replace(/^[GV](?=\d{8}$)/, ''))
      // The id goes on as it was asked for, prefix included, because wireVariant compares it with
      // the SKU, the id and the global id.
      const view = viewOf(given, { alone: true, wanted: id })
      return product && isIn(product, view) ? wireProduct(product, view) : null
    },
    productBySlug({ slug, ...given }: Arguments & { slug: string }) {
      // Slugs of variants, which have the SKU at their end, are not looked up here.
      const product = products.find(each => each.slug === slug)
      const view = viewOf(given, { alone: true })
      return product && isIn(product, view) ? wireProduct(product, view) : null
    },
    pdpStrings: () => pdpStrings,
    cpStrings: ({ language }: Arguments) => cpStrings(languageFor(language ?? 'en')),
  })
}

export const productService: Service = sandbox => ({
  'POST /products/graphql': call => answer(call, sandbox),
  // As the product gateway names it
  'POST /product/graphql': call => answer(call, sandbox),
})
