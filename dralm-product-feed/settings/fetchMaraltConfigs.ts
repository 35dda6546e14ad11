/*
 * Fetches two configuration maps for a market and turns them into the settings its product search
 * works with.
 */
import type { MarketCommerceSettings } from '@qv/dralm-api/search/searchRecords'
import type { Configurations } from '@qv/services/configuration/configurationStore'
import { getApiConfig } from '@qv/services/configuration/getApiConfig'

type Request = {
  /** Upper-case country code */
  market: string
  /**
   * Handed through to the result; the configuration request does not carry it.
   */
  language: string
  environment: string
  qjServiceClientId: string
}

type CommerceMaps = Configurations & {
  active?: boolean
  API_Base_URLs?: string
  store_id?: string
  useSuggestionsViewMore?: boolean
}

/** Reads how a market sells; the app's own configuration stays as it is. */
export async function fetchMaraltConfigs({
  market,
  language,
  environment,
  qjServiceClientId,
}: Request): Promise<MarketCommerceSettings> {
  // Both maps may carry the same key. With store_id 7 in Maralt_Markets and 12 in ProductSearch,
  // the result has 12.
  const configMapNames = ['Maralt_Markets', 'ProductSearch']
  const request = { configMapNames, country: market, environment, clientId: qjServiceClientId }
  const maps: CommerceMaps = await getApiConfig(request, true)
  // A key that the maps lack comes out as undefined, without a default or an error.
  return {
    active: maps.active,
    apiBaseUrl: maps.API_Base_URLs,
    market,
    language,
    storeId: maps.store_id,
    useSuggestionsViewMore: maps.useSuggestionsViewMore,
  }
}
