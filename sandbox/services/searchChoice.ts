/*
 * Turns the JSON texts by which a client narrows and sorts a search into the filter and the order
 * that the catalogue works with. Both readers take their list from entriesOf, which checks its
 * shape, and then hold each name against what exists. Anything unknown is a GraphQLError, not an
 * empty result.
 */
import { GraphQLError } from 'graphql'
import { type Filter, facets, orders, type Shopper } from '../world/catalogue/facets.ts'
import { productsIn } from '../world/catalogue/selection.ts'

type Entry = Record<string, unknown>

/** The list under a name in a JSON text such as {"filters":[]}; no text, no list */
function entriesOf(text: string | null | undefined, name: string, fields: string[]): Entry[] {
  if (!text) return []
  let list: unknown
  try {
    // The text "null" is valid JSON; the ?. turns it into a missing list instead of a TypeError.
    list = (JSON.parse(text) as Entry | null)?.[name]
  } catch {
    throw new GraphQLError(`"${text}" is not JSON`)
  }
  if (!Array.isArray(list)) throw new GraphQLError(`${text} has no list "${name}"`)
  for (const entry of list)
    if (fields.some(field => typeof entry?.[field] !== 'string'))
      throw new GraphQLError(`${JSON.stringify(entry)} must have ${fields.join(', ')}`)
  return list
}

/** {"filters":[{"field":"facet_brand","operation":"IN","value":"Orvanta,Levanta"}]} */
export function readFilter(text: string | null | undefined, shopper: Shopper): Filter {
  const entries = entriesOf(text, 'filters', ['field', 'operation', 'value'])
  // Keyed by field, so when two entries name the same field the later one replaces the earlier.
  return Object.fromEntries(
    entries.map(({ field, operation, value }) => {
      const facet = facets[String(field)]
      const wanted = field === 'range_facet_price' ? 'BETWEEN' : 'IN'
      if (!facet) throw new GraphQLError(`There is no facet "${field}"`)
      if (operation !== wanted) throw new GraphQLError(`${field} takes ${wanted}, not ${operation}`)
      // Only values that some product sold in this country has can be chosen, whatever the search
      // itself found.
      const known = new Set(productsIn(shopper.country).map(each => facet.valueFor(each, shopper)))
      return [field, valuesIn(String(value), known)]
    }),
  )
}

/** Names are joined by commas, and some hold commas themselves: "$120 - $1,000,$30 - $60" */
function valuesIn(text: string, known: Set<string>): string[] {
  const pieces = text.split(',')
  // Tries the longest name first. "$120 - $1,000,$30 - $60" has three pieces: all three are no
  // name, the first two give "$120 - $1,000", and the rest, "$30 - $60", is read the same way. A
  // trailing comma leaves an empty rest and is ignored.
  for (let count = pieces.length; count > 0; count--) {
    const name = pieces.slice(0, count).join(',')
    if (!known.has(name)) continue
    const rest = pieces.slice(count).join(',')
    return rest ? [name, ...valuesIn(rest, known)] : [name]
  }
  throw new GraphQLError(`"${text}" names nothing that one can filter by here`)
}

/** {"sort":[{"field":"sort_string_name","direction":"ASC"}]}; nothing for the best match */
export function readOrder(text: string | null | undefined): string | undefined {
  // Only the first entry counts; further ones are checked for shape and then dropped.
  const [first] = entriesOf(text, 'sort', ['field', 'direction'])
  if (!first) return undefined
  const order = `${first.field} ${first.direction}`
  if (order === 'sort_best_match ASC') return undefined
  if (!Object.hasOwn(orders, order)) throw new GraphQLError(`One cannot sort by "${order}"`)
  return order
}
