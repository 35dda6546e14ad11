import { phone } from '../phone'
import type { PinchSpeed } from './contract'

/** A browser counts by the millisecond. */
export const pinchSpeed: PinchSpeed = velocity =>
  phone.platform === 'ios' ? 1000 * velocity : velocity
