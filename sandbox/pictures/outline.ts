export type Point = readonly [x: number, y: number]

/** A soft closed line through the points, each about where it is given. */
export function outline(points: readonly Point[]) {
  const count = points.length
  const point = (index: number) => points[(index + count) % count] ?? [0, 0]
  const parts = points.map((_, index) => {
    const [before, from, to, after] = [-1, 0, 1, 2].map(step => point(index + step))
    const bend = (at: Point, ahead: Point, behind: Point) =>
      at.map((value, axis) => Math.round(value + ((ahead[axis] ?? 0) - (behind[axis] ?? 0)) / 6))
    const [a, b, c, d] = [before, from, to, after] as [Point, Point, Point, Point]
    return `${bend(b, c, a).join(' ')} ${bend(c, b, d).join(' ')} ${c.join(' ')}`
  })
  return `M${point(0).join(' ')}C${parts.join(' ')}Z`
}

export const mirror = (points: readonly Point[]): Point[] => points.map(([x, y]) => [-x, y])

/** A shape whose right half is given from top to bottom. */
export const symmetric = (half: readonly Point[]) => outline([...half, ...mirror(half).reverse()])
