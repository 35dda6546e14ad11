import type { Device } from '../devices/Device'
import { useLiveDevice } from '../devices/state/useLiveDevice'
import { getDeviceColors } from './deviceColors'

/** The palette of a saved device, as far as the engine knows it. */
export const useDeviceColors = (device: Pick<Device, 'serialNumber'>) =>
  getDeviceColors(useLiveDevice(device, 'type'), useLiveDevice(device, 'subType'))
