import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'

/** A device that its owner has paired. */
export type Device = { serialNumber: string; deviceType: DeviceType; name: string }
