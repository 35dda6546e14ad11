/*
 * Draws backdrops for scores: hills in a dark and a light version, and a round dial. The two hill
 * pictures share one shape and differ only in colours and in the strength of the light.
 */
import type { Drawing, Stop } from './pen.ts'
import { glow, ground } from './setting.ts'

/** Soft hills below a light, for letters to stand on */
const hills = (wall: Stop[], light: number, near: string, far: string): Drawing => ({
  width: 390,
  height: 300,
  // Order matters here: the near hill must come last to overlap the far one.
  draw: pen =>
    [
      ground(390, 300, pen.slant(...wall)),
      glow(pen, 195, 110, 190, '#FFFFFF', light),
      `<path d="M0 210C70 170 130 176 200 204S330 232 390 190V300H0Z" fill="${far}"/>`,
      `<path d="M0 250C90 216 160 236 230 252S340 262 390 240V300H0Z" fill="${near}"/>`,
    ].join('\n'),
})

/** Where a score stands: a light disc in a thin ring */
const dial: Drawing = {
  width: 200,
  height: 200,
  draw: pen =>
    `<circle cx="100" cy="100" r="97" fill="#FFF" fill-opacity=".35"/><circle cx="100" cy="100" r="88" fill="${pen.down('#FFFFFF', '#FFFFFF@60', '#E5EDF6')}"/><circle cx="100" cy="100" r="88" fill="none" stroke="#69B3E7" stroke-width="3"/>`,
}

export const bodyScores = {
  'score-week': hills(['#6E7389', '#565B73', '#41465C'], 0.14, '#383C52', '#474C63'),
  'score-week-light': hills(['#FFFFFF', '#F6F7FB', '#E9EBF3'], 0.8, '#E2E5EF', '#EDEFF5'),
  'score-dial': dial,
}
