import { clamp, type Point, type Size } from './clamp'

/** In percent of the slide */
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
