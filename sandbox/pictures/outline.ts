type Point = [x: number, y: number]

/** Points as SVG writes them: "0,8 40,16 70,46". */
export const pointsOf = (text: string) =>
  text.split(' ').map(point => point.split(',').map(Number) as Point)

/** A soft closed line through the points. */
export function outline(text: string) {
  const points = pointsOf(text)
  const point = (index: number) => points.at(index % points.length) as Point
  const beside = (index: number, direction: 1 | -1) => {
    const [[x, y], before, after] = [point(index), point(index - 1), point(index + 1)]
    const part = direction / 6
    return `${Math.round(x + (after[0] - before[0]) * part)} ${Math.round(y + (after[1] - before[1]) * part)}`
  }
  const parts = points.map(
    (_, index) => `${beside(index, 1)} ${beside(index + 1, -1)} ${point(index + 1).join(' ')}`,
  )
  return `M${point(0).join(' ')}C${parts.join(' ')}Z`
}

const write = (points: Point[]) => points.map(([x, y]) => `${x},${y}`).join(' ')
export const mirror = (text: string) => write(pointsOf(text).map(([x, y]) => [-x, y]))

/** A shape whose right half is given from top to bottom. */
export const symmetric = (half: string) =>
  outline(`${half} ${write(pointsOf(mirror(half)).reverse())}`)
