import { createStoredStore } from '@qv/services/storedStore'
import type { Device } from './Device'

type DeviceStore = {
  /** In the order in which they were paired, whoever was signed in. */
  devices: Device[]
  /**
   * A part of a device screen could not load its texts, so the screen fails. Not stored, or the
   * next start would begin with the error.
   */
  error: boolean
  setDevices: (devices: Device[]) => void
  setError: (error: boolean) => void
  addDevice: (device: Device) => void
  removeDevice: (serialNumber: string) => void
  /** Replaces the device with the same serial number; without one nothing changes. */
  updateDevice: (device: Device) => void
  updateDeviceSyncRequired: (serialNumber: string, syncRequired: boolean) => void
}

export const useDeviceStore = createStoredStore<DeviceStore>(
  'device-storage',
  ['devices'],
  set => ({
    devices: [],
    error: false,
    setDevices: devices => set({ devices }),
    setError: error => set({ error }),
    addDevice: device => set(({ devices }) => ({ devices: [...devices, device] })),
    removeDevice: serialNumber =>
      set(({ devices }) => ({ devices: devices.filter(it => it.serialNumber !== serialNumber) })),
    updateDevice: device =>
      set(({ devices }) => ({
        devices: devices.map(it => (it.serialNumber === device.serialNumber ? device : it)),
      })),
    updateDeviceSyncRequired: (serialNumber, syncRequired) =>
      set(({ devices }) => ({
        devices: devices.map(it =>
          it.serialNumber === serialNumber ? { ...it, syncRequired } : it,
        ),
      })),
  }),
)
