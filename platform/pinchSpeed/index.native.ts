import type { PinchSpeed } from './contract'

export const pinchSpeed: PinchSpeed = velocity => {
  'worklet'
  return velocity
}
