import type { Device } from '@qv/device-records/devices/Device'

/** Help with a paired device that does not connect */
export type TroubleshootingRoutes = {
  DEVICE_TROUBLESHOOTING: { device: Device }
  DEVICE_RECOVER: { device: Device }
}
