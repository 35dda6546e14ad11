import type { Service } from '../router.ts'
import { connectedDevicesGoal } from './connectedDevicesGoal.ts'
import { connectedDevicesLibraries } from './connectedDevicesLibraries.ts'

/** Keeps what people do with their beauty devices. */
export const connectedDevicesService: Service = async sandbox => ({
  ...(await connectedDevicesLibraries(sandbox)),
  ...(await connectedDevicesGoal(sandbox)),
})
