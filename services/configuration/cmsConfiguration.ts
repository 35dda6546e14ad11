/*
 * Turns two shapes of CMS entries into the flat record that the configuration store holds. The
 * older path walks typed nodes and applies the override of a market to each; the V2 path joins
 * lists, key-value pairs and switches, then adds the shop's addresses and store id. The title
 * chooses the entry, and in V2 also which shop addresses and markets are used. The readers return
 * a record, and thin wrappers at the end put it into the store, replacing what was there.
 */
import { type ApolloClient, gql } from '@apollo/client'
import { documentQuery, type Entry } from '../content/contentQuery'
import { loadContent } from '../content/loadContent'
import { describeError } from '../logging/describeError'
import { type Configurations, setConfigurations } from './configurationStore'
import type { ConfigMap } from './marketOverrides'

/*
 * Configuration kept in the CMS instead of the configuration service.
 * Titles in use: "Pelto Prod", "Pelto Test", "Brivo Prod" and "Brivo Test".
 */

type Overrides<T> = { markets: { market: string; value: T } }[]

/**
 * `__typename` tells the variants apart. The value and override fields bear the aliases given in
 * the query, not the CMS's own names.
 */
type ConfigNode = { title: string } & (
  | { __typename: 'ConfigTextField'; textValue: string; overrides: Overrides<string> }
  | {
      __typename: 'ConfigBooleanField'
      booleanValue: boolean
      market_overrides: Overrides<boolean>
    }
  | { __typename: 'ConfigList'; items: { item: { value: unknown } }[] }
)
type ConfigMapEntry = { configsConnection: { edges: { node: ConfigNode }[] } }

/**
 * Text and boolean fields both have a `value`, but of different types. GraphQL refuses one
 * response name for two types even across fragments, so each `value` has its own alias and only
 * one of the two override lists is renamed.
 */
const configMapQuery = documentQuery<{ result: ConfigMapEntry }, { title: string }>(gql`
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
`)

/**
 * Gives undefined both without a market and when no override names it, so callers can fall back to
 * the base value.
 */
const overrideFor = <T>(overrides: Entry<Overrides<T>> = [], market: string | undefined) =>
  market ? overrides.find(it => it.markets?.market === market)?.markets?.value : undefined

function nodeValue(node: Entry<ConfigNode>, market: string | undefined) {
  switch (node.__typename) {
    case 'ConfigList':
      return node.items?.map(({ item }) => item?.value) ?? []
    case 'ConfigTextField':
      // An empty base text wins at once, before any override is looked at; an empty override falls
      // back to the base text.
      return node.textValue && (overrideFor(node.overrides, market) || node.textValue)
    case 'ConfigBooleanField':
      // `??` rather than `||`, because an override of `false` is a real choice: base `true` with
      // `false` for JP gives `false` in JP.
      return overrideFor(node.market_overrides, market) ?? node.booleanValue
  }
}

/** Fails when the CMS has no configuration with the title. */
export async function getConfigsFor(
  title: string,
  client: ApolloClient,
  market?: string,
): Promise<Configurations> {
  const { result } = (await loadContent(configMapQuery, { title }, client)).first
  const record: ConfigMap = {}
  for (const { node = {} } of result.configsConnection?.edges ?? []) {
    const value = nodeValue(node, market)
    // A text without a value is left out, so that readers see a missing key instead of an empty
    // string. Switches that are `false` and empty lists stay in. If two nodes share a title, the
    // later one wins.
    const isMissingText = node.__typename === 'ConfigTextField' && !value
    if (node.title && !isMissingText) record[node.title] = value
  }
  return record as Configurations
}

type Addresses = { dev: string; test: string; staging: string }
type Markets = { market_name: string; country_code: string; store_id: string }[]

type MaraltEntry = {
  api_base_urls: Addresses
  webview_base_url: Addresses
  dev_markets: Markets
  test_markets: Markets
  staging_markets: Markets
  prod_markets: Markets
}

type MobileAppEntry = {
  config_lists: { key: string; values: { value: unknown }[] }[]
  key_value_fields: { value: { key: string; value: unknown }[] }
  config_booleans: { key: string; enabled: boolean }[]
}

/**
 * Shared by both queries below, so that `maraltConfig` gets the same fields whether the shop's
 * entry comes alone or with the app's settings.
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

const mobileAppQuery = documentQuery<
  { result: MobileAppEntry; maralt: MaraltEntry },
  { title: string }
>(
  gql(`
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
  `),
  { missing: 'is empty' },
)

const maraltQuery = documentQuery<{ maralt: MaraltEntry }>(
  gql(`query Maralt { ${maraltSelection} }`),
  { missing: 'is empty' },
)

/**
 * Titles outside this table have no environment, which makes each shop value an empty string.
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

function maraltConfig([item]: Entry<MaraltEntry>[], title: string, country?: string) {
  // No entry adds no keys, so in `getConfigsForV2` values of the same names from the app's entry
  // survive. With an entry, even empty strings replace them.
  if (!item) return {}
  const environment = maraltEnvironments[title]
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
  const { result, maralt } = (await loadContent(mobileAppQuery, { title }, client)).all
  const [item] = result
  // Checked here because the query takes `all` entries, where an empty result is just an empty
  // array. A missing shop entry, by contrast, is accepted.
  if (!item) throw new Error(`The CMS has no app configuration with the title "${title}"`)
  const { config_lists = [], key_value_fields, config_booleans = [] } = item
  const entries = [
    ...config_lists.map(({ key, values = [] }) => [key, values.map(it => it.value)]),
    ...(key_value_fields?.value ?? []).map(({ key, value }) => [key, value]),
    ...config_booleans.map(({ key, enabled }) => [key, enabled]),
  ]
  // Later sources win for the same key: lists, then key-value pairs, then switches, then the
  // shop's values.
  return { ...Object.fromEntries(entries), ...maraltConfig(maralt, title, country) }
}

/**
 * Returns the shop's values without storing them; the caller has to merge them, since
 * `setConfigurations` replaces the whole record.
 */
export async function getMaraltConfig(title: string, client: ApolloClient, country?: string) {
  const { maralt } = (await loadContent(maraltQuery, {}, client)).all
  return maraltConfig(maralt, title, country)
}

/**
 * Never rejects: on failure the store keeps its former record and only the console tells of it. No
 * market is passed, so the base values are stored without overrides.
 */
export async function getConfigs(title: string, client: ApolloClient) {
  try {
    setConfigurations(await getConfigsFor(title, client))
  } catch (error) {
    console.log(title, '::Error getting configurations: ', describeError(error))
  }
}

/**
 * Unlike `getConfigs`, lets a failure reach the caller; the store is then left as it was.
 */
export async function getConfigsV2(title: string, client: ApolloClient, country?: string) {
  setConfigurations(await getConfigsForV2(title, client, country))
}
