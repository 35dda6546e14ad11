type List<T> = readonly (T | null | undefined)[] | null | undefined

/** What is there of a list; nothing where something else came in its place */
export const listOf = <T>(list: List<T>): T[] =>
  Array.isArray(list) ? list.filter(item => item !== null && item !== undefined) : []

export const hasItems = (list: List<unknown>) => listOf(list).length > 0

/** The first of several lists that has anything in it */
export const firstOf = <T>(...lists: List<T>[]): T[] => listOf(lists.find(hasItems))

/** Products of one kind often say the same. */
export const distinct = <T>(list: T[]): T[] => [
  ...new Map(list.map(item => [JSON.stringify(item), item])).values(),
]
