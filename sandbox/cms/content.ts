import { contentChanges } from '../world/contentChanges.ts'
import type { World } from '../world/world.ts'
import { type Fields, isRecord, Json, Localized } from './fields.ts'

/** A content type's entry, or its entries in the order of the answer. Fields are named as in a query. */
export type Content = Fields | Fields[]

/** "zh-chs" of "US-zh-chs" */
export const languageOf = (locale: string) => locale.slice(locale.indexOf('-') + 1)

/** Under which name a value for the locale stands, if there is one. */
const placeOf = ({ values }: Localized, locale: string) =>
  [locale, languageOf(locale)].find(place => Object.hasOwn(values, place))

/** What a value says in a locale such as "US-zh-chs", or in a language, at any depth. */
export function inLocale(value: unknown, locale: string): unknown {
  if (value instanceof Localized)
    return inLocale(value.values[placeOf(value, locale) ?? 'en'], locale)
  if (value instanceof Json) return new Json(inLocale(value.value, locale))
  if (Array.isArray(value)) return value.map(it => inLocale(it, locale)).filter(it => it !== null)
  if (!isRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([name, it]) => [name, inLocale(it, locale)]))
}

function isTranslated(value: unknown, locale: string): boolean {
  if (value instanceof Localized)
    return placeOf(value, locale) !== undefined || isTranslated(value.values.en, locale)
  if (value instanceof Json) return isTranslated(value.value, locale)
  if (Array.isArray(value)) return value.some(it => isTranslated(it, locale))
  return isRecord(value) && Object.values(value).some(it => isTranslated(it, locale))
}

/**
 * The entries in a locale such as "US-zh-chs". What nobody has translated comes in English; an entry
 * without any translation does not come at all unless `fallback` asks for it.
 */
export const entriesIn = (content: Content, locale: string, fallback = true) =>
  [content]
    .flat()
    .filter(entry => fallback || languageOf(locale) === 'en' || isTranslated(entry, locale))
    .map(entry => inLocale(entry, locale) as Fields)

/**
 * Records are laid over each other field by field, and lists of records item by item (null takes an
 * item away); anything else replaces what was there.
 */
function layOver(original: unknown, change: unknown): unknown {
  if (change === undefined) return original
  if (Array.isArray(original) && isListOfRecords(change)) {
    const length = Math.max(original.length, change.length)
    const items = Array.from({ length }, (_, index) => layOver(original[index], change[index]))
    return items.filter(item => item !== null)
  }
  if (!isRecord(original) || !isRecord(change)) return change
  const fields = Object.entries(change).map(([name, value]) => [
    name,
    layOver(original[name], value),
  ])
  return { ...original, ...Object.fromEntries(fields) }
}

const isListOfRecords = (value: unknown): value is (Fields | null)[] =>
  Array.isArray(value) && value.length > 0 && value.every(it => it === null || isRecord(it))

/**
 * With what `/control/content` lays over the entry with the same `key`, else over the first one; none
 * are left once it took them away.
 */
export function withChanges(world: World, type: string, locale: string, entries: Fields[]) {
  let changed = [...entries]
  for (const change of contentChanges(world)) {
    if (change.type !== type || (change.locale && change.locale !== locale)) continue
    const { entry } = change
    if (!entry) {
      changed = []
      continue
    }
    const index = Math.max(
      0,
      changed.findIndex(it => 'key' in entry && it.key === entry.key),
    )
    changed[index] = layOver(changed[index] ?? {}, entry) as Fields
  }
  return changed
}
