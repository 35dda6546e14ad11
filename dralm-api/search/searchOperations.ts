import type { ApolloClient, DocumentNode } from '@apollo/client'
import { buildProducts, type ProductQuestion } from '../products/buildProducts'
import type { Product } from '../products/Product'
import { reportRefusal } from '../products/reportRefusal'
import type { ServiceProduct } from '../products/ServiceProduct'
import { runningSales, salesEvents } from '../salesEvents/salesEvents'
import {
  mapFacetFilter,
  readCategories,
  readFacets,
  readSort,
  readSuggestions,
  type ServiceCategory,
  type ServiceFacet,
  type ServiceList,
  type ServiceSort,
} from './searchAnswers'
import { searchQueries, type Version } from './searchQueries'
import type {
  MarketCommerceSettings,
  PageableInfo,
  ProductSearchResult,
  SearchFilterResult,
  SearchSuggestions,
} from './searchRecords'

/** Where is asked: the client of the search service, and how the market sells */
type Market = { client: ApolloClient } & Omit<MarketCommerceSettings, 'useSuggestionsViewMore'>

/** The chosen filters, as JSON */
type Filter = { filterOpt?: string | null }

export type Listing = Market &
  Filter & {
    /** The chosen order, as JSON */
    sortOpt?: string | null
    /** Counted from 1 */
    pageOpt?: number
    sizeOpt?: number
    /** An access token, and the environment that knows the prices; only the cart needs them. */
    okta?: string
    environment?: string
  }

type Found = { searchTerm: string }
type InCategory = { categoryId: string }

export type ServiceProducts = ServiceList<ServiceProduct>

type Page = {
  /** What a search has found */
  ProductContent?: { products?: ServiceProducts } | null
  /** What a category holds */
  product?: { products?: ServiceProducts } | null
  facetFilter?: ServiceList<ServiceFacet>
  sort?: ServiceList<ServiceSort>
  pageableInfo?: PageableInfo
}

type Counts = { facetFilter?: ServiceFacet[] | null; pageableInfo: PageableInfo }

/** Puts other prices into the rows of a page. */
export type Pricing = (
  products: Product[],
  listing: Listing,
  answered: ServiceProducts,
) => Promise<Product[]>

async function ask<Answer>(
  client: ApolloClient,
  query: DocumentNode,
  variables: object,
  fetchPolicy?: 'no-cache',
) {
  const { data } = await client.query<Record<string, Answer | null>>({
    query,
    variables,
    fetchPolicy,
  })
  if (!data) throw new TypeError('The search service has answered without data')
  // Each question is for a single field.
  return Object.values(data)[0] ?? undefined
}

const marketOf = ({ apiBaseUrl, market, language, storeId, active }: Market) => ({
  apiBaseUrl,
  market,
  language,
  storeId,
  active,
})

const listOf = ({ filterOpt, sortOpt, pageOpt, sizeOpt }: Listing) => ({
  filterOpt: filterOpt || null,
  sortOpt: sortOpt || null,
  pageOpt: pageOpt || 1,
  sizeOpt: sizeOpt || 10,
})

async function countFacets(
  { filterOpt, ...market }: Market & Filter,
  query: DocumentNode,
  variables: object,
): Promise<SearchFilterResult> {
  const asked = { ...marketOf(market), filterOpt: filterOpt || null, ...variables }
  const counts = await ask<Counts>(market.client, query, asked, 'no-cache')
  if (!counts) throw new TypeError('The search service has counted nothing')
  const { facetFilter, pageableInfo } = counts
  return { filters: facetFilter?.map(mapFacetFilter), pageableInfo, error: null }
}

const noCounts = (message: string): SearchFilterResult => ({
  filters: [],
  pageableInfo: {},
  error: new Error(message),
})

/** The answer of a failed count has only our own words, not why it failed. */
const reportCount = (error: unknown) =>
  reportRefusal('The products of a filter were not counted', 'searchOperations', error)

type Instance = Version & { priceSearch?: Pricing; priceCategory?: Pricing }

/** The questions to one version of the search service. Its answers become the app's own records. */
export function searchOperations({ priceSearch, priceCategory, ...version }: Instance) {
  const { isCurrent, forCart } = version
  const queries = searchQueries(version)

  async function listProducts(
    question: ProductQuestion,
    listing: Listing,
    query: DocumentNode,
    variables: object,
    price: Pricing = async products => products,
  ): Promise<ProductSearchResult> {
    // The cart shows the sales of the app's own market.
    const market = forCart ? undefined : listing.market
    const pricedIn = runningSales(market)
    const asked = { ...marketOf(listing), ...variables }
    // What was found before can have other prices now.
    const page = await ask<Page>(listing.client, query, asked, 'no-cache')
    const answered = (page?.ProductContent ?? page?.product)?.products
    const sales = salesEvents.getActiveEventsSnapshot(market)
    const products = buildProducts(answered, sales, forCart ? 'cartSearch' : question, pricedIn)
    return {
      productsData: await price(products, listing, answered),
      facetFilter: readFacets(page?.facetFilter),
      sort: readSort(page?.sort),
      pageableInfo: page?.pageableInfo,
    }
  }

  return {
    GetSearchData({ searchTerm, ...listing }: Listing & Found) {
      const variables = { searchTerm, ...listOf(listing) }
      return listProducts('search', listing, queries.PRODUCT_SEARCH, variables, priceSearch)
    },

    GetCategorySearchData({ categoryId, ...listing }: Listing & InCategory) {
      const list = listOf(listing)
      const { filterOpt: filter, sortOpt: sort, pageOpt: page, sizeOpt: size } = list
      const variables = { categoryId, ...(isCurrent ? { filter, sort, page, size } : list) }
      return listProducts('category', listing, queries.CATEGORY_SEARCH, variables, priceCategory)
    },

    /** How many products each value of a filter would leave. A failure is told in the answer. */
    async GetSearchFilter({ searchTerm, ...market }: Market & Filter & Found) {
      const failed = noCounts('Unable to fetch filters.')
      try {
        const counts = await countFacets(market, queries.PRODUCT_SEARCH_FILTER, { searchTerm })
        return counts.filters ? counts : failed
      } catch (error) {
        reportCount(error)
        return failed
      }
    },

    /** The same for a category */
    async GetCategoryFilter({ categoryId, ...market }: Market & Filter & InCategory) {
      const page = isCurrent ? { sortOpt: '', pageOpt: 1, sizeOpt: 10 } : {}
      try {
        const variables = { categoryId, ...page }
        return await countFacets(market, queries.PRODUCT_CATEGORY_FILTER, variables)
      } catch (error) {
        reportCount(error)
        return noCounts('Unable to fetch category filters.')
      }
    },

    async GetProductCategories(market: Market) {
      const query = queries.GET_PRODUCTS_CATEGORY
      const categories = ask<ServiceList<ServiceCategory>>(market.client, query, marketOf(market))
      return readCategories(await categories)
    },

    async GetSuggestionAndDidYouMean({ searchTerm, ...market }: Market & Found) {
      const query = queries.GET_SUGGESTIONS_DID_YOU_MEAN
      const variables = { ...marketOf(market), searchTerm }
      return readSuggestions(await ask<SearchSuggestions>(market.client, query, variables))
    },
  }
}
