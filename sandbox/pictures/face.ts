import { mirror, outline, type Point, symmetric } from './outline.ts'
import type { Pen } from './pen.ts'
import { keysOf } from './series.ts'

// A calm face from the front. Its middle line is x 0; it reaches from the hair (y -50) past the chin
// (y 260) to the chest (y 420). It looks at us, so the person's right side is on the left.

/** The person's left half of each part that a treatment knows, in the order of their numbers. */
const halves = {
  forehead: [
    [4, 42],
    [34, 45],
    [58, 62],
    [64, 84],
    [40, 90],
    [16, 93],
    [4, 92],
  ],
  bridge: [
    [4, 100],
    [12, 101],
    [11, 120],
    [9, 138],
    [4, 139],
  ],
  temple: [
    [69, 72],
    [79, 92],
    [82, 120],
    [73, 121],
    [69, 98],
  ],
  'eye-above': [
    [20, 113],
    [38, 108],
    [58, 112],
    [62, 120],
    [40, 116],
    [21, 121],
  ],
  'eye-side': [
    [67, 128],
    [80, 127],
    [79, 143],
    [68, 147],
    [64, 138],
  ],
  'eye-under': [
    [18, 143],
    [38, 147],
    [58, 143],
    [60, 150],
    [38, 156],
    [19, 151],
  ],
  nose: [
    [4, 147],
    [10, 148],
    [14, 166],
    [19, 178],
    [13, 187],
    [4, 189],
  ],
  cheekbone: [
    [21, 160],
    [40, 164],
    [62, 158],
    [78, 151],
    [77, 167],
    [58, 174],
    [38, 174],
    [23, 169],
  ],
  cheek: [
    [34, 182],
    [58, 182],
    [75, 175],
    [72, 194],
    [60, 205],
    [46, 204],
    [39, 194],
  ],
  'laugh-line': [
    [25, 177],
    [31, 188],
    [38, 204],
    [39, 220],
    [34, 220],
    [31, 206],
    [24, 190],
  ],
  'upper-lip': [
    [4, 196],
    [18, 195],
    [25, 204],
    [14, 204],
    [4, 205],
  ],
  chin: [
    [4, 233],
    [20, 231],
    [29, 236],
    [24, 248],
    [4, 253],
  ],
  jawline: [
    [46, 213],
    [62, 213],
    [70, 206],
    [62, 224],
    [48, 238],
    [36, 246],
    [35, 234],
    [44, 225],
  ],
  neck: [
    [4, 274],
    [34, 262],
    [34, 290],
    [38, 308],
    [20, 322],
    [4, 326],
  ],
  decollete: [
    [6, 346],
    [50, 342],
    [98, 352],
    [96, 378],
    [60, 396],
    [6, 402],
  ],
} satisfies Record<string, Point[]>
export type FaceHalf = keyof typeof halves
export type FacePart = `${'right' | 'left'}-${FaceHalf}`

/** Right and left take turns, as the services number them. */
export const faceParts = keysOf(halves).flatMap((half): FacePart[] => [
  `right-${half}`,
  `left-${half}`,
])

/** The parts as one shape each. `closed` covers the seams between neighbours. */
export function facePart(name: FacePart, colour: string, closed = false) {
  const half: Point[] = halves[name.replace(/^\w+-/, '') as FaceHalf]
  const points = name.startsWith('right') ? mirror(half) : half
  return `<path d="${outline(points)}" fill="${colour}" stroke="${colour}" stroke-width="${closed ? 11 : 4}" stroke-linejoin="round"/>`
}

const head = symmetric([
  [0, 8],
  [40, 16],
  [70, 46],
  [81, 90],
  [81, 130],
  [76, 172],
  [62, 214],
  [38, 246],
  [14, 260],
])
const body =
  'M-40 236V288C-42 312 -66 322 -98 332C-150 346 -172 366 -176 430H176C172 366 150 346 98 332C66 322 42 312 40 288V236Z'
const hair =
  'M0 -14C66 -14 98 34 96 96C95 122 90 138 84 146C84 92 70 58 44 40C26 30 8 28 0 28C-8 28 -26 30 -44 40C-70 58 -84 92 -84 146C-90 138 -95 122 -96 96C-98 34 -66 -14 0 -14Z'
const features = {
  brows: 'M18 101C30 94 46 94 60 102M-18 101C-30 94 -46 94 -60 102',
  eyes: 'M20 130C30 138 46 138 56 129M-20 130C-30 138 -46 138 -56 129',
  lashes: 'M26 134L23 139M38 136V142M50 134L53 139M-26 134L-23 139M-38 136V142M-50 134L-53 139',
  nose: 'M-11 186C-6 191 6 191 11 186',
  mouth:
    'M-24 216C-12 219 12 219 24 216M-24 216C-14 208 -6 207 0 210C6 207 14 208 24 216C14 227 -14 227 -24 216',
  collar: 'M22 340C50 330 80 338 112 340M-22 340C-50 330 -80 338 -112 340',
}

export type FaceLook = { skin: string; line: string; hair: string; top: string }

/** The face, with whatever is laid on its skin. */
export function frontFace(_pen: Pen, look: FaceLook, onSkin = '') {
  const line = (d: string, width: number) =>
    `<path d="${d}" fill="none" stroke="${look.line}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
  const skin = `fill="${look.skin}" stroke="${look.line}" stroke-width="3"`
  return `
<circle cy="-26" r="30" fill="${look.hair}"/>
<path d="M80 118C98 108 102 128 94 150C90 164 80 168 76 162ZM-80 118C-98 108 -102 128 -94 150C-90 164 -80 168 -76 162Z" ${skin}/>
<path d="${body}" ${skin}/>
<path d="${head}" ${skin}/>
${onSkin}
<path d="${hair}" fill="${look.hair}"/>
${line(features.brows, 4)}${line(features.eyes, 3.5)}${line(features.lashes, 2)}${line(features.nose, 3)}${line(features.mouth, 2.5)}${line(features.collar, 2.5)}`
}
