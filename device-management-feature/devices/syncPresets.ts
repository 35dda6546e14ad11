import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import { isOutdated, noteWritten } from './heldTreatments'

/**
 * Writes the phone's presets to a facial device. If that works, the device needs no sync any more,
 * unless they have changed meanwhile.
 */
export async function syncPresets(serialNumber: string): Promise<void> {
  noteWritten(serialNumber)
  await BLEDeviceService.syncDevice(serialNumber)
  useDeviceStore.getState().updateDeviceSyncRequired(serialNumber, isOutdated(serialNumber))
}
