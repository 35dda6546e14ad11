import { isRecord } from '../isRecord'

export type ConfigMap = Record<string, unknown>
export type ConfigMaps = Record<string, ConfigMap>

export const noShoppingContext = 'noCntxt'

/** Shopping context, then country, then map. They last for the run. */
const overrides: Record<string, Record<string, ConfigMaps>> = { [noShoppingContext]: {} }

export function required(option: string | undefined): string {
  if (!option) {
    throw new Error('No runConfig is set. If in lambda, information needs to be passed in.')
  }
  return option
}

/** A new value in which records merge key by key and lists position by position. */
function merged<T>(target: T, source: unknown): T
function merged(target: unknown, source: unknown): unknown {
  if (source === undefined) return target
  if (Array.isArray(target) && Array.isArray(source)) {
    return [...source.map((item, i) => merged(target[i], item)), ...target.slice(source.length)]
  }
  if (!isRecord(target) || !isRecord(source)) return source
  const result = { ...target }
  for (const [key, value] of Object.entries(source)) result[key] = merged(target[key], value)
  return result
}

export const withOverrides = (maps: ConfigMaps, country: string, shoppingContext: string) =>
  merged(maps, overrides[shoppingContext]?.[country])

/** Lays values over what the service sends for a country. */
export function overrideConfiguration(
  maps: ConfigMaps,
  country: string,
  shoppingContext = noShoppingContext,
) {
  const context = shoppingContext || noShoppingContext
  overrides[context] = merged(overrides[context] ?? {}, { [required(country)]: maps })
}

export const overrideConfigurationProperty = (override: {
  configMap: string
  configMapProperty: string
  country: string
  value: unknown
  shoppingContext?: string
}) =>
  overrideConfiguration(
    { [override.configMap]: { [override.configMapProperty]: override.value } },
    override.country,
    override.shoppingContext,
  )

export function clearConfigurationOverrides(shoppingContext = noShoppingContext) {
  overrides[shoppingContext || noShoppingContext] = {}
}
