/** So many of the newest values a curve shows. */
const shown = 94

export type Point = [x: number, y: number]

/** As `points` of a polyline */
export const pointsText = (points: readonly Point[]) => points.map(it => it.join()).join(' ')

type Scale = { width: number; height: number; min: number; max: number }

/** The newest values from left to right. Two of them make no curve yet. */
export function curve(data: readonly number[], { width, height, min, max }: Scale): Point[] {
  if (data.length <= 2) return []
  const values = data.slice(-shown)
  return values.map((value, index) => {
    const held = Math.min(Math.max(value, min), max)
    return [
      Math.round((index * width) / (values.length - 1)),
      Math.round(((max - held) / (max - min)) * height),
    ]
  })
}

/** A curve in parts, one for each colour. Neighbours share a point, and the newest one is a dot. */
export function coloredParts(points: readonly Point[], colors: readonly string[]) {
  const step = points.length / colors.length
  return colors.map((color, index) => {
    const isLast = index === colors.length - 1
    const end = isLast ? points.length - 1 : Math.floor((index + 1) * step) + 1
    return { color, points: points.slice(Math.floor(index * step), end) }
  })
}

const pulses = 30
/** At the edge, in volts */
const highestVoltage = 23

/** Thirty pulses around the middle line. */
export function voltagePulses(data: readonly number[], width: number, height: number): Point[] {
  if (data.length < shown) return []
  const values = data.slice(-shown)
  const middle = height / 2
  const slot = width / pulses
  return Array.from({ length: pulses }, (_, index) => {
    const value = values[Math.round((index * shown) / pulses)] ?? 0
    const [left, right] = [Math.round(index * slot), Math.round(index * slot + slot / 2)]
    const level = Math.round(middle - (middle * value) / highestVoltage)
    const rest = Math.round(middle)
    return [
      [left, rest],
      [left, level],
      [right, level],
      [right, rest],
    ] satisfies Point[]
  }).flat()
}

/** A movement is drawn once all three of its directions are there. */
export function movementCurves(directions: readonly (readonly number[])[], scale: Scale) {
  const curves = directions.map(it => curve(it, scale))
  const [length = 0] = curves.map(it => it.length)
  return length > 10 && curves.every(it => it.length === length) ? curves : []
}

/**
 * Where the needle of the serum meter stands: from the lower left over the top to the lower right.
 * Without a baseline, or with a failed one, it has a scale of its own.
 */
export function serumNeedle(current: number, baseline: number | undefined) {
  const [max, warning] = baseline ? [baseline, 0.75 * baseline] : [8, 1]
  // The warning lies an eighth of the way up.
  const min = max - ((max - warning) * 8) / 7
  const value = Math.min(Math.max(current, min), max)
  const share = (value - min) / (max - min)
  return { angle: (1.2 - 1.4 * share) * Math.PI, isLow: value <= min + (max - min) / 4 }
}
