// Pictures in a ring: after the last one comes the first again. A place between two of them has a
// fraction, and one that has gone round several times is as far from 0.

/** How far it is from a place to a picture, the shorter way round; below 0 to the left. */
export function wayTo(index: number, place: number, count: number) {
  'worklet'
  const half = count / 2
  return ((((index - place + half) % count) + count) % count) - half
}

/** Where a turn ends that is let go at a place. It never passes by a picture. */
export function turnTo(place: number, before: number, speed: number) {
  'worklet'
  const wanted = Math.round(place + Math.min(Math.max(speed, -0.5), 0.5))
  return Math.min(Math.max(wanted, before - 1), before + 1)
}
