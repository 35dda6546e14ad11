/*
 * Turns the shared markets into stores once and gives the same list to all four stages.
 */
import { markets } from '../../world/markets.ts'

const names = new Intl.DisplayNames(['en'], { type: 'region' })
/**
 * The name is the English one for the country code, so 'JP' becomes "Japan".
 */
const stores = markets.map(({ country, store }) => ({
  market_name: names.of(country),
  country_code: country,
  store_id: store,
}))
const here = (path: string) => ({ dev: path, test: path, staging: path })

/** Where the commerce platform sells. */
export const all_maralt_markets = {
  title: 'Markets',
  api_base_urls: here('/commerce'),
  webview_base_url: here('/shop/'),
  dev_markets: stores,
  test_markets: stores,
  staging_markets: stores,
  prod_markets: stores,
}
