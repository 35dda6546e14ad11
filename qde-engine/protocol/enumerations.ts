/** These numbers travel in packets and stand in stored records. */

/** The device's answer to a command. */
export const AcknowledgementStatus = {
  Success: 0,
  InvalidPacketId: 1,
  InvalidPayload: 2,
  InvalidState: 3,
  InProgress: 4,
  UnknownError: 5,
} as const
export type AcknowledgementStatus =
  (typeof AcknowledgementStatus)[keyof typeof AcknowledgementStatus]

/** The device's manufacturer. */
export const OdmCode = { Unknown: 0, Flex: 1, Rosti: 2 } as const
export type OdmCode = (typeof OdmCode)[keyof typeof OdmCode]

export const DeviceClass = { Glisane: 0, CorvessaMedical: 1, CorvessaConsumer: 2 } as const
export type DeviceClass = (typeof DeviceClass)[keyof typeof DeviceClass]

export const DeviceType = { Unknown: 0, Glisane: 1, Corvessa: 2 } as const
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType]

export const DeviceSubType = { Undefined: 0, Corvessa: 20, Tandrel: 21 } as const
export type DeviceSubType = (typeof DeviceSubType)[keyof typeof DeviceSubType]

export const RealtimeDeviceAlert = {
  SuccessAlert: 0,
  PressureAlert: 1,
  MovementAlert: 2,
  ConfirmAlert: 3,
  FailAlert: 4,
} as const
export type RealtimeDeviceAlert = (typeof RealtimeDeviceAlert)[keyof typeof RealtimeDeviceAlert]

export const WakeStatus = { Asleep: 0, Awake: 1, ChargerConnected: 2 } as const
export type WakeStatus = (typeof WakeStatus)[keyof typeof WakeStatus]

const wakeStatusTexts = ['Asleep', 'Awake', 'Charger Connected']

export const wakeStatusToString = (status: number | undefined): string | undefined =>
  status === undefined ? undefined : wakeStatusTexts[status]

/** How a facial treatment stands, as the device reports it. */
export const TreatmentState = {
  Idle: -1,
  Active: 0,
  ZoneTransition: 1,
  Paused: 2,
  Stopped: 3,
  PressureAlert: 4,
  MovementAlert: 5,
  NoMovement: 6,
  NoPressure: 7,
  NoMovementAndNoPressure: 8,
  Complete: 9,
  BatteryTooLow: 10,
  UnknownError: 11,
} as const
export type TreatmentState = (typeof TreatmentState)[keyof typeof TreatmentState]

/** How a session of a body device stands. */
export const CorvessaSessionState = {
  Idle: -1,
  Running: 0,
  Paused: 2,
  Stopped: 3,
  CCAlert: 4,
  MovementAlert: 5,
  Complete: 9,
  BatteryTooLow: 10,
  Error: 11,
  /** Never sent by a device: the app sets it once the session's end detail has arrived. */
  CompleteWithLog: 100,
} as const
export type CorvessaSessionState = (typeof CorvessaSessionState)[keyof typeof CorvessaSessionState]
