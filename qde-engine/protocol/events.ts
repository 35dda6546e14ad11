/*
 * Gives the events that a device sends named and typed fields. Each class hands the raw record to
 * HpxEvent, which keeps the device id, the sequence number and a payload that is never null, and
 * then copies its values out of that payload. Where the device's keys match the field names, the
 * class itself serves as the payload's type; where they differ, the constructor spells the keys
 * out. A missing value becomes an undefined field, whatever the declared type says.
 */
import { CorvessaSessionLog } from './CorvessaSession'
import type { CorvessaSessionState, TreatmentState, WakeStatus } from './enumerations'
import { type EventRecord, HpxEvent } from './HpxPacket'
import { Treatment } from './Treatment'

/**
 * An event whose payload has these values. What a device leaves out is undefined all the same:
 * nothing is checked here.
 */
const valuesOf = <T>(event: HpxEvent) => event.payload as T

export class TcsHeadsLogEvent extends HpxEvent {
  totalUsageDurationSeconds: number
  totalTreatments: number
  tcsHeadId: string

  constructor(event: EventRecord) {
    super(event)
    // The class stands in for the payload's type, which holds only while fields and keys share
    // their names: renaming a field here would compile and yet read undefined.
    const values = valuesOf<TcsHeadsLogEvent>(this)
    this.totalUsageDurationSeconds = values.totalUsageDurationSeconds
    this.totalTreatments = values.totalTreatments
    this.tcsHeadId = values.tcsHeadId
  }
}

export class HpxWakeStatusEvent extends HpxEvent {
  wakeStatus: WakeStatus

  constructor(event: EventRecord) {
    super(event)
    this.wakeStatus = valuesOf<HpxWakeStatusEvent>(this).wakeStatus
  }
}

/**
 * Tells what was started. The treatment is optional, so code that uses it must cope with
 * undefined.
 */
export class HpxTreatmentStartDetailEvent extends HpxEvent {
  batteryLevel: number
  treatment: Treatment | undefined
  slotNumber: number

  constructor(event: EventRecord) {
    super(event)
    // Spelled out because two keys differ from the fields: treatmentSlot becomes treatment, and
    // treatmentSlotStartType becomes slotNumber.
    const values = valuesOf<{
      batteryLevel: number
      treatmentSlot?: Treatment
      treatmentSlotStartType: number
    }>(this)
    this.batteryLevel = values.batteryLevel
    // Without the check a missing slot would make the Treatment constructor throw, and the whole
    // event would be lost.
    this.treatment = values.treatmentSlot && new Treatment(values.treatmentSlot)
    this.slotNumber = values.treatmentSlotStartType
  }
}

export class HpxTreatmentStatusEvent extends HpxEvent {
  slotNumber: number
  /**
   * Idle is -1 and Active is 0, so neither truth nor sign tells whether a treatment runs; compare
   * with the named states.
   */
  treatmentState: TreatmentState
  ledIlluminated: boolean
  activeZoneIndex: number
  /** Seconds. */
  zoneTimeElapsed: number
  treatmentTimeElapsed: number
  batteryLevel: number

  constructor(event: EventRecord) {
    super(event)
    const values = valuesOf<HpxTreatmentStatusEvent>(this)
    this.slotNumber = values.slotNumber
    this.treatmentState = values.treatmentState
    this.ledIlluminated = values.ledIlluminated
    this.activeZoneIndex = values.activeZoneIndex
    this.zoneTimeElapsed = values.zoneTimeElapsed
    this.treatmentTimeElapsed = values.treatmentTimeElapsed
    this.batteryLevel = values.batteryLevel
  }
}

/**
 * Reports both directions: isAttached is true when a head is put on and false when it is taken
 * off.
 */
export class HpxTcsHeadAttachedEvent extends HpxEvent {
  isAttached: boolean
  tcsHeadId: string

  constructor(event: EventRecord) {
    super(event)
    const values = valuesOf<HpxTcsHeadAttachedEvent>(this)
    this.isAttached = values.isAttached
    this.tcsHeadId = values.tcsHeadId
  }
}

export class HpxTcsHeadExpirationEvent extends HpxEvent {
  tcsHeadId: string

  constructor(event: EventRecord) {
    super(event)
    this.tcsHeadId = valuesOf<HpxTcsHeadExpirationEvent>(this).tcsHeadId
  }
}

export class HpxCorvessaSessionStartDetailEvent extends HpxEvent {
  batteryLevel: number
  /** Seconds. */
  programmedDuration: number
  /** Live samples a second. */
  sampleFrequencyHz: number

  constructor(event: EventRecord) {
    super(event)
    const values = valuesOf<HpxCorvessaSessionStartDetailEvent>(this)
    this.batteryLevel = values.batteryLevel
    this.programmedDuration = values.programmedDuration
    this.sampleFrequencyHz = values.sampleFrequencyHz
  }
}

/**
 * The session's counterpart of HpxTreatmentStatusEvent, with neither slot nor zones.
 */
export class HpxCorvessaSessionStatusEvent extends HpxEvent {
  sessionState: CorvessaSessionState
  /** Seconds. */
  sessionTimeElapsed: number
  batteryLevel: number

  constructor(event: EventRecord) {
    super(event)
    // The device says state and completedDuration where the fields say sessionState and
    // sessionTimeElapsed, so the class cannot serve as the type here.
    const values = valuesOf<{
      state: CorvessaSessionState
      completedDuration: number
      batteryLevel: number
    }>(this)
    this.sessionState = values.state
    this.sessionTimeElapsed = values.completedDuration
    this.batteryLevel = values.batteryLevel
  }
}

export type LiveSample = {
  /** The current with its sign. */
  microampere: number
  /** High when the skin lets little through. */
  RSET: number
  /** Raw acceleration on the three axes. */
  mgX: number
  mgY: number
  mgZ: number
}

export class HpxCorvessaSessionLiveDataEvent extends HpxEvent {
  /**
   * Tells a repeated delivery from a new event: processLiveData drops an event whose number equals
   * the device's last one. It is separate from the sequence number that every event has.
   */
  eventNumber: number
  /**
   * Taken over as reported and not compared with the list; nextVanticData counts the samples
   * themselves.
   */
  sampleCount: number
  /**
   * The payload's own list and not a copy, so whoever changes it changes the payload too.
   */
  samples: LiveSample[]

  constructor(event: EventRecord) {
    super(event)
    const values = valuesOf<HpxCorvessaSessionLiveDataEvent>(this)
    this.eventNumber = values.eventNumber
    this.sampleCount = values.sampleCount
    this.samples = values.samples
  }
}

/**
 * Sums up a finished session in two forms: the fields hold the device's detail, and sessionLog
 * holds the record that is kept under the session's start time.
 */
export class HpxCorvessaSessionEndDetailEvent extends HpxEvent {
  programmedDuration: number
  completedDuration: number
  notInContactDuration: number
  actualDuration: number
  averageCurrent: number
  averageREST: number
  CCCEventCount: number
  shortPauseCount: number
  mediumPauseCount: number
  longPauseCount: number
  dropCount: number
  scrubbingAlertCount: number
  idleTermination: boolean
  sessionLog: CorvessaSessionLog

  constructor(event: EventRecord) {
    super(event)
    const values = valuesOf<HpxCorvessaSessionEndDetailEvent>(this)
    this.programmedDuration = values.programmedDuration
    this.completedDuration = values.completedDuration
    this.notInContactDuration = values.notInContactDuration
    this.actualDuration = values.actualDuration
    this.averageCurrent = values.averageCurrent
    this.averageREST = values.averageREST
    this.CCCEventCount = values.CCCEventCount
    this.shortPauseCount = values.shortPauseCount
    this.mediumPauseCount = values.mediumPauseCount
    this.longPauseCount = values.longPauseCount
    this.dropCount = values.dropCount
    this.scrubbingAlertCount = values.scrubbingAlertCount
    // Stays undefined when the device leaves it out, while the log turns its own idle flag into a
    // plain boolean.
    this.idleTermination = values.idleTermination
    // Made from the raw payload and not from the fields above, because the log picks out its own
    // keys, among them startTime, which this event does not offer itself.
    this.sessionLog = new CorvessaSessionLog(this.payload)
  }
}
