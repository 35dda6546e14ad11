/** Copies with one entry changed, so that a store's readers see that something is new. */

/** Lays `part` over the entry, or begins one with it. */
export const mergeEntry = <T extends object>(map: Map<string, T>, id: string, part: T) =>
  new Map(map).set(id, { ...map.get(id), ...part })

export function withoutEntry<T>(map: Map<string, T>, id: string): Map<string, T> {
  const copy = new Map(map)
  copy.delete(id)
  return copy
}
