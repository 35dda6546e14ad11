import type { Device } from '@qv/device-records/devices/Device'
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { useLiveDevice } from '../devices/state/useLiveDevice'

/** The palette of a saved device, as far as the engine knows it. */
export const useDeviceColors = (device: Pick<Device, 'serialNumber'>) =>
  getDeviceColors(useLiveDevice(device, 'type'), useLiveDevice(device, 'subType'))
