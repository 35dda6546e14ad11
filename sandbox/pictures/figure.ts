import { mirror, outline, type Point, symmetric } from './outline.ts'
import type { Drawing, Pen } from './pen.ts'

// A standing person, from the front or from behind. The middle line is x 0, the head ends at y 98,
// the feet at y 784; the arms hang a little away from the body.

const half: Point[] = [
  [13, 88],
  [14, 112],
  [28, 126],
  [56, 134],
  [76, 143],
  [88, 162],
  [95, 195],
  [105, 230],
  [114, 262],
  [127, 305],
  [139, 345],
  [149, 368],
  [155, 390],
  [150, 404],
  [141, 398],
  [135, 374],
  [127, 352],
  [110, 318],
  [96, 275],
  [80, 232],
  [68, 196],
  [62, 180],
  [60, 206],
  [54, 240],
  [50, 270],
  [56, 304],
  [68, 342],
  [73, 378],
  [72, 415],
  [68, 465],
  [59, 520],
  [50, 562],
  [52, 602],
  [50, 642],
  [41, 692],
  [35, 736],
  [38, 758],
  [46, 774],
  [40, 784],
  [24, 782],
  [20, 764],
  [21, 736],
  [19, 690],
  [15, 642],
  [17, 600],
  [19, 562],
  [13, 520],
  [7, 460],
  [3, 408],
]

/** The left half of what a session treats, as seen on a person from the front. */
const parts = {
  'lower-leg': [
    [58, 572],
    [58, 690],
    [44, 740],
    [12, 740],
    [8, 640],
    [12, 572],
  ],
  'upper-leg': [
    [80, 400],
    [76, 480],
    [60, 548],
    [14, 548],
    [4, 470],
    [2, 418],
    [40, 408],
  ],
  'full-leg': [
    [80, 400],
    [76, 480],
    [60, 560],
    [58, 690],
    [44, 740],
    [12, 740],
    [8, 640],
    [12, 548],
    [4, 470],
    [2, 418],
    [40, 408],
  ],
  abdomen: [
    [0, 262],
    [40, 268],
    [46, 310],
    [34, 352],
    [0, 366],
  ],
  'lower-abdomen': [
    [0, 322],
    [44, 318],
    [50, 346],
    [28, 376],
    [0, 388],
  ],
  'side-back': [
    [14, 206],
    [64, 200],
    [62, 250],
    [58, 310],
    [20, 318],
    [12, 260],
  ],
  obliques: [
    [34, 246],
    [64, 236],
    [62, 300],
    [72, 344],
    [50, 350],
    [36, 300],
  ],
  torso: [
    [0, 190],
    [66, 190],
    [62, 250],
    [62, 310],
    [74, 360],
    [40, 380],
    [0, 390],
  ],
  trapezius: [
    [5, 112],
    [20, 112],
    [34, 128],
    [62, 136],
    [56, 152],
    [28, 166],
    [8, 196],
  ],
  shoulder: [
    [62, 132],
    [94, 138],
    [102, 196],
    [84, 206],
    [66, 186],
    [56, 158],
  ],
  'upper-arm': [
    [84, 176],
    [104, 190],
    [124, 262],
    [92, 272],
    [74, 226],
    [62, 190],
  ],
  forearm: [
    [126, 276],
    [148, 340],
    [138, 358],
    [120, 358],
    [88, 280],
    [106, 268],
  ],
  arm: [
    [72, 138],
    [96, 146],
    [124, 262],
    [148, 340],
    [138, 358],
    [120, 358],
    [88, 280],
    [72, 226],
    [60, 186],
    [60, 156],
  ],
  buttock: [
    [6, 352],
    [56, 346],
    [82, 380],
    [74, 424],
    [40, 434],
    [8, 424],
  ],
  'thigh-buttock': [
    [6, 352],
    [56, 346],
    [82, 380],
    [76, 480],
    [60, 548],
    [14, 548],
    [4, 470],
    [4, 424],
  ],
  'half-abdomen': [
    [4, 262],
    [40, 268],
    [46, 310],
    [34, 352],
    [4, 366],
  ],
} satisfies Record<string, Point[]>
export type FigurePart = keyof typeof parts
export const isCentral = (part: FigurePart) => parts[part][0]?.[0] === 0

const details = {
  front:
    'M18 136C34 140 50 140 62 142M-18 136C-34 140 -50 140 -62 142M0 318V323M26 566C32 572 40 572 44 566M-26 566C-32 572 -40 572 -44 566',
  back: 'M0 140V330M26 160C40 176 46 196 40 212M-26 160C-40 176 -46 196 -40 212M4 412C22 424 48 422 62 408M-4 412C-22 424 -48 422 -62 408M0 352V408M22 562C30 566 38 566 46 562M-22 562C-30 566 -38 566 -46 562',
}
const clothes = {
  front: symmetric([
    [0, 232],
    [30, 236],
    [62, 222],
    [64, 190],
    [44, 178],
    [0, 190],
  ]),
  back: symmetric([
    [0, 206],
    [62, 206],
    [64, 186],
    [0, 184],
  ]),
}
const briefs = symmetric([
  [0, 368],
  [76, 360],
  [78, 384],
  [40, 402],
  [8, 424],
  [0, 426],
])

export type View = 'front' | 'back'
export type Treated = { part: FigurePart; side?: 'left' | 'right'; view: View; colour: string }

export function figure(pen: Pen, { part, side, view, colour }: Treated) {
  const body = symmetric(half)
  // From behind, the left is on the left.
  const turned = (side === 'left') === (view === 'back')
  const points: Point[] = parts[part]
  const area = isCentral(part) ? symmetric(points) : outline(turned ? mirror(points) : points)
  const line = 'stroke="#8A6F72" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"'
  return `
<circle cy="2" r="15" fill="#B79C98"/>
<path d="${body}" fill="#FBEDE3" ${line}/>
<g clip-path="${pen.clip(`<path d="${body}"/>`)}">
<path d="${clothes[view]}${briefs}" fill="#DCD6E4"/>
<path d="${area}" fill="${colour}" opacity=".88"/></g>
<path d="${details[view]}" fill="none" ${line} opacity=".55"/>
<ellipse cy="54" rx="31" ry="42" fill="${view === 'back' ? '#B79C98' : '#FBEDE3'}" ${line}/>
${view === 'front' ? '<path d="M-31 52C-32 20 -20 8 0 8S32 20 31 52C24 34 14 28 0 27S-24 34 -31 52Z" fill="#B79C98"/><path d="M-18 56C-14 60 -10 60 -7 56M7 56C10 60 14 60 18 56M-7 79C-3 82 3 82 7 79" fill="none" stroke="#8A6F72" stroke-width="2.5" stroke-linecap="round"/>' : ''}`
}

/** One region alone, in one colour, as a small icon. */
export const figureSilhouette = (region: 'legs' | 'torso' | 'arms'): Drawing => ({
  width: 78,
  height: 78,
  draw: pen => {
    const frame = { legs: [39, -36, 0.145], torso: [39, -14, 0.2], arms: [39, -13, 0.2] }[region]
    const [x, y, scale] = frame as [number, number, number]
    const body = `<path d="${symmetric(half)}"/>`
    const torso: Point[] = [...parts.torso.slice(0, -1), [0, 420]]
    const kept = {
      legs: `<path d="M-200 385H200V800H-200Z"/>`,
      torso: `<path d="${symmetric(torso)}M-60 90H60V200H-60Z"/>`,
      arms: `<path d="${outline(parts.arm)}${outline(mirror(parts.arm))}"/>`,
    }[region]
    return `<g transform="translate(${x} ${y}) scale(${scale})" fill="#252525"><g clip-path="${pen.clip(kept)}">${body}</g></g>`
  },
})
