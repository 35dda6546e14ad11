/*
 * Draws the pictures that explain a device: where its button is, and a battery icon for each count
 * from 0 to 3. A drawing pairs its size with a `draw` function, so nothing is painted until a pen
 * is given.
 */
import { bodyDevice, glisane } from './devices.ts'
import type { Drawing, Pen } from './pen.ts'
import { series } from './series.ts'
import { at, glow } from './setting.ts'

/** Where a device is switched on, 200 high. */
const power = (draw: (pen: Pen) => string, width: number, button: number): Drawing => ({
  width: 240,
  height: 200,
  draw: pen => {
    const middle = width / 2
    const rings = [17, 27, 37].map(
      (radius, index) =>
        `<circle cx="${middle}" cy="${button}" r="${radius}" stroke-opacity="${1 - index * 0.32}"/>`,
    )
    const device = `${draw(pen)}<g fill="none" stroke="#0DA7CB" stroke-width="4">${rings.join('')}</g>`
    // Half the width times the scale of 0.6 centres the device on 120: for one 120 wide, 120 - 60
    // * 0.6 = 84, so it spans 84 to 156.
    return `${glow(pen, 120, 100, 100, '#D9F4FB', 0.9)}${at(120 - middle * 0.6, 4, device, 0.6)}`
  },
})

const bars = ['0', '1', '2', '3'] as const

const battery = (count: (typeof bars)[number]): Drawing => ({
  width: 24,
  height: 24,
  draw: () => {
    const fill = count === '0' ? '#C81D1D' : '#252525'
    const filled = bars
      .slice(0, Number(count))
      .map((_, index) => `<rect x="${4.5 + index * 4.75}" y="9" width="3.5" height="6" rx="1"/>`)
    return `<rect x="2" y="6.5" width="17.5" height="11" rx="3" fill="none" stroke="${fill}" stroke-width="1.5"/><path d="M21.75 10.5v3" stroke="${fill}" stroke-width="1.5" stroke-linecap="round"/><g fill="${fill}">${filled.join('')}</g>`
  },
})

/**
 * The last number is the button's height in the device's own drawing, so it must follow when a
 * button in `devices.ts` moves.
 */
export const deviceHelp = {
  'power-glisane': power(pen => glisane(pen, 'normal'), 120, 208),
  'power-corvessa': power(pen => bodyDevice(pen, 'corvessa'), 140, 194),
  ...series('battery', bars, battery),
} satisfies Record<string, Drawing>
