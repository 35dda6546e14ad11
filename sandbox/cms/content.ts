import { contentChanges } from '../world/contentChanges.ts'
import type { World } from '../world/world.ts'

export type Fields = Record<string, unknown>

/**
 * An entry in English, and what is said otherwise in other languages ("es", "zh-chs") or in one
 * market's ("CA-fr"). Fields are named as in a query.
 */
export type Entry = { en: Fields; [language: string]: Fields }

/** The entries of a content type, in the order of the answer. */
export type Content = Entry[]

/** A value that a query takes whole, without choosing fields. */
export class Json {
  readonly value: unknown
  constructor(value: unknown) {
    this.value = value
  }
}

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Json)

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

const languageOf = (locale: string) => locale.slice(locale.indexOf('-') + 1)

/**
 * The entries in a locale such as "US-zh-chs"; the ones that nobody has translated come in English
 * or, without a fallback, not at all.
 */
export function entriesIn(content: Content, locale: string, fallback: boolean): Fields[] {
  return content.flatMap(entry => {
    const language = languageOf(locale)
    const translated = language === 'en' || entry[language] || entry[locale]
    if (!translated && !fallback) return []
    const inLanguage = language === 'en' ? entry.en : layOver(entry.en, entry[language])
    return [layOver(inLanguage, entry[locale]) as Fields]
  })
}

/**
 * With what `/control/content` lays over the entry with the same `key`, else over the first one;
 * undefined when it took the type away.
 */
export function withChanges(world: World, type: string, locale: string, entries: Fields[]) {
  const changed = [...entries]
  for (const change of contentChanges(world)) {
    if (change.type !== type || (change.locale && change.locale !== locale)) continue
    const { entry } = change
    if (!entry) return undefined
    const index = Math.max(
      0,
      changed.findIndex(it => 'key' in entry && it.key === entry.key),
    )
    changed[index] = layOver(changed[index] ?? {}, entry) as Fields
  }
  return changed
}
