/*
 * Draws what accompanies a running routine: a device with a badge for each moment, the handle with
 * its lights, its button, and a few small signs. The first three lay a glow, then the device, then
 * the detail over it, and this order keeps the detail visible. Line drawings go through one helper
 * that sets colour, width and round ends. The families of pictures come from lists of names spread
 * into the result, whose names are also the argument of the function that draws them.
 */
import { bodyDevice } from './devices.ts'
import type { Drawing, Pen } from './pen.ts'
import { series } from './series.ts'
import { at, glow } from './setting.ts'

/**
 * Colour and width sit on the group, so a shape can still set its own, as the dots and bars of
 * `moments` do with a width of 7. The round ends matter: they turn a line of length .1 into a dot.
 */
const lines = (colour: string, shapes: string, width = 5) =>
  `<g fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`

/** What happens between the steps of a routine, in a circle of 34 around 0 */
const moments = {
  prepping: { colour: '#3A3550', shapes: '<path d="M-13 0h.1M0 0h.1M13 0h.1" stroke-width="7"/>' },
  paused: { colour: '#3A3550', shapes: '<path d="M-7 -12V12M7 -12V12" stroke-width="7"/>' },
  'step-done': { colour: '#2E7D4F', shapes: '<path d="M-13 1L-4 10L13 -9"/>' },
  idle: { colour: '#3A3550', shapes: '<path d="M-9 -11H9L-9 11H9"/>' },
}

const moment = (name: keyof typeof moments): Drawing => ({
  width: 320,
  height: 240,
  draw(pen) {
    const { colour, shapes } = moments[name]
    return [
      glow(pen, 160, 120, 116, '#C5DCEC', 0.9),
      at(160 - 46, 14, bodyDevice(pen, 'corvessa'), 0.66),
      at(218, 168, `<circle r="34" fill="#FFF"/>${lines(colour, shapes)}`),
    ].join('')
  },
})

/**
 * `as const` keeps the five literals, so `lights` takes no other count. The list also sets how
 * many lights there are in a row.
 */
const counts = ['1', '2', '3', '4', '5'] as const

/** The upper part of the handle, with as many lights on as there are minutes. */
const lights = (count: (typeof counts)[number]): Drawing => ({
  width: 390,
  height: 236,
  draw(pen) {
    const row = counts.map((_, index) => {
      // With '3' the lights 0, 1 and 2 are on and 3 and 4 are off. Only those that are on get a
      // glow, drawn before their own circle.
      const isOn = index < Number(count)
      const fill = isOn ? '#F4B822' : '#D5CEDB'
      return `${isOn ? glow(pen, index * 46, 0, 26, '#F4B822', 0.55) : ''}<circle cx="${index * 46}" r="11" fill="${fill}"/>`
    })
    // The row is 4 × 46 = 184 wide between its outer middles. Starting at x 158 it centres on 250,
    // as does the white panel, which runs from 128 to 372.
    return [
      glow(pen, 195, 116, 112, '#E6D9E8', 0.9),
      at(20, 12, bodyDevice(pen, 'tandrel'), 0.66),
      `<rect x="128" y="76" width="244" height="76" rx="38" fill="#FFF"/>`,
      at(158, 114, row.join('')),
    ].join('')
  },
})

const button = (pen: Pen) => {
  // The rings fade outwards, with opacities of 1, 0.7 and 0.4.
  const rings = [16, 26, 36].map(
    (radius, index) => `<circle r="${radius}" stroke-opacity="${1 - index * 0.3}"/>`,
  )
  return [
    glow(pen, 195, 118, 116, '#E6D9E8', 0.9),
    at(195 - 50, 4, bodyDevice(pen, 'tandrel'), 0.72),
    at(195, 144, lines('#6B4E9B', rings.join(''), 4)),
  ].join('')
}

const sign = (size: number, draw: Drawing['draw']): Drawing => ({ width: size, height: size, draw })

/** What the run of a routine shows beside the areas of the body */
export const routineRun = {
  ...series('corvessa', ['prepping', 'paused', 'step-done', 'idle'], moment),
  ...series('tandrel-lights', counts, lights),
  'tandrel-button': { width: 390, height: 236, draw: button },
  'run-droplet': sign(24, () =>
    lines('#8A5A00', '<path d="M12 3C8 9 6 12 6 15A6 6 0 0 0 18 15C18 12 16 9 12 3Z"/>', 1.75),
  ),
  'run-disc': sign(
    160,
    pen =>
      `<circle cx="80" cy="80" r="80" fill="${pen.round('#FFFFFF/0.35', '#FFFFFF/0.2@70', '#FFFFFF/0.4')}"/>`,
  ),
  'run-plus': sign(50, () => lines('#3A5270', '<path d="M25 12V38M12 25H38"/>')),
  'run-minus': sign(50, () => lines('#3A5270', '<path d="M12 25H38"/>')),
  'run-comfort': sign(80, () =>
    lines(
      '#0DA7CB',
      '<circle cx="40" cy="40" r="36" fill="#FFFFFF"/><path d="M20 42Q30 30 40 42T60 42"/>',
      4,
    ),
  ),
} satisfies Record<string, Drawing>
