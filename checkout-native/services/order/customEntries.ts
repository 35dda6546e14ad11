/** What a sales order says beyond its own fields */
export type CustomEntry = { Type?: string | null; Key?: string | null; Value?: unknown }

/** The type and key of an entry, and the field whose value it carries. Some have no type. */
type EntryField = readonly [type: string | undefined, key: string, field: string]

/** Null where the list has no such entry. Without a type, the first with the key counts. */
export function getValueFromSalesOrderCustom(
  entries: unknown,
  key: string,
  type?: string,
): unknown {
  if (!Array.isArray(entries) || !key) return null
  const list: CustomEntry[] = entries
  const entry = list.find(({ Type, Key }) => Key === key && (!type || Type === type))
  return entry?.Value ?? null
}

/** Entries for the fields that say something */
export const toEntries = (fields: readonly EntryField[], record: object): CustomEntry[] =>
  fields.flatMap(([Type, Key, field]) => {
    const Value = record[field as keyof typeof record]
    return Value ? [{ ...(Type && { Type }), Key, Value }] : []
  })

export const fromEntries = (fields: readonly EntryField[], entries: unknown) =>
  Object.fromEntries(
    fields
      .map(([type, key, field]) => [field, getValueFromSalesOrderCustom(entries, key, type)])
      .filter(([, value]) => value),
  )
