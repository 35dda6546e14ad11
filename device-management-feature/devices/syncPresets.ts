import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { BLEDeviceService } from '../operations/BLEDeviceService'

/**
 * Writes the phone's presets to a facial device. If that works, the device needs no sync any more.
 */
export async function syncPresets(serialNumber: string): Promise<void> {
  await BLEDeviceService.syncDevice(serialNumber)
  useDeviceStore.getState().updateDeviceSyncRequired(serialNumber, false)
}
