import { mirror, outline, pointsOf, symmetric } from './outline.ts'
import type { Drawing, Pen } from './pen.ts'
import { at } from './setting.ts'

// A standing person, from the front or from behind. The middle line is x 0, the head ends at y 98,
// the feet at y 784; the arms hang a little away from the body.

const body = symmetric(
  '13,88 14,112 28,126 56,134 76,143 88,162 95,195 105,230 114,262 127,305 139,345 149,368 155,390 150,404 141,398 135,374 127,352 110,318 96,275 80,232 68,196 62,180 60,206 54,240 50,270 56,304 68,342 73,378 72,415 68,465 59,520 50,562 52,602 50,642 41,692 35,736 38,758 46,774 40,784 24,782 20,764 21,736 19,690 15,642 17,600 19,562 13,520 7,460 3,408',
)

/** What a session treats: the half on the right of the picture, or the right half of one part. */
const parts = {
  'lower-leg': '58,572 58,690 44,740 12,740 8,640 12,572',
  'upper-leg': '80,404 76,480 60,548 14,548 4,470 2,424 40,412',
  'full-leg': '80,404 76,480 60,560 58,690 44,740 12,740 8,640 12,548 4,470 2,424 40,412',
  buttock: '6,356 52,350 80,376 76,412 44,428 8,420',
  'thigh-buttock': '6,356 52,350 82,380 76,480 60,548 14,548 4,470 4,424',
  abdomen: '0,262 36,266 44,306 36,346 0,360',
  'half-abdomen': '4,262 36,266 44,306 36,346 4,360',
  'lower-abdomen': '0,322 44,318 50,346 28,376 0,388',
  obliques: '30,238 56,236 52,270 58,304 72,346 50,350 36,300',
  torso: '0,190 66,190 62,250 62,310 74,360 40,380 0,390',
  'side-back': '14,206 64,200 62,250 58,310 20,318 12,260',
  trapezius: '5,112 20,112 34,128 62,136 56,152 28,166 8,196',
  shoulder: '60,130 94,138 104,196 84,206 66,186 54,158',
  'upper-arm': '84,176 104,190 124,262 92,272 74,226 62,190',
  forearm: '126,276 148,340 138,358 120,358 88,280 106,268',
  arm: '72,138 96,146 124,262 148,340 138,358 120,358 88,280 72,226 60,186 60,156',
}
export type FigurePart = keyof typeof parts
const isCentral = (part: FigurePart) => parts[part].startsWith('0,')

const details = {
  front:
    'M18 136C34 140 50 140 62 142M-18 136C-34 140 -50 140 -62 142M0 318V323M26 566C32 572 40 572 44 566M-26 566C-32 572 -40 572 -44 566',
  back: 'M0 140V330M26 160C40 176 46 196 40 212M-26 160C-40 176 -46 196 -40 212M4 412C22 424 48 422 62 408M-4 412C-22 424 -48 422 -62 408M22 562C30 566 38 566 46 562M-22 562C-30 566 -38 566 -46 562',
}
const clothes = {
  front: symmetric('0,232 30,236 62,222 64,190 44,178 0,190'),
  back: symmetric('0,206 62,206 64,186 0,184'),
}
const briefs = symmetric('0,368 76,360 78,384 40,402 8,424 0,426')

const ink = 'stroke="#8A6F72" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"'
const hair = 'fill="#B79C98"'
const heads = {
  front: `<ellipse cy="54" rx="31" ry="42" fill="#FBEDE3" ${ink}/>
<path d="M-31 52C-32 20 -20 8 0 8S32 20 31 52C24 34 14 28 0 27S-24 34 -31 52Z" ${hair}/>
<path d="M-18 56C-14 60 -10 60 -7 56M7 56C10 60 14 60 18 56M-7 79C-3 82 3 82 7 79" fill="none" ${ink}/>`,
  back: `<ellipse cy="54" rx="31" ry="42" ${hair}/>`,
}

/** A part of the body; without a side, one that reaches across the middle. */
export type Place = { part: FigurePart; side?: 'left' | 'right'; view: 'front' | 'back' }

/** Whoever looks at us has the left side on the right. */
const isMirrored = ({ side, view }: Place) => (side === 'left') === (view === 'back')

export function figure(pen: Pen, place: Place, colour: string) {
  const { part, view } = place
  const points = isMirrored(place) ? mirror(parts[part]) : parts[part]
  const treated = isCentral(part) ? symmetric(parts[part]) : outline(points)
  return `
<circle cy="2" r="15" ${hair}/>
<path d="${body}" fill="#FBEDE3"/>
<g clip-path="${pen.clip(`<path d="${body}"/>`)}"><path d="${clothes[view]}${briefs}" fill="#DCD6E4"/>
<path d="${treated}" fill="${colour}"/></g>
<path d="${details[view]}" fill="none" ${ink} opacity=".5"/>
<path d="${body}" fill="none" ${ink}/>${heads[view]}`
}

/** The lowest and the highest point of a part's middle line: a session strokes from one to the other. */
export function strokeOf(place: Place) {
  const points = pointsOf(parts[place.part])
  const byHeight = [...points].sort((a, b) => a[1] - b[1])
  const middle = (pair: typeof points) => {
    const [x, y] = [0, 1].map(
      axis => pair.reduce((sum, point) => sum + (point[axis] ?? 0), 0) / pair.length,
    ) as [number, number]
    if (isCentral(place.part)) return [0, y] as const
    return [isMirrored(place) ? -x : x, y] as const
  }
  return { from: middle(byHeight.slice(-2)), to: middle(byHeight.slice(0, 2)) }
}

const regions = {
  legs: { shape: '<path d="M-90 396H90V800H-90Z"/>', x: 39, y: -78, scale: 0.19 },
  torso: { shape: `<path d="${symmetric(parts.torso)}"/>`, x: 39, y: -17, scale: 0.195 },
  arms: {
    shape: `<path d="${outline(parts.arm)}${outline(mirror(parts.arm))}M-160 340H-100V420H-160ZM160 340H100V420H160Z"/>`,
    x: 39,
    y: -17,
    scale: 0.195,
  },
}

/** One region of the body, dark on a faint figure: the app gives it a colour. */
export const regionIcon = (region: keyof typeof regions): Drawing => ({
  width: 78,
  height: 78,
  draw: pen => {
    const { shape, x, y, scale } = regions[region]
    const whole = `<path d="${body}"/><ellipse cy="54" rx="31" ry="42"/>`
    return `<g fill="#252525">${at(x, y, `<g opacity=".3">${whole}</g><g clip-path="${pen.clip(shape)}">${whole}</g>`, scale)}</g>`
  },
})
