import { phone } from '../phone'
import type { PinchSpeed } from './contract'

/** Of its unit: the gestures' library counts by the second on both. */
const share = phone.platform === 'android' ? 1 / 1000 : 1

export const pinchSpeed: PinchSpeed = velocity => {
  'worklet'
  return share * velocity
}
