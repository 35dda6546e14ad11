/*
 * Keeps configuration maps in memory by country and name, and gives them out only while they are
 * fresh. Maps must be stored before they are read, since a missing or expired one makes the
 * getters throw instead of loading it. Market overrides are applied at reading, so the stored text
 * stays as it came.
 */
import {
  type ConfigMap,
  type ConfigMaps,
  noShoppingContext,
  required,
  withOverrides,
} from './marketOverrides'

/**
 * In milliseconds, so two minutes; a map exactly that old still counts as fresh.
 */
const lifetime = 120000

/** Country, then map as the service sent it. As JSON, so that nobody who gets a map changes it. */
const cache = new Map<string, Map<string, { text: string; givenAt: number }>>()

export function storeConfigMaps(country: string, maps: ConfigMaps) {
  // Adds to the country's earlier maps: names absent from this call keep their text and their own
  // time.
  const stored = cache.get(country) ?? new Map()
  cache.set(country, stored)
  const givenAt = Date.now()
  for (const [name, map] of Object.entries(maps)) {
    stored.set(name, { text: JSON.stringify(map), givenAt })
  }
}

export function freshConfigMap(country: string, name: string): ConfigMap | undefined {
  const entry = cache.get(country)?.get(name)
  // The phone's clock may have been set back since.
  const isFresh = entry && Math.abs(Date.now() - entry.givenAt) <= lifetime
  return isFresh ? JSON.parse(entry.text) : undefined
}

export const cachedMapNames = (country: string) => [...(cache.get(country)?.keys() ?? [])]

export const clearConfigCache = () => cache.clear()

export function getCachedConfiguration(
  configName: string,
  country?: string,
  applyMarketOverride = true,
): ConfigMap {
  if (typeof configName !== 'string') {
    throw new Error('getCachedConfiguration configName requires a string')
  }
  const map = freshConfigMap(required(country), configName)
  if (!map) {
    throw new Error(
      `${configName} configCache has not been loaded yet!
            This needs to be done prior to getting it from cache.`,
    )
  }
  if (!applyMarketOverride) return map
  const overridden = withOverrides({ [configName]: map }, required(country), noShoppingContext)
  // Falls back to the plain map when the result has no entry under this name.
  return overridden[configName] ?? map
}

export function getCachedConfigurations(configNames: string[] = [], country?: string): ConfigMaps {
  if (!Array.isArray(configNames) || configNames.some(name => typeof name !== 'string')) {
    throw new Error('getCachedConfigurations requires an array of strings')
  }
  const maps = configNames.map(name => [name, getCachedConfiguration(name, country)])
  // Spread last, so `overrides` is empty whatever names were asked for.
  return { ...Object.fromEntries(maps), overrides: {} }
}

/** The value in the first cached map that has the key. */
export function getCachedConfigField(field: string, country?: string): unknown {
  const own = required(country)
  // Names come in the order of first storing, which decides between maps that share a key. The
  // list is a copy, so expired maps can be deleted during the loop.
  for (const name of cachedMapNames(own)) {
    if (!freshConfigMap(own, name)) {
      cache.get(own)?.delete(name)
      continue
    }
    const map = getCachedConfiguration(name, own)
    if (field in map) return map[field]
  }
  throw new Error(`${field} not found in any cache. Was the configMap previously loaded?`)
}
