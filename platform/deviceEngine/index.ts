import type { DeviceEngine } from './contract'
import { deviceEngine as simulated } from './simulated'

export type { DeviceEngine } from './contract'

/** A phone's release build has none until the maker's engine is linked. */
export const deviceEngine: DeviceEngine | undefined = simulated
