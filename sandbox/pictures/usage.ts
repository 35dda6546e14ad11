import type { Drawing, Stop } from './pen.ts'
import { glow, ground } from './setting.ts'

/** Calm dark waves, for white letters to stand on */
const waves = (water: Stop[], light: [x: number, y: number]): Drawing => ({
  width: 390,
  height: 217,
  draw: pen => {
    const wave = (y: number, opacity: number) =>
      `<path d="M0 ${y}C60 ${y - 26} 120 ${y - 22} 190 ${y}S330 ${y + 24} 390 ${y - 6}V217H0Z" fill="#FFF" opacity="${opacity}"/>`
    return [
      ground(390, 217, pen.slant(...water)),
      glow(pen, ...light, 150, '#FFFFFF', 0.22),
      wave(118, 0.05),
      wave(150, 0.07),
      wave(184, 0.09),
    ].join('\n')
  },
})

/** Behind what a routine or the sessions of a day were */
export const usage = {
  'usage-routine': waves(['#6B7F9E', '#4A5C7A', '#33425C'], [310, 40]),
  'usage-offline': waves(['#6F7480', '#4F5460', '#383C47'], [80, 40]),
}
