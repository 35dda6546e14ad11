/*
 * Pairs each kind of failure with a thing that stands for it, such as a magnifier or a padlock.
 * `onStand` supplies the shared frame of wall, twig and plinth, and each entry adds only its own
 * shapes on top, in the coordinates of the 340 by 228 picture.
 */
import type { Drawing, Pen } from './pen.ts'
import { shelf } from './products.ts'
import { at, plinth, twig } from './setting.ts'

const stone = { sides: ['#ACC1D9', '#F4F9FE@30', '#98A4AE'], top: ['#FFFFFF', '#D6E2F0'] }

/** A thing on a stand before a round wall. All around it the page shows through. */
const onStand = (draw: (pen: Pen) => string): Drawing => ({
  width: 340,
  height: 228,
  // Painted from back to front. The plinth is placed at 190, so things should end near there: the
  // phone's lower edge is at 26 + 160 = 186.
  draw: pen => `
<circle cx="170" cy="112" r="108" fill="${pen.slant('#F4F9FE', '#D6E2F0')}"/>
${at(262, 204, twig('#8EA994', 0.7), 0.6, 14)}
${plinth(pen, 170, 190, 86, 22, stone.sides, stone.top)}
${draw(pen)}`,
})

/**
 * Leaves out the width, which each shape sets for itself. The round caps are also what makes `v.1`
 * in the offline sign show as a dot.
 */
const dark = 'stroke="#293A4A" stroke-linecap="round" stroke-linejoin="round"'

/** What stands over a failure. */
export const errors = {
  'error-404': onStand(
    pen => `
<path d="M204 136L226 162" ${dark} stroke-width="15"/>
<circle cx="164" cy="94" r="50" fill="${pen.slant('#FFFFFF/0.9', '#94D6E9/0.6')}" ${dark} stroke-width="9"/>
<path d="M136 88a30 30 0 0 1 20 -24" fill="none" stroke="#FFF" stroke-width="7" stroke-linecap="round"/>`,
  ),
  'error-offline': onStand(
    pen => `
<rect x="126" y="26" width="88" height="160" rx="14" fill="#293A4A"/>
<rect x="133" y="40" width="74" height="130" rx="4" fill="${pen.slant('#FFFFFF', '#D9F4FB')}"/>
<path d="M146 96a34 34 0 0 1 48 0M156 108a20 20 0 0 1 28 0M170 122v.1" fill="none" ${dark} stroke-width="7"/>
<path d="M148 132L192 78" stroke="#C81D1D" stroke-width="6" stroke-linecap="round"/>`,
  ),
  'error-signed-out': onStand(
    pen => `
<path d="M142 100V74a28 28 0 0 1 56 0V100" fill="none" ${dark} stroke-width="12"/>
<rect x="120" y="94" width="100" height="88" rx="14" fill="${pen.slant('#F4E3C0', '#E1895E')}"/>
<path d="M170 128V148" ${dark} stroke-width="12"/>`,
  ),
  'error-maintenance': onStand(
    pen => `
${at(132, 192, shelf.serum(pen), 0.86)}
${at(199, 196, shelf.moisturiser(pen), 0.74)}`,
  ),
}
