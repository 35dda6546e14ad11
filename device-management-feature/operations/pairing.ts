import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { BLEDevice, ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { loadClient, tellClient } from './engineClient'

/** The engine stores what devices tell of their use in the name of this token's owner. */
export const setAuthToken = (token: string) => tellClient(client => client.setAuthToken(token))

// None of these asks whether the device is connected: one that is being paired, or that waits for
// new firmware, has no connection entry yet.

/** Resolves once the search is under way; what it finds stands in `useScanStateStore`. */
export async function startDeviceScan(type: DeviceType, subType: DeviceSubType, timeoutMs: number) {
  const client = await loadClient()
  await client.startScan([], timeoutMs, type, subType)
}

export const stopDeviceScan = () => tellClient(client => client.stopScan())

/** The first connection. The device is forgotten at the next start unless `setDeviceValid` follows. */
export async function connectToDevice(device: ScannedDevice, timeoutMs: number) {
  return (await loadClient()).initialConnect(device, timeoutMs)
}

/** The record to save of a device that has just been connected. */
export const createDeviceForBLEDevice = (
  { orvantaDeviceSerialNumber = '', type = DeviceType.Unknown, name }: BLEDevice,
  unnamed: string,
): Device => ({
  serialNumber: orvantaDeviceSerialNumber,
  deviceType: type,
  name: name || unnamed,
  // A facial device may still hold the treatments of a former owner.
  syncRequired: type === DeviceType.Glisane,
  muteAudio: false,
})

/** The hash of the owner's account number; 64 "0" or "F" when nobody owns the device. */
export const getOrvantaUserId = async (id: string) => (await loadClient()).getOrvantaUserId(id)

export const setOrvantaUserId = async (id: string, hash: string) =>
  (await loadClient()).setOrvantaUserId(id, hash)

export const checkForFirmwareUpgrade = async ({ id }: BLEDevice) =>
  (await loadClient()).checkForFirmwareUpgrade(id)

/** Resolves when the device has its new firmware; the progress stands in `useFirmwareStateStore`. */
export const updateBLEFirmware = async (id: string) => (await loadClient()).updateFirmware(id)

export const setDeviceValid = (id: string) => tellClient(client => client.setDeviceValid(id))

/** The connection entry stays, so that the device is known when its owner comes back. */
export const disconnectFromDevice = (id: string, removeEntry = false) =>
  tellClient(client => client.disconnect(id, removeEntry))
