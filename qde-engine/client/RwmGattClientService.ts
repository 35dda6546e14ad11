/*
 * Ties the device engine to the app through one shared instance, which listens to the engine's
 * events, starts the engine and hands on operations that neighbouring modules implement. Building
 * the instance adds the listeners, so events can arrive before the first init. Starting runs from
 * init2 to init: the stored connections are restored, links in use are waited for, the engine is
 * started and given its options, and the devices are then brought in step with the user. When the
 * engine reports a release, the listeners are dropped except those for errors, and the next init
 * adds them again.
 */
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import {
  ReactNativeRwmGattClient as engine,
  getQDERegion,
  QDEBuildType,
  QDEEnvironment,
  type QDERegion,
} from '../bridge/ReactNativeRwmGattClient'
import { releasePermissionsStateStore } from '../stores/bluetoothStore'
import {
  findConnection,
  hasRestoredConnections,
  restoreConnections,
  updateConnectedDevice,
  useConnectionsStateStore,
} from '../stores/connectionsStore'
import { component } from './account'
import { connectionListeners, renewToken } from './connectionEvents'
import { disconnect, setAuthToken, updateConnections } from './connections'
import * as commands from './deviceCommands'
import { deviceListeners, errorListeners } from './deviceEvents'
import { logDeviceError } from './deviceLog'
import * as queries from './deviceQueries'
import { checkForFirmwareUpgrade, followFirmwareProgress, updateFirmware } from './firmware'
import { initialConnect } from './handshake'
import { untilLinksAreFree } from './keptLinks'
import { addListeners, type Listeners, removeListeners } from './listeners'
import { setMarket } from './market'
import { startScan, stopScan } from './scan'

type EngineMode = { buildType: QDEBuildType; environment: QDEEnvironment }

const test: EngineMode = { buildType: QDEBuildType.DEBUG, environment: QDEEnvironment.STAGE }

/**
 * Keyed by the app's environment name. A name that is not listed gives undefined at runtime,
 * although the type does not show it, which is why init2 reads the mode with optional chaining.
 */
const engineModes: Record<string, EngineMode> = {
  dev: test,
  testing: test,
  production: { buildType: QDEBuildType.RELEASE, environment: QDEEnvironment.PRODUCTION },
}

const authListeners: Listeners = {
  async onJWTInvalidated() {
    Logger.info('QDE Engine: onJWTInvalidated event received')
    try {
      // A failed fetch rejects here before the engine is handed anything, so the engine keeps the
      // token it had.
      await renewToken()
    } catch (error) {
      const text = 'rwm-gatt-client::addAuthListeners::getAccessToken failed due to error'
      Logger.info(text, { error: describeError(error) })
    }
  },
}

const firmwareListeners: Listeners = {
  onFirmwareUpdateAvailable: ({ deviceId }) =>
    updateConnectedDevice(deviceId, { firmwareUpdateAvailable: true }),
  onFirmwareUpdateProgress: followFirmwareProgress,
}

/** The app's one client of the device engine. What happens to the devices stands in the stores. */
export class RwmGattClientService {
  private static _instance: RwmGattClientService | undefined

  static getInstance(): RwmGattClientService {
    Logger.info('QDE Engine: rwm-gatt-client getInstance() called')
    // The first call builds the instance, whose constructor already subscribes to the engine;
    // later calls only return it.
    RwmGattClientService._instance ??= new RwmGattClientService()
    return RwmGattClientService._instance
  }

  /**
   * True from listen until release. It keeps a second init from adding the listeners twice: after
   * construction init skips listen, after onRelease it runs it again.
   */
  private isListening = false
  /**
   * Held in a field so that listen and release hand over the same object; the arrow function keeps
   * this bound to the instance.
   */
  private readonly lifeCycleListeners: Listeners = {
    onRelease: () => {
      Logger.info('QDE Engine: onRelease Event Received')
      this.release()
    },
  }

  private constructor() {
    Logger.info('QDE Engine: instantiating RwmGattClientService')
    // Has to come before listen: the other way round, the new instance would end up without its
    // listeners and with isListening false.
    this.release()
    this.listen()
  }

  /** Resolves when the engine is ready and the known devices are in step with the user. */
  async init2(appEnvironment: string, country: string): Promise<void> {
    setMarket(country)
    // For example, 'production' gives RELEASE with PRODUCTION, while 'dev' and 'testing' both give
    // DEBUG with STAGE.
    const mode = engineModes[appEnvironment]
    await this.init(mode?.buildType, mode?.environment, getQDERegion(country))
  }

  async init(
    buildType: QDEBuildType | undefined,
    environment: QDEEnvironment | undefined,
    region: QDERegion,
  ): Promise<void> {
    // The engine may have let go of the app since the last start.
    if (!this.isListening) this.listen()
    // Needed before updateConnections, which works on the entries in the store: with none there,
    // no device would be claimed, disconnected or reconnected. A failed restore is logged and the
    // start goes on.
    await this.restoreKnownDevices()
    const mode = `${buildType}, environment: ${environment}, region: ${region}`
    // Another market starts the engine anew, which must not end what a device is in the middle of.
    await untilLinksAreFree()
    Logger.info(`QDE Engine: Init: buildType: ${mode}`)
    // A rejection goes to the caller of init, and the options and the update of the connections
    // are then skipped. The listeners stay, so a repeated init does not add them again.
    await engine.init(buildType as QDEBuildType, environment as QDEEnvironment, region)
    await this.setOption('backgroundFirmwareUpdate', 'true')
    await this.setOption('forceFWUpdate', 'false')
    // Comes last because it asks the engine whether Bluetooth is on and, if so, has it reconnect
    // the known devices.
    await updateConnections()
  }

  private async restoreKnownDevices() {
    try {
      if (!hasRestoredConnections()) await restoreConnections()
      useConnectionsStateStore.getState().logState()
    } catch (error) {
      const message = 'QDEEngine:: failed to hydrate connection store'
      logDeviceError(message, component, error, {})
    }
  }

  /**
   * A refused option is only logged and does not stop the start; a rejected call does. In the log
   * the value comes before the outcome, as in "Set forceFWUpdate to FALSE: SUCCEEDED".
   */
  private async setOption(name: string, value: 'true' | 'false') {
    const outcome = (await engine.setOption(name, value)) ? 'SUCCEEDED' : 'FAILED'
    Logger.info(`QDE Engine: Set ${name} to ${value.toUpperCase()}: ${outcome}`)
  }

  private listen() {
    addListeners(this.lifeCycleListeners)
    Logger.info('QDE Engine: rwm-gatt-client --> addConnectionNativeEventListeners()')
    // Entries start out without a link, and the listeners added below report the links that come
    // up. A reconnect moves an entry to Connecting only from Disconnected.
    useConnectionsStateStore.getState().setAllDisconnected()
    addListeners(connectionListeners)
    addListeners(deviceListeners)
    // These outlast a release, so that the user still hears of errors.
    removeListeners(errorListeners)
    // Taken off just before, as release leaves them in place and a later listen would add them a
    // second time.
    addListeners(errorListeners)
    addListeners(authListeners)
    Logger.info('QDE Engine: rwm-gatt-client --> addFirmwareListeners()')
    addListeners(firmwareListeners)
    this.isListening = true
  }

  private release() {
    this.isListening = false
    releasePermissionsStateStore()
    removeListeners(this.lifeCycleListeners)
    Logger.info('QDE Engine: rwm-gatt-client --> removeConnectionNativeEventListeners()')
    removeListeners(connectionListeners)
    // With the connection listeners gone, no event would tell the store that the links have ended.
    useConnectionsStateStore.getState().setAllDisconnected()
    removeListeners(deviceListeners)
    removeListeners(authListeners)
    removeListeners(firmwareListeners)
  }

  /** For a change of user. */
  async updateDeviceConnections(): Promise<void> {
    Logger.info('QDE Engine: public updateDeviceConnections called')
    // Does not start the engine anew. Devices of another user lose their link but keep their
    // entry; one whose link is still needed is looked at again once it is free.
    await updateConnections()
  }

  isBluetoothEnabled(): Promise<boolean> {
    return engine.isBluetoothEnabled()
  }

  getEngineVersion(): Promise<string> {
    Logger.info('QDE Engine: getEngineVersion')
    return engine.version()
  }

  /** The pairing is complete: the device survives the next start. */
  setDeviceValid(id: string) {
    Logger.info(`QDE Engine: setDeviceValid: device.id = ${id}`)
    const connection = findConnection(id)
    if (!connection) return
    // The flag decides two things in connections.ts: updateConnections purges entries where it is
    // true, and reconnectAllKnownDevices passes them over. An unknown id has already returned
    // above.
    useConnectionsStateStore.getState().setDeviceConnection({ ...connection, isNotValid: false })
  }

  /** In seconds since 1970. */
  setLastConnected(id: string, lastConnected: number) {
    updateConnectedDevice(id, { lastConnected })
  }

  readonly startScan = startScan
  readonly stopScan = stopScan
  readonly initialConnect = initialConnect
  /**
   * With an id alone this also removes the device's entry; passing false as the second argument
   * ends the link and keeps the device known.
   */
  readonly disconnect = disconnect
  readonly setAuthToken = setAuthToken

  readonly refreshDeviceInfo = queries.refreshDeviceInfo
  readonly getOrvantaUserId = queries.getOrvantaUserId
  readonly getBatteryLevel = queries.getBatteryLevel
  readonly updateBatteryLevel = queries.updateBatteryLevel
  readonly getWakeStatus = queries.getWakeStatus
  readonly getAudioVolume = queries.getAudioVolume

  readonly sendCommand = commands.sendCommand
  readonly setOrvantaUserId = commands.setOrvantaUserId
  readonly triggerLogFlush = commands.triggerLogFlush
  readonly setAudioVolume = commands.setAudioVolume
  readonly setTreatmentSlot = commands.setTreatmentSlot
  readonly sendStartTreatment = commands.sendStartTreatment
  readonly sendPauseTreatment = commands.sendPauseTreatment
  readonly sendResumeTreatment = commands.sendResumeTreatment
  readonly sendStopTreatment = commands.sendStopTreatment
  readonly sendStartSession = commands.sendStartSession
  readonly sendStopSession = commands.sendStopSession
  readonly sendRelatedData = commands.sendRelatedData

  readonly checkForFirmwareUpgrade = checkForFirmwareUpgrade
  readonly updateFirmware = updateFirmware
}
