// Selfies over each other and those in tiles are zoomed and moved each in a way of their own.

export type Point = { x: number; y: number }
export type Size = { width: number; height: number }

export function clamp(value: number, least: number, most: number) {
  'worklet'
  return Math.min(Math.max(value, least), most)
}

/** On the slide, in percent */
const zoomRange = { least: 100, most: 400 }
/** The finger need not reach the very edge. */
const edge = 25

/**
 * The split below a finger, in whole percent of a slide in the middle of the screen. `pageX` counts
 * from the screen's left edge.
 */
export function calcXPosition(pageX: number, slideWidth: number, screenWidth: number) {
  'worklet'
  const left = (screenWidth - slideWidth) / 2
  return Math.floor(100 * clamp((pageX - left) / (slideWidth - edge), 0.001, 1))
}

/** The height of the handle below a finger, in percent of a slide that begins at `top` */
export function calcYPosition(pageY: number, slideHeight: number, top: number) {
  'worklet'
  return clamp((100 * (pageY - top)) / slideHeight, 0, 100)
}

/** Slow fingers zoom as well: `push` is what they get on top. */
export function calculateZoomVelocity(velocity: number, push: number) {
  'worklet'
  if (velocity > -2 && velocity < 0) return velocity - push
  if (velocity >= 0 && velocity < 2) return velocity + push
  return velocity
}

/** How large the pictures are after a movement of two fingers, in whole percent */
export function nextSlideZoom(zoom: number, velocity: number, push: number) {
  'worklet'
  const step = Math.abs(calculateZoomVelocity(velocity, push))
  const next = velocity > 0 ? zoom + step : zoom - step
  return Math.floor(clamp(next, zoomRange.least, zoomRange.most))
}

/**
 * How far the pictures are moved to the left and up, after a finger has gone on by `change`. They
 * always fill the slide.
 */
export function nextSlidePan(pan: Point, change: Point, zoom: number, { width, height }: Size) {
  'worklet'
  const room = (zoom / 100 - 1) / 2
  return {
    x: clamp(pan.x - change.x, -width * room, width * room),
    y: clamp(pan.y - change.y, -height * room, height * room),
  }
}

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
