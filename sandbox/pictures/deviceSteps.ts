/*
 * Draws a device once per step, upright on a pale disc, with what tells the step apart laid over
 * it: rings on the button, waves at both sides, or a round badge with a sign. The step names are
 * the keys of `signs` plus the two that have no badge, so a new sign gives a new picture for both
 * devices.
 */
import { bodyDevice, glisane } from './devices.ts'
import type { Drawing, Pen } from './pen.ts'
import { keysOf, series } from './series.ts'
import { at } from './setting.ts'

/** In a circle of 30 around 0, with lines of one colour. */
const signs = {
  checking: { colour: '#3A3550', lines: '<path d="M-12 0h.1M0 0h.1M12 0h.1" stroke-width="7"/>' },
  updating: { colour: '#3A3550', lines: '<path d="M0 13V-12M-10 -3L0 -13L10 -3"/>' },
  recovering: { colour: '#3A3550', lines: '<path d="M12 6A13.5 13.5 0 1 1 11 -8M12 -16V-7H3"/>' },
  ready: { colour: '#2E7D4F', lines: '<path d="M-12 1L-4 9L12 -8"/>' },
  failed: { colour: '#C81D1D', lines: '<path d="M0 -13V3M0 12.5v.1"/>' },
  'not-found': { colour: '#C81D1D', lines: '<path d="M-9 -9L9 9M9 -9L-9 9"/>' },
}

const white = (shapes: string) =>
  `<g fill="none" stroke="#FFF" stroke-width="5" stroke-linecap="round">${shapes}</g>`

/** What is around the device: its button shows where to switch it on, waves that it is looked for. */
const power = (button: number) =>
  [13, 22, 31].map((radius, index) => {
    const opacity = 1 - index * 0.3
    // The rings carry their own colour and width, which win over the white that the group from
    // `white` hands down; the waves set neither and stay white.
    return `<circle cx="125" cy="${button}" r="${radius}" stroke="#3A3550" stroke-width="4" stroke-opacity="${opacity}"/>`
  })
const waves = [0, 1, 2].map(index => {
  // From 56, 30 to 22, 56: each wave is further out and taller. `250 - x` mirrors it about the
  // middle at 125.
  const [x, y] = [56 - index * 17, 30 + index * 13]
  const opacity = 1 - index * 0.28
  return `<path d="M${x} ${134 - y}Q${x - y / 2} 134 ${x} ${134 + y}M${250 - x} ${134 - y}Q${250 - x + y / 2} 134 ${250 - x} ${134 + y}" stroke-opacity="${opacity}"/>`
})

const steps = ['power', 'pairing', ...keysOf(signs)] as const

/** Upright on a light disc. The pages lay it on a strong colour. */
const draw =
  (device: (pen: Pen) => string, width: number, button: number) =>
  (step: (typeof steps)[number]): Drawing => ({
    width: 250,
    height: 268,
    draw: pen => {
      // The rings lie outside the scaled device, so the button's height takes the same 14 and 0.75
      // as the device below: 208 becomes 170.
      const around = step === 'power' ? power(14 + button * 0.75) : step === 'pairing' ? waves : []
      // Ruling out both names first narrows `step` to a key of `signs`.
      const sign = step === 'power' || step === 'pairing' ? undefined : signs[step]
      const badge =
        sign &&
        `<circle r="30" fill="#FFF"/><g fill="none" stroke="${sign.colour}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">${sign.lines}</g>`
      return [
        '<circle cx="125" cy="134" r="112" fill="#FFF" fill-opacity=".28"/>',
        at(125 - width * 0.375, 14, device(pen), 0.75),
        white(around.join('')),
        badge ? at(190, 196, badge) : '',
      ].join('')
    },
  })

export const deviceSteps = {
  ...series(
    'glisane',
    steps,
    draw(pen => glisane(pen, 'normal'), 120, 208),
  ),
  ...series(
    'corvessa',
    steps,
    draw(pen => bodyDevice(pen, 'corvessa'), 140, 194),
  ),
} satisfies Record<string, Drawing>
