/*
 * Turns the engine's Bluetooth, scan and connection events into store changes, and greets a known
 * device once its link is ready. The listeners form a table that the client service adds and
 * removes. A ready link goes through greet, which sets the state, renews the token and then does
 * the handshake; a lost link or a failed attempt goes through loseLink. Devices without an entry
 * get no state change and no report.
 */
import type { DeviceReference } from '@qv/platform/deviceEngine/contract'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useBluetoothStateStore } from '../stores/bluetoothStore'
import {
  ConnectionState,
  findConnection,
  getDeviceConnectionObjectFromNativeEvent,
  useConnectionsStateStore,
} from '../stores/connectionsStore'
import { useScanStateStore } from '../stores/scanStore'
import { component, getAccessToken, getOwner } from './account'
import { forgetActivity, reconnectAllKnownDevices, setAuthToken } from './connections'
import { handshake, noteLinkLost, noteLinkStands } from './handshake'
import type { Listeners } from './listeners'
import { recordDiscovery } from './scan'

/** Answers whether the device is known; one that is being paired gets its entry later. */
function changeState(event: DeviceReference, state: ConnectionState): boolean {
  const entry = findConnection(event.deviceId)
  if (!entry) return false
  const { ConnectedAsRwmGattClient } = ConnectionState
  // True both on entering and on leaving the ready state: ready to Disconnected gives true,
  // Connecting to Disconnected gives false.
  const isLastConnected =
    state === ConnectedAsRwmGattClient || entry.connectionState === ConnectedAsRwmGattClient
  // The entry is built anew from the event, so isNotValid is carried over; an unfinished pairing
  // stays marked as such.
  useConnectionsStateStore
    .getState()
    .setDeviceConnection(
      getDeviceConnectionObjectFromNativeEvent(event, state, entry.isNotValid, isLastConnected),
    )
  return true
}

async function report(name: string, device: object) {
  Logger.event(name, component, { device, userId: await getOwner() }, name)
}

function loseLink(event: DeviceReference, eventName: string) {
  Logger.info(`QDE Engine: ${eventName} Event Received`)
  // Noted before the lookup, so that it also happens for a device that is still being paired and
  // has no entry.
  noteLinkLost(event.deviceId)
  const device = findConnection(event.deviceId)?.device
  if (!device) return
  changeState(event, ConnectionState.Disconnected)
  void report(`QDEEngine_${eventName}`, device)
}

/** Hands the engine a fresh token. A failure is left to the caller. */
export async function renewToken() {
  const token = await getAccessToken()
  // Without a token the engine keeps the one it has. Even a fresh one may be held back by
  // setAuthToken until another person's device is done with its link.
  if (token) setAuthToken(token)
}

/** Every connection of a known device ends with a fresh token and a fresh handshake. */
async function greet(event: DeviceReference) {
  Logger.info('QDE Engine: onRwmGattClientReady Event Received')
  noteLinkStands(event.deviceId)
  const before = findConnection(event.deviceId)?.device
  if (!before) return
  changeState(event, ConnectionState.ConnectedAsRwmGattClient)
  await report('QDEEngine_onRwmGattClientReady', before)
  try {
    await renewToken()
  } catch (error) {
    const text = 'rwm-gatt-client::onRwmGattClientReady::failed to retrieve access token'
    Logger.warn(text, { error: describeError(error) })
  }
  // Looked up again because the entry may have been changed or removed during the waits above. A
  // failed token renewal does not prevent the handshake.
  const entry = findConnection(event.deviceId)
  if (!entry) return
  try {
    await handshake(entry.device)
  } catch (error) {
    Logger.info(`QDE Engine: error ${describeError(error).message}`)
  }
}

export const connectionListeners: Listeners = {
  onBluetoothEnabled() {
    Logger.info('QDE Engine: RwmGattClientService onBluetoothEnabled Received')
    // Before anybody hears of Bluetooth, the devices that come back say so.
    reconnectAllKnownDevices()
    useBluetoothStateStore.getState().setBluetoothState(true)
  },
  onBluetoothDisabled() {
    Logger.info('QDE Engine: RwmGattClientService onBluetoothDisabled Received')
    useBluetoothStateStore.getState().setBluetoothState(false)
    // Cleared here as well, so that the store does not depend on onScanStopped following.
    useScanStateStore.getState().setScanning(false)
  },
  onScanStarted() {
    Logger.info('QDE Engine: RwmGattClientService onScanStarted Received')
    useScanStateStore.getState().setScanning(true)
  },
  onDeviceDiscovered: recordDiscovery,
  onScanStopped() {
    Logger.info('QDE Engine: onScanStopped Event Received')
    useScanStateStore.getState().setScanning(false)
  },
  onConnectingBle: event => void changeState(event, ConnectionState.Connecting),
  onDidConnectBle(event) {
    Logger.info('QDE Engine: onDidConnectBle Event Received')
    changeState(event, ConnectionState.ConnectedBleOnly)
  },
  onDidDisconnectBle(event) {
    loseLink(event, 'onDidDisconnectBle')
    // Sets an active session aside before clearing it, so that resumeBrokenSession can go on with
    // its counts.
    forgetActivity(event.deviceId)
  },
  onDidFailToConnectBle: event => loseLink(event, 'onDidFailToConnectBle'),
  onRwmGattClientReady: event => void greet(event),
}
