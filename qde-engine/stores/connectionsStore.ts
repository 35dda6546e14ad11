import type { DeviceReference } from '@qv/platform/deviceEngine/contract'
import { storage } from '@qv/platform/storage'
import { isRecord } from '@qv/services/isRecord'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { create } from 'zustand'
import type { BLEDevice } from './BLEDevice'
import { logEntries } from './logEntries'
import { withoutEntry } from './mapEntries'

export const ConnectionState = {
  Disconnected: 'Disconnected',
  Connecting: 'Connecting',
  FailedToConnectBle: 'FailedToConnectBle',
  /** The link is up, but the device takes no commands yet. */
  ConnectedBleOnly: 'ConnectedBleOnly',
  ConnectedAsRwmGattClient: 'ConnectedAsRwmGattClient',
} as const
export type ConnectionState = (typeof ConnectionState)[keyof typeof ConnectionState]

export type DeviceConnection = {
  connectionState: ConnectionState
  device: BLEDevice
  /** True from the first handshake until the pairing is complete. */
  isNotValid?: boolean
}

type ConnectionsStore = {
  /** By Bluetooth id, in the order in which the devices were first connected. */
  deviceConnections: Map<string, DeviceConnection>
  /** Lays the fields that the given device names over the stored ones. */
  setDeviceConnection(connection: DeviceConnection): void
  getDeviceConnection(serialNumber: string): DeviceConnection | undefined
  removeDeviceConnection(id: string): void
  setAllDisconnected(): void
  logState(): void
}

export const useConnectionsStateStore = create<ConnectionsStore>()((set, get) => ({
  deviceConnections: new Map(),

  setDeviceConnection({ connectionState, device, isNotValid }) {
    const deviceConnections = new Map(get().deviceConnections)
    const known = deviceConnections.get(device.id)
    deviceConnections.set(device.id, {
      connectionState,
      device: known ? { ...known.device, ...device } : device,
      isNotValid,
    })
    set({ deviceConnections })
  },

  getDeviceConnection: serialNumber =>
    [...get().deviceConnections.values()].find(
      it => it.device.orvantaDeviceSerialNumber === serialNumber,
    ),

  removeDeviceConnection(id) {
    const { deviceConnections } = get()
    if (deviceConnections.has(id)) set({ deviceConnections: withoutEntry(deviceConnections, id) })
  },

  setAllDisconnected() {
    for (const connection of get().deviceConnections.values()) {
      Logger.info('QDE Engine: setAllDisconnected for value', { ...connection })
      get().setDeviceConnection({ ...connection, connectionState: ConnectionState.Disconnected })
    }
  },

  logState: () => logEntries('connection-state', get().deviceConnections),
}))

export const findConnection = (id: string) =>
  useConnectionsStateStore.getState().deviceConnections.get(id)

/** Changes what is known of a device; nothing happens for one that has no connection. */
export function updateConnectedDevice(id: string, part: Partial<BLEDevice>) {
  const connection = findConnection(id)
  if (!connection) return
  const device = { ...connection.device, ...part }
  useConnectionsStateStore.getState().setDeviceConnection({ ...connection, device })
}

const storageKey = 'connections-store'

/** An entry without its device would break every look for one, at each start anew. */
const isSaved = (entry: unknown): entry is [string, DeviceConnection] =>
  Array.isArray(entry) &&
  typeof entry[0] === 'string' &&
  isRecord(entry[1]) &&
  isRecord(entry[1].device) &&
  entry[1].device.id === entry[0]

function readSaved(text: string): [string, DeviceConnection][] {
  const entries: unknown = JSON.parse(text)
  if (!Array.isArray(entries)) throw new Error('A list of connections was expected')
  const saved = entries.filter(isSaved)
  if (saved.length < entries.length)
    Logger.warn('QDE Engine: saved connections left out', { count: entries.length - saved.length })
  // No link outlives the app, whatever state it was saved in.
  return saved.map(([id, entry]) => [
    id,
    { ...entry, connectionState: ConnectionState.Disconnected },
  ])
}

let restoring: Promise<void> | undefined
let restored = false

async function restore() {
  const text = await storage.getItem(storageKey)
  if (text !== null) {
    const saved = readSaved(text)
    // What has happened since the app started is newer than what was saved.
    const { deviceConnections } = useConnectionsStateStore.getState()
    useConnectionsStateStore.setState({
      deviceConnections: new Map([...saved, ...deviceConnections]),
    })
  }
  restored = true
}

export const hasRestoredConnections = () => restored

/** Reads the saved connections, or waits for the reading that is under way. */
export function restoreConnections(): Promise<void> {
  restoring ??= restore().finally(() => {
    restoring = undefined
  })
  return restoring
}

useConnectionsStateStore.subscribe(({ deviceConnections }, before) => {
  if (deviceConnections === before.deviceConnections) return
  storage
    .setItem(storageKey, JSON.stringify([...deviceConnections]))
    .catch(error =>
      Logger.warn('QDE Engine: connections not saved', { error: describeError(error) }),
    )
})

// A failure shows when the engine client asks again.
restoreConnections().catch(() => {})

/** The connection that an event of the engine reports; the store keeps the device's other fields. */
export const getDeviceConnectionObjectFromNativeEvent = (
  { deviceName, deviceId, deviceAddress }: DeviceReference,
  connectionState: ConnectionState,
  isNotValid: boolean | undefined,
  isLastConnected: boolean,
): DeviceConnection => ({
  connectionState,
  device: {
    name: deviceName,
    id: deviceId,
    address: deviceAddress,
    ...(isLastConnected && { lastConnected: Date.now() / 1000 }),
  },
  isNotValid,
})
