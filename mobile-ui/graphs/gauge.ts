export type GaugeLabel = { value: number; valueLabel: string; percentage?: string }

type Point = { x: number; y: number }

/** Opens the arc after each label within it, as a share of a segment. */
const gap = 0.08

/** How a half circle lies on its canvas. An angle of π is its left end, 0 the right one. */
export function gaugeFrame(width: number, strokeWidth: number) {
  const height = (3 * width) / 7
  const radius = Math.max(0, (width - strokeWidth) / 2 - 102)
  const middle: Point = { x: width / 2, y: height - 20 }
  const at = (angle: number): Point => ({
    x: middle.x + radius * Math.cos(angle),
    y: middle.y - radius * Math.sin(angle),
  })
  const arc = (from: number, to: number) => {
    const [start, end] = [at(from), at(to)]
    return `M ${start.x} ${start.y} A ${radius} ${radius} 0 0 1 ${end.x} ${end.y}`
  }
  return { height, middle, at, arc }
}

/** The angle at which each label stands */
export const labelAngle = (index: number, segments: number) =>
  ((segments - index) * Math.PI) / segments

/** A segment begins a little after its label, but for the first, and ends at the next one. */
export const segmentStart = (index: number, segments: number) =>
  labelAngle(index === 0 ? 0 : index + gap, segments)

/** The first label that a value does not exceed, and the angle of the value. */
export function placeValue(labels: GaugeLabel[], value: number) {
  const segments = labels.length - 1
  const shown = Math.min(value, labels[segments]?.value ?? value)
  const active = labels.findIndex(label => label.value >= shown)
  const [previous, next] = [labels[active - 1], labels[active]]
  if (!previous || !next) return { active: 0, angle: Math.PI }
  const share = (shown - previous.value) / (next.value - previous.value)
  return { active, angle: labelAngle(active - 1 + share + gap, segments) }
}

/** Where the text of a label lies beside its point of the arc; `shift` moves its first part. */
export function labelOffset(index: number, segments: number, spacing: boolean) {
  const fromTop = index - segments / 2
  if (index === 0) return { x: spacing ? -41 : -16, y: 0, shift: -20 }
  if (index === segments) return { x: 16, y: 0, shift: 0 }
  if (fromTop === 0) return { x: spacing ? 0 : 10, y: -20, shift: -20 }
  return fromTop < 0 ? { x: spacing ? -56 : -16, y: -12, shift: -20 } : { x: 16, y: -12, shift: 0 }
}
