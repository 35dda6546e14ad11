import { clamp, type Point, type Size } from './clamp'

/** What a speed is worth. Phones measure it differently: an iPhone by the second. */
export const pinchFactors = {
  ios: { in: 0.01, out: 0.1 },
  android: { in: 12, out: 25 },
}
type Factors = (typeof pinchFactors)['ios']
type Pinch = { scale: number; velocity: number }

/** How many times as large as their tiles the pictures are, after a movement of two fingers */
export function nextTileZoom(zoom: number, { scale, velocity }: Pinch, factors: Factors) {
  'worklet'
  const factor = velocity > 0 ? factors.in : -factors.out
  return clamp(zoom + scale * Math.abs(velocity) * factor, 1, 4)
}

/** As the pictures are drawn: in whole percent of their tiles */
export function tilePercent(zoom: number) {
  'worklet'
  return Math.floor(100 * zoom)
}

/** Of a finger's speed, in points a second */
const panFactor = 0.025

/** How far the pictures are moved to the right and down. They always fill their tiles. */
export function nextTileOffset(offset: Point, velocity: Point, zoom: number, tile: Size) {
  'worklet'
  const room = (tilePercent(zoom) - 100) / 200
  const limit = { x: tile.width * room, y: tile.height * room }
  return {
    x: clamp(offset.x + velocity.x * panFactor, -limit.x, limit.x),
    y: clamp(offset.y + velocity.y * panFactor, -limit.y, limit.y),
  }
}
