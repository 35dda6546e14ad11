/*
 * Builds a scan of 60 frames at 30 a second, so one pass down and back takes two seconds. Bar and
 * shades share their turning point: at frame 30 the bar has faded out, and the shade for the way
 * down gives over to the one for the way up.
 */
import { drawing, fade, fill, frames, rectangle } from '@qv/platform/lottie/drawing'

const middle = 450
const top = 50
/**
 * Lies below the drawing's height of 1000, so the bar is out of sight when it turns.
 */
const bottom = 1158

/**
 * Repeats the first half of the bar's keyframes; they must change together, or the shade drifts
 * off the bar.
 */
const down = frames([0, [middle, top]], [30, [middle, bottom]])
const up = frames([30, [middle, bottom]], [59, [middle, 54]])

const shade = {
  // Its dense edge goes with the bar.
  anchor: [0, 90],
  shapes: [rectangle([760, 180]), fade('#FFFFFF', [0, 90], [0, -90])],
}

/** A bright line that passes down a face and back, with a shade behind it */
export const scanning = drawing({
  name: 'pelto-face-scan',
  v: '4.8.0',
  fr: 30,
  frames: 60,
  w: 900,
  h: 1000,
  layers: [
    {
      name: 'bar',
      position: frames([0, [middle, top]], [30, [middle, bottom]], [59, [middle, 54]]),
      scale: frames(
        [0, [80, 80]],
        [15, [100, 100]],
        [30, [80, 80]],
        [45, [100, 100]],
        [59, [80, 80]],
      ),
      opacity: frames([0, 0], [5, 100], [25, 100], [30, 0], [35, 100], [55, 100], [59, 0]),
      shapes: [rectangle([754, 11], 5), fill('#FFFFFF')],
    },
    {
      ...shade,
      name: 'shade-down',
      position: down,
      opacity: frames([0, 0], [5, 100], [25, 100], [30, 0]),
      to: 31,
    },
    {
      ...shade,
      name: 'shade-up',
      position: up,
      turn: 180,
      opacity: frames([30, 0], [35, 100], [55, 100], [59, 0]),
      from: 30,
    },
  ],
})
