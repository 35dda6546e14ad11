import { isRecord } from '@qv/services/isRecord'

const isMissing = (value: unknown) => value === undefined || value === null

/**
 * Lays a second value over a first one, record by record and lists position by position. What says
 * nothing in the second leaves the first as it was. The result shares nothing with either.
 */
export function merge(first: unknown, second: unknown): unknown {
  const saysNothing = isMissing(second) || second === ''
  const value = second === undefined || (saysNothing && !isMissing(first)) ? first : second
  if (Array.isArray(value)) {
    const under = Array.isArray(first) ? first : []
    const over = Array.isArray(second) ? second : []
    const length = Math.max(under.length, over.length)
    return Array.from({ length }, (_, index) => merge(under[index], over[index]))
  }
  if (!isRecord(value)) return value
  const under = isRecord(first) ? first : {}
  const over = isRecord(second) ? second : {}
  const names = Object.keys({ ...under, ...over })
  return Object.fromEntries(names.map(name => [name, merge(under[name], over[name])]))
}
