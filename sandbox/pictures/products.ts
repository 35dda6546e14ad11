/*
 * Turns the packs into our products and arranges these as pictures, either one alone on a square
 * or several on stands. A product is a function that waits for a pen, and it is placed and sized
 * by whoever draws it, so the same one serves single pictures, groups and the scenes of routines.
 * The pen of the finished drawing is handed down through all of them, so that the gradients end up
 * in the same SVG as the shapes that refer to them.
 */
import {
  cup,
  dropperBottle,
  flipBottle,
  jar,
  pumpBottle,
  sachet,
  stick,
  tin,
  toothbrush,
  tub,
  tube,
} from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { at, glow, ground, plinth, twig } from './setting.ts'

/** Our products as they stand on a shelf, the middle of their base at 0. */
export const shelf = {
  // Functions and not finished markup, since ids such as `d0` count within one pen and would point
  // to other fills, or to none, in another drawing. What is 0 here is the middle of the base, so a
  // caller gives the point on which the product stands.
  serum: (pen: Pen) =>
    dropperBottle(pen, { name: 'Radiance serum', body: '#F1B184', accent: '#88304A' }),
  nightSerum: (pen: Pen) =>
    dropperBottle(pen, { name: 'Night serum', body: '#8F90B0', accent: '#333369' }),
  cleanser: (pen: Pen) =>
    pumpBottle(pen, { name: 'Cleansing gel', body: '#D9F4FB', accent: '#0086A5' }),
  moisturiser: (pen: Pen) =>
    jar(pen, { name: 'Day cream', body: '#F8F7FA', accent: '#454677', cap: '#B0B2C9' }),
  nightCream: (pen: Pen) =>
    jar(pen, { name: 'Night cream', body: '#D0D3E2', accent: '#333369', cap: '#585885' }),
  sunCare: (pen: Pen) => tube(pen, { name: 'Sun care 50', body: '#F4E3C0', accent: '#DB7B51' }),
  lipCare: (pen: Pen) => stick(pen, { name: 'Lip care', body: '#F0C6C7', accent: '#88304A' }),
  shampoo: (pen: Pen) =>
    flipBottle(pen, { name: 'Shampoo', body: '#ACC1D9', accent: '#293A4A', cap: '#4A6987' }),
  toothpaste: (pen: Pen) =>
    tube(pen, { name: 'Toothpaste', body: '#FFFFFF', accent: '#0DA7CB', cap: '#94D6E9' }),
  supplements: (pen: Pen) => tub(pen, { name: 'Omega', body: '#E1895E', accent: '#BC4F01' }),
  tea: (pen: Pen) => tin(pen, { name: 'Evening tea', body: '#D5E6D1', accent: '#557363' }),
  bodyLotion: (pen: Pen) =>
    pumpBottle(pen, { name: 'Body lotion', body: '#C7DAC5', accent: '#405E50' }),
  mask: (pen: Pen) => sachet(pen, { name: 'Sheet mask', body: '#D2B6B2', accent: '#88304A' }),
  deviceGel: (pen: Pen) =>
    tube(pen, { name: 'Glisane gel', body: '#A3DBFB', accent: '#7123D9', cap: '#F8F7FA' }),
  handCare: (pen: Pen) => tube(pen, { name: 'Hand care', body: '#F2E4CC', accent: '#AB4F61' }),
}

/** Seen alone in the light, square, as the shop shows it. */
const alone = (tint: string, size: number, draw: (pen: Pen) => string): Drawing => ({
  width: 400,
  height: 400,
  // The ground must come first, as it covers the whole square, then the light, then the product.
  // All products stand on y 346 whatever their size, because they grow from their base.
  draw: pen => `
${ground(400, 400, pen.slant('#FBF8F5', tint))}
${glow(pen, 150, 130, 220)}
${at(200, 346, draw(pen), size)}`,
})

/** Several on stands, a wide picture. */
const together = (
  [light, tint, dark]: [string, string, string],
  draw: (pen: Pen, stand: (x: number, y: number, radius: number) => string) => string,
): Drawing => ({
  width: 600,
  height: 400,
  // The stands get their height from their place: one at y 300 is 100 high and so reaches the
  // lower edge of the picture. `draw` receives `stand` with pen and colours already filled in, and
  // its result lies over twig and glow.
  draw: pen => `
${ground(600, 400, pen.slant(light, tint))}
${at(520, 340, twig(dark, 0.13), 1.4, -18)}
${glow(pen, 230, 120, 260)}
${draw(pen, (x, y, radius) => plinth(pen, x, y, radius, 400 - y, [tint, `${light}@30`, dark], ['#FFFFFF', light, tint]))}`,
})

/**
 * The keys are the names in the pictures' addresses, as in `serum-bottle.svg`, so renaming one
 * breaks whatever asks for it. In the groups the stands follow each other from the smallest y to
 * the largest, so that the nearer ones cover those behind. A product's y lies a few units below
 * that of its stand, as with 334 on 330, which sets it on the top and not on its far edge.
 */
export const products = {
  'serum-bottle': alone('#F3D2AC', 1.75, shelf.serum),
  'sun-care': alone('#FFE0C4', 1.75, shelf.sunCare),
  'lip-care': alone('#F4D8D8', 2.6, shelf.lipCare),
  shampoo: alone('#C7D6EA', 1.7, shelf.shampoo),
  toothpaste: alone(
    '#D9F4FB',
    1.7,
    pen => at(-22, 0, shelf.toothpaste(pen)) + at(40, 4, toothbrush(pen, '#60C6E3')),
  ),
  supplements: alone(
    '#F3D2AC',
    2,
    pen => `${shelf.supplements(pen)}
<g fill="${pen.slant('#FEBA7C', '#DF5F03')}"><ellipse cx="-60" cy="-2" rx="11" ry="6"/><ellipse cx="58" cy="4" rx="11" ry="6"/><ellipse cx="36" cy="10" rx="11" ry="6"/></g>`,
  ),
  mask: alone('#ECDBC7', 1.85, shelf.mask),
  'hand-care': alone('#ECDBC7', 1.75, shelf.handCare),
  'group-face': together(
    ['#F8F7FA', '#ECDBC7', '#C89297'],
    (pen, stand) => `
${stand(300, 300, 110)}${at(300, 302, shelf.cleanser(pen), 1.1)}
${stand(150, 330, 100)}${at(150, 334, shelf.serum(pen), 1.3)}
${stand(460, 340, 110)}${at(420, 346, shelf.sunCare(pen), 1.1)}${at(506, 350, shelf.moisturiser(pen), 0.95)}`,
  ),
  'group-body': together(
    ['#F8F7FA', '#D5E6D1', '#8EA994'],
    (pen, stand) => `
${stand(200, 310, 120)}${at(200, 314, shelf.bodyLotion(pen), 1.2)}
${stand(400, 335, 140)}${at(350, 342, shelf.shampoo(pen), 1.15)}${at(456, 346, shelf.handCare(pen), 1.05)}`,
  ),
  'group-wellness': together(
    ['#FBF8F5', '#F3D2AC', '#DB9A70'],
    (pen, stand) => `
${stand(210, 320, 130)}${at(210, 326, shelf.supplements(pen), 1.4)}
${stand(420, 340, 140)}${at(380, 346, shelf.tea(pen), 1.3)}${at(486, 356, cup(pen, '#C27A4A'), 0.9)}`,
  ),
} satisfies Record<string, Drawing>
