import { deviceEngine } from '@qv/platform/deviceEngine'
import { Logger } from '@qv/services/logging/Logger'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { ReactNativeRwmGattClient as engine } from '../bridge/ReactNativeRwmGattClient'
import { DeviceSubType, DeviceType } from '../protocol/enumerations'
import { useActiveSessionsStateStore } from '../stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '../stores/activeTreatmentsStore'
import {
  initPermissionsStoreState,
  isRefused,
  PermissionState,
  useBluetoothStateStore,
} from '../stores/bluetoothStore'
import {
  ConnectionState,
  type DeviceConnection,
  findConnection,
  updateConnectedDevice,
  useConnectionsStateStore,
} from '../stores/connectionsStore'
import { anonymous, component, getOwner } from './account'
import { keepBrokenSession } from './brokenSessions'
import { logDeviceError } from './deviceLog'
import { isLinkNeeded, whenLinkIsFree } from './keptLinks'

const reconnectTimeoutMs = 20_000

/** Whose devices are kept connected: the person of the latest `updateConnections` */
let person = anonymous

/** For the engine, once it may have it */
let waitingToken = ''

const connections = () => [...useConnectionsStateStore.getState().deviceConnections.values()]

/**
 * The engine has one token for all devices. It gets none while a former person's device keeps its link,
 * whose logs would else go in the name of whoever has come.
 */
export function setAuthToken(token: string) {
  const hasToWait = connections().some(
    ({ device }) => device.userId !== person && isLinkNeeded(device.id),
  )
  waitingToken = hasToWait ? token : ''
  if (!hasToWait) engine.setAuthToken(token)
}

// Where there is no engine, there is no token to forget.
forgetWithPerson(() => {
  waitingToken = ''
  deviceEngine?.setAuthToken('')
})

/** What ran on a device is unknown without a link. */
export function forgetActivity(id: string) {
  keepBrokenSession(id)
  useActiveSessionsStateStore.getState().clearActiveSessionState(id)
  useActiveTreatmentsStateStore.getState().clearActiveTreatmentState(id)
}

/** By Bluetooth id, until the app lets go of the device */
const firstConnections = new Map<string, object>()

/** Gives back what tells whether this is still the latest first connection to the device. */
export function beginFirstConnection(id: string) {
  const own = {}
  firstConnections.set(id, own)
  return () => {
    const latest = firstConnections.get(id)
    if (latest === own) return 'wanted'
    return latest ? 'replaced' : 'given up'
  }
}

export function disconnect(id: string, removeEntry = true) {
  firstConnections.delete(id)
  if (removeEntry) useConnectionsStateStore.getState().removeDeviceConnection(id)
  // Unless the device is paired again by then
  if (isLinkNeeded(id)) return whenLinkIsFree(() => findConnection(id) || disconnect(id))
  engine.disconnect(id)
  forgetActivity(id)
}

/** What has its link still needed is looked at again afterwards: its owner may be back by then. */
function isFree({ device }: DeviceConnection) {
  if (!isLinkNeeded(device.id)) return true
  whenLinkIsFree(updateAgain)
  return false
}

const updateAgain = () =>
  void updateConnections().catch(error =>
    logDeviceError('QDE Engine: connections not updated', component, error, {}),
  )

/**
 * Brings the known devices in step with the signed-in user. The order matters: a device paired
 * while signed out is claimed before the devices of others are disconnected.
 */
export async function updateConnections(): Promise<void> {
  await purgeInvalidDevices()
  setMissingSubTypes()
  await claimUnownedDevices()
  await disconnectDevicesOfOthers()
  initPermissionsStoreState().catch(error =>
    logDeviceError('QDE Engine: permissions not read', component, error, {}),
  )
  person = await getOwner()
  if (waitingToken) setAuthToken(waitingToken)
  const isEnabled = await engine.isBluetoothEnabled()
  // Before anybody hears of Bluetooth, the devices that come back say so.
  if (isEnabled) reconnectAllKnownDevices()
  useBluetoothStateStore.getState().setBluetoothState(isEnabled)
}

function report(name: string, { device }: DeviceConnection, owner: string) {
  Logger.event(name, component, { device, user_id: owner }, name)
}

/** Devices whose pairing was never completed. */
async function purgeInvalidDevices() {
  const owner = await getOwner()
  const invalid = connections().filter(it => it.isNotValid === true && isFree(it))
  if (invalid.length) {
    const text = 'QDE Engine::disconnectAllInvalidDevices: disconnecting invalid devices'
    Logger.info(text, { invalid })
  }
  for (const connection of invalid) {
    report('QDEEngine_disconnectAllInvalidDevices', connection, owner)
    disconnect(connection.device.id)
  }
}

/** Body devices were once stored without a subtype, when there was but one. */
function setMissingSubTypes() {
  for (const { device } of connections()) {
    if (device.type !== DeviceType.Corvessa || device.subType !== undefined) continue
    updateConnectedDevice(device.id, { subType: DeviceSubType.Corvessa })
    Logger.info('Setting subtype for device', { connection: findConnection(device.id) })
  }
}

async function claimUnownedDevices() {
  const owner = await getOwner()
  if (owner === anonymous) return
  for (const connection of connections()) {
    const { device } = connection
    if (device.userId && device.userId !== anonymous) continue
    Logger.info('Unclaimed Device', { device })
    report('QDEEngine_claim_unclaimed_device', connection, owner)
    updateConnectedDevice(device.id, { userId: owner })
  }
}

/** They stay known, for when their owner comes back. */
async function disconnectDevicesOfOthers() {
  const owner = await getOwner()
  for (const connection of connections()) {
    const { device } = connection
    if (device.userId === owner || !isFree(connection)) continue
    Logger.info('User Disconnect', { device })
    report('QDEEngine_disconnect_user_mismatch', connection, owner)
    disconnect(device.id, false)
  }
}

/** All at once, each in its own time. */
export function reconnectAllKnownDevices() {
  for (const connection of connections()) if (!connection.isNotValid) void reconnect(connection)
}

// Without the permission the engine looks for none of them. Nobody hears that it is given before they say
// so.
useBluetoothStateStore.subscribe(({ isEnabled, permissionState }, before) => {
  const isGiven = permissionState === PermissionState.Granted && isRefused(before.permissionState)
  if (isGiven && isEnabled) reconnectAllKnownDevices()
})

/** Of a link that is about to be taken up, or will not be. Tells whether it was in the first state. */
function changeLinkState(id: string, from: ConnectionState, to: ConnectionState) {
  const entry = findConnection(id)
  if (entry?.connectionState !== from) return false
  useConnectionsStateStore.getState().setDeviceConnection({ ...entry, connectionState: to })
  return true
}

/** By Bluetooth id: how many tries are under way since the device was without a link */
const latestTries = new Map<string, { count: number }>()

/** Once all tries have failed, the device is without a link as before. */
async function connect(id: string) {
  const { Disconnected, Connecting } = ConnectionState
  const isFirst = changeLinkState(id, Disconnected, Connecting)
  const tries = (!isFirst && latestTries.get(id)) || { count: 0 }
  latestTries.set(id, tries)
  tries.count += 1
  let isConnected = false
  try {
    isConnected = await engine.connect(id, reconnectTimeoutMs)
    return isConnected
  } finally {
    tries.count -= 1
    if (!isConnected && tries.count === 0 && latestTries.get(id) === tries)
      changeLinkState(id, Connecting, Disconnected)
  }
}

export async function reconnect(connection: DeviceConnection) {
  const { device } = connection
  const isOwn = Boolean(device.userId) && device.userId === person
  try {
    const isConnected = isOwn && (await connect(device.id))
    Logger.info(
      isConnected
        ? 'QDE Engine: reconnect succeeded'
        : "QDE Engine: reconnect failed, maybe the userId doesn't match for the connection",
    )
  } catch {
    const action = 'Error-QDE Engine: reconnect failed'
    Logger.event('QDEEngine_reconnectFailed', component, { device: connection }, action)
  }
}
