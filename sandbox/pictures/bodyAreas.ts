import { type FigurePart, figure, type View } from './figure.ts'
import type { Drawing } from './pen.ts'
import { keysOf, series } from './series.ts'
import { at, ground } from './setting.ts'

type Area = { part: FigurePart; side?: 'left' | 'right'; view: View }
const pair = <Name extends string>(name: Name, part: FigurePart, view: View = 'front') =>
  ({
    [`left-${name}`]: { part, view, side: 'left' },
    [`right-${name}`]: { part, view, side: 'right' },
  }) as Record<`${'left' | 'right'}-${Name}`, Area>

/** What a session of the body device treats. */
export const bodyAreas = {
  ...pair('lower-leg', 'lower-leg'),
  ...pair('upper-leg', 'upper-leg'),
  ...pair('full-leg', 'full-leg'),
  abdomen: { part: 'abdomen', view: 'front' } as Area,
  ...pair('arm', 'arm'),
  ...pair('calf', 'lower-leg', 'back'),
  ...pair('side-back', 'side-back', 'back'),
  ...pair('trapezius', 'trapezius', 'back'),
  ...pair('shoulder', 'shoulder'),
  'lower-abdomen': { part: 'lower-abdomen', view: 'front' } as Area,
  ...pair('forearm', 'forearm'),
  ...pair('thigh-buttock', 'thigh-buttock', 'back'),
  ...pair('upper-arm', 'upper-arm'),
  ...pair('hamstring', 'upper-leg', 'back'),
  ...pair('buttock', 'buttock', 'back'),
  ...pair('half-abdomen', 'half-abdomen'),
  ...pair('obliques', 'obliques'),
  torso: { part: 'torso', view: 'front' } as Area,
  ...pair('triceps', 'upper-arm', 'back'),
}
export type BodyArea = keyof typeof bodyAreas

/** What of the figure is in the picture: its middle, and how large. */
const frames: Record<FigurePart, [x: number, y: number, scale: number]> = {
  'lower-leg': [0, 600, 0.62],
  'upper-leg': [0, 480, 0.62],
  'full-leg': [0, 570, 0.5],
  'thigh-buttock': [0, 450, 0.62],
  buttock: [0, 390, 0.7],
  abdomen: [0, 290, 0.7],
  'half-abdomen': [0, 290, 0.7],
  'lower-abdomen': [0, 320, 0.7],
  'side-back': [0, 250, 0.7],
  obliques: [0, 290, 0.7],
  torso: [0, 270, 0.62],
  trapezius: [0, 150, 0.8],
  shoulder: [0, 170, 0.8],
  'upper-arm': [0, 220, 0.7],
  forearm: [0, 290, 0.62],
  arm: [0, 250, 0.6],
}

const colour = '#647692'
const picture =
  (width: number, height: number) =>
  (name: BodyArea): Drawing => ({
    width,
    height,
    draw: pen => {
      const area = bodyAreas[name]
      const [x, y, size] = frames[area.part]
      const scale = (size * height) / 200
      return `${ground(width, height, pen.down('#F4F9FE', '#DDE6F0'))}
${at(width / 2 - x * scale, height / 2 - y * scale, figure(pen, { ...area, colour }), scale)}`
    },
  })

export const bodyAreaPictures = {
  ...series('area', keysOf(bodyAreas), picture(200, 200)),
  ...series('area-start', keysOf(bodyAreas), picture(400, 400)),
  ...series('area-run', keysOf(bodyAreas), picture(400, 464)),
  ...series('area-done', keysOf(bodyAreas), picture(400, 400)),
} satisfies Record<string, Drawing>
