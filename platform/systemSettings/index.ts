import { record } from '../bench/hub'
import type { SystemSettings } from './contract'

export type { SystemSettings } from './contract'

/** A browser has no such pages; what they would change is changed through `bench`. */
export const systemSettings: SystemSettings = {
  openApp: async () => record('systemSettings', 'openApp'),
  openBluetooth: async () => record('systemSettings', 'openBluetooth'),
}
