/*
 * Composes two upright award pictures, each a tilted device with a badge over its lower part. The
 * badge comes second in the list because later shapes cover earlier ones.
 */
import { badges } from './badges.ts'
import { bodyDevice, glisane } from './devices.ts'
import { at, scenes } from './setting.ts'

const upright = scenes(240, 360)

/** A device and what can be earned with it */
export const awards = {
  'challenge-glisane': upright('lilac', [120, 150], pen => [
    at(96, 165, at(-60, -156, glisane(pen, 'normal')), 0.92, -10),
    at(112, 205, badges['badge-top-score'].draw(pen), 0.92),
  ]),
  'challenge-corvessa': upright('sky', [120, 150], pen => [
    at(96, 165, at(-70, -156, bodyDevice(pen, 'corvessa')), 0.92, -10),
    at(112, 205, badges['badge-weekly-goal'].draw(pen), 0.92),
  ]),
}
