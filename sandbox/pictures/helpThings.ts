import { bodyDevice, glisane, type Head, treatmentHead } from './devices.ts'
import type { Pen } from './pen.ts'
import { hairs, skins } from './people.ts'
import { bodyTreatment, facialTreatment } from './scenes.ts'
import { at, glow, mirrored, plinth, scenes } from './setting.ts'

/** As wide as help topics show their pictures and videos */
export const helpScene = scenes(640, 360)

/** What both lines have: where their button is, which also gives light, and how they are used. */
export const lines = {
  glisane: {
    wall: 'lilac',
    draw: (pen: Pen) => glisane(pen, 'normal'),
    middle: 60,
    button: 208,
    use: (pen: Pen) =>
      at(210, 40, facialTreatment(pen, { skin: skins.golden, hair: hairs.black }), 0.94),
  },
  corvessa: {
    wall: 'sky',
    draw: (pen: Pen) => bodyDevice(pen, 'corvessa'),
    middle: 70,
    button: 194,
    use: (pen: Pen) =>
      mirrored(at(-560, -96, bodyTreatment(pen, { skin: skins.fair, line: 'corvessa' }), 0.92)),
  },
} as const
export type Line = keyof typeof lines

export const lights = {
  turquoise: '#17B8C4',
  blue: '#2F80ED',
  green: '#27AE60',
  orange: '#F2994A',
  red: '#EB3B3B',
}
export type Light = keyof typeof lights

/** A device that stands on its base at 0, with its button alight. */
export function standing(pen: Pen, line: Line, light?: Light, strength = 1) {
  const { draw, middle, button } = lines[line]
  const lit = light
    ? `<g opacity="${strength}">${glow(pen, middle, button, 44, lights[light], 0.9)}<circle cx="${middle}" cy="${button}" r="9" fill="${lights[light]}" stroke="#FFF" stroke-width="2"/></g>`
    : ''
  return at(-middle, -312, draw(pen) + lit)
}

/** The charger, its top at 0, and its cable */
export const charger = (pen: Pen) =>
  `<path d="M40 14C130 18 120 46 340 40" fill="none" stroke="#8F90B0" stroke-width="5" stroke-linecap="round"/>${plinth(pen, 0, 0, 58, 16, ['#B0B2C9', '#FFFFFF@30', '#8F90B0'], ['#FFFFFF', '#D0D3E2'])}`

const mark = (path: string, colour: string, x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    `<circle r="30" fill="${colour}"/><path d="${path}" fill="none" stroke="#FFF" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
    scale,
  )
export const tick = (x: number, y: number, scale?: number) =>
  mark('M-12 1L-4 9L12 -8', '#2E7D4F', x, y, scale)
export const cross = (x: number, y: number, scale?: number) =>
  mark('M-9 -9L9 9M9 -9L-9 9', '#C81D1D', x, y, scale)

/** What goes from one thing to another, from the left to the right; `phase` runs from 0 to 1. */
export const waves = (x: number, y: number, phase = 1) =>
  [0, 1, 2]
    .map(index => {
      const opacity = Math.max(0.15, 1 - Math.abs(phase * 3 - index - 0.5) * 0.45)
      return `<path d="M${x + index * 22} ${y - 16 - index * 8}Q${x + 16 + index * 26} ${y} ${x + index * 22} ${y + 16 + index * 8}" fill="none" stroke="#2F80ED" stroke-width="6" stroke-linecap="round" opacity="${phase === 1 ? 1 - index * 0.25 : opacity}"/>`
    })
    .join('')

export const bluetooth = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    '<circle r="34" fill="#2F80ED"/><path d="M-11 -10L11 10L0 20V-20L11 -10L-11 10" fill="none" stroke="#FFF" stroke-width="5" stroke-linejoin="round" stroke-linecap="round"/>',
    scale,
  )
/** The facial device with its head so far above its place */
export const headAbove = (pen: Pen, height: number, head: Head = 'normal') =>
  glisane(pen, 'off') + at(60, 50 - height, treatmentHead(pen, head))
