/*
 * Wraps the platform's device engine in one client, made when the module loads and shared by those
 * who import it. Each method returns what the engine returns, so its failures reach the caller as
 * they are. Where the platform has no engine, a proxy takes its place: loading the module still
 * works, and the first use throws the advice on linking.
 */
import { deviceEngine } from '@qv/platform/deviceEngine'
import type { DeviceEngine, EngineCommand, ScanNames } from '@qv/platform/deviceEngine/contract'
import { phone } from '@qv/platform/phone'
import { sendDeviceLogs } from './sendDeviceLogs'

export const QDEBuildType = { DEBUG: 'Debug', RELEASE: 'Release' } as const
export type QDEBuildType = (typeof QDEBuildType)[keyof typeof QDEBuildType]

export const QDEEnvironment = { STAGE: 'Stage', PRODUCTION: 'Production' } as const
export type QDEEnvironment = (typeof QDEEnvironment)[keyof typeof QDEEnvironment]

export type QDERegion = 'China' | 'United States'

/**
 * The comparison is exact, so "cn" gives "United States" just as "US" does.
 */
export const getQDERegion = (country: string): QDERegion =>
  country === 'CN' ? 'China' : 'United States'

const linkingError = () =>
  [
    "The package 'QDEEngine' doesn't seem to be linked. Make sure: ",
    '',
    ...(phone.platform === 'ios' ? ["- You have run 'pod install'"] : []),
    '- You rebuilt the app after installing the package',
    '- You are not using Expo Go',
  ].join('\n')

/** Stands where the engine should be and says so at every use. */
const missingEngine = new Proxy({} as DeviceEngine, {
  // Runs when a property is read, before any call, so `eventEmitter` throws like the methods do.
  get() {
    throw new Error(linkingError())
  },
})

/** The one way to the device engine: every call passes through unchanged. */
export class RNHpxGattClient {
  private readonly engine: DeviceEngine

  constructor(engine: DeviceEngine | undefined) {
    this.engine = engine ?? missingEngine
    engine?.sendLogsWith?.(sendDeviceLogs)
  }

  get eventEmitter() {
    return this.engine.events
  }

  init(buildType: QDEBuildType, environment: QDEEnvironment, region: QDERegion) {
    return this.engine.init(buildType, environment, region)
  }

  setOption(name: string, value: string) {
    return this.engine.setOption(name, value)
  }

  isBluetoothEnabled() {
    return this.engine.isBluetoothEnabled()
  }

  startScan(names: ScanNames, timeoutMs: number) {
    return this.engine.startScan(names, timeoutMs)
  }

  stopScan() {
    return this.engine.stopScan()
  }

  connect(deviceId: string, timeoutMs: number) {
    return this.engine.connect(deviceId, timeoutMs)
  }

  initialConnect(deviceId: string, timeoutMs: number) {
    return this.engine.initialConnect(deviceId, timeoutMs)
  }

  disconnect(deviceId: string) {
    return this.engine.disconnect(deviceId)
  }

  sendCommand(deviceId: string, command: EngineCommand) {
    return this.engine.sendCommand(deviceId, command)
  }

  updateFirmware(deviceId: string) {
    return this.engine.updateFirmware(deviceId)
  }

  checkAvailableFirmwareUpdate(deviceId: string) {
    return this.engine.checkAvailableFirmwareUpdate(deviceId)
  }

  version() {
    return this.engine.version()
  }

  setAuthToken(token: string) {
    return this.engine.setAuthToken(token)
  }

  pushRelatedData(timestamp: number, data: { relatedData: unknown }) {
    return this.engine.pushRelatedData(timestamp, data)
  }
}

export const ReactNativeRwmGattClient = new RNHpxGattClient(deviceEngine)
