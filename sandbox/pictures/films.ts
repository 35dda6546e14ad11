/*
 * Computes help films frame by frame: each entry's `at` turns a time in seconds into the shapes of
 * that moment, with no state kept between calls, so frames can be drawn in any order. Movements
 * are mostly built from `ease`, with the start time subtracted and sometimes a factor for speed;
 * `frameOf` puts the shapes into a scene with the film's wall.
 */
import { bluetooth, charger, headAbove, helpScene, standing, tick, waves } from './helpThings.ts'
import { shadow } from './packs.ts'
import type { Pen } from './pen.ts'
import { phone } from './scenes.ts'
import { at, glow } from './setting.ts'

/** The videos of the help centre and of the introductions: what is to be seen after so many seconds */
export const films = {
  'change-head': {
    seconds: 6,
    wall: 'lilac',
    at(pen: Pen, time: number) {
      // Off with the one, on with the other
      const away = ease(time - 0.6)
      const back = 1 - ease(time - 3)
      const isFirst = time < 2.6
      // `away` is 1 from 1.6 on and `back` stays 1 until 3, so at 2.6 both give 110 and the heads
      // swap without a jump.
      const height = 110 * (isFirst ? away : back)
      // Flares just after 4, when the head has landed, and fades out by 4.8; at 4.4 it is 0.5.
      const clicked = time > 4 ? Math.max(0, 1 - (time - 4) / 0.8) : 0
      return [
        at(320, 344, shadow(pen, 60)),
        clicked ? glow(pen, 320, 130, 110, '#60C6E3', clicked) : '',
        at(260, 78, headAbove(pen, height, isFirst ? 'normal' : 'firm'), 0.86),
        time > 4.2 ? tick(430, 100, ease((time - 4.2) * 2)) : '',
      ]
    },
  },
  charging: {
    seconds: 6,
    wall: 'lilac',
    at(pen: Pen, time: number) {
      const height = 56 * (1 - ease(time - 0.3))
      const isFull = time > 4.2
      const pulse = 0.55 + 0.45 * Math.cos(time * 5)
      const light = time < 1.4 ? undefined : isFull ? 'green' : 'orange'
      return [
        at(320, 318, charger(pen)),
        at(320, 320 - height, standing(pen, 'glisane', light, isFull ? 1 : pulse), 0.8),
        isFull ? tick(430, 90, ease((time - 4.2) * 2)) : '',
      ]
    },
  },
  pairing: {
    seconds: 6,
    wall: 'sky',
    at(pen: Pen, time: number) {
      const isPaired = time > 4
      const light = time < 1 ? undefined : isPaired ? 'turquoise' : 'blue'
      const screen = isPaired ? tick(106, 170, 1.6 * ease((time - 4) * 2)) : bluetooth(106, 150)
      // The phase of the waves starts again every 1.1 seconds and stays below 0.99.
      return [
        at(216, 336, shadow(pen, 60)),
        at(
          216,
          336,
          standing(pen, 'corvessa', light, isPaired ? 1 : 0.6 + 0.4 * Math.cos(time * 8)),
          0.94,
        ),
        time > 1.2 && !isPaired ? waves(276, 180, (time * 0.9) % 0.99) : '',
        at(372, 44, phone(pen, screen), 0.68),
      ]
    },
  },
  'body-welcome': {
    seconds: 8,
    wall: 'sky',
    // A routine on the device, and what it adds to the score on the phone
    at(pen: Pen, time: number) {
      // Runs from 1.6 to 6.2; halfway, at 3.9, it is 0.5 and the text reads 50.
      const share = ease((time - 1.6) / 4.6)
      const round = 2 * Math.PI * 62
      const ring = (colour: string, length: number) =>
        `<circle cx="106" cy="170" r="62" fill="none" stroke="${colour}" stroke-width="16" stroke-linecap="round" stroke-dasharray="${length} ${round}" transform="rotate(-90 106 170)"/>`
      // With round caps even a dash of no length can leave a dot, so the coloured ring is left out
      // at 0.
      const score = `${ring('#E5EDF6', round)}${share > 0 ? ring('#5B81A5', share * round) : ''}<text x="106" y="186" font-family="Inter,Arial,sans-serif" font-size="44" font-weight="600" text-anchor="middle" fill="#293A4A">${Math.round(share * 100)}</text>`
      // Two full swings take 4π / 2.4, about 5.2 seconds, so the device is nearly upright again
      // when the swaying stops at 6.2.
      const sway = time > 1 && time < 6.2 ? 10 * Math.sin((time - 1) * 2.4) : 0
      return [
        at(216, 336, shadow(pen, 60)),
        at(
          216,
          336,
          standing(pen, 'corvessa', time > 0.8 ? 'turquoise' : undefined, 0.8),
          0.94,
          sway,
        ),
        at(372, 44, phone(pen, score), 0.68),
        share === 1 ? tick(444, 240, 0.8 * ease((time - 6.2) * 2)) : '',
      ]
    },
  },
} satisfies Record<
  string,
  { seconds: number; wall: 'lilac' | 'sky'; at: (pen: Pen, time: number) => string[] }
>
export type FilmName = keyof typeof films

/** From 0 to 1 within a second, softly at both ends */
function ease(time: number) {
  // Times before the start count as 0 and those after the end as 1, so callers need no checks. A
  // quarter gives 0.0625 * 2.5, about 0.16.
  const part = Math.min(1, Math.max(0, time))
  return part * part * (3 - 2 * part)
}

/**
 * `seconds` is not looked at here: the caller keeps the time within the film.
 */
export const frameOf = (name: FilmName, time: number) =>
  helpScene(films[name].wall, [320, 140], pen => films[name].at(pen, time))
