import { isRecord } from '@qv/services/isRecord'

export type Wire = Record<string, unknown>

/**
 * The keys of a record at the service with the fields that they are in the app. A "?" behind a key
 * says that it does not go out as null, and "??" that it does not come in as null either.
 */
export type WireForm = Record<string, string>

const rowsOf = (form: WireForm) =>
  Object.entries(form).map(([marked, field]) => {
    const key = marked.replace(/\?+$/, '')
    const takes = (mark: string) => (value: unknown) =>
      value !== undefined && (value !== null || !marked.endsWith(mark))
    return { key, field, isSent: takes('?'), isRead: takes('??') }
  })

export function toWire(form: WireForm, record: object | null | undefined): Wire {
  const from = record as Wire | null | undefined
  const rows = rowsOf(form).filter(({ field, isSent }) => isSent(from?.[field]))
  return Object.fromEntries(rows.map(({ key, field }) => [key, from?.[field]]))
}

export function fromWire(form: WireForm, wire: unknown): Wire {
  if (!isRecord(wire)) return {}
  const rows = rowsOf(form).filter(({ key, isRead }) => isRead(wire[key]))
  return Object.fromEntries(rows.map(({ key, field }) => [field, wire[key]]))
}

/** Reads each entry of a list; what is no list is null. */
export const readList = <Item>(list: unknown, read: (item: Wire) => Item): Item[] | null =>
  Array.isArray(list) ? list.map(item => read(isRecord(item) ? item : {})) : null
