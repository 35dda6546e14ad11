import { bluetooth, charger, headAbove, helpScene, standing, tick, waves } from './helpThings.ts'
import { shadow } from './packs.ts'
import type { Pen } from './pen.ts'
import { phone } from './scenes.ts'
import { at, glow } from './setting.ts'

/** The videos of the help centre: what is to be seen after so many seconds */
export const films = {
  'change-head': {
    seconds: 6,
    wall: 'lilac',
    at(pen: Pen, time: number) {
      // Off with the one, on with the other
      const away = ease(time - 0.6)
      const back = 1 - ease(time - 3)
      const isFirst = time < 2.6
      const height = 110 * (isFirst ? away : back)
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
} satisfies Record<
  string,
  { seconds: number; wall: 'lilac' | 'sky'; at: (pen: Pen, time: number) => string[] }
>
export type FilmName = keyof typeof films

/** From 0 to 1 within a second, softly at both ends */
function ease(time: number) {
  const part = Math.min(1, Math.max(0, time))
  return part * part * (3 - 2 * part)
}

export const frameOf = (name: FilmName, time: number) =>
  helpScene(films[name].wall, [320, 140], pen => films[name].at(pen, time))
