/*
 * What a value holds, in the terms of the pricing: 0 and "" are no price, and the services send
 * records all of whose fields are null.
 */

export const isArray = (value: unknown): value is unknown[] => Array.isArray(value)

export const isString = (value: unknown): value is string =>
  typeof value === 'string' || value instanceof String

export const isObject = (value: unknown): value is object =>
  (typeof value === 'object' && value !== null) || typeof value === 'function'

export const isBoolean = (value: unknown): value is boolean => typeof value === 'boolean'

export const isNumber = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value)

/** Texts are true when they say so: "true" and "1". */
export const isTrue = (value: unknown): boolean =>
  isString(value) ? ['true', '1'].includes(String(value)) : Boolean(value)

export const isNullOrEmpty = (value: unknown): boolean =>
  !value || (isObject(value) && Object.keys(value).length === 0)

/** Looks into records and lists, however deep. */
export const isNullOrFieldsEmpty = (value: unknown): boolean =>
  isNullOrEmpty(value) || (isObject(value) && Object.values(value).every(isNullOrFieldsEmpty))

export const hasContent = <T>(value: T): value is NonNullable<T> => !isNullOrFieldsEmpty(value)

/** A text that is no JSON is given back as it is. */
export function fromJsonString(value: unknown, fallback?: unknown): unknown {
  if (!isString(value)) return value || fallback
  try {
    return JSON.parse(value)
  } catch {
    return value || fallback
  }
}

/** What lies at a path such as "price.retail" */
export function getProp(object: unknown, path: string | string[], fallback?: unknown): unknown {
  const keys = isArray(path) ? path : path.split('.')
  const found = keys.reduce<unknown>(
    (value, key) => (isNullOrEmpty(value) ? value : (value as Record<string, unknown>)[key]),
    object,
  )
  return found || fallback
}

export function getLocaleInfo(locale: string) {
  const [first = '', second] = locale.split('_')
  return second === undefined
    ? { countryCode: first, language: '' }
    : { countryCode: second, language: first }
}

/** What the longer list has more than the other; of two equally long ones, the first's. */
export function arrayDifference<T>(a?: T[] | null, b?: T[] | null): T[] {
  if (!a?.length) return b ?? []
  if (!b?.length) return a
  const [longer, shorter] = b.length > a.length ? [b, a] : [a, b]
  return longer.filter(item => !shorter.includes(item))
}

const tag = /<\/?(?:[a-z] ?)+(?:[\w:-]+= ?"[^"]*"\s*)*[\s/]*>/gi

export const stripHtml = (text: unknown) => (isString(text) ? text.replace(tag, '') : '')

/** Null where the services leave a hole in a list */
export const presentOf = <T>(list: (T | null)[] | null | undefined): T[] =>
  (list ?? []).filter(item => item !== null && item !== undefined)

/** Two decimals, as a number */
export const rounded = (amount: number) => Number(amount.toFixed(2))

/** 6588 for 6587.999999999999, of which markets without decimals would show 6587 */
export const withoutNoise = (amount: number) => Number(amount.toFixed(6))
