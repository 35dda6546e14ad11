/*
 * Pairs and forgets devices for the bench, keeping the saved device and its treatment slots in
 * step.
 */
import type { Device } from '@qv/device-management-feature'
import { useDeviceStore } from '@qv/device-management-feature'
import { removeSavedDevice } from '@qv/device-management-feature/devices/removeSavedDevice'
import {
  getDefaultDeviceTreatmentSlots,
  useDeviceTreatmentSlotStore,
} from '@qv/device-management-feature/devices/treatmentSlotStore'
import { BLEDeviceService } from '@qv/device-management-feature/operations/BLEDeviceService'
import { type BLEDevice, DeviceType, type ScannedDevice } from '@qv/qde-engine'

const connectMs = 30_000

/**
 * Old slots go first, so calling it again replaces them instead of adding duplicates. A device of
 * another type than Glisane ends up with none.
 */
export function setDefaultSlots(device: Device) {
  const slots = useDeviceTreatmentSlotStore.getState()
  slots.removeDeviceTreatmentSlotsForDevice(device)
  if (device.deviceType !== DeviceType.Glisane) return
  slots.addDeviceTreatmentSlots(getDefaultDeviceTreatmentSlots(device.serialNumber))
}

/** As the pairing flow does, without its questions. */
export async function pairDevice(found: ScannedDevice): Promise<void> {
  // Nothing is saved until the connection stands: a failure here leaves earlier records as they
  // were.
  const connected = await BLEDeviceService.connectToDevice({ ...found }, connectMs)
  const device = BLEDeviceService.createDeviceForBLEDevice(connected, 'Unnamed')
  // Clears an earlier record of the same device before the new one is added below.
  removeSavedDevice(device)
  BLEDeviceService.setDeviceValid(connected.id)
  useDeviceStore.getState().addDevice(device)
  setDefaultSlots(device)
}

export function forgetDevice(connected: BLEDevice) {
  BLEDeviceService.disconnectFromDevice(connected.id, true)
  removeSavedDevice(BLEDeviceService.createDeviceForBLEDevice(connected, ''))
}
