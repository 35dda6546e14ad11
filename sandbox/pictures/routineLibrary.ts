/*
 * Draws the signs for the kinds of body routine, a wide scene for the goal and a small picture for
 * an empty place. The signs use one ink and tell their parts apart by opacity alone, so they still
 * read when recoloured. The other two are pictures in colours of their own and take gradients from
 * the pen.
 */
import { bodyDevice } from './devices.ts'
import { shadow } from './packs.ts'
import type { Drawing } from './pen.ts'
import { at, plinth, scenes } from './setting.ts'

const ink = '#252525'
const star = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    '<path d="M0 -20C3 -5 5 -3 20 0C5 3 3 5 0 20C-3 5 -5 3 -20 0C-5 -3 -3 -5 0 -20Z"/>',
    size,
  )

/** Dark and faint parts of one colour: the app gives it another. */
const sign = (shapes: string): Drawing => ({
  width: 240,
  height: 240,
  // The shapes inherit fill and line width but no stroke, so a drawn line has to set `fill="none"`
  // and its own stroke.
  draw: () =>
    `<g fill="${ink}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`,
})

/**
 * Turns about its foot at 120, 168, where all petals meet; the upright one reaches up to y 32.
 */
const petal = (turn: number, opacity: number) =>
  at(
    120,
    168,
    `<path d="M0 0C-38 -38 -34 -96 0 -136C34 -96 38 -38 0 0Z" opacity="${opacity}"/>`,
    1,
    turn,
  )

/**
 * Drawn for the 240 square. The empty place shows it at a quarter of the size, where 30 + 120 ×
 * 0.25 = 60 keeps it in the middle of 120.
 */
const heart =
  'M120 206C36 152 22 104 44 74C66 46 104 54 120 86C136 54 174 46 196 74C218 104 204 152 120 206Z'

/** Around the body's routines: what each kind is for, the one for the goal, and a place without any. */
export const routineLibrary = {
  'type-restore': sign(
    `${petal(-68, 0.25)}${petal(68, 0.25)}${petal(-35, 0.5)}${petal(35, 0.5)}${petal(0, 1)}
<path d="M56 196C78 208 98 208 120 196S162 184 184 196" fill="none" stroke="${ink}"/>`,
  ),
  'type-revitalize': sign(
    `<path d="M112 40C146 92 172 120 172 156A60 60 0 0 1 52 156C52 120 78 92 112 40Z" opacity=".35"/>
<path d="M84 158A30 30 0 0 0 112 188" fill="none" stroke="${ink}"/>${star(180, 66, 1.5)}${star(206, 116, 0.8)}${star(60, 62, 0.7)}`,
  ),
  'type-recover': sign(
    `<path d="${heart}" opacity=".35"/>
<path d="M14 128H78L98 90L128 168L148 128H226" fill="none" stroke="${ink}"/>`,
  ),
  'routine-goal': scenes(600, 400)('sky', [400, 110], pen => {
    // Each step reaches the lower edge: at y 330 it is 70 high, at y 250 it is 150.
    const step = (x: number, y: number) =>
      plinth(pen, x, y, 76, 400 - y, ['#ACC1D9', '#F4F9FE@30', '#7F9BBB'], ['#FFFFFF', '#D6E2F0'])
    return [
      step(150, 330),
      step(300, 280),
      step(450, 250),
      at(450, 252, shadow(pen, 50)),
      at(396, 44, bodyDevice(pen, 'corvessa'), 0.72),
    ]
  }),
  'routines-empty': {
    width: 120,
    height: 120,
    draw: pen => `
<rect x="10" y="20" width="100" height="80" rx="12" fill="${pen.slant('#F4F9FE', '#D6E2F0')}" stroke="#ACC1D9" stroke-width="3" stroke-dasharray="8 6"/>
${at(30, 25, `<path d="${heart}" fill="#5B81A5"/>`, 0.25)}`,
  },
} satisfies Record<string, Drawing>
