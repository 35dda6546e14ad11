import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'

/** A device that its owner has paired. Its live side is found by the serial number. */
export type Device = {
  serialNumber: string
  deviceType: DeviceType
  name: string
  /** The treatments kept on the phone have not all reached the device. */
  syncRequired: boolean
  /** Of a body device: its routines run without sound. */
  muteAudio: boolean
  /** Seconds since 1970 */
  lastConnected?: number
}
