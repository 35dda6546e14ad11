/*
 * Draws pictures of a figure with one treated part, in four kinds for each body area. The areas
 * map a name to a part, a view and sometimes a side; the part chooses the framing, and the place
 * gives the two ends of the stroke. Those ends position the arrow or the device, which are drawn
 * in the figure's own coordinates and then scaled and moved together with it.
 */
import { bodyDevice } from './devices.ts'
import { type FigurePart, figure, type Place, strokeOf } from './figure.ts'
import type { Drawing, Pen } from './pen.ts'
import { keysOf, series } from './series.ts'
import { at, glow, ground } from './setting.ts'

/**
 * The cast is needed because TypeScript widens computed keys to string, and without it the exact
 * area names would be lost.
 */
const pair = <Name extends string>(
  name: Name,
  part: FigurePart,
  view: Place['view'] = 'front',
): Record<`left-${Name}` | `right-${Name}`, Place> =>
  ({
    [`left-${name}`]: { part, view, side: 'left' },
    [`right-${name}`]: { part, view, side: 'right' },
  }) as Record<`left-${Name}` | `right-${Name}`, Place>
const central = (part: FigurePart): Place => ({ part, view: 'front' })

/** What a session of the body device treats. */
export const bodyAreas = {
  ...pair('lower-leg', 'lower-leg'),
  ...pair('calf', 'lower-leg', 'back'),
  ...pair('upper-leg', 'upper-leg'),
  ...pair('hamstring', 'upper-leg', 'back'),
  ...pair('full-leg', 'full-leg'),
  ...pair('buttock', 'buttock', 'back'),
  ...pair('thigh-buttock', 'thigh-buttock', 'back'),
  abdomen: central('abdomen'),
  'lower-abdomen': central('lower-abdomen'),
  ...pair('half-abdomen', 'half-abdomen'),
  ...pair('obliques', 'obliques'),
  torso: central('torso'),
  ...pair('side-back', 'side-back', 'back'),
  ...pair('trapezius', 'trapezius', 'back'),
  ...pair('shoulder', 'shoulder'),
  ...pair('arm', 'arm'),
  ...pair('upper-arm', 'upper-arm'),
  ...pair('triceps', 'upper-arm', 'back'),
  ...pair('forearm', 'forearm'),
}
export type BodyArea = keyof typeof bodyAreas

/** How much of the figure is in the picture: the height of its middle, and its scale at 200. */
const frames: Record<FigurePart, [y: number, scale: number]> = {
  'lower-leg': [620, 0.66],
  'upper-leg': [470, 0.62],
  'full-leg': [575, 0.48],
  buttock: [390, 0.7],
  'thigh-buttock': [450, 0.62],
  abdomen: [290, 0.7],
  'half-abdomen': [290, 0.7],
  'lower-abdomen': [320, 0.7],
  obliques: [290, 0.7],
  torso: [270, 0.6],
  'side-back': [250, 0.7],
  trapezius: [140, 0.8],
  shoulder: [160, 0.8],
  'upper-arm': [210, 0.7],
  forearm: [280, 0.62],
  arm: [245, 0.6],
}

type Points = ReturnType<typeof strokeOf>

/** Where the device goes: upwards. */
function arrow({ from, to }: Points) {
  // The arrow leaves out 20% at the far end and 15% at the near one. For a stroke from height 100
  // to 0 it runs from 85 to 20, so its length is 65.
  const [x, y] = to.map((end, axis) => end + ((from[axis] ?? 0) - end) * 0.2) as [number, number]
  const [startX, startY] = from.map((end, axis) => end + ((to[axis] ?? 0) - end) * 0.15)
  // The arrow is drawn pointing up, so the angle is measured clockwise from there: a stroke
  // straight up gives 0 and one to the right gives 90.
  const turn = Math.round((Math.atan2(x - (startX ?? 0), (startY ?? 0) - y) * 180) / Math.PI)
  const length = Math.round(Math.hypot(x - (startX ?? 0), y - (startY ?? 0)))
  return at(
    Math.round(x),
    Math.round(y),
    `<path d="M0 ${length}V0M-9 10L0 0L9 10" fill="none" stroke="#FFF" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
    1,
    turn,
  )
}

/** The device at work, in the middle of the part. */
function device(pen: Pen, { from, to }: Points) {
  const [x, y] = [0, 1].map(axis => Math.round(((from[axis] ?? 0) + (to[axis] ?? 0)) / 2))
  // The middle of the figure is x = 0, so the device leans a different way on each half; exactly 0
  // counts with the positive side.
  const outwards = (x ?? 0) < 0 ? 40 : -40
  const rolling = at(-70, -60, bodyDevice(pen, 'corvessa', 'back'))
  return glow(pen, x ?? 0, y ?? 0, 44, '#FFFFFF', 0.9) + at(x ?? 0, y ?? 0, rolling, 0.36, outwards)
}

const tick = (size: number) =>
  at(
    size * 0.84,
    size * 0.16,
    '<circle r="30" fill="#509875"/><path d="M-13 1L-4 10L14 -9" fill="none" stroke="#FFF" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>',
    size / 400,
  )

const picture =
  (
    [width, height]: [number, number],
    colour: string,
    onBody: (pen: Pen, points: Points) => string = () => '',
    above = '',
  ) =>
  (name: BodyArea): Drawing => ({
    width,
    height,
    draw: pen => {
      const place = bodyAreas[name]
      const [y, size] = frames[place.part]
      // Frame scales are meant for a width of 200: the lower leg's 0.66 becomes 1.32 at 400.
      // Height plays no part, so the taller picture only gains room above and below.
      const scale = Number(((size * width) / 200).toFixed(2))
      const points = strokeOf(place)
      // What is put on the body goes inside the figure's group, while the tick is added later in
      // picture coordinates and stays in its corner.
      const person = figure(pen, place, colour) + onBody(pen, points)
      // Arms hang at the sides, so the picture moves after them.
      const aside = Math.abs(points.to[0]) > 70 ? Math.sign(points.to[0]) * 44 * scale : 0
      return `${ground(width, height, pen.down('#F4F9FE', '#DDE6F0'))}
${at(Math.round(width / 2 - aside), Math.round(height / 2 - y * scale), person, scale)}${above}`
    },
  })

const names = keysOf(bodyAreas)

/** Each area as an icon, before a session with the way to stroke, during it, and when it is done. */
export const bodyAreaPictures = {
  ...series('area', names, picture([200, 200], '#5B81A5')),
  ...series(
    'area-start',
    names,
    picture([400, 400], '#5B81A5', (_, points) => arrow(points)),
  ),
  ...series('area-run', names, picture([400, 464], '#7696B6', device)),
  ...series(
    'area-done',
    names,
    picture([400, 400], '#76BA99', () => '', tick(400)),
  ),
}
