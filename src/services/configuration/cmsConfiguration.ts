/*
 * Reads configuration from the CMS by title and flattens it into one record of keys and values.
 * Two content models are served: `getConfigsFor` reads typed nodes with overrides per market,
 * while `getConfigsForV2` reads lists, key-value fields and booleans, and adds the Maralt
 * addresses and store. `getConfigs` and `getConfigsV2` hand these records to the configuration
 * store, where each load replaces the one before. `getMaraltConfig` returns the Maralt part alone
 * and leaves the store as it is.
 */
import { type ApolloClient, gql, type TypedDocumentNode } from '@apollo/client'
import { describeError } from '@pelto/services/logging/describeError'
import { type Configurations, setConfigurations } from './configurationStore'
import type { ConfigMap } from './marketOverrides'

/*
 * Configuration kept in the CMS instead of the configuration service.
 * Titles in use: "Pelto Prod", "Pelto Test", "Brivo Prod" and "Brivo Test".
 */

type Overrides<T> = { markets: { market: string; value: T | null } }[] | null

type ConfigNode =
  | {
      __typename: 'ConfigTextField'
      title: string
      textValue: string
      overrides: Overrides<string>
    }
  | {
      __typename: 'ConfigBooleanField'
      title: string
      booleanValue: boolean
      market_overrides: Overrides<boolean>
    }
  | { __typename: 'ConfigList'; title: string; items: { item: { value: unknown } }[] }

type ConfigMapAnswer = {
  result: { items: { configsConnection: { edges: { node: ConfigNode }[] } }[] }
}

/**
 * The aliases `textValue`, `booleanValue` and `overrides` are needed: GraphQL rejects a selection
 * in which one response name stands for a string in one fragment and a boolean in another.
 */
const configMapQuery: TypedDocumentNode<ConfigMapAnswer, { title: string }> = gql`
  query ConfigMap($title: String!) {
    result: all_config_map(where: { title: $title }) {
      items {
        title
        configsConnection {
          edges {
            node {
              __typename
              ... on ConfigTextField {
                title
                description
                textValue: value
                overrides: market_overrides { markets { market value } }
              }
              ... on ConfigBooleanField {
                title
                description
                booleanValue: value
                market_overrides { markets { market value } }
              }
              ... on ConfigList {
                title
                items { item { value } }
              }
            }
          }
        }
      }
    }
  }
`

/**
 * Undefined without a market or a matching entry, null when the entry holds no value. Both callers
 * then fall back to the base value.
 */
const overrideFor = <T>(overrides: Overrides<T>, market: string | undefined) =>
  market ? overrides?.find(it => it.markets.market === market)?.markets.value : undefined

function nodeValue(node: ConfigNode, market: string | undefined) {
  switch (node.__typename) {
    case 'ConfigList':
      return node.items.map(({ item }) => item.value)
    case 'ConfigTextField':
      // With `||` an empty override gives way to the base text. An empty base text is returned at
      // once, so an override does not fill it: base "" with override "x" gives "".
      return node.textValue && (overrideFor(node.overrides, market) || node.textValue)
    case 'ConfigBooleanField':
      // Here it must be `??`, since false is a real override: base true with override false gives
      // false, and `||` would turn that back into true.
      return overrideFor(node.market_overrides, market) ?? node.booleanValue
  }
}

export async function getConfigsFor(
  title: string,
  client: ApolloClient,
  market?: string,
): Promise<Configurations> {
  const { data } = await client.query({ query: configMapQuery, variables: { title } })
  const item = data?.result.items[0]
  // Rejecting instead of returning an empty record keeps `getConfigs` from replacing a filled
  // store with nothing.
  if (!item) throw new Error(`The CMS has no configuration with the title "${title}"`)
  const record: ConfigMap = {}
  for (const { node } of item.configsConnection.edges) {
    const value = nodeValue(node, market)
    // A text without a value gets no key, so readers see undefined and not "". The check is
    // limited to text fields because false is a proper value of a boolean one.
    const isMissingText = node.__typename === 'ConfigTextField' && !value
    if (!isMissingText) record[node.title] = value
  }
  return record
}

type Addresses = { dev?: string; test?: string; staging?: string } | null
type Markets = { market_name: string; country_code: string; store_id: string }[] | null

type MaraltAnswer = {
  maralt: {
    items: {
      api_base_urls: Addresses
      webview_base_url: Addresses
      dev_markets: Markets
      test_markets: Markets
      staging_markets: Markets
      prod_markets: Markets
    }[]
  }
}

type MobileAppAnswer = MaraltAnswer & {
  result: {
    items: {
      config_lists: { key: string; values: { value: unknown }[] }[] | null
      key_value_fields: { value: { key: string; value: unknown }[] } | null
      config_booleans: { key: string; enabled: boolean }[] | null
    }[]
  }
}

/**
 * Plain query text, so that both queries below can embed it and `maraltConfig` can read either
 * answer.
 */
const maraltSelection = `
  maralt: all_maralt_markets {
    items {
      api_base_urls { dev test staging }
      webview_base_url { dev test staging }
      dev_markets { market_name country_code store_id }
      test_markets { market_name country_code store_id }
      staging_markets { market_name country_code store_id }
      prod_markets { market_name country_code store_id }
    }
  }
`

const mobileAppQuery: TypedDocumentNode<MobileAppAnswer, { title: string }> = gql(`
  query MobileApp($title: String!) {
    result: all_mobile_app_config(where: { title: $title }) {
      items {
        config_lists { key values { value } }
        key_value_fields
        config_booleans { enabled key }
      }
    }
    ${maraltSelection}
  }
`)

const maraltQuery: TypedDocumentNode<MaraltAnswer> = gql(`query Maralt { ${maraltSelection} }`)

/**
 * Pairs each title with the address field and the market list to read. The title must match
 * exactly; for one that is not listed, `maraltConfig` gives three empty strings.
 */
const maraltEnvironments: Record<
  string,
  { addresses: 'test' | 'staging'; markets: 'test_markets' | 'prod_markets' }
> = {
  'Pelto Test': { addresses: 'test', markets: 'test_markets' },
  'Brivo Test': { addresses: 'test', markets: 'test_markets' },
  'Pelto Prod': { addresses: 'staging', markets: 'prod_markets' },
  'Brivo Prod': { addresses: 'staging', markets: 'prod_markets' },
}

/**
 * Without an entry the result has no keys, so merging it changes nothing. With an entry all three
 * keys are present, as "" where nothing matches. For "Pelto Test" and country "SE" it reads the
 * `test` addresses and the store of the first of `test_markets` whose code is "SE".
 */
function maraltConfig(answer: MaraltAnswer | undefined, title: string, country?: string) {
  const item = answer?.maralt.items[0]
  if (!item) return {}
  const environment = maraltEnvironments[title]
  // The index type hides that an unlisted title gives undefined, hence the check before each use
  // of `environment`.
  const markets = environment && item[environment.markets]
  return {
    MARALT_API_BASE_URL: (environment && item.api_base_urls?.[environment.addresses]) ?? '',
    MARALT_WEBVIEW_BASE_URL: (environment && item.webview_base_url?.[environment.addresses]) ?? '',
    MARALT_STORE_ID: markets?.find(it => it.country_code === country)?.store_id ?? '',
  }
}

export async function getConfigsForV2(
  title: string,
  client: ApolloClient,
  country?: string,
): Promise<Configurations> {
  const { data } = await client.query({ query: mobileAppQuery, variables: { title } })
  const item = data?.result.items[0]
  if (!item) throw new Error(`The CMS has no app configuration with the title "${title}"`)
  const record: ConfigMap = {}
  // The groups share one namespace and the order decides: for an equal key a key-value field
  // replaces a list, and a boolean replaces both.
  for (const { key, values } of item.config_lists ?? []) record[key] = values.map(it => it.value)
  for (const { key, value } of item.key_value_fields?.value ?? []) record[key] = value
  for (const { key, enabled } of item.config_booleans ?? []) record[key] = enabled
  // Merged last, so the Maralt keys win over equal ones from the groups above, even when they are
  // "".
  return Object.assign(record, maraltConfig(data, title, country))
}

export async function getMaraltConfig(title: string, client: ApolloClient, country?: string) {
  // The query takes no title; the title only selects fields from the answer afterwards.
  const { data } = await client.query({ query: maraltQuery })
  return maraltConfig(data, title, country)
}

export async function getConfigs(title: string, client: ApolloClient) {
  try {
    // No market is passed, so the overrides play no part and the base values are stored. After a
    // failure the store keeps its former record and the caller is not told.
    setConfigurations(await getConfigsFor(title, client))
  } catch (error) {
    console.log(title, '::Error getting configurations: ', describeError(error))
  }
}

/**
 * Unlike `getConfigs`, this rejects when the request fails or the title is unknown; the store is
 * then unchanged.
 */
export async function getConfigsV2(title: string, client: ApolloClient, country?: string) {
  setConfigurations(await getConfigsForV2(title, client, country))
}
