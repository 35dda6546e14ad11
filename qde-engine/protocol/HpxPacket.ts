import type { EngineAnswer, Payload, RealtimeEvent } from '@qv/platform/deviceEngine/contract'
import { COMMAND_TYPE_CONFIGURATION_COMMAND, COMMAND_TYPE_CONTROL_COMMAND } from './codes'

/** What travels between the app and a device; the engine turns it into bytes. */
export class HpxPacket {
  packetTypeId: number
  packetNameId: number
  payload: Payload

  constructor(packetTypeId: number, packetNameId: number, payload?: Payload | null) {
    this.packetTypeId = packetTypeId
    this.packetNameId = packetNameId
    // The phone's bridge hands over null for what is missing.
    this.payload = payload ?? {}
  }
}

export class HpxCommand extends HpxPacket {}

export class HpxConfigurationCommand extends HpxCommand {
  constructor(commandOperation: number, payload?: Payload) {
    super(COMMAND_TYPE_CONFIGURATION_COMMAND, commandOperation, payload)
  }
}

export class HpxControlCommand extends HpxCommand {
  constructor(commandOperation: number, payload?: Payload) {
    super(COMMAND_TYPE_CONTROL_COMMAND, commandOperation, payload)
  }
}

/** A device's answer. Without one (the command timed out) it is a record without a status. */
export class HpxCommandAR extends HpxCommand {
  acknowledgementStatus: number | undefined

  constructor(result: object) {
    const { commandType, commandOperation, payload, acknowledgementStatus } =
      result as Partial<EngineAnswer>
    super(commandType as number, commandOperation as number, payload)
    this.acknowledgementStatus = acknowledgementStatus
  }
}

export type EventRecord = Omit<RealtimeEvent, 'deviceId' | 'payload'> &
  Partial<Pick<RealtimeEvent, 'deviceId' | 'payload'>>

export class HpxEvent extends HpxPacket {
  /** The device's Bluetooth id. */
  deviceId: string
  sequenceNumber: number

  constructor(event: EventRecord) {
    super(event.eventType, event.eventName, event.payload)
    this.deviceId = event.deviceId ?? ''
    this.sequenceNumber = event.sequenceNumber
  }
}
