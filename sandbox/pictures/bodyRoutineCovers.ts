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
  const device =
    bodyDevice(pen, line, 'back') + at(8, 20, holdingHand(pen, skins[skin] as Skin, true))
  return `${at(0, 0, sitter(pen, { skin, top }), 2)}
${at(300, 190, at(-70, -60, device), 0.62, -150)}`
}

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
