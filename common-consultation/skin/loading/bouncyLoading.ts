import { drawing, fill, frames, group, rectangle } from '@qv/platform/lottie/drawing'

const side = 16
const step = 20
/** How high a square flies over the one that passes below it */
const height = 26

/** Lighter to the left */
const blues = ['#B5D9EA', '#93C6DE', '#6FB0CF', '#4C97BA', '#2F7B9F']

/** Where the row's places are, about its middle */
const place = (index: number) => (index - 2) * step

/** When the first square, which slides gently, is below the gap before each of the others */
const passes = [9, 17, 23, 31]
const slide = 40
const wayBack = 70
const flight = 14

const slider = group([rectangle([side, side], 4), fill(blues[0] ?? '')], {
  position: frames(
    [0, [place(0), 0]],
    [slide, [place(4), 0]],
    [wayBack, [place(4), 0]],
    [wayBack + slide, [place(0), 0]],
  ),
})

/** Flies to the place beside it while the first square passes, and back when that returns */
function tumbler(index: number) {
  const there = (passes[index - 1] ?? 0) - flight / 2
  const back = wayBack + slide - there - flight
  const lands = (at: number) =>
    [
      [at + flight, [100, 100]],
      [at + flight + 3, [118, 78]],
      [at + flight + 9, [100, 100]],
    ] satisfies [number, number[]][]
  const flies = (at: number) =>
    [
      [at, [0, 0]],
      [at + flight / 2, [0, -height]],
      [at + flight, [0, 0]],
    ] satisfies [number, number[]][]
  const square = group([rectangle([side, side], 4), fill(blues[index] ?? '')], {
    turn: frames([there, 0], [there + flight, -180], [back, -180], [back + flight, 0]),
  })
  // It is squashed against the ground.
  const squashed = group([square], {
    anchor: [0, side / 2],
    position: [0, side / 2],
    scale: frames(...lands(there), ...lands(back)),
  })
  return group([group([squashed], { position: frames(...flies(there), ...flies(back)) })], {
    position: frames(
      [there, [place(index), 0]],
      [there + flight, [place(index - 1), 0]],
      [back, [place(index - 1), 0]],
      [back + flight, [place(index), 0]],
    ),
  })
}

/** A square that slides along a row and back, while the others tumble over it */
export const bouncyLoading = drawing({
  name: 'Loading (Bouncy)',
  v: '4.8.0',
  fr: 60,
  frames: 140,
  w: 500,
  h: 500,
  layers: [
    {
      name: 'Loading',
      position: [250, 250],
      scale: [300, 300],
      shapes: [slider, ...[1, 2, 3, 4].map(tumbler)],
    },
  ],
})
