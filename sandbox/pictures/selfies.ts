/*
 * Draws what belongs to taking and comparing selfies, as SVG markup under names that start with
 * `selfie-`. Simple line drawings go through `icon`, and the splash through `scenes`, which puts a
 * wall and a light behind its pieces. The other entries state their size and build their markup in
 * `draw`, with a pen where they need gradients or clips. Markup is painted in the order it is
 * joined, so later pieces cover earlier ones.
 */
import { icon } from './consultations.ts'
import { frontFace } from './face.ts'
import type { Drawing, Pen } from './pen.ts'
import { hairs, skins } from './people.ts'
import { selfies as prints, selfie } from './scenes.ts'
import { at, glow, scenes, twig } from './setting.ts'

const fair = { skin: skins.fair, hair: hairs.copper }
/**
 * The three colours that `frontFace` is given; `fair` has no line colour and goes to the selfie
 * pieces instead. skin.ts spells out the same values, so a change here alone makes the faces of
 * the two files differ.
 */
const calm = { skin: '#F6D3B0', line: '#8F5638', hair: '#633F2E' }

/** A print of a face, about 60 by 80, its middle at 0 */
const print = (pen: Pen, light: string) => `
<rect x="-34" y="-44" width="68" height="88" rx="4" fill="#293A4A" opacity=".16"/>
<rect x="-32" y="-44" width="64" height="84" rx="3" fill="#FFF"/>
<g clip-path="${pen.clip('<path d="M-27 -39H27V27H-27Z"/>')}">
<path d="M-27 -39H27V27H-27Z" fill="${light}"/>${at(0, -24, frontFace(calm), 0.18)}</g>`

/** One print comes from each side, until they lie over each other. */
const comingFrom = (x: number, content: string) => `
<g><animateTransform attributeName="transform" type="translate" dur="2.4s" repeatCount="indefinite" calcMode="spline" keyTimes="0;0.5;1" keySplines="0.4 0 0.2 1;0.4 0 0.2 1" values="${x} 90;90 90;${x} 90"/>${content}</g>`

export const selfies = {
  'selfie-splash': scenes(780, 960)('rose', [390, 360], pen => [
    at(690, 980, twig('#AB4F61', 0.14), 2.6, 12),
    at(90, 980, twig('#AB4F61', 0.1), 2, -16),
    at(400, 150, selfie(pen, fair), 1.3, 6),
    at(50, 520, prints(pen, fair), 1.25),
  ]),

  'selfie-camera': icon(
    '<path d="M3 8H7L9 5.5H15L17 8H21V19H3Z"/><circle cx="12" cy="13.2" r="3.6"/><path d="M12 11.6V14.8M10.4 13.2H13.6"/>',
  ),
  'selfie-selected': {
    width: 28,
    height: 28,
    draw: () =>
      '<circle cx="14" cy="14" r="14" fill="#4A6987"/><path d="M8 14.5L12.3 18.7L20.2 10" fill="none" stroke="#FFFFFF" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/>',
  },
  'selfie-comparing': {
    width: 180,
    height: 180,
    // The prints start 38 to either side of the middle, at 52 and 128, and meet at 90 halfway
    // through the 2.4 seconds. At scale 1.5 the shadow of a print is 102 wide, so the two reach
    // from 1 to 179 and just fit the 180. The right one is painted last, and its opacity of .8
    // lets the other show through where they overlap.
    draw: pen => `${glow(pen, 90, 90, 88, '#D6E2F0', 1)}
${comingFrom(52, at(0, 0, print(pen, '#ECDBC7'), 1.5))}
${comingFrom(128, `<g opacity=".8">${at(0, 0, print(pen, '#D5E6D1'), 1.5)}</g>`)}`,
  },

  // On the dark ground of the camera
  'selfie-info': icon(
    '<circle cx="12" cy="12" r="9.5"/><path d="M12 11V16.5M12 7.6V7.7"/>',
    '#FFFFFF',
  ),
  'selfie-shutter': {
    width: 80,
    height: 80,
    draw: () =>
      '<circle cx="40" cy="40" r="36" fill="none" stroke="#FFFFFF" stroke-width="4"/><circle cx="40" cy="40" r="29" fill="#FFFFFF"/>',
  },
  'selfie-oval': {
    width: 300,
    height: 400,
    // The same ellipse twice: a wider, faint dark line under the dashed white one, so that the
    // oval stands out from light pictures as well as dark ones. Change both together, or the lines
    // part.
    draw: () =>
      '<ellipse cx="150" cy="200" rx="138" ry="188" fill="none" stroke="#252525" stroke-width="5" opacity=".25"/><ellipse cx="150" cy="200" rx="138" ry="188" fill="none" stroke="#FFFFFF" stroke-width="3" stroke-dasharray="12 9"/>',
  },
  'selfie-handle': {
    width: 50,
    height: 50,
    // The white disc ends at 21 and the box at 25, which leaves a rim of 4 for the shadow to fade
    // out in.
    draw: pen =>
      `<circle cx="25" cy="25" r="25" fill="${pen.round('#252525/0.3@80', '#252525/0')}"/><circle cx="25" cy="25" r="21" fill="#FFFFFF"/><path d="M19 18L12 25L19 32M31 18L38 25L31 32" fill="none" stroke="#4A6987" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/>`,
  },
  'selfie-eye-level': icon(
    '<rect x="15" y="5" width="6" height="12" rx="1.2"/><path d="M2.5 11C4 8.6 9 8.6 10.5 11C9 13.4 4 13.4 2.5 11Z"/><circle cx="6.5" cy="11" r="1"/><path d="M12 11H13.2M3 20H21" stroke-dasharray="1.2 2"/>',
  ),
  'selfie-halves': icon(
    '<path d="M11 3C7 3 5 6.4 5 10.5S8 20 11 20"/><path d="M13 3C17 3 19 6.4 19 10.5S16 20 13 20" stroke-dasharray="2 2"/><path d="M12 1.5V22.5M8 9.5H9.2M14.8 9.5H16"/>',
  ),

  'selfie-caption': icon('<path d="M4 20L5.2 15.2L16 4.4L19.6 8L8.8 18.8ZM13.6 6.8L17.2 10.4"/>'),
  'selfie-delete': icon(
    '<path d="M4 6.5H20M9 6.5V4H15V6.5M6 6.5L7 20.5H17L18 6.5M10 10V17M14 10V17"/>',
  ),
  // On a dark button
  'selfie-share': icon(
    '<path d="M12 15V3.5M8 7.2L12 3.2L16 7.2M6 11H4.5V20.5H19.5V11H18"/>',
    '#FFFFFF',
  ),
} satisfies Record<string, Drawing>
