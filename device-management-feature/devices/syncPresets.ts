import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { BLEDeviceService } from '../operations/BLEDeviceService'

/** Writes to a facial device what the phone keeps for it. Only then it no longer waits for that. */
export async function syncPresets(serialNumber: string): Promise<void> {
  await BLEDeviceService.syncDevice(serialNumber)
  useDeviceStore.getState().updateDeviceSyncRequired(serialNumber, false)
}
