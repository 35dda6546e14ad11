import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { useDeviceTreatmentSlotStore } from './treatmentSlotStore'

/** Takes a device and its treatments from the phone. Its connection is the engine's. */
export function removeSavedDevice(device: Pick<Device, 'serialNumber'>) {
  useDeviceStore.getState().removeDevice(device.serialNumber)
  useDeviceTreatmentSlotStore.getState().removeDeviceTreatmentSlotsForDevice(device)
}
