import type { Device } from '@qv/device-records/devices/Device'

/** Whether the opener of a root stack has left the device that it is about. */
export const hasDevice = (initialParams: object) =>
  Boolean((initialParams as { device?: Device }).device)
