import type { Device } from '@qv/device-records/devices/Device'

/** New firmware for a device that is paired */
export type FirmwareRoutes = {
  /** The device cannot be used before. */
  DEVICE_UPDATE_REQUIRED: { device: Device }
  DEVICE_UPDATE: { device: Device }
}
