import type { Device } from '@qv/device-records/devices/Device'
import type { ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { findConnection } from '@qv/qde-engine/stores/connectionsStore'
import { getOwnDevices } from '../devices/useOwnDevices'

/** The person's record of a device that a search has found, if they have paired it already */
export function findPairedDevice(
  { id }: Pick<ScannedDevice, 'id'>,
  ownDevices: Device[] = getOwnDevices(),
): Device | undefined {
  const serialNumber = findConnection(id)?.device.orvantaDeviceSerialNumber
  return ownDevices.find(it => it.serialNumber === serialNumber)
}
