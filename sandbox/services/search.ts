/*
 * Answers GraphQL queries for product search, products of a category, the tree of categories and
 * suggestions while typing. Each resolver first turns its arguments into a shopper, which checks
 * place, store and platform, and then reads the catalogue for that country and language. Search
 * and category queries differ in how they find products and share one path from there: filter,
 * sort, cut out a page, count facets. Nothing is kept between calls.
 */
import { GraphQLError } from 'graphql'
import type { Call, Sandbox, Service } from '../router.ts'
import { categoriesIn, categoryOf, wayTo } from '../world/catalogue/categories.ts'
import { countFacets, filtered, inOrder, orders, type Shopper } from '../world/catalogue/facets.ts'
import { isShown, isSoldIn } from '../world/catalogue/gaps.ts'
import type { Product } from '../world/catalogue/products.ts'
import { completions, corrections, findProducts, wordsOf } from '../world/catalogue/searchIndex.ts'
import { productsIn } from '../world/catalogue/selection.ts'
import { shopOf } from '../world/catalogue/shops.ts'
import { say } from '../world/catalogue/words.ts'
import { findMarket } from '../world/markets.ts'
import { buildSchema, graphqlAnswer } from './graphqlAnswer.ts'
import { wireProduct } from './productRecords.ts'
import { readFilter, readOrder } from './searchChoice.ts'
import { expectPlace } from './shopPlace.ts'
import { productTypes } from './shopSchema.ts'

/**
 * Spliced into the four queries that list products. All four arguments are optional, and pageOf
 * fills in what is left out.
 */
const choice = 'filterOpt: String sortOpt: String pageOpt: Int sizeOpt: Int'

const schema = buildSchema(`${productTypes}
type FacetValue { Count: Int Name: String Selected: Boolean }
type Facet { Key: String Name: String values: [FacetValue] }
type Sort { Key: String Name: String Selected: Boolean }
type PageableInfo { Page: Int Size: Int Count: Int TotalCount: Int }
type SearchResult {
  ProductContent: ProductPage facetFilter: [Facet] sort: [Sort] pageableInfo: PageableInfo
}
type CategoryHeader { Title: String Image: String Name: String Description: String ParentId: String }
type CategoryResult {
  category: CategoryHeader product: ProductPage facetFilter: [Facet] sort: [Sort]
  pageableInfo: PageableInfo
}
type CategoryProperties { name: String imageURL: String description: String }
type CategoryNode {
  identifier: String parentId: String properties: CategoryProperties subCategories: [CategoryNode]
}
type Suggestions {
  searchTerm: String suggestion: [String] didYouMean: [String] imageURL: [String] skuProps: [SkuProps]
}
type SkuProps { sku: String }
type Query {
  productSearchV2(
    apiBaseUrl: String language: String! market: String! store_Id: String storeId: String
    active: Boolean searchTerm: String ${choice}
  ): SearchResult
  productSearch(
    language: String! market: String! store_Id: String storeId: String searchTerm: String ${choice}
  ): SearchResult
  categoryProductsV2(
    apiBaseUrl: String market: String language: String storeId: String active: Boolean
    categoryId: String ${choice} filter: String sort: String page: Int size: Int
  ): CategoryResult
  categoryProducts(
    storeId: String language: String market: String categoryId: String ${choice}
  ): CategoryResult
  productCategoryV2(
    apiBaseUrl: String storeId: String language: String market: String active: Boolean
  ): [CategoryNode]
  productCategory(storeId: String language: String market: String): [CategoryNode]
  productSuggestionV2(
    market: String storeId: String searchTerm: String language: String apiBaseUrl: String
    active: Boolean
  ): Suggestions
  productSuggestion(
    market: String storeId: String searchTerm: String language: String
  ): Suggestions
}`)

/**
 * The arguments of all the queries taken together, so one type serves every resolver. A query that
 * does not declare an argument leaves it undefined, and a client may also send null; that is why
 * the code reads them with ?? and falls back.
 */
type Arguments = {
  market?: string | null
  language?: string | null
  /** One document calls it otherwise than all others. */
  store_Id?: string | null
  storeId?: string | null
  active?: boolean | null
  apiBaseUrl?: string | null
  searchTerm?: string | null
  categoryId?: string | null
  filterOpt?: string | null
  sortOpt?: string | null
  pageOpt?: number | null
  sizeOpt?: number | null
  filter?: string | null
  sort?: string | null
  page?: number | null
  size?: number | null
}

/**
 * What facets, orders and wireProduct need to know about the one who asks. Prices in a search are
 * for a single piece, so quantity is fixed at 1.
 */
type SearchShopper = Shopper & { origin: string; quantity: 1; hasFacets: boolean }

function answer(call: Call, { world }: Sandbox) {
  const { origin } = call
  // Runs at the start of every resolver, so a wrong market, language or store fails before the
  // catalogue is read.
  const shopperOf = (given: Arguments): SearchShopper => {
    const place = expectPlace(given)
    const store = given.store_Id ?? given.storeId
    // A store is optional, but one that is given has to be the market's own: US with "1002" is
    // refused. A country that findMarket does not know has no store to match, so any store named
    // with it is refused too.
    if (store && store !== findMarket(place.country)?.store)
      throw new GraphQLError(`${place.country} has no store "${store}"`)
    if (given.active && !given.apiBaseUrl)
      throw new GraphQLError('A market on the commerce platform needs its apiBaseUrl')
    // An explicit active decides, even when it is false. Only when it is missing or null does the
    // shop's own commerce flag count, and a country without a shop has no facets.
    const hasFacets = given.active ?? shopOf(place.country)?.commerce ?? false
    return { world, origin, ...place, quantity: 1, hasFacets }
  }

  /** A page of what was found, and what to narrow and sort it by where the market has that */
  function pageOf(found: Product[], given: Arguments, shopper: SearchShopper) {
    // The Opt spelling wins where a query declares both, as categoryProductsV2 does.
    const filter = readFilter(given.filterOpt ?? given.filter, shopper)
    const order = readOrder(given.sortOpt ?? given.sort)
    const page = given.pageOpt ?? given.page ?? 1
    const size = given.sizeOpt ?? given.size ?? 10
    // Pages count from 1, so page 0 is refused, as is a size of 201. A page past the end is no
    // error: it has no products and a Count of 0, while TotalCount stays the same.
    if (page < 1 || size < 1 || size > 200)
      throw new GraphQLError(`There is no page ${page} of ${size} products`)
    // Filter and sort before cutting, or a page would be sorted only within itself. Page 2 of size
    // 10 is then slice(10, 20).
    const chosen = inOrder(filtered(found, filter, shopper), order, shopper)
    const shown = chosen.slice((page - 1) * size, page * size)
    return {
      // A function, which graphql calls only if the query asks for the field, so that products are
      // not written out for a query that wants just the facets or the counts.
      products: () => ({
        products: shown.map(product => wireProduct(product, shopper)),
        validCount: chosen.filter(isShown).length,
        totalCount: chosen.length,
        skip: (page - 1) * size,
      }),
      // Counts over all that was found, not over what the filter left: a value that is not chosen
      // still needs its number of products. The filter goes along so that the counts can take the
      // other choices into account.
      facetFilter: () => (shopper.hasFacets ? countFacets(found, filter, shopper) : null),
      sort: shopper.hasFacets
        ? Object.entries(orders).map(([Key, name]) => ({
            Key,
            Name: say(name, shopper.language),
            Selected: Key === order,
          }))
        : null,
      pageableInfo: { Page: page, Size: size, Count: shown.length, TotalCount: chosen.length },
    }
  }

  function search(given: Arguments) {
    const shopper = shopperOf(given)
    const found = findProducts(shopper.country, shopper.language, given.searchTerm ?? '')
    // Both kinds of result share pageOf, but the schema calls the page ProductContent here and
    // product under a category, hence the renaming.
    const { products: ProductContent, ...rest } = pageOf(found, given, shopper)
    return { ProductContent, ...rest }
  }

  function categoryProducts(given: Arguments) {
    const shopper = shopperOf(given)
    const category = categoryOf(given.categoryId ?? '')
    // A missing categoryId is looked up as an empty id and so ends in this error unless a category
    // has that id.
    if (!category) throw new GraphQLError(`There is no category "${given.categoryId}"`)
    const { id, name, parent } = category
    // Goes by the ids that the product itself lists. A product that names only a subcategory does
    // not turn up under the parent.
    const found = productsIn(shopper.country).filter(({ categories }) => categories.includes(id))
    const { products: product, ...rest } = pageOf(found, given, shopper)
    const title = say(name, shopper.language)
    const Image = categoryPicture(id, origin)
    return {
      category: { Title: title, Name: title, Description: '', Image, ParentId: parent ?? 'root' },
      product,
      ...rest,
    }
  }

  /** Only what holds products in the market; nothing in place of a level without categories */
  function categories(given: Arguments) {
    const { country, language } = shopperOf(given)
    // Ids that at least one product of the market lists itself. A parent that no product lists is
    // dropped with its whole branch, since nodes never descends below it.
    const filled = new Set(productsIn(country).flatMap(product => product.categories))
    // Calls itself once per category kept, one level deeper each time. Without a parent it gives
    // the top level, whose nodes get "root" as parentId; a category with nothing below it gets
    // null for subCategories.
    const nodes = (parent?: string): object[] | null => {
      const below = categoriesIn(parent).filter(({ id }) => filled.has(id))
      if (below.length === 0) return null
      return below.map(({ id, name }) => ({
        identifier: id,
        parentId: parent ?? 'root',
        properties: {
          name: say(name, language),
          imageURL: categoryPicture(id, origin),
          description: wayTo(id)
            .map(each => say(categoryOf(each)?.name ?? '', language))
            .join(', '),
        },
        subCategories: nodes(id),
      }))
    }
    // The top level is a list even when the market has nothing, unlike the null further down.
    return nodes() ?? []
  }

  function suggestions(given: Arguments) {
    const { country, language } = shopperOf(given)
    const searchTerm = given.searchTerm ?? ''
    // An empty term is not looked up and offers no products, whereas search passes an empty term
    // on to findProducts.
    const found = searchTerm ? findProducts(country, language, searchTerm).slice(0, 6) : []
    // Entry by entry the same product: its name, its SKU and its picture. Then come mere terms.
    const numbers = found.map(product => suggestedNumber(product, country, searchTerm))
    return {
      searchTerm,
      suggestion: [
        ...found.map(({ title }) => say(title, language)),
        ...completions(country, language, searchTerm),
      ],
      skuProps: numbers.map(sku => ({ sku })),
      imageURL: numbers.map(number => `${origin}/pictures/shop/${number}.svg`),
      didYouMean: corrections(country, language, searchTerm),
    }
  }

  // Both spellings of a query share a resolver. Those without V2 do not declare active or
  // apiBaseUrl, so for them the shop's commerce flag decides about facets.
  return graphqlAnswer(call, schema, {
    productSearchV2: search,
    productSearch: search,
    categoryProductsV2: categoryProducts,
    categoryProducts,
    productCategoryV2: categories,
    productCategory: categories,
    productSuggestionV2: suggestions,
    productSuggestion: suggestions,
  })
}

/** The variant whose number is being typed, or the first that the market sells; a set has its own id */
function suggestedNumber({ id, variants }: Product, country: string, term: string) {
  const sold = variants.filter(variant => isSoldIn(variant, country))
  // The first sold variant that fits wins: of 01110601 and 01110602, "011106" fits both and gives
  // whichever comes first, while "01110602" gives only the second.
  const typed = sold.find(({ sku }) => wordsOf(term).some(word => sku.startsWith(word)))
  return (typed ?? sold[0])?.sku ?? id
}

const categoryPicture = (id: string, origin: string) => `${origin}/pictures/shop/category-${id}.svg`

/** Search by words and by category, with facets, orders and suggestions */
export const searchService: Service = sandbox => ({
  'POST /search/graphql': call => answer(call, sandbox),
})
