import type { ContentQuery, Entry } from './contentQuery'

/** The entries of an answer by the names of their collections. */
export type Entries<Collections> = { [Name in keyof Collections]: Entry<Collections[Name]>[] }

/** Most screens show the first entry of each collection. */
export type FirstEntries<Collections> = { [Name in keyof Collections]: Entry<Collections[Name]> }

const isEmpty = (value: unknown) => value === null || value === undefined

function withoutEmpty(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(item => !isEmpty(item)).map(withoutEmpty)
  if (typeof value !== 'object' || value === null) return value
  const filled = Object.entries(value).filter(([, field]) => !isEmpty(field))
  return Object.fromEntries(filled.map(([name, field]) => [name, withoutEmpty(field)]))
}

/** A query may ask for one entry by its uid, which then comes alone. */
function itemsOf(answer: object | null): unknown[] {
  if (!answer) return []
  return 'items' in answer ? ((answer.items as unknown[] | null) ?? []) : [answer]
}

/** What an answer holds; undefined where the query needs an entry that is not there. */
export function readEntries<Collections>(
  answer: object,
  { missing, needs }: Pick<ContentQuery<Collections>, 'missing' | 'needs'>,
): { all: Entries<Collections>; first: FirstEntries<Collections> } | undefined {
  const collections = Object.entries(answer).filter(([name]) => name !== '__typename')
  if (collections.length === 0) return undefined
  const all = collections.map(
    ([name, it]) => [name, withoutEmpty(itemsOf(it)) as unknown[]] as const,
  )
  const isNeeded = (name: string) => missing === 'fails' && (needs?.includes(name) ?? true)
  if (all.some(([name, items]) => isNeeded(name) && items.length === 0)) return undefined
  const first = all.map(([name, items]) => [name, items[0] ?? {}])
  return { all: Object.fromEntries(all) as Entries<Collections>, first: Object.fromEntries(first) }
}
