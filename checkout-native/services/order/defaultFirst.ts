/**
 * Moves the first default item to the front; without one, hands back the same list.
 */
export function defaultFirst<Item>(list: Item[], isDefault: (item: Item) => unknown): Item[] {
  const first = list.find(isDefault)
  return first ? [first, ...list.filter(item => item !== first)] : list
}
