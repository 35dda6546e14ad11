/*
 * Composes covers for face treatments by placing heads, devices, plants and plinths into one
 * shared frame, and names the results in an exported record. Every entry hands `cover` a callback
 * that takes the pen and returns pieces of SVG. Later pieces paint over earlier ones, so a
 * backdrop or plinth has to come before whatever stands in front of it. Mirrored entries place
 * their figure at a negative x, such as -410, because the flip brings it back to the positive
 * side. `satisfies` checks that each value is a drawing and still keeps the exact keys for
 * importers.
 */
import { glisane } from './devices.ts'
import { shadow } from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { hairs, holdingHand, type Look, profile, skins } from './people.ts'
import { shelf } from './products.ts'
import { facialTreatment, touch } from './scenes.ts'
import { at, glow, mirrored, plinth, scenes, twig } from './setting.ts'

const cover = scenes(600, 500)

const golden: Look = { skin: skins.golden, hair: hairs.black }
const brown: Look = { skin: skins.brown, hair: hairs.brown }
const deep: Look = { skin: skins.deep, hair: hairs.black, style: 'curls' }
const fair: Look = { skin: skins.fair, hair: hairs.copper }
/**
 * Has the same skin as `fair`; only the hair and the `bob` tell the two apart.
 */
const silver: Look = { skin: skins.fair, hair: hairs.silver, style: 'bob' }

/** As `facialTreatment`, with the device elsewhere. */
const treatmentAt = (pen: Pen, look: Look, x: number, y: number, turn: number) => `
${profile(pen, look)}
${glow(pen, x, y, 56, '#FFFFFF', 0.7)}
${at(x, y, at(-60, -50, glisane(pen, 'back') + holdingHand(pen, look.skin)), 0.76, turn)}`

const sun = (pen: Pen, x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="92" fill="${pen.slant('#FFFFFF', '#FDBB7E')}"/>`
/**
 * Both arcs run the long way round the left between the same two tips, and the gap between them is
 * the crescent. The tips lie about 121 apart, so SVG widens the second radius to half of that,
 * about 60.
 */
const moon = (pen: Pen, x: number, y: number) =>
  at(
    x,
    y,
    `<path d="M0 -60A66 66 0 1 0 50 50A54 54 0 1 1 0 -60Z" fill="${pen.slant('#FFFFFF', '#F4E3C0')}"/>`,
  )

/** For treatments of the face. Their names stand over the lower left. */
export const treatmentCovers = {
  'treatment-radiance': cover('lilac', [320, 180], pen => [
    at(470, 480, twig('#7123D9', 0.08), 1.7, 12),
    at(170, 96, facialTreatment(pen, golden), 1.12),
  ]),
  'treatment-morning': cover('dawn', [170, 150], pen => [
    sun(pen, 150, 150),
    at(190, 96, facialTreatment(pen, fair), 1.12),
  ]),
  'treatment-evening': cover('night', [420, 140], pen => [
    moon(pen, 470, 130),
    mirrored(at(-410, 96, facialTreatment(pen, deep), 1.12)),
  ]),
  'treatment-calm': cover('sage', [300, 160], pen => [
    at(90, 500, twig('#557363', 0.2), 1.7, -8),
    at(190, 96, touch(pen, silver), 1.12),
  ]),
  'treatment-eyes': cover('rose', [300, 200], pen => [
    at(190, 150, treatmentAt(pen, brown, 128, 142, -58), 1.3),
  ]),
  'treatment-forehead': cover('sky', [300, 160], pen => [
    mirrored(at(-420, 150, treatmentAt(pen, golden, 104, 52, -74), 1.12)),
  ]),
  'treatment-contour': cover('sand', [300, 200], pen => [
    at(170, 30, treatmentAt(pen, deep, 112, 284, -24), 1.2),
  ]),
  'treatment-neck': cover('mauve', [300, 200], pen => [
    at(190, -50, treatmentAt(pen, fair, 168, 352, -30), 1.14),
  ]),
  'treatment-cleanse': cover('sky', [280, 160], pen => [
    at(500, 500, twig('#4A6987', 0.14), 1.7, 10),
    plinth(pen, 300, 420, 210, 120, ['#C7D6EA', '#FFFFFF@30', '#91ACC8'], ['#FFFFFF', '#D6E2F0']),
    at(360, 424, shadow(pen, 60)),
    at(300, 82, glisane(pen, 'normal'), 1.08),
    at(220, 424, shelf.deviceGel(pen), 1.7),
  ]),
  'treatment-firm': cover('lilac', [300, 160], pen => [
    at(104, 500, twig('#7D5BD0', 0.14), 1.7, -12),
    plinth(pen, 300, 420, 190, 120, ['#B0B2C9', '#F8F7FA@30', '#8F90B0'], ['#FFFFFF', '#D0D3E2']),
    at(300, 424, shadow(pen, 70)),
    at(232, 60, glisane(pen, 'firm'), 1.15),
  ]),
} satisfies Record<string, Drawing>
