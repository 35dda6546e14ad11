import { bodyDevice, glisane } from './devices.ts'
import { at, glow, scenes, twig } from './setting.ts'

const wide = scenes(780, 240)

/** Behind the ways to all treatments and routines; their titles stand on the left. */
export const devicePage = {
  'library-facial': wide('lilac', [560, 120], pen => [
    at(640, 250, twig('#7123D9', 0.1), 1.3, 16),
    glow(pen, 560, 120, 130, '#FFFFFF', 0.8),
    at(470, 250, at(0, 0, glisane(pen, 'normal'), 0.9), 1, -28),
    at(560, 270, at(0, 0, glisane(pen, 'back'), 0.8), 1, -12),
  ]),
  'library-body': wide('sky', [560, 120], pen => [
    at(640, 250, twig('#4D6995', 0.1), 1.3, 16),
    glow(pen, 560, 120, 130, '#FFFFFF', 0.8),
    at(500, 30, at(0, 0, bodyDevice(pen, 'corvessa'), 0.9), 1, 12),
  ]),
}
