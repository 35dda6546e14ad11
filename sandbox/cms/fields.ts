export type Fields = Record<string, unknown>

type Language = 'en' | 'es' | 'fr' | 'de' | 'ja' | 'zh-chs' | 'id' | 'ko'
/** By language, or by the locale of one market ("CA-fr"), which wins over its language. */
type ByLocale<T> = { en: T } & { [locale in Language | `${string}-${Language}`]?: T }

/** A value that differs from place to place; "en" stands wherever nothing else is given. */
export class Localized {
  readonly values: Fields
  constructor(values: Fields) {
    this.values = values
  }
}

/** A text with its translations: `text({ en: 'Close', de: 'Schließen' })`. */
export const text = (texts: ByLocale<string>) => new Localized(texts)

/** The same for anything else. What is null in a list is left out there. */
export const byLocale = (values: ByLocale<unknown>) => new Localized(values)

/** A value that a query takes whole, without choosing fields. */
export class Json {
  readonly value: unknown
  constructor(value: unknown) {
    this.value = value
  }
}

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' &&
  value !== null &&
  !(Array.isArray(value) || value instanceof Json || value instanceof Localized)
