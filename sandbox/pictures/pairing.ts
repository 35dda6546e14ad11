/*
 * Draws both devices together in two pictures: a full scene where each stands on its plinth and
 * shadow, painted in that order, and a small plain drawing built without a scene maker.
 */
import { bodyDevice, glisane } from './devices.ts'
import { shadow } from './packs.ts'
import type { Pen } from './pen.ts'
import { at, plinth, scenes, twig } from './setting.ts'

/** Both lines of devices, at the head of the page where pairing begins */
export const pairing = {
  'pairing-landing': scenes(780, 480)('lilac', [390, 180], pen => [
    at(740, 500, twig('#5B5C8A', 0.12), 1.7, -14),
    plinth(pen, 250, 426, 120, 70, ['#B0B2C9', '#F8F7FA@30', '#8F90B0'], ['#FFFFFF', '#D0D3E2']),
    at(250, 428, shadow(pen, 66)),
    at(186, 94, glisane(pen, 'normal'), 1.07),
    plinth(pen, 530, 442, 128, 70, ['#C7D6EA', '#FFFFFF@30', '#91ACC8'], ['#FFFFFF', '#D6E2F0']),
    at(530, 444, shadow(pen, 70)),
    at(464, 144, bodyDevice(pen, 'corvessa'), 0.94),
  ]),
  // Switched off, on a white panel
  'pairing-devices': {
    width: 300,
    height: 160,
    // Both devices share y 8 and scale 0.46, so a base at 312 comes to about 152, inside the
    // height of 160.
    draw: (pen: Pen) =>
      [
        '<circle cx="150" cy="80" r="78" fill="#F1F5F9"/>',
        at(82, 8, glisane(pen, 'normal'), 0.46),
        at(160, 8, bodyDevice(pen, 'corvessa'), 0.46),
      ].join(''),
  },
}
