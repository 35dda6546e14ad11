import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { Device } from '../devices/Device'
import { useDeviceStore } from '../devices/deviceStore'
import { askConnectedDevices } from './connectedDevices'
import { ResponseCode } from './responseCodes'

type DeviceData = {
  serial_number: string
  device_type: DeviceType
  name: string
  sync_required: boolean
  mute_audio: boolean
}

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
    read: (data: DeviceData[], code) =>
      code === ResponseCode.NoRecordsFound ? [] : data.map(mapDeviceDataToDevice),
  })
  useDeviceStore.getState().setDevices(devices)
}

export const getMyDevices = (language: string) => askConnectedDevices('getMyDevices', { language })

export const setMyDevices = (language: string) =>
  askConnectedDevices('setMyDevices', { language, body: {} })

export const getDeviceTreatmentSlots = (language: string) =>
  askConnectedDevices('getDeviceTreatmentSlots', { language })

export const setDeviceTreatmentSlots = (language: string) =>
  askConnectedDevices('setDeviceTreatmentSlots', { language, body: {} })
