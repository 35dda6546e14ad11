/*
 * Lays tints, a dotted outline or the device over a front view of the face. Zones are lists of the
 * parts from `face.ts`; `treated` paints them on the skin and `zonePicture` sets the result before
 * a wall. The maps work in layers instead: one picture holds the face and one per part holds only
 * its tint, placed by the same helper so that the two match when stacked.
 */
import { glisane } from './devices.ts'
import { type FaceLook, type FacePart, faceLayer, faceParts, frontFace } from './face.ts'
import type { Drawing, Pen, Stop } from './pen.ts'
import { keysOf, series } from './series.ts'
import { at, ground } from './setting.ts'

/**
 * Only the first word goes, so `right-eye-above` becomes `eye-above`. The result keeps the order
 * of `faceParts`, whatever the order of the arguments.
 */
const both = (...halves: string[]) =>
  faceParts.filter(part => halves.includes(part.replace(/^\w+-/, '')))
const side = (name: 'right' | 'left', ...halves: string[]) =>
  both(...halves).filter(part => part.startsWith(name))

const upper = ['forehead', 'bridge']
const cheek = ['temple', 'nose', 'cheekbone', 'cheek']
const lower = ['laugh-line', 'upper-lip', 'chin', 'jawline']
/**
 * Belongs to the two eye zones alone; `full-face` and the half zones leave these parts out.
 */
const eye = ['eye-above', 'eye-side', 'eye-under']

/** What a treatment is made of, in the order of the services' numbers. */
export const faceZones = {
  forehead: both(...upper),
  'right-cheek': side('right', ...cheek),
  'left-cheek': side('left', ...cheek),
  chin: both(...lower),
  'right-eye': side('right', ...eye),
  'left-eye': side('left', ...eye),
  'full-face': both(...upper, ...cheek, ...lower),
  'right-half': side('right', ...upper, ...cheek, ...lower),
  'left-half': side('left', ...upper, ...cheek, ...lower),
  neck: both('neck'),
  decollete: both('decollete'),
  custom: [],
} satisfies Record<string, FacePart[]>
export type FaceZone = keyof typeof faceZones
const zones = keysOf(faceZones)

const natural: FaceLook = { skin: '#FBEDE3', line: '#8A6F72', hair: '#B79C98' }
/** Light on dark, so that each tint of the score shows. */
const blue: FaceLook = { skin: '#91ACC8', line: '#E5EDF6', hair: '#3A5268' }

const choice = (pen: Pen) =>
  `<ellipse cy="140" rx="62" ry="92" fill="#FFF" opacity=".45"/><ellipse cy="140" rx="62" ry="92" fill="none" stroke="${pen.down('#69B3E7', '#7123D9')}" stroke-width="5" stroke-dasharray="2 13" stroke-linecap="round"/>`

function treated(pen: Pen, zone: FaceZone) {
  // This zone has no parts to fill, so a dotted oval takes their place.
  if (zone === 'custom') return choice(pen)
  // The opacity sits on the group, so that the fill and its wide stroke of the same colour fade as
  // one and show no darker overlap.
  return `<g opacity=".85">${faceLayer(pen, faceZones[zone], '#69B3E7', true)}</g>`
}

/** Where the device lies in the picture of a running zone. */
const spots: Record<FaceZone, [x: number, y: number]> = {
  forehead: [26, 64],
  'right-cheek': [-56, 182],
  'left-cheek': [56, 182],
  chin: [10, 242],
  'right-eye': [-48, 153],
  'left-eye': [48, 153],
  'full-face': [56, 182],
  'right-half': [-56, 182],
  'left-half': [56, 182],
  neck: [16, 296],
  decollete: [60, 370],
  custom: [56, 182],
}

function device(pen: Pen, zone: FaceZone) {
  const [x, y] = spots[zone]
  const head = zone.endsWith('eye') ? 0.26 : 0.36
  // The inner step brings the middle of the dome, 60, 50, to 0, so size and tilt work around it
  // and it lands on the spot. The sign of x tilts the handle the opposite way on either side.
  return at(x, y, at(-60, -50, glisane(pen, 'back')), head, x < 0 ? 48 : -48)
}

const zonePicture =
  (wall: Stop[], above: (pen: Pen, zone: FaceZone) => string = () => '') =>
  (zone: FaceZone): Drawing => ({
    width: 400,
    height: 350,
    draw: pen => {
      // These zones lie too low for the usual place: the decollete ends at 400, and 400 * 1.06 +
      // 30 = 454 is past the height of 350, while with -90 it is 334.
      const top = zone === 'neck' || zone === 'decollete' ? -90 : 30
      const face = frontFace(natural, treated(pen, zone)) + above(pen, zone)
      return ground(400, 350, pen.down(...wall)) + at(200, top, face, 1.06)
    },
  })

// The score's map has room for its legend on the right; the map of alerts is small and on white.
const map = { width: 390, height: 440 }
const onMap = (content: string) => at(112, 62, content, 0.9)
const alerts = { width: 200, height: 250 }
const onAlerts = (content: string) => at(100, 32, content, 0.52)

export const faceMap = {
  'face-map': {
    ...map,
    draw: pen => `
${ground(390, 440, pen.slant('#7696B6', '#5B81A5@40', '#293A4A'))}
${onMap(frontFace(blue))}`,
  },
  ...series('face-map', faceParts, part => ({
    ...map,
    draw: pen => onMap(faceLayer(pen, [part], '#FFFFFF')),
  })),
  'face-alerts': { ...alerts, draw: () => onAlerts(frontFace(natural)) },
  ...series('face-alerts', faceParts, part => ({
    ...alerts,
    draw: pen => onAlerts(faceLayer(pen, [part], '#B71830', true)),
  })),
  ...series('zone', zones, zonePicture(['#F4F9FE', '#DDE6F0'])),
  ...series('zone-run', zones, zonePicture(['#FFFFFF', '#FFFFFF'], device)),
} satisfies Record<string, Drawing>
