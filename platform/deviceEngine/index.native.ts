import type { DeviceEngine } from './contract'

export type { DeviceEngine } from './contract'

type Simulation = typeof import('./index')

/**
 * The maker's engine goes here. Until then a phone has simulated devices in development only, and
 * nothing in a release: the build leaves this `require` out there.
 */
export const deviceEngine: DeviceEngine | undefined = __DEV__
  ? (require('./simulated') as Simulation).deviceEngine
  : undefined
