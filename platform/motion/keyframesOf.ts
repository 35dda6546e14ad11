import type { Motion } from './contract'

/** The looks of a motion as keyframes. */
export const keyframesOf = ({ from, through = [], to }: Motion) => ({
  from,
  ...Object.fromEntries(
    through.map((look, index) => [`${(100 * (index + 1)) / (through.length + 1)}%`, look]),
  ),
  to,
})
