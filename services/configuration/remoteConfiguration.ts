import { callService } from '../http/callService'
import { isRecord } from '../isRecord'
import { settings } from '../settings'
import { cachedMapNames, freshConfigMap, storeConfigMaps } from './configurationCache'
import {
  type ConfigMap,
  type ConfigMaps,
  noShoppingContext,
  required,
  withOverrides,
} from './marketOverrides'
import { setValue } from './namedValues'

export {
  clearConfigCache,
  getCachedConfigField,
  getCachedConfiguration,
  getCachedConfigurations,
} from './configurationCache'
export {
  type ConfigMap,
  type ConfigMaps,
  clearConfigurationOverrides,
  overrideConfiguration,
  overrideConfigurationProperty,
} from './marketOverrides'

type ConfigurationOptions = {
  /** Upper-case country code. */
  country?: string
  /** A key of the gateway table; "prod" when absent. */
  environment?: string
  clientId?: string
  shoppingContext?: string
}

export const CS_CONFIG_SET = 'cs-config-loaded'

export const init = () => console.log('This function is deprecated you no longer need to call init')

/** The calls that are loading maps. */
const running: { names: string[]; country?: string; loading: Promise<unknown> }[] = []

const contextOf = ({ shoppingContext }: ConfigurationOptions) =>
  shoppingContext === noShoppingContext ? undefined : shoppingContext || undefined

function serviceAddress(environment = 'prod') {
  const gateway = settings.gateways[environment]
  if (!gateway) throw new Error(`There is no gateway for the environment "${environment}"`)
  return `${gateway}/contentstack-configuration/v1`
}

/** Whatever is no map is left out, so that it is not kept either. */
function readMaps(answer: unknown): ConfigMaps {
  if (!isRecord(answer)) throw new TypeError('Configuration maps were expected')
  const maps = Object.entries(answer).filter((entry): entry is [string, ConfigMap] =>
    isRecord(entry[1]),
  )
  return Object.fromEntries(maps)
}

function request(names: string[], country: string, options: ConfigurationOptions) {
  const headers = { client_id: required(options.clientId) }
  const address = serviceAddress(options.environment)
  const shoppingContext = contextOf(options)
  if (names.length > 1) {
    const body = { market: country, configMaps: names, shoppingContext }
    return callService({ method: 'put', address: `${address}/maps`, headers, body, read: readMaps })
  }
  const path = [...names, country, ...(shoppingContext ? [shoppingContext] : [])]
  const map = `${address}/${path.map(encodeURIComponent).join('/')}`
  return callService({ address: map, headers, read: readMaps })
}

async function load(names: string[], options: ConfigurationOptions): Promise<ConfigMaps> {
  const country = required(options.country)
  const maps: ConfigMaps = {}
  for (const name of names) {
    const map = freshConfigMap(country, name)
    if (map) maps[name] = map
  }
  const missing = names.filter(name => !maps[name])
  if (missing.length > 0) {
    const answer = await request(missing, country, options)
    storeConfigMaps(country, answer)
    Object.assign(maps, answer)
  }
  setValue(CS_CONFIG_SET, [cachedMapNames(country)])
  return withOverrides(maps, country, contextOf(options) ?? noShoppingContext)
}

/**
 * The maps of these names for a country, from memory for two minutes after they were loaded.
 * A call waits for earlier ones that are loading one of its maps, and then finds it in memory.
 */
export async function getConfiguration(
  configMapNames: string[],
  options: ConfigurationOptions,
): Promise<ConfigMaps> {
  if (!Array.isArray(configMapNames)) throw new Error('configMapNames is required')
  const { country } = options
  const earlier = running.filter(
    call => call.country === country && call.names.some(name => configMapNames.includes(name)),
  )
  const loading = Promise.allSettled(earlier.map(call => call.loading)).then(() =>
    load(configMapNames, options),
  )
  const own = { names: configMapNames, country, loading }
  running.push(own)
  try {
    return await loading
  } finally {
    running.splice(running.indexOf(own), 1)
  }
}

/** One selection for each map, with nothing between two of them. */
function queryOf(fieldsByMap: Record<string, string[]>) {
  const selections = Object.entries(fieldsByMap).map(
    ([name, fields]) => `${name} { ${fields.join(',')} }`,
  )
  return `query getConfigMaps($configMaps: [String!]!, $country: String!, $shoppingContext: String) {
  configMaps(configMaps: $configMaps, country: $country, shoppingContext: $shoppingContext) {${selections.join('')}}
}`
}

/** Chosen fields of some maps, always from the service. */
export async function getPartialConfig(
  fieldsByMap: Record<string, string[]>,
  options: ConfigurationOptions,
): Promise<ConfigMaps> {
  if (!fieldsByMap) throw new Error('configMapNames is required')
  const country = required(options.country)
  const shoppingContext = contextOf(options)
  const headers = { client_id: required(options.clientId) }
  const variables = { configMaps: Object.keys(fieldsByMap), country, shoppingContext }
  const maps = await callService({
    method: 'post',
    address: serviceAddress(options.environment),
    headers,
    body: { query: queryOf(fieldsByMap), variables },
    read: (answer?: { data?: { configMaps?: unknown } }) =>
      readMaps(answer?.data?.configMaps ?? {}),
  })
  return withOverrides(maps, country, shoppingContext ?? noShoppingContext)
}
