import { type FaceLook, type FacePart, facePart, faceParts, frontFace } from './face.ts'
import type { Drawing, Pen } from './pen.ts'
import { keysOf, series } from './series.ts'
import { at, glow, ground } from './setting.ts'

const both = (...halves: string[]) =>
  faceParts.filter(part => halves.includes(part.replace(/^\w+-/, '')))
const side = (name: 'right' | 'left', ...halves: string[]) =>
  both(...halves).filter(part => part.startsWith(name))

const upper = ['forehead', 'bridge']
const cheek = ['temple', 'nose', 'cheekbone', 'cheek']
const lower = ['laugh-line', 'upper-lip', 'chin', 'jawline']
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

const natural: FaceLook = { skin: '#FBEDE3', line: '#8A6F72', hair: '#B79C98', top: '#FFFFFF' }
/** Light on dark, so that each tint of the score shows. */
const blue: FaceLook = { skin: '#91ACC8', line: '#E5EDF6', hair: '#3A5268', top: '#FFFFFF' }

const choice = (pen: Pen) =>
  `<ellipse cy="140" rx="62" ry="92" fill="#FFF" opacity=".45"/><ellipse cy="140" rx="62" ry="92" fill="none" stroke="${pen.down('#69B3E7', '#7123D9')}" stroke-width="5" stroke-dasharray="2 13" stroke-linecap="round"/>`

function treated(pen: Pen, zone: FaceZone) {
  if (zone === 'custom') return choice(pen)
  const parts = faceZones[zone].map(part => facePart(part, '#69B3E7', true)).join('')
  return `<g opacity=".85">${parts}</g>`
}

const zonePicture = (zone: FaceZone): Drawing => ({
  width: 400,
  height: 350,
  draw: pen => `
${ground(400, 350, pen.down('#F4F9FE', '#E5EDF6'))}
${at(200, 56, frontFace(pen, natural, treated(pen, zone)), 0.74)}`,
})

const runPicture = (zone: FaceZone): Drawing => ({
  width: 400,
  height: 350,
  draw: pen => `
${ground(400, 350, '#FFFFFF')}
${at(200, 40, frontFace(pen, natural, treated(pen, zone)), 0.74)}`,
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
${ground(390, 440, pen.across('#5B81A5', '#4A6987@55', '#293A4A'))}
${glow(pen, 112, 180, 200, '#FFFFFF', 0.25)}
${onMap(frontFace(pen, blue))}`,
  },
  ...series('face-map', faceParts, part => ({
    ...map,
    draw: () => onMap(facePart(part, '#FFFFFF')),
  })),
  'face-alerts': { ...alerts, draw: pen => onAlerts(frontFace(pen, natural)) },
  ...series('face-alerts', faceParts, part => ({
    ...alerts,
    draw: () => onAlerts(facePart(part, '#B71830', true)),
  })),
  ...series('zone', keysOf(faceZones), zonePicture),
  ...series('zone-run', keysOf(faceZones), runPicture),
} satisfies Record<string, Drawing>
