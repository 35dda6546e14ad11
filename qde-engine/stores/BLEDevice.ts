import type { DeviceInfo } from '../protocol/acknowledgements'
import type { DeviceSubType, DeviceType, WakeStatus } from '../protocol/enumerations'

/** A device that a scan has found. */
export type ScannedDevice = {
  /** As the market knows it. */
  name: string
  type: DeviceType
  subType: DeviceSubType
  address: string
  /** The Bluetooth id: the key of every store of the engine. */
  id: string
  /** The device waits for new firmware. */
  isDFUMode: boolean
}

/** Everything known of one device. What has not been read from it yet is missing. */
export type BLEDevice = Pick<ScannedDevice, 'name' | 'address' | 'id'> &
  Partial<Pick<ScannedDevice, 'type' | 'subType' | 'isDFUMode'>> &
  Partial<DeviceInfo> & {
    /** The owner's account number, or "anonymous" when nobody was signed in at pairing. */
    userId?: string
    odmName?: string
    /** The head on a facial device; "" without one. */
    tcsHeadId?: string
    wakeStatus?: WakeStatus
    firmwareUpdateAvailable?: boolean
    /** Seconds since 1970, with their fraction. */
    lastConnected?: number
    /** Per cent. */
    batteryLevel?: number
  }
