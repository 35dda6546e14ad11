/*
 * Gives the device's answers named fields in place of a loose payload. Each class lets
 * HpxCommandAR take the result apart and then reads its own values from the payload. The types are
 * claims and not checks, and after a timeout the payload is empty, so callers have to expect
 * undefined in every field.
 */
import type { DeviceClass, OdmCode, WakeStatus } from './enumerations'
import { HpxCommandAR } from './HpxPacket'
import { Treatment } from './Treatment'

export type DeviceInfo = {
  rwmVersion: number
  deviceClass: DeviceClass
  odmCode: OdmCode
  orvantaDeviceFirmwareVersion: string
  orvantaDeviceBootloaderVersion: string
  orvantaDeviceModelNumber: string
  orvantaDeviceSerialNumber: string
  orvantaDeviceBatchNumber: string
  orvantaDeviceName: string
  bluetoothChipManufacturerId: number
  bluetoothChipModelNumber: number
}

/**
 * The position is the OdmCode, so the order has to follow that enumeration: 1 gives Flex, 2 gives
 * Rosti.
 */
const odmNames = ['Unknown', 'Flex', 'Rosti']

export class HpxGetDeviceInfoCommandAR extends HpxCommandAR implements Partial<DeviceInfo> {
  rwmVersion?: number
  deviceClass?: DeviceClass
  odmCode?: OdmCode
  orvantaDeviceFirmwareVersion?: string
  orvantaDeviceBootloaderVersion?: string
  orvantaDeviceModelNumber?: string
  orvantaDeviceSerialNumber?: string
  orvantaDeviceBatchNumber?: string
  orvantaDeviceName?: string
  bluetoothChipManufacturerId?: number
  bluetoothChipModelNumber?: number

  constructor(result: object) {
    super(result)
    // Readable only after super, which has put an empty object in place of a missing payload;
    // without that the reads below would throw.
    const info = this.payload as Partial<DeviceInfo>
    this.rwmVersion = info.rwmVersion
    this.deviceClass = info.deviceClass
    // Unknown is 0, as is the device class Glisane, so a missing value has to be told by undefined
    // and not by falsiness.
    this.odmCode = info.odmCode
    this.orvantaDeviceFirmwareVersion = info.orvantaDeviceFirmwareVersion
    this.orvantaDeviceBootloaderVersion = info.orvantaDeviceBootloaderVersion
    this.orvantaDeviceModelNumber = info.orvantaDeviceModelNumber
    this.orvantaDeviceSerialNumber = info.orvantaDeviceSerialNumber
    this.orvantaDeviceBatchNumber = info.orvantaDeviceBatchNumber
    this.orvantaDeviceName = info.orvantaDeviceName
    this.bluetoothChipManufacturerId = info.bluetoothChipManufacturerId
    this.bluetoothChipModelNumber = info.bluetoothChipModelNumber
  }

  /**
   * A code beyond the list gives undefined too, just like an answer without a code.
   */
  getOdmName(): string | undefined {
    return this.odmCode === undefined ? undefined : odmNames[this.odmCode]
  }
}

export class HpxGetOrvantaUserIdAR extends HpxCommandAR {
  userIdShaHash?: string

  constructor(result: object) {
    super(result)
    this.userIdShaHash = this.payload.userIdShaHash as string | undefined
  }
}

export class HpxGetTcsHeadInfoAR extends HpxCommandAR {
  tcsHeadId?: string

  constructor(result: object) {
    super(result)
    this.tcsHeadId = this.payload.tcsHeadId as string | undefined
  }
}

/**
 * Answers HpxTriggerLogFlush.
 */
export class HpxTriggerLogFlushAR extends HpxCommandAR {
  queuedItemCount?: number

  constructor(result: object) {
    super(result)
    this.queuedItemCount = this.payload.queuedItemCount as number | undefined
  }
}

export class HpxGetAudioVolumeAR extends HpxCommandAR {
  audioVolume?: number

  constructor(result: object) {
    super(result)
    // The device calls the value playbackVolume, the same key that HpxSetAudioVolume sends.
    this.audioVolume = this.payload.playbackVolume as number | undefined
  }
}

export class HpxGetTreatmentSlotCommandAR extends HpxCommandAR {
  treatmentSlot?: Treatment

  constructor(result: object) {
    super(result)
    const fields = this.payload.treatmentSlot as Treatment | undefined
    // The check comes first because the Treatment constructor reads its argument's fields at once
    // and would throw on undefined. The copy takes over the known fields only, though its zones
    // remain the payload's own list.
    this.treatmentSlot = fields && new Treatment(fields)
  }
}

export class HpxGetBatteryLevelCommandAR extends HpxCommandAR {
  /** Per cent. */
  batteryLevel?: number

  constructor(result: object) {
    super(result)
    this.batteryLevel = this.payload.batteryLevel as number | undefined
  }
}

export class HpxGetWakeStatusCommandAR extends HpxCommandAR {
  wakeStatus?: WakeStatus

  constructor(result: object) {
    super(result)
    // Asleep is 0, so a test for truth would mix up a sleeping device with one that did not
    // answer.
    this.wakeStatus = this.payload.wakeStatus as WakeStatus | undefined
  }
}

export class HpxPauseResumeTreatmentCommandAR extends HpxCommandAR {
  /**
   * Has the meaning of the value in HpxPauseResumeTreatmentCommand: false for paused, true for
   * resumed.
   */
  pauseResumeState?: boolean

  constructor(result: object) {
    super(result)
    this.pauseResumeState = this.payload.pauseResumeState as boolean | undefined
  }
}
