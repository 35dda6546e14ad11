/*
 * Runs the engine's Bluetooth scan and puts the matching devices into the scan store. startScan
 * notes in a module variable which type is wanted, and recordDiscovery holds each discovery event
 * against it. There is one such variable, so a new scan replaces the wishes of the one before.
 */
import type { EngineEvents, ScanNames } from '@qv/platform/deviceEngine/contract'
import { Logger } from '@qv/services/logging/Logger'
import {
  getDeviceName,
  getDeviceSubTypeForName,
  getDeviceTypeForName,
} from '../bridge/deviceNaming'
import { ReactNativeRwmGattClient as engine } from '../bridge/ReactNativeRwmGattClient'
import { DeviceSubType, DeviceType } from '../protocol/enumerations'
import type { ScannedDevice } from '../stores/BLEDevice'
import { useScanStateStore } from '../stores/scanStore'
import { getMarket } from './market'

type Wanted = { type: DeviceType; subType: DeviceSubType }

/** What the running scan looks for. */
let wanted: Wanted = { type: DeviceType.Glisane, subType: DeviceSubType.Undefined }

/**
 * Results arrive in the scan store. The engine ends the scan by itself.
 * `names` are the beginnings of advertised names that the engine looks for, all when it is empty.
 */
export async function startScan(
  names: ScanNames,
  timeoutMs = 20_000,
  type: DeviceType = DeviceType.Glisane,
  subType: DeviceSubType = DeviceSubType.Undefined,
): Promise<void> {
  Logger.info(`QDE Engine: Start Scan: Timeout = ${timeoutMs}`)
  // Set before the engine starts, so that the first discoveries are already measured against the
  // new wishes.
  wanted = { type, subType }
  useScanStateStore.getState().setScanResults([])
  await engine.startScan(names, timeoutMs)
}

/**
 * Neither the results nor the wanted type are reset, so a discovery that still comes in afterwards
 * is judged as before.
 */
export function stopScan() {
  Logger.info('QDE Engine: Stop Scan')
  engine.stopScan()
}

export function recordDiscovery(event: EngineEvents['onDeviceDiscovered']) {
  const type = getDeviceTypeForName(event.deviceName)
  const subType = getDeviceSubTypeForName(event.deviceName)
  if (type !== wanted.type) return
  // Undefined stands for no wish and lets every subtype of the wanted type through.
  if (wanted.subType !== DeviceSubType.Undefined && wanted.subType !== subType) return

  // The name depends on the market as well as on the advertised name; a device that gets none is
  // left out of the list.
  const name = getDeviceName(event.deviceName, getMarket())
  if (!name) {
    Logger.warn(`QDE Engine: Ignoring device ${event.deviceId} since it has no name: ${name}`)
    return
  }
  const { deviceId: id, deviceAddress: address, isDFUMode } = event
  const device: ScannedDevice = { name, type, subType, address, id, isDFUMode }
  const { scanResults, addScanResult, updateScanResult } = useScanStateStore.getState()
  // A device can be discovered repeatedly; its id decides whether it is new or replaces what is
  // known of it.
  if (scanResults.some(it => it.id === id)) updateScanResult(device)
  else addScanResult(device)
}
