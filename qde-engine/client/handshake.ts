import { Logger } from '@qv/services/logging/Logger'
import { ReactNativeRwmGattClient as engine } from '../bridge/ReactNativeRwmGattClient'
import { DeviceType, wakeStatusToString } from '../protocol/enumerations'
import type { BLEDevice } from '../stores/BLEDevice'
import { useBluetoothStateStore } from '../stores/bluetoothStore'
import {
  ConnectionState,
  findConnection,
  useConnectionsStateStore,
} from '../stores/connectionsStore'
import { component, getOwner } from './account'
import { beginFirstConnection, disconnect, reconnect } from './connections'
import { logDeviceError } from './deviceLog'
import {
  deviceInfoFields,
  isSuccess,
  queryBatteryLevel,
  queryDeviceInfo,
  queryHeadInfo,
  queryOwnerHash,
  queryWakeStatus,
  requireSuccess,
} from './deviceQueries'
import { checkForFirmwareUpgrade } from './firmware'

const retries = 3

/** Devices whose link has broken since it last stood, also those without a connection entry yet. */
const lostLinks = new Set<string>()

export const noteLinkLost = (id: string) => void lostLinks.add(id)
export const noteLinkStands = (id: string) => void lostLinks.delete(id)

/**
 * Reads everything that the app keeps of a device and stores it with its connection, unless nobody
 * wants it any more by then.
 */
export async function handshake(
  device: BLEDevice,
  isWanted: () => boolean = () => true,
): Promise<BLEDevice> {
  const { id } = device
  const before = findConnection(id)?.device
  const isStored = before === device
  const firmwareUpdateAvailable = await checkForFirmwareUpgrade(id)
  Logger.info(`QDE Engine: Handshake: Firmware Available: ${firmwareUpdateAvailable}`)
  const owner = await queryOwnerHash(id, retries)
  const battery = await queryBatteryLevel(id, retries)
  Logger.info(`QDE Engine: Handshake: Battery Level: ${battery.batteryLevel}`)
  const { wakeStatus } = await queryWakeStatus(id, retries)
  Logger.info(`QDE Engine: Handshake: Wake Status: ${wakeStatusToString(wakeStatus)}`)
  const tcsHeadId = await readHeadId(device)
  requireSuccess(owner, 'Get Orvanta User Id Failed')
  requireSuccess(battery, 'Get battery level failed')
  const info = await queryDeviceInfo(id, retries)
  Logger.info('QDE Engine: Handshake: getInfoAR', { ...info })
  requireSuccess(info, 'Get device info failed')
  if (!isWanted()) throw new Error('The connection is no longer wanted')

  const { batteryLevel } = battery
  const entry = findConnection(id)
  // What the device has told by itself meanwhile is newer than its answer.
  const hasToldWakeStatus = entry && entry.device.wakeStatus !== before?.wakeStatus
  const known: BLEDevice = {
    // The stored record may have changed meanwhile: a sign-in claims the device.
    ...((isStored && entry?.device) || device),
    ...deviceInfoFields(info),
    tcsHeadId,
    wakeStatus: hasToldWakeStatus ? entry.device.wakeStatus : wakeStatus,
    firmwareUpdateAvailable,
    lastConnected: Date.now() / 1000,
    ...(batteryLevel && batteryLevel > 0 && { batteryLevel }),
  }
  // A known device that was forgotten meanwhile stays so.
  if (isStored && !entry) return known
  useConnectionsStateStore.getState().setDeviceConnection({
    device: known,
    // The link may have broken since the device's last answer.
    connectionState: lostLinks.has(id)
      ? ConnectionState.Disconnected
      : ConnectionState.ConnectedAsRwmGattClient,
    isNotValid: entry ? entry.isNotValid : true,
  })
  return known
}

/** Only facial devices have heads. A device that does not tell keeps the head it had. */
async function readHeadId({ id, type, tcsHeadId }: BLEDevice) {
  if (type !== DeviceType.Glisane) return tcsHeadId
  const head = await queryHeadInfo(id, retries)
  Logger.info('QDE Engine: Handshake: TCS Head ID: ', { ...head })
  return isSuccess(head) ? head.tcsHeadId : tcsHeadId
}

/** Fails at once when Bluetooth is switched off: the engine would wait on for the device. */
function whileBluetoothIsOn<T>(link: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const stop = useBluetoothStateStore.subscribe(({ isEnabled }, before) => {
      if (isEnabled === false && before.isEnabled !== false)
        reject(new Error('Bluetooth was switched off'))
    })
    link.then(resolve, reject).finally(stop)
  })
}

/** The first connection to a device from the scan results, which then belongs to the user. */
export async function initialConnect(device: BLEDevice, timeoutMs = 20_000): Promise<BLEDevice> {
  const { id, name } = device
  const stateOfThis = beginFirstConnection(id)
  try {
    const userId = await getOwner()
    device.userId = userId
    Logger.info('QDE Engine: Initial Connect')
    // How an earlier link ended does not count for the new one.
    noteLinkStands(id)
    await whileBluetoothIsOn(engine.initialConnect(id, timeoutMs))
    Logger.info('QDE Engine: ReactNativeRwmGattClient.initialConnect complete')
    const known = await handshake(device, () => stateOfThis() === 'wanted')
    const event = 'QDEEngine_initialConnect'
    Logger.event(event, component, { device: known, userId }, event)
    return known
  } catch (error) {
    const message = 'QDE Engine:: _initialConnect failed'
    logDeviceError(message, component, error, { device }, device)
    const state = stateOfThis()
    const entry = findConnection(id)
    // A newer connection, or one from before, is not this one's to end.
    if (state !== 'replaced' && (!entry || entry.isNotValid)) disconnect(id)
    else if (state === 'wanted' && entry) void reconnect(entry)
    throw new Error(`BLE connection to [name, id] => [${name}, ${id}] failed`)
  }
}
