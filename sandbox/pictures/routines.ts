/*
 * Composes the covers of routines and the pictures of their steps from people, devices and
 * products drawn elsewhere. A cover is 600 by 400 and a step 260 by 300; each names a wall and
 * returns its shapes as a list from back to front. Everything in a scene is drawn with the one pen
 * it receives, so the fills of figures, products and drops share a single set of definitions.
 * Figures are larger than the frame, and what reaches beyond it is cut off.
 */
import { glisane } from './devices.ts'
import { shadow } from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { hairs, type Look, profile, skins } from './people.ts'
import { shelf } from './products.ts'
import { bodyTreatment, facialTreatment, touch } from './scenes.ts'
import { at, mirrored, plinth, scenes, twig } from './setting.ts'

/**
 * The people of these pictures. Those without a style wear the bun, which is the default of
 * `profile`.
 */
const golden: Look = { skin: skins.golden, hair: hairs.black }
const brown: Look = { skin: skins.brown, hair: hairs.black }
const deep: Look = { skin: skins.deep, hair: hairs.black, style: 'curls' }
const fair: Look = { skin: skins.fair, hair: hairs.copper }
const silver: Look = { skin: skins.fair, hair: hairs.silver, style: 'bob' }

/** Across the page, with a title in white over the lower left. */
const cover = scenes(600, 400)
const step = scenes(260, 300)

/**
 * The place is near the middle of the drop, not its tip: at size 1 it reaches from 18 above to 20
 * below.
 */
const drop = (pen: Pen, x: number, y: number, size: number) =>
  at(
    x,
    y,
    `<path d="M0 -18C8 -7 13 0 13 7A13 13 0 0 1 -13 7C-13 0 -8 -7 0 -18Z" fill="${pen.slant('#D9F4FB', '#60C6E3')}"/><path d="M-6 7a6 6 0 0 0 5 6" fill="none" stroke="#FFF" stroke-width="2.5" stroke-linecap="round"/>`,
    size,
  )

/**
 * Each bubble has a bluish circle shifted to the lower right. For a radius of 13 it is moved by
 * 2.6 both ways and has a radius of 9.1, which just keeps it within the white one.
 */
const foam = (places: [x: number, y: number, radius: number][]) =>
  places
    .map(
      ([x, y, r]) =>
        `<circle cx="${x}" cy="${y}" r="${r}" fill="#FFF" opacity=".9"/><circle cx="${x + r * 0.2}" cy="${y + r * 0.2}" r="${r * 0.7}" fill="#D9F4FB" opacity=".6"/>`,
    )
    .join('')

/**
 * Four of the steps put their figure at 20, 84 with a size of 0.66. As `touch` and
 * `facialTreatment` measure as `profile`, the face stays in the same spot from one step to the
 * next: the chin at y 305 comes to about 285, just above the lower edge of 300. Drops and foam
 * have coordinates of the scene, not of the face, so they must be moved along if the figure is.
 */
export const routines = {
  'routine-morning': cover('dawn', [420, 120], pen => [
    `<circle cx="250" cy="130" r="96" fill="${pen.slant('#FFFFFF', '#FDBB7E')}"/>`,
    at(270, 90, touch(pen, fair), 0.95),
  ]),
  'routine-evening': cover('night', [430, 110], pen => [
    `<path d="M470 60A66 66 0 1 0 520 170A54 54 0 1 1 470 60Z" fill="${pen.slant('#FFFFFF', '#F4E3C0')}"/>`,
    plinth(pen, 300, 320, 170, 90, ['#6A6B94', '#B0B2C9@30', '#454677'], ['#D0D3E2', '#8F90B0']),
    at(212, 322, shelf.nightSerum(pen), 1.4),
    at(306, 332, shelf.nightCream(pen), 1.05),
    at(396, 326, shelf.tea(pen), 1.05),
  ]),
  'routine-device': cover('lilac', [380, 110], pen => [
    at(250, 80, facialTreatment(pen, golden), 0.98),
  ]),
  'routine-body': cover('sky', [140, 110], pen => [
    at(190, -90, bodyTreatment(pen, { skin: skins.deep, line: 'corvessa' })),
  ]),
  'step-cleanse': step('sky', [80, 80], pen => [
    at(20, 84, touch(pen, brown), 0.66),
    foam([
      [88, 198, 13],
      [104, 214, 10],
      [78, 216, 8],
      [112, 194, 8],
      [96, 232, 6],
      [46, 100, 7],
      [30, 132, 5],
    ]),
  ]),
  'step-serum': step('sand', [80, 80], pen => [
    at(20, 84, profile(pen, golden), 0.66),
    drop(pen, 94, 204, 0.9),
    drop(pen, 118, 226, 0.6),
    drop(pen, 76, 232, 0.5),
  ]),
  'step-device': step('lilac', [80, 80], pen => [at(20, 84, facialTreatment(pen, fair), 0.66)]),
  'step-moisturise': step('rose', [80, 80], pen => [at(20, 84, touch(pen, deep), 0.66)]),
  'step-protect': step('dawn', [60, 60], pen => [
    `<circle cx="56" cy="58" r="30" fill="${pen.slant('#FEECD2', '#FD983B')}"/>`,
    at(24, 96, profile(pen, silver), 0.64),
    `<path d="M26 96C2 150 4 240 50 292" fill="none" stroke="#FFF" stroke-width="7" stroke-linecap="round" opacity=".9"/>`,
  ]),
  'step-gel': step('sky', [80, 80], pen => [
    at(240, 330, twig('#4A6987', 0.12), 1, -10),
    at(96, 274, shelf.deviceGel(pen), 1.3),
    at(186, 280, shadow(pen, 44)),
    at(146, 52, glisane(pen, 'normal'), 0.73),
  ]),
  'step-body': step('sage', [180, 80], pen => [
    mirrored(at(-250, -40, bodyTreatment(pen, { skin: skins.fair, line: 'ferrow' }), 0.7)),
  ]),
} satisfies Record<string, Drawing>
