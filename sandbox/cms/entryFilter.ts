import { type Fields, isRecord } from './fields.ts'

type Filter = (entry: Fields) => boolean

/**
 * What `where` says: all its fields have these values, and one of the filters under "OR" fits.
 * Without any field every entry fits.
 */
export function entryFilter(
  where: unknown,
  isKnown: (name: string) => boolean,
  unknownField: (name: string) => Error,
): Filter {
  const fields = isRecord(where) ? Object.entries(where) : []
  const filters = fields.flatMap(([name, value]): Filter[] => {
    if (value === undefined) return []
    if (name === 'OR' && Array.isArray(value)) {
      const choices = value.map(it => entryFilter(it, isKnown, unknownField))
      return [entry => choices.some(fits => fits(entry))]
    }
    if (!isKnown(name)) throw unknownField(name)
    return [entry => entry[name] === value]
  })
  return entry => filters.every(fits => fits(entry))
}
