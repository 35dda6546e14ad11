/**
 * Shapes for points and sizes, and a limiter whose upper bound wins if the bounds cross.
 */
export type Point = { x: number; y: number }
export type Size = { width: number; height: number }

export function clamp(value: number, least: number, most: number) {
  'worklet'
  return Math.min(Math.max(value, least), most)
}
