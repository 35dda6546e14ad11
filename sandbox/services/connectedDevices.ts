/*
 * Builds one service out of several by starting them together on the same sandbox and merging
 * their handlers into a single object once all are ready.
 */
import type { Service } from '../router.ts'
import { connectedDevicesControl } from './connectedDevicesControl.ts'
import { connectedDevicesDevices } from './connectedDevicesDevices.ts'
import { connectedDevicesGoal } from './connectedDevicesGoal.ts'
import { connectedDevicesLibraries } from './connectedDevicesLibraries.ts'
import { connectedDevicesRuns } from './connectedDevicesRuns.ts'
import { connectedDevicesUse } from './connectedDevicesUse.ts'

/**
 * Handlers are merged in this order, so of two parts with the same route the later one would win.
 */
const parts = [
  connectedDevicesLibraries,
  connectedDevicesGoal,
  connectedDevicesUse,
  connectedDevicesRuns,
  connectedDevicesDevices,
  connectedDevicesControl,
]

/** Keeps what people do with their beauty devices. */
export const connectedDevicesService: Service = async sandbox =>
  Object.assign({}, ...(await Promise.all(parts.map(part => part(sandbox)))))
