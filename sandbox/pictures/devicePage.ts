import { bodyDevice, glisane } from './devices.ts'
import { at, scenes, twig } from './setting.ts'

const wide = scenes(780, 240)

/** Behind the ways to all treatments and routines; their titles stand on the left. */
export const devicePage = {
  'library-facial': wide('lilac', [540, 120], pen => [
    at(700, 250, twig('#7123D9', 0.1), 1.2, 16),
    at(470, 150, at(-60, -156, glisane(pen, 'normal')), 0.72, -24),
    at(580, 160, at(-60, -156, glisane(pen, 'back')), 0.72, 14),
  ]),
  'library-body': wide('sky', [540, 120], pen => [
    at(700, 250, twig('#4D6995', 0.1), 1.2, 16),
    at(470, 150, at(-70, -156, bodyDevice(pen, 'corvessa')), 0.72, -24),
    at(580, 160, at(-70, -156, bodyDevice(pen, 'corvessa', 'back')), 0.72, 14),
  ]),
}
