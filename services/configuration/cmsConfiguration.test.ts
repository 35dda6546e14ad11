/*
 * Runs both readers of the CMS configuration against a stub client, with no network. The stub
 * ignores the query and its variables, so these tests cover how an answer becomes a flat record,
 * not whether the right entry was asked for.
 */
import type { ApolloClient } from '@apollo/client'
import { getConfigsFor, getConfigsForV2 } from './cmsConfiguration'

/** A CMS that answers every query alike. */
const answering = (data: object) => ({ query: async () => ({ data }) }) as unknown as ApolloClient

const overrides = (value: unknown) => [{ markets: { market: 'JP', value } }]
/**
 * The empty text must leave no key in the record, while the list is flattened to its bare values.
 */
const nodes = [
  { __typename: 'ConfigTextField', title: 'mail', textValue: 'care@', overrides: overrides('jp@') },
  { __typename: 'ConfigTextField', title: 'empty', textValue: '', overrides: null },
  {
    __typename: 'ConfigBooleanField',
    title: 'reviews',
    booleanValue: true,
    market_overrides: overrides(false),
  },
  { __typename: 'ConfigList', title: 'markets', items: [{ item: { value: 'US' } }] },
]

// For JP the override `false` must win over `true`; without a market both overrides are passed
// over.
test.each([
  ['JP', { mail: 'jp@', reviews: false, markets: ['US'] }],
  [undefined, { mail: 'care@', reviews: true, markets: ['US'] }],
])('reads the settings that editors keep for the market %s', async (market, expected) => {
  const items = [{ configsConnection: { edges: nodes.map(node => ({ node })) } }]
  const cms = answering({ result: { items } })
  await expect(getConfigsFor('Pelto Prod', cms, market)).resolves.toEqual(expected)
})

test('takes the shop’s addresses by the title of the settings', async () => {
  const addresses = { test: 'https://test', staging: 'https://staging' }
  const stores = [{ country_code: 'JP', store_id: '7' }]
  // "Pelto Prod" reads the `staging` address together with `prod_markets`, and an address group
  // that is null gives an empty string.
  const shop = { api_base_urls: addresses, webview_base_url: null, prod_markets: stores }
  const settings = { config_lists: null, config_booleans: [{ key: 'reviews', enabled: true }] }
  const cms = answering({ result: { items: [settings] }, maralt: { items: [shop] } })
  await expect(getConfigsForV2('Pelto Prod', cms, 'JP')).resolves.toEqual({
    reviews: true,
    MARALT_API_BASE_URL: 'https://staging',
    MARALT_WEBVIEW_BASE_URL: '',
    MARALT_STORE_ID: '7',
  })
})
