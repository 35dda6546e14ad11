/*
 * Binds the services for products, prices, settings and search to one market and language, in the
 * shape the feed store asks for. Questions for products and for typed terms fetch the access token
 * first; a category is asked for without one. A failed page is thrown, so the store meets it as a
 * rejected promise.
 */
import type { ApolloClient } from '@apollo/client'
import { markTyped } from '@qv/dralm-api/products/markNamed'
import { getProductCount, getProductFeed, priceAgain } from '@qv/dralm-api/products/products'
import { runningSales } from '@qv/dralm-api/salesEvents/salesEvents'
import { GetCategorySearchDataV2, GetSearchDataV2 } from '@qv/dralm-api/search/searchClient'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { fetchMaraltConfigs } from '../settings/fetchMaraltConfigs'
import type { FeedPorts } from './createFeed'

type Place = {
  /** Upper-case country code */
  market: string
  language: string
  environment: string
  qjServiceClientId: string
  /** That of the search service */
  client: ApolloClient | undefined
  /** Products in a page of a search */
  searchSize: number
}

/**
 * Read from the store before each question, so a sign-in or sign-out counts from the next one on.
 * Without a token it gives an empty string.
 */
const askerToken = async () => (await useAuthStore.getState().getAccessToken())?.token ?? ''

/** The services that tell what a market sells */
export const askServices = ({
  client,
  searchSize,
  ...place
}: Place): Omit<FeedPorts, 'showProductCategory' | 'showError' | 'limits' | 'kindOf'> => ({
  getSettings: () => fetchMaraltConfigs(place),

  async getProducts(skip, limit) {
    const { market, language, environment } = place
    const okta = await askerToken()
    const page = await getProductFeed({ market, language, environment, okta, skip, limit })
    // The service reports a failure inside its result. Returned as it is, it would pass for a
    // page.
    if (page.error) throw page.error
    return page.ProductsData
  },

  async countProducts() {
    const { market, language } = place
    const { ProductsCount } = await getProductCount({ market, language, limit: 1000, skip: 0 })
    return ProductsCount.validCount
  },

  runningSales: () => runningSales(place.market),
  priceAgain: products => priceAgain(products, place),

  async search({ query, isCategory, filterOpt, sortOpt }, pageOpt, settings) {
    // Checked only here, so products can load without a search client.
    if (!client) throw new Error('There is no address of the search service')
    const { market, language, environment } = place
    // The settings come first so that the market, language and paging named below win over equal
    // names in them.
    const listing = {
      ...settings,
      client,
      market,
      language,
      filterOpt,
      sortOpt,
      pageOpt,
      sizeOpt: searchSize,
    }
    // For a category the query is its identifier, not words that someone typed, so these products
    // are not marked by it.
    if (isCategory) return GetCategorySearchDataV2({ ...listing, categoryId: query })
    const okta = await askerToken()
    const found = await GetSearchDataV2({ ...listing, searchTerm: query, environment, okta })
    return { ...found, productsData: markTyped(found.productsData, query) }
  },
})
