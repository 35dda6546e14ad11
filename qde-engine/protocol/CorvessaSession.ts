import type { Payload } from '@qv/platform/deviceEngine/contract'

/** How a session of the body device shall run. */
export class CorvessaSession {
  /** Seconds. */
  sessionDuration: number
  /** Seconds without skin contact after which the device pauses. */
  pauseDelay: number
  /** The app's own data about the run; the device passes them on. */
  relatedData: unknown

  constructor(fields: { sessionDuration: number; pauseDelay: number; relatedData?: unknown }) {
    this.sessionDuration = fields.sessionDuration
    this.pauseDelay = fields.pauseDelay
    this.relatedData = fields.relatedData
  }
}

/** The device's log of a finished session. */
export class CorvessaSessionLog {
  /** Seconds since 1970; also names the session when related data follow later. */
  startTime: number
  programmedDuration: number
  completedDuration: number
  actualDuration: number
  scrubAlertCount: number
  /** The device ended the session after lying idle. */
  idleTimeoutEnd: boolean
  averageCurrent: number
  cccEventCount: number

  constructor(payload: Payload) {
    // What a device leaves out is undefined all the same: nothing is checked here.
    const detail = payload as Payload & CorvessaSessionLog
    this.startTime = detail.startTime
    this.programmedDuration = detail.programmedDuration
    this.completedDuration = detail.completedDuration
    this.actualDuration = detail.actualDuration
    this.scrubAlertCount = detail.scrubAlertCount
    this.idleTimeoutEnd = Boolean(detail.idleTimeoutEnd)
    this.averageCurrent = detail.averageCurrent
    this.cccEventCount = detail.cccEventCount
  }
}
