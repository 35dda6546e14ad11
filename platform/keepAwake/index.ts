/*
 * Records when the screen is to stay lit and when that ends.
 */
import { record } from '../bench/hub'
import type { KeepAwake } from './contract'

export const keepAwake: KeepAwake = () => {
  record('keepAwake', 'on')
  return { remove: () => record('keepAwake', 'off') }
}
