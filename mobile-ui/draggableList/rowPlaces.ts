/** By the rows' keys */
export type Heights = Record<string, number>

/** How far below the list's upper edge a row begins. */
export function topOf(key: string, order: string[], heights: Heights): number {
  'worklet'
  let top = 0
  for (const other of order) {
    if (other === key) break
    top += heights[other] ?? 0
  }
  return top
}

/** The order once a row is held at that height: it takes the place that begins nearest to it. */
export function orderAround(key: string, top: number, order: string[], heights: Heights): string[] {
  'worklet'
  const others = order.filter(it => it !== key)
  let place = 0
  let above = 0
  for (const other of others) {
    const height = heights[other] ?? 0
    if (above + height / 2 >= top) break
    above += height
    place += 1
  }
  return [...others.slice(0, place), key, ...others.slice(place)]
}
