/*
 * Composes the promotions, banners, tool tiles and profile pictures as one record of drawings by
 * name. A scene maker fixes the size, and each entry adds a wall colour, a pair of coordinates and
 * a function that receives a pen and returns SVG strings in paint order. People, devices and
 * products come from other modules in their own coordinates, and `at` places and scales them here.
 */
import { bodyDevice, glisane, treatmentHead } from './devices.ts'
import { shadow } from './packs.ts'
import type { Drawing } from './pen.ts'
import { hairs, type Look, profile, skins } from './people.ts'
import { shelf } from './products.ts'
import { bodyTreatment, facialTreatment, selfie, selfies, sitter, skinAdvice } from './scenes.ts'
import { at, mirrored, plinth, scenes, twig } from './setting.ts'

/**
 * These looks are shared, so a change shows in several pictures: golden appears in a promotion, a
 * banner and a tool tile. `bodyTreatment` and `sitter` don't take a Look but get their own options
 * below, where `sitter` expects the name of a skin instead of a value from `skins`.
 */
const golden: Look = { skin: skins.golden, hair: hairs.black }
const deep: Look = { skin: skins.deep, hair: hairs.black, style: 'curls' }
const fair: Look = { skin: skins.fair, hair: hairs.copper }
const silver: Look = { skin: skins.fair, hair: hairs.silver, style: 'bob' }

/**
 * Positions below are written for these sizes, so a new size means moving the contents as well.
 * The ground in 'promotion-sun-left', for example, runs to x 600 and closes at y 308, the
 * promotion's full width and height.
 */
const promotion = scenes(600, 308)
const banner = scenes(600, 430)
const tool = scenes(490, 346)
const round = scenes(200, 200)

/**
 * Plinth, shadow and device must stay in that order, or the plinth would hide the shadow. Shadow
 * and device are placed separately and have to agree: in 'banner-glisane' the device's middle, 60,
 * lands at 58 + 60 * 1.07, about 122, and its base, 312, at 42 + 312 * 1.07, about 376, just where
 * the shadow is. Inside `mirrored` the x is negative, because the flip brings it back into view.
 */
export const home = {
  // "left" and "right" say where the promotion's texts have room.
  'promotion-serum-left': promotion('sand', [450, 120], pen => [
    at(570, 330, twig('#DB7B51', 0.14), 1.3, -16),
    plinth(pen, 480, 268, 120, 60, ['#F3D2AC', '#FBF4EA@30', '#E1A57A'], ['#FFFFFF', '#F4E3C0']),
    at(462, 270, shelf.serum(pen), 1.36),
    at(546, 278, shelf.moisturiser(pen), 0.86),
  ]),
  'promotion-glisane-left': promotion('lilac', [450, 120], pen => [
    at(396, 66, facialTreatment(pen, golden), 0.82),
  ]),
  'promotion-body-right': promotion('sky', [120, 110], pen => [
    at(30, 330, twig('#4A6987', 0.13), 1.3, 12),
    plinth(pen, 92, 270, 112, 60, ['#C7D6EA', '#FFFFFF@30', '#91ACC8'], ['#FFFFFF', '#D6E2F0']),
    at(56, 272, shadow(pen, 56)),
    at(4, 34, bodyDevice(pen, 'corvessa'), 0.75),
    at(144, 276, shelf.bodyLotion(pen), 1),
  ]),
  'promotion-sun-left': promotion('dawn', [470, 90], pen => [
    `<circle cx="480" cy="120" r="92" fill="${pen.slant('#FFF3E8', '#FECDA0')}"/>`,
    `<path d="M0 270C120 236 240 262 340 250C440 238 520 252 600 236V308H0Z" fill="${pen.down('#F4E3C0', '#F2C298')}"/>`,
    at(476, 274, shelf.sunCare(pen), 1.2, -4),
    at(552, 284, shelf.lipCare(pen), 1.2, 5),
  ]),

  // Banners keep the room for their texts on the right.
  'banner-glisane-new': banner('lilac', [300, 110], pen => [
    mirrored(at(-236, 84, facialTreatment(pen, fair), 0.9)),
  ]),
  'banner-glisane': banner('lilac', [150, 150], pen => [
    plinth(pen, 120, 374, 118, 80, ['#B0B2C9', '#F8F7FA@30', '#8F90B0'], ['#FFFFFF', '#D0D3E2']),
    at(122, 376, shadow(pen, 66)),
    at(58, 42, glisane(pen, 'firm'), 1.07),
    at(46, 380, shadow(pen, 40)),
    at(46, 356, treatmentHead(pen, 'gentle'), 0.54),
    at(198, 382, shadow(pen, 40)),
    at(198, 358, treatmentHead(pen, 'accent'), 0.54),
  ]),
  'banner-corvessa-new': banner('sky', [400, 110], pen => [
    mirrored(at(-280, -80, bodyTreatment(pen, { skin: skins.golden, line: 'corvessa' }), 0.92)),
  ]),
  'banner-corvessa': banner('sky', [150, 150], pen => [
    plinth(pen, 116, 378, 122, 80, ['#C7D6EA', '#FFFFFF@30', '#91ACC8'], ['#FFFFFF', '#D6E2F0']),
    at(76, 380, shadow(pen, 70)),
    at(10, 80, bodyDevice(pen, 'corvessa'), 0.94),
    at(176, 386, shelf.bodyLotion(pen), 1.08),
  ]),
  'banner-skin-consultation': banner('rose', [180, 150], pen => [
    at(230, 440, twig('#AB4F61', 0.12), 1.7, 8),
    at(14, 62, skinAdvice(pen, deep), 0.78, -5),
  ]),
  'banner-selfie-first': banner('sage', [180, 150], pen => [
    at(58, 42, selfie(pen, silver), 0.78, 5),
  ]),
  'banner-selfie-timeline': banner('rose', [180, 150], pen => [
    at(4, 118, selfies(pen, golden), 0.64),
  ]),

  'tool-selfie-timeline': tool('sage', [240, 130], pen => [at(14, 36, selfies(pen, fair), 1.35)]),
  'tool-skin-consultation': tool('rose', [240, 130], pen => [
    at(440, 400, twig('#AB4F61', 0.12), 1.6, 12),
    at(118, 22, skinAdvice(pen, golden), 1.15),
  ]),
  'tool-wellness': tool('sand', [245, 150], pen => [
    `<circle cx="245" cy="160" r="112" fill="${pen.down('#FFF3E8', '#FECDA0')}"/>`,
    `<path d="M0 300C120 280 360 284 490 298V346H0Z" fill="${pen.down('#F2C298', '#E6966B')}"/>`,
    at(125, 66, sitter(pen, { skin: 'brown', top: ['#FFFFFF', '#D0D3E2'] })),
  ]),

  // Within the progress rings of My Profile, and its low band under a white title.
  'profile-skin': round('rose', [70, 70], pen => [at(26, 54, profile(pen, fair), 0.46)]),
  'profile-wellness': round('sand', [100, 80], pen => [
    `<circle cx="100" cy="92" r="62" fill="${pen.down('#FFF3E8', '#FECDA0')}"/>`,
    at(28, 46, sitter(pen, { skin: 'golden', top: ['#D5E6D1', '#809D88'] }), 0.6),
  ]),
  'profile-selfie-timeline': scenes(780, 240)('night', [600, 90], pen => [
    at(420, 8, selfies(pen, deep), 1.05),
  ]),
  'arrow-right': {
    width: 16,
    height: 18,
    // The tip is at y 9, half the height, so the arrow sits level with text centred beside it.
    draw: () =>
      '<path d="M5 3L11 9L5 15" fill="none" stroke="#252525" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>',
  },
} satisfies Record<string, Drawing>
