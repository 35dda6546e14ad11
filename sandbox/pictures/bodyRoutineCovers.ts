/*
 * Paints wide covers for body routines from shared figures, devices and props. Each cover lists
 * its shapes from back to front on a coloured ground. Two local helpers add close views of a
 * shoulder and a forearm, each with a hand holding the device. Covers that look the other way wrap
 * their scene in mirrored, which is why the x positions inside are negative: after the flip, -470
 * comes out at 470.
 */
import { type BodyLine, bodyDevice } from './devices.ts'
import { shadow } from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { holdingHand, type Skin, skins } from './people.ts'
import { shelf } from './products.ts'
import { bodyTreatment, sitter } from './scenes.ts'
import { at, mirrored, plinth, scenes, twig } from './setting.ts'

const cover = scenes(600, 400)

/** Somebody's back with the device on a shoulder, about 400 wide. */
function shoulderTreatment(
  pen: Pen,
  skin: keyof typeof skins,
  line: BodyLine,
  top: [string, string],
) {
  // The hand comes after the device so that its fingers lie over it. As one string, the two are
  // then shifted, shrunk and turned together and the grip holds.
  const device =
    bodyDevice(pen, line, 'back') + at(8, 20, holdingHand(pen, skins[skin] as Skin, true))
  // The inner shift brings the device's point 70,60 to the origin, so it turns about that point,
  // which lands at 300,190. Turned by -150, its upper end points down and to the left.
  return `${at(0, 0, sitter(pen, { skin, top }), 2)}
${at(300, 190, at(-70, -60, device), 0.62, -150)}`
}

/** A forearm that lies across the picture, with the device on it. */
function armTreatment(pen: Pen, skin: Skin) {
  const device = bodyDevice(pen, 'corvessa', 'back') + at(8, 20, holdingHand(pen, skin, true))
  // The arm lies lowest, the sleeve covers its left end and the device comes last. Arm and sleeve
  // start at x -20, outside the picture, so no cut edge shows.
  return `
<path d="M-20 300C80 262 190 236 300 214C370 200 410 190 452 176C486 164 530 150 560 156C580 160 578 174 560 178L520 188C540 196 540 212 520 216C490 226 470 240 430 256C330 296 210 330 120 372C80 390 20 420 -20 440Z" fill="${pen.down(skin.light, skin.base, skin.shade)}"/>
<path d="M-20 290C30 272 60 262 96 252C112 290 128 340 134 366C80 390 20 420 -20 440Z" fill="${pen.across('#D6E2F0', '#FFFFFF@40', '#E6D9E8')}"/>
${at(300, 250, at(-70, -60, device), 0.8, -150)}`
}

/**
 * A crescent between two arcs that share their ends, 100,50 and 150,150; both bulge to the left.
 */
const moon = (pen: Pen) =>
  `<path d="M100 50A60 60 0 1 0 150 150A50 50 0 1 1 100 50Z" fill="${pen.slant('#FFFFFF', '#F4E3C0')}"/>`

/**
 * The handle is drawn first, and its ends at 150 are hidden by the case, which starts at 140. The
 * two feet start at 336, above the case's lower edge of 340, so no gap shows.
 */
const suitcase = (pen: Pen) => `
<path d="M320 150V96Q320 84 332 84H388Q400 84 400 96V150" fill="none" stroke="#6C3822" stroke-width="9"/>
<rect x="240" y="140" width="240" height="200" rx="24" fill="${pen.slant('#E1A57A', '#A05A38')}"/>
<path d="M290 140V340M430 140V340" stroke="#6C3822" stroke-width="10" opacity=".45"/>
<rect x="252" y="336" width="34" height="12" rx="6" fill="#6C3822"/><rect x="434" y="336" width="34" height="12" rx="6" fill="#6C3822"/>`

/** For routines of the body. Their names stand over the lower left. */
export const bodyRoutineCovers = {
  'routine-light-legs': cover('sky', [220, 120], pen => [
    at(130, -90, bodyTreatment(pen, { skin: skins.fair, line: 'corvessa' })),
  ]),
  'routine-after-run': cover('dawn', [420, 120], pen => [
    mirrored(at(-470, -90, bodyTreatment(pen, { skin: skins.deep, line: 'corvessa' }))),
  ]),
  'routine-firm-thighs': cover('rose', [220, 120], pen => [
    at(130, -190, bodyTreatment(pen, { skin: skins.golden, line: 'corvessa' }), 1.3),
  ]),
  'routine-shoulders': cover('sage', [220, 120], pen => [
    at(80, 30, shoulderTreatment(pen, 'golden', 'corvessa', ['#D5E6D1', '#8EA994'])),
  ]),
  'routine-neck': cover('lilac', [380, 120], pen => [
    mirrored(at(-520, 30, shoulderTreatment(pen, 'deep', 'corvessa', ['#F8F7FA', '#B0B2C9']))),
  ]),
  'routine-soft-arms': cover('mauve', [300, 120], pen => [at(0, 0, armTreatment(pen, skins.fair))]),
  'routine-evening-legs': cover('night', [160, 120], pen => [
    moon(pen),
    at(150, -90, bodyTreatment(pen, { skin: skins.brown, line: 'corvessa' })),
  ]),
  'routine-travel': cover('sand', [300, 120], pen => [
    at(100, 400, twig('#A05A38', 0.16), 1.4, -10),
    at(330, 344, shadow(pen, 130)),
    suitcase(pen),
    at(150, 342, shadow(pen, 60)),
    at(96, 48, bodyDevice(pen, 'corvessa'), 0.92),
  ]),
  'routine-rest': cover('night', [300, 150], pen => [
    `<circle cx="300" cy="170" r="120" fill="${pen.slant('#FFFFFF/0.9', '#F4E3C0/0.7')}"/>`,
    at(170, 90, sitter(pen, { skin: 'fair', top: ['#FFFFFF', '#D0D3E2'] }), 1.08),
  ]),
  'routine-wake-up': cover('dawn', [300, 150], pen => [
    `<circle cx="300" cy="170" r="130" fill="${pen.slant('#FFFFFF', '#FDBB7E')}"/>`,
    at(170, 90, sitter(pen, { skin: 'deep', top: ['#FFFFFF', '#F4E3C0'] }), 1.08),
  ]),
  'routine-weekend': cover('sage', [220, 120], pen => [
    at(490, 400, twig('#557363', 0.2), 1.4, 10),
    plinth(pen, 300, 330, 200, 100, ['#B9CEB9', '#F4F8F2@30', '#8EA994'], ['#FFFFFF', '#D5E6D1']),
    at(250, 332, shadow(pen, 60)),
    at(176, 40, bodyDevice(pen, 'corvessa'), 0.92),
    at(350, 336, shelf.bodyLotion(pen), 1.25),
    at(440, 338, shelf.tea(pen), 1),
  ]),
} satisfies Record<string, Drawing>
