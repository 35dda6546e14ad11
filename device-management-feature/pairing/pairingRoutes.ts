import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'

/** Which devices to look for */
export type DeviceLine = { deviceType: DeviceType; deviceSubType: DeviceSubType }

/** The way from a device in its box to one of the person's own, with what each screen is opened with. */
export type PairingRoutes = {
  PAIRING_LANDING: undefined
  DISCOVERY_INSTRUCTIONS: DeviceLine
  /** `autoSelect` opens a device by itself that is alone in reach. */
  DEVICE_SELECT: DeviceLine & { autoSelect: boolean }
  DEVICE_PAIRING: { scannedDevice: ScannedDevice }
  /** For a device that waits for new firmware */
  DEVICE_PREPARE: { scannedDevice: ScannedDevice }
  DEVICE_EXPLORE: { device?: Device } | undefined
}
