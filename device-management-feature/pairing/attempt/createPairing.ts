import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { sha256 } from '@qv/platform/hash'
import type { BLEDevice, ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { getAccountNumber } from '@qv/services/signIn/accountNumber'
import { createStore } from 'zustand/vanilla'
import { getBluetoothObstacle } from '../../bluetooth/bluetoothObstacle'
import { logDeviceError, logDeviceEvent } from '../../deviceLog'
import { isNewerVersion } from '../../devices/compareVersion'
import { removeSavedDevice } from '../../devices/removeSavedDevice'
import { findPowerObstacle, type PowerObstacle } from '../../firmware/powerGate'
import { BLEDeviceService } from '../../operations/BLEDeviceService'
import { findPairedDevice } from '../findPairedDevice'
import { findOtherOwner, isNobodysHash, isSameHash } from './ownership'
import { savePairedDevice } from './savePairedDevice'

export type PairingPhase =
  | 'pairing'
  | 'firmwareUpdating'
  /** The device has its new firmware and starts with it. */
  | 'validatingUpdate'
  | 'pairingFailed'
  | 'updateFailed'
  | 'nameDevice'

/** What the person has to be told before it goes on or ends. */
export type Obstacle =
  /** The account number of whoever has paired the device on this phone */
  { kind: 'pairedByOther'; owner: string } | { kind: 'ownedByOther' | PowerObstacle }

type Options = {
  scannedDevice: ScannedDevice
  /** Resolves when the person has answered: true to try again. */
  tell: (obstacle: Obstacle) => Promise<boolean>
  /** Writes new firmware. `onWritten` says that the device now checks it. */
  flash: (id: string, onWritten: () => void) => Promise<void>
}

type Words = {
  /** For a device without a name */
  unnamed: string
  /** Of the content */
  language: string
}

const source = 'DevicePairingScreen'
const connectTimeoutMs = 30_000

export const isFlashing = (phase: PairingPhase) =>
  phase === 'firmwareUpdating' || phase === 'validatingUpdate'

/** By Bluetooth id: an attempt that ends late must not break the link of a newer one. */
const latestAttempts = new Map<string, object>()

/**
 * Makes a found device the person's own. `state` tells how far it has come. Once it is closed,
 * nothing more is written or shown, and a connection that still arrives is dropped.
 */
export function createPairing({ scannedDevice, tell, flash }: Options) {
  const { id } = scannedDevice
  const state = createStore<{ phase: PairingPhase; device?: Device }>()(() => ({
    phase: 'pairing',
  }))
  let connected: BLEDevice | undefined
  /** Whether the device was not paired before: only then `close` takes it off the phone again. */
  let hasBegunAnew = false
  let isStarted = false
  let isClosed = false

  const phase = () => state.getState().phase
  const enter = (next: PairingPhase) => {
    if (!isClosed) state.setState({ phase: next })
  }

  /** Rejects if the answer comes after `close`. */
  async function whileOpen<T>(answer: Promise<T>): Promise<T> {
    const given = await answer
    if (isClosed) throw new Error('The pairing was closed')
    return given
  }

  const logError = (message: string, error: unknown) => {
    if (!isClosed) logDeviceError(message, source, error, {}, connected ?? scannedDevice)
  }

  async function pair(words: Words) {
    const attempt = {}
    enter('pairing')
    try {
      const accountNumber = await whileOpen(getAccountNumber())
      // The hash of nothing would lock the device for everybody.
      if (!accountNumber) throw new Error('Nobody is signed in who could own the device')
      const ownHash = await whileOpen(sha256(accountNumber))
      const owner = findOtherOwner(scannedDevice, accountNumber)
      if (owner) {
        await tell({ kind: 'pairedByOther', owner })
        return enter('pairingFailed')
      }
      latestAttempts.set(id, attempt)
      hasBegunAnew = !findPairedDevice(scannedDevice)
      const live = await whileOpen(
        BLEDeviceService.connectToDevice({ ...scannedDevice }, connectTimeoutMs),
      )
      if (!live) throw new Error('The connection gave no device')
      connected = live
      const device = BLEDeviceService.createDeviceForBLEDevice(live, words.unnamed)
      state.setState({ device })
      if (!(await claim(ownHash))) return enter('pairingFailed')
      const isUpdateRequired = await whileOpen(BLEDeviceService.checkForFirmwareUpgrade(live))
      Logger.debug(`pairDevice: upgradeRequired: ${isUpdateRequired}`)
      if (isUpdateRequired && !(await update(live))) return enter('updateFailed')
      await save(device, live, words.language)
    } catch (error) {
      logError('Device Management:: pairDevice:: pairing failed', error)
      enter('pairingFailed')
    } finally {
      if (isClosed && hasBegunAnew && latestAttempts.get(id) === attempt)
        BLEDeviceService.disconnectFromDevice(id, true)
    }
  }

  /** Whether the device is the person's. One that was nobody's is theirs from now on. */
  async function claim(ownHash: string): Promise<boolean> {
    try {
      const hash = await whileOpen(BLEDeviceService.getOrvantaUserId(id))
      if (!hash) throw new Error('The device did not tell its owner')
      if (isNobodysHash(hash)) {
        await whileOpen(BLEDeviceService.setOrvantaUserId(id, ownHash))
        return true
      }
      if (isSameHash(hash, ownHash)) return true
    } catch (error) {
      logError('Device Management:: pairDevice:: validate user id failed', error)
      return false
    }
    BLEDeviceService.disconnectFromDevice(id)
    await tell({ kind: 'ownedByOther' })
    return false
  }

  /** Whether the device has got its new firmware. */
  async function update(live: BLEDevice): Promise<boolean> {
    const gate = { needsConnection: false, logError }
    const obstacle = await whileOpen(findPowerObstacle(id, gate))
    if (obstacle) {
      // The page itself says that there is no Bluetooth.
      if (getBluetoothObstacle()) return false
      if (!(await whileOpen(tell({ kind: obstacle })))) return false
      if (obstacle === 'notCharging')
        logDeviceEvent('Device_Management_Not_Charging_Retry', source, {}, live)
      return update(live)
    }
    enter('firmwareUpdating')
    try {
      await flash(id, () => enter('validatingUpdate'))
      logDeviceEvent('Device_Management_Update_Succeeded', source, {}, live)
    } catch (error) {
      logDeviceEvent('Device_Management_Update_Failed', source, {}, live)
      logError('Device Management:: updateBLEFirmware failed', error)
      return false
    }
    return !isClosed
  }

  async function save(device: Device, live: BLEDevice, language: string) {
    savePairedDevice(device, live, language)
    if (device.syncRequired) {
      const { serialNumber } = device
      const isSynced = await whileOpen(
        BLEDeviceService.syncDevice(serialNumber).then(
          () => true,
          error => Logger.warn(`Pairing sync error: ${describeError(error).message}`),
        ),
      )
      if (isSynced) useDeviceStore.getState().updateDeviceSyncRequired(serialNumber, false)
    }
    enter('nameDevice')
  }

  return {
    state,

    /** The first attempt; a second call does nothing. */
    start(words: Words) {
      if (!isStarted) void pair(words)
      isStarted = true
    },

    /** Whether a device that was away when it started with its new firmware is back with it */
    isUpdatedLate(version: string | undefined): boolean {
      return isNewerVersion(version, connected?.orvantaDeviceFirmwareVersion)
    },

    retry(words: Words) {
      if (phase() === 'pairingFailed' || phase() === 'updateFailed') void pair(words)
    },

    /** The saved device, with the name that the person has typed, if any. */
    finish(typed: string): Device | undefined {
      const { device } = state.getState()
      logDeviceEvent('Device_Management_Done', source, {}, connected)
      if (!device) return undefined
      const { devices, updateDevice } = useDeviceStore.getState()
      const saved = devices.find(it => it.serialNumber === device.serialNumber) ?? device
      const name = typed.trim()
      if (!name) return saved
      logDeviceEvent('Device_Management_Update_Device_Name', source, {}, connected)
      const named = { ...saved, name }
      updateDevice(named)
      return named
    },

    /** Leaves nothing behind of a device that is not paired yet. New firmware is written to its end. */
    close() {
      if (isClosed || phase() === 'nameDevice') return
      isClosed = true
      if (!hasBegunAnew) return
      const { device } = state.getState()
      if (device) removeSavedDevice(device)
      if (!isFlashing(phase())) BLEDeviceService.disconnectFromDevice(id, true)
    },
  }
}
