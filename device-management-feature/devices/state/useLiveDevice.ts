import type { Device } from '@qv/device-records/devices/Device'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import { useBluetoothStateStore } from '@qv/qde-engine/stores/bluetoothStore'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { useFirmwareStateStore } from '@qv/qde-engine/stores/firmwareStore'

const connectionOf = (serialNumber: string) =>
  useConnectionsStateStore.getState().getDeviceConnection(serialNumber)

/** What the engine knows of a saved device; for event handlers, which need no updates. */
export const getLiveDevice = ({ serialNumber }: Pick<Device, 'serialNumber'>) =>
  connectionOf(serialNumber)?.device

/**
 * One field of a saved device's live record, such as `useLiveDevice(device, 'batteryLevel')`. The
 * screen is drawn anew only when that field changes.
 */
export const useLiveDevice = <Field extends keyof BLEDevice>(
  { serialNumber }: Pick<Device, 'serialNumber'>,
  field: Field,
): BLEDevice[Field] | undefined =>
  useConnectionsStateStore(s => s.getDeviceConnection(serialNumber)?.device[field])

/** Whether the device takes commands: a Bluetooth link alone is not enough. */
export const useIsConnected = ({ serialNumber }: Pick<Device, 'serialNumber'>) =>
  useConnectionsStateStore(
    s =>
      s.getDeviceConnection(serialNumber)?.connectionState ===
      ConnectionState.ConnectedAsRwmGattClient,
  )

/** Whether the device is getting new firmware, and takes nothing else */
export function useIsUpdating(device: Pick<Device, 'serialNumber'>): boolean {
  const id = useLiveDevice(device, 'id') ?? ''
  return useFirmwareStateStore(s => s.updating.has(id))
}

/** Whether a body device runs a session, or a facial one a treatment. */
export function useIsAtWork(device: Pick<Device, 'serialNumber' | 'deviceType'>): boolean {
  const id = useLiveDevice(device, 'id') ?? ''
  const hasSession = useActiveSessionsStateStore(s => s.sessionStates.get(id)?.sessionActive)
  const hasTreatment = useActiveTreatmentsStateStore(
    s => s.treatmentStates.get(id)?.treatmentActive,
  )
  return Boolean(device.deviceType === DeviceType.Corvessa ? hasSession : hasTreatment)
}

/** All that `deviceStatus` needs. */
export function useDeviceState(device: Pick<Device, 'serialNumber' | 'deviceType'>) {
  return {
    deviceType: device.deviceType,
    isBluetoothOn: useBluetoothStateStore(s => s.isEnabled !== false),
    isConnected: useIsConnected(device),
    isAtWork: useIsAtWork(device),
    wakeStatus: useLiveDevice(device, 'wakeStatus'),
    lastConnected: useLiveDevice(device, 'lastConnected'),
  }
}
