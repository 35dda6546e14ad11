import type { Removable } from '../removable'

/**
 * The maker's engine for beauty devices over Bluetooth. It scans, connects, carries packets to a
 * device and back, and tells by events what happens. Devices are addressed by their Bluetooth id.
 */
export type DeviceEngine = {
  /** Resolves when the engine is ready. */
  init(buildType: string, environment: string, region: string): Promise<void>
  /** Resolves with whether the engine took the option. */
  setOption(name: string, value: string): Promise<boolean>
  isBluetoothEnabled(): Promise<boolean>
  /**
   * Resolves once the scan is under way; the scan ends by itself after the time-out.
   * `names` are the beginnings of the advertised names to look for; an empty list finds every device.
   */
  startScan(names: ScanNames, timeoutMs: number): Promise<void>
  stopScan(): void
  /** The first connection to a device: resolves when the link stands, rejects otherwise. */
  initialConnect(deviceId: string, timeoutMs: number): Promise<void>
  /**
   * Resolves with true once connected; rejects when the device cannot be reached in time.
   * From then on the engine brings a lost link back by itself, until `disconnect`.
   */
  connect(deviceId: string, timeoutMs: number): Promise<boolean>
  disconnect(deviceId: string): void
  /** Resolves with the device's answer; rejects when the packet could not be delivered. */
  sendCommand(deviceId: string, command: EngineCommand): Promise<EngineAnswer>
  checkAvailableFirmwareUpdate(deviceId: string): Promise<boolean>
  /** Resolves when the update has succeeded; also works on a device in firmware-recovery mode. */
  updateFirmware(deviceId: string): Promise<void>
  version(): Promise<string>
  setAuthToken(token: string): void
  /** Attaches the app's data about a run to the run that began at the time stamp. */
  pushRelatedData(timestamp: number, data: { relatedData: unknown }): void
  /** For an engine that does not know the service where devices keep their logs */
  sendLogsWith?(service: LogService): void
  readonly events: EngineEventSource
}

/** Takes what devices have stored, in the name of the token's owner. Any other failure rejects. */
export type LogService = (logs: object, token: string) => Promise<'taken' | 'token refused'>

export type ScanNames = readonly string[]

export type EngineCommand = {
  /** 0: configuration, 1: control. */
  packetTypeId: number
  /** The operation; its number is unique only within the packet's type. */
  packetNameId: number
  payload: Payload
}

export type EngineAnswer = {
  commandType: number
  commandOperation: number
  /** 0: success. */
  acknowledgementStatus: number
  payload: Payload
}

export type Payload = Record<string, unknown>

export type DeviceReference = { deviceId: string; deviceName: string; deviceAddress: string }

export type RealtimeEvent = {
  deviceId: string
  eventType: number
  eventName: number
  /** Counts up for each device. */
  sequenceNumber: number
  payload: Payload
}

export type EngineEvents = {
  onRelease: undefined
  onBluetoothEnabled: undefined
  onBluetoothDisabled: undefined
  onScanStarted: undefined
  onScanStopped: undefined
  /** The engine needs a fresh access token. */
  onJWTInvalidated: undefined
  onDeviceDiscovered: DeviceReference & { isDFUMode: boolean }
  onConnectingBle: DeviceReference
  onDidConnectBle: DeviceReference
  /** From here on the device answers commands. */
  onRwmGattClientReady: DeviceReference
  onDidDisconnectBle: DeviceReference
  onDidFailToConnectBle: DeviceReference
  /** A stored log of the device has arrived and was forwarded to the maker. */
  onAsynchronousLogEvent: { deviceId: string; eventName: number }
  onRealtimeDeviceEvent: RealtimeEvent
  onRwmGattError: { title: string; message: string }
  onFirmwareUpdateAvailable: { deviceId: string }
  /** `percentComplete` runs from 0 to 1. */
  onFirmwareUpdateProgress: { deviceId: string; percentComplete: number }
}

export type EngineEventName = keyof EngineEvents

type EngineEventSource = {
  addListener<E extends EngineEventName>(
    name: E,
    listener: (event: EngineEvents[E]) => void,
  ): Removable
  removeAllListeners(name: EngineEventName): void
}
