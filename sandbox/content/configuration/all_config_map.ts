/**
 * Builds the editors' settings from three small helpers, for texts, switches and lists, each
 * marking its entry with a type name. Values for single markets are passed as an object and turned
 * into a list, which is empty if none are given.
 */
const setting = (title: string, value: string, overrides: Record<string, string> = {}) => ({
  __typename: 'ConfigTextField',
  title,
  description: '',
  value,
  market_overrides: Object.entries(overrides).map(([market, it]) => ({
    markets: { market, value: it },
  })),
})
/**
 * { JP: false } becomes [{ markets: { market: 'JP', value: false } }]; a false is kept like any
 * other value.
 */
const flag = (title: string, value: boolean, overrides: Record<string, boolean> = {}) => ({
  __typename: 'ConfigBooleanField',
  title,
  description: '',
  value,
  market_overrides: Object.entries(overrides).map(([market, it]) => ({
    markets: { market, value: it },
  })),
})
/**
 * Lists take no values for single markets.
 */
const list = (title: string, values: string[]) => ({
  __typename: 'ConfigList',
  title,
  items: values.map(value => ({ item: { value } })),
})

/** Settings that editors keep beside the configuration service. */
export const all_config_map = {
  title: 'Pelto Prod',
  configsConnection: [
    setting('SUPPORT_EMAIL', 'care@orvanta.example', { JP: 'care.jp@orvanta.example' }),
    flag('SHOW_REVIEWS', true, { JP: false }),
    list('SELFIE_MARKETS', ['US', 'CA', 'MX']),
  ],
}
