import { BLEDeviceService } from '@qv/device-management-feature/operations/BLEDeviceService'
import { useFirmwareStateStore } from '@qv/qde-engine'

/** The store keeps the last progress, also that of a failed update, so it is cleared here. */
export async function updateFirmware(id: string): Promise<void> {
  try {
    await BLEDeviceService.updateBLEFirmware(id)
  } finally {
    useFirmwareStateStore.getState().removeFirmwareStatus(id)
  }
}
