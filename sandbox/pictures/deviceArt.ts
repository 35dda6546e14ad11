/*
 * Supplies device pictures, drawn logos, measurement signs and small icons, keyed by name. Devices
 * are drawn through one table, so the large, glowing and list versions show the same shapes. Logos
 * are built in steps: letters become a word with a width, words are centred on lines, and a seal
 * gives the result a square with room for a disc.
 */
import { type BodyLine, bodyDevice, glisane, treatmentHead } from './devices.ts'
import { regionIcon } from './figure.ts'
import { shadow } from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { series } from './series.ts'
import { at, glow, ground, scenes } from './setting.ts'

/**
 * The satisfies clause makes the compiler ask for a drawing for each body line as well as Glisane,
 * so a new line can't be forgotten here.
 */
const drawDevice = {
  glisane: (pen: Pen) => glisane(pen, 'normal'),
  corvessa: (pen: Pen) => bodyDevice(pen, 'corvessa'),
  tandrel: (pen: Pen) => bodyDevice(pen, 'tandrel'),
  ferrow: (pen: Pen) => bodyDevice(pen, 'ferrow'),
} satisfies Record<BodyLine | 'glisane', (pen: Pen) => string>
type Device = keyof typeof drawDevice
const devices = Object.keys(drawDevice) as Device[]

/** Alone on no ground, upright. */
const standing = (device: Device, active = false): Drawing => ({
  width: 160,
  height: 340,
  draw: pen => {
    // The shift centres each device in the width of 160: Glisane's middle is 60 and 60 + 20 = 80,
    // a body device's is 70 and 70 + 10 = 80.
    const [x, light] = device === 'glisane' ? [20, '#69B3E7'] : [10, '#7696B6']
    // The glow sits in its own group so that only it fades in and out, every two seconds; it comes
    // before the device and so shines from behind.
    const pulse = `<g>${glow(pen, 80, 66, 78, light, 0.9)}<animate attributeName="opacity" values="0.2;1;0.2" dur="2s" repeatCount="indefinite"/></g>`
    return `${active ? pulse : ''}${at(x, 14, drawDevice[device](pen))}`
  },
})

/** For a row of a list. */
const small = (device: Device): Drawing => ({
  width: 120,
  height: 140,
  draw: pen =>
    at(60, 70, at(device === 'glisane' ? -60 : -70, -156, drawDevice[device](pen)), 0.42, 24),
})

const icon = (shapes: string, size = 48): Drawing => ({
  width: size,
  height: size,
  draw: () =>
    `<g fill="none" stroke="#252525" stroke-width="3" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`,
})

/**
 * Each entry is a path on a baseline of 30 and the width to move on, which includes the gap to the
 * next letter. A logo may use only these characters, as another one has no entry to unpack and
 * would throw.
 */
const letters = {
  k: ['M0 0V30M14 11L0 22M6 18L15 30', 20],
  e: ['M1 20H18A9 10 0 1 0 15 27', 23],
  x: ['M0 11L14 30M14 11L0 30', 20],
  i: ['M1 11V30M1 3V3.2', 7],
  s: ['M14 13C11 9 1 9 1 15S15 19 15 25S4 32 0 27', 20],
  c: ['M16 13A10 10 0 1 0 16 27', 21],
  o: ['M0 20A10 10 0 1 1 20 20A10 10 0 1 1 0 20Z', 26],
  r: ['M1 11V30M1 19C3 12 8 10 12 11', 16],
  ' ': ['', 8],
} satisfies Record<string, [string, number]>

/** One word in thin round letters, 34 high. */
function word(text: string) {
  let x = 0
  const drawn = [...text].map(letter => {
    const [path, width] = letters[letter as keyof typeof letters]
    x += width
    return at(x - width, 0, `<path d="${path}"/>`)
  })
  // Takes off the gap after the last letter: 'kexi' adds up to 70 and is 66 wide.
  return { width: x - 4, shapes: drawn.join('') }
}
const logo = (...lines: string[]): Drawing => {
  const words = lines.map(word)
  const width = Math.max(...words.map(it => it.width)) + 8
  const height = 38 * lines.length + 4
  // Narrower words are centred: above 'score', 102 wide, 'kexi' starts at (110 - 66) / 2 = 22.
  // Lines are 36 apart.
  const shapes = words.map((it, line) => at((width - it.width) / 2, 4 + 36 * line, it.shapes))
  return {
    width,
    height,
    draw: () =>
      `<g fill="none" stroke="#252525" stroke-width="4" stroke-linecap="round" stroke-linejoin="round">${shapes.join('')}</g>`,
  }
}
/** With room around it, to stand in a disc. */
const seal = (...lines: string[]): Drawing => {
  const { width, height, draw } = logo(...lines)
  // The diagonal is the smallest disc that holds the corners, and 5% is added: 74 by 42 for 'kexi'
  // gives a side of 89.
  const side = Math.round(Math.hypot(width, height) * 1.05)
  return {
    width: side,
    height: side,
    draw: pen => at((side - width) / 2, (side - height) / 2, draw(pen)),
  }
}

/** The name of a line of devices, as a logo */
const lineLogo = (name: string): Drawing => ({
  width: 240,
  height: 54,
  draw: () =>
    `<text x="120" y="38" font-family="Lora,Georgia,serif" font-size="34" letter-spacing="4" text-anchor="middle" fill="#252525">${name}</text>`,
})

/** White, for a coloured disc */
const runSign = (shapes: string): Drawing => ({
  width: 48,
  height: 48,
  draw: () =>
    `<g fill="none" stroke="#FFF" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`,
})

/**
 * The play sign is one path whose triangle is cut out by the evenodd rule, and it overrides the
 * group's outline style with a fill.
 */
export const deviceArt = {
  ...series('device', devices, device => standing(device)),
  'device-glisane-active': standing('glisane', true),
  'device-corvessa-active': standing('corvessa', true),
  ...series('small-device', devices, small),
  'heads-cleansing': scenes(300, 300)('lilac', [120, 110], pen => [
    at(150, 256, shadow(pen, 130)),
    at(96, 120, treatmentHead(pen, 'gentle'), 1.35),
    at(206, 120, treatmentHead(pen, 'firm'), 1.35),
    at(150, 188, treatmentHead(pen, 'normal'), 1.5),
  ]),
  /** Light behind the logo, dark behind white letters */
  'score-background': {
    width: 390,
    height: 700,
    draw: pen =>
      `${ground(390, 700, pen.down('#F1F7FB', '#C5DCEC@20'))}<path d="M0 112Q120 78 240 100T390 92V700H0Z" fill="${pen.down('#5B7F9F', '#3B5774@45', '#2A3F58')}"/>`,
  },
  kexi: seal('kexi'),
  'kexi-score': seal('kexi', 'score'),
  'kexi-score-word': logo('score'),
  'kexi-score-wide': logo('kexi score'),
  'glisane-word': lineLogo('Glisane'),
  'corvessa-word': lineLogo('Corvessa'),
  'run-pressure': runSign('<path d="M24 6V24M16 17L24 25L32 17M8 36Q24 42 40 36"/>'),
  'run-pressure-hard': runSign('<path d="M24 4V28M15 20L24 29L33 20M8 32Q24 50 40 32"/>'),
  'run-movement': runSign('<path d="M6 18H34M27 11L34 18L27 25M42 32H14M21 25L14 32L21 39"/>'),
  'run-movement-fast': runSign('<path d="M4 14H26M4 24H30M4 34H26M30 10L44 24L30 38"/>'),
  'icon-legs': regionIcon('legs'),
  'icon-torso': regionIcon('torso'),
  'icon-arms': regionIcon('arms'),
  'icon-duration': icon('<circle cx="24" cy="26" r="16"/><path d="M24 16V26L31 30M19 4H29"/>'),
  'icon-coverage': icon(
    '<path d="M24 5C35 5 39 14 38 25C37 35 31 43 24 43S11 35 10 25C9 14 13 5 24 5Z"/><path d="M11 18H37M11 30H37M24 5V43"/>',
  ),
  'icon-alerts': icon('<path d="M24 7L43 40H5ZM24 19V28M24 34V34.2"/>'),
  'icon-play': icon(
    '<path d="M24 0A24 24 0 1 0 24 48A24 24 0 1 0 24 0ZM19 14L35 24L19 34Z" fill="#252525" fill-rule="evenodd" stroke="none"/>',
  ),
  'icon-cloud': icon(
    '<path d="M14 38A9.5 9.5 0 0 1 12 19A13 13 0 0 1 37 17A10.6 10.6 0 0 1 35 38M24 42V25M17 31L24 24L31 31"/>',
  ),
  'icon-charging': icon('<path d="M27 4L11 27H23L21 44L37 20H25Z"/>'),
  'icon-asleep': icon('<path d="M22 8A17 17 0 1 0 40 30A15 15 0 0 1 22 8ZM32 6H41L32 17H41"/>'),
} satisfies Record<string, Drawing>
