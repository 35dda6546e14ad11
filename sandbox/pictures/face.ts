import { mirror, outline, symmetric } from './outline.ts'
import type { Pen } from './pen.ts'
import { keysOf } from './series.ts'

// A calm face from the front. Its middle line is x 0; it reaches from the hair (y -50) past the chin
// (y 260) to the chest (y 420). It looks at us, so the person's right side is on the left.

/** The person's left half of each part that a treatment knows, in the order of their numbers. */
const halves = {
  forehead: '4,36 28,38 46,46 57,60 60,78 56,88 36,87 18,91 4,92',
  bridge: '4,99 13,100 12,118 10,138 4,139',
  temple: '64,62 74,82 79,104 80,119 70,118 67,98 66,82',
  'eye-above': '18,112 36,106 56,109 64,116 62,122 40,117 20,121',
  'eye-side': '69,126 80,126 80,142 72,147 66,142 65,132',
  'eye-under': '18,144 38,148 58,146 60,154 38,159 19,153',
  nose: '4,146 11,147 15,166 21,178 16,187 4,190',
  cheekbone: '23,160 40,165 62,161 79,152 78,168 60,176 38,177 24,171',
  cheek: '33,184 58,183 76,176 72,196 65,208 48,207 40,196',
  'laugh-line': '25,180 31,190 40,206 40,217 35,217 31,207 25,194',
  'upper-lip': '4,197 20,196 28,206 16,203 4,205',
  chin: '4,233 16,232 27,226 33,233 28,247 14,254 4,255',
  jawline: '47,214 64,215 60,228 48,241 37,247 37,234 46,226',
  neck: '4,272 34,262 35,288 40,306 26,318 4,324',
  decollete: '4,346 50,343 100,350 104,368 74,390 4,400',
}
export type FaceHalf = keyof typeof halves
export type FacePart = `${'right' | 'left'}-${FaceHalf}`

/** Right and left take turns, as the services number them. */
export const faceParts = keysOf(halves).flatMap((half): FacePart[] => [
  `right-${half}`,
  `left-${half}`,
])

const head = symmetric('0,8 40,16 70,46 81,90 81,130 76,172 62,214 38,246 14,260')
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

/**
 * Parts in one colour, with a seam between neighbours. `closed` makes them one shape.
 */
export function faceLayer(pen: Pen, parts: FacePart[], colour: string, closed = false) {
  const shapes = parts.map(part => {
    const half = halves[part.replace(/^\w+-/, '') as FaceHalf]
    return outline(part.startsWith('right') ? mirror(half) : half)
  })
  const isBelow = parts.some(part => /neck|decollete/.test(part))
  const skin = pen.clip(`<path d="${isBelow ? body : head}"/>`)
  return `<path d="${shapes.join('')}" clip-path="${skin}" fill="${colour}" stroke="${colour}" stroke-width="${closed ? 14 : 4}" stroke-linejoin="round"/>`
}

export type FaceLook = { skin: string; line: string; hair: string }

/** The face, with whatever is laid on its skin. */
export function frontFace(look: FaceLook, onSkin = '') {
  const line = (d: string, width: number) => `<path d="${d}" stroke-width="${width}"/>`
  return `
<g fill="${look.skin}" stroke="${look.line}" stroke-width="3">
<circle cy="-26" r="30" fill="${look.hair}" stroke="none"/>
<path d="M80 118C98 108 102 128 94 150C90 164 80 168 76 162ZM-80 118C-98 108 -102 128 -94 150C-90 164 -80 168 -76 162Z"/>
<path d="${body}"/><path d="${head}"/></g>
${onSkin}
<path d="${hair}" fill="${look.hair}"/>
<g fill="none" stroke="${look.line}" stroke-linecap="round" stroke-linejoin="round">
${line(features.brows, 4)}${line(features.eyes, 3.5)}${line(features.lashes, 2)}${line(features.nose, 3)}${line(features.mouth, 2.5)}${line(features.collar, 2.5)}</g>`
}
