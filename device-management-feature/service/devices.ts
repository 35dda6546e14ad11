/*
 * Asks the service about devices and their treatment slots. getDevices is the one request whose
 * answer reaches a store here; the others hand theirs to the caller. initDeviceData decides by a
 * stored flag for each kind whether to ask at all, and sets the flag where the phone's list is
 * empty.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { ResponseCode } from '@qv/device-records/service/responseCodes'
import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { logDeviceError } from '../deviceLog'
import { useDeviceTreatmentSlotStore } from '../devices/treatmentSlotStore'
import { getUserSpecificStorageItem, StorageKeys, setUserSpecificStorageItem } from '../userStorage'

type DeviceData = {
  serial_number: string
  device_type: DeviceType
  name: string
  sync_required: boolean
  mute_audio: boolean
}

/**
 * The one place where the service's field names meet the app's, so a renamed field needs a change
 * only here and in DeviceData.
 */
const mapDeviceDataToDevice = (data: DeviceData): Device => ({
  serialNumber: data.serial_number,
  deviceType: data.device_type,
  name: data.name,
  syncRequired: data.sync_required,
  muteAudio: data.mute_audio,
})

// The app's devices and their treatments live on the phone. Nothing calls these yet: the service
// cannot yet be told of them.

export async function getDevices(language: string): Promise<void> {
  const devices = await askConnectedDevices('getDevices', {
    language,
    // The code is looked at first, because an answer without records may have no data to map.
    read: (data: DeviceData[], code) =>
      code === ResponseCode.NoRecordsFound ? [] : data.map(mapDeviceDataToDevice),
  })
  // Replaces the whole list, so a device that the service doesn't name disappears from the phone.
  // If the request fails, this line isn't reached and the list stays.
  useDeviceStore.getState().setDevices(devices)
}

export const getMyDevices = (language: string) => askConnectedDevices('getMyDevices', { language })

export const setMyDevices = (language: string) =>
  askConnectedDevices('setMyDevices', { language, body: {} })

export const getDeviceTreatmentSlots = (language: string) =>
  askConnectedDevices('getDeviceTreatmentSlots', { language })

export const setDeviceTreatmentSlots = (language: string) =>
  askConnectedDevices('setDeviceTreatmentSlots', { language, body: {} })

/**
 * Reads what the service has, if it has been told of the phone's. Where the phone has nothing to
 * tell, the service counts as told.
 */
async function compareWithService(
  key: StorageKeys,
  name: string,
  onPhone: unknown[],
  get: () => Promise<void>,
) {
  // A flag that can't be read is logged and counts as not set. An empty list on the phone then
  // sets it anew.
  const isSaved = await getUserSpecificStorageItem(key, false).catch((error: unknown) => {
    const message = `Device Management:: get ${name} storage item failed`
    logDeviceError(message, 'APIUtils', error, {})
    return false
  })
  // Neither the request nor the writing of the flag is awaited, and their failures are dropped, so
  // a slow or missing service doesn't hold up the start. If the flag is unset and the phone has
  // entries, nothing happens at all.
  if (isSaved) get().catch(() => {})
  else if (onPhone.length === 0) setUserSpecificStorageItem(key, true).catch(() => {})
}

/**
 * Resolves once both flags have been read, which may be before any answer has come.
 */
export async function initDeviceData(language: string): Promise<void> {
  await compareWithService(
    StorageKeys.DEVICES_SAVED_TO_CLOUD,
    'devicesSavedToCloud',
    useDeviceStore.getState().devices,
    () => getMyDevices(language),
  )
  // Slots have their own flag, so one kind can count as told while the other doesn't.
  await compareWithService(
    StorageKeys.DEVICE_TREATMENT_SLOTS_SAVED_TO_CLOUD,
    'deviceTreatmentSlotsSavedToCloud',
    useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots,
    () => getDeviceTreatmentSlots(language),
  )
}
