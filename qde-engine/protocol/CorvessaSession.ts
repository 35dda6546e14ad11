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
    const detail = payload as Partial<CorvessaSessionLog>
    this.startTime = detail.startTime as number
    this.programmedDuration = detail.programmedDuration as number
    this.completedDuration = detail.completedDuration as number
    this.actualDuration = detail.actualDuration as number
    this.scrubAlertCount = detail.scrubAlertCount as number
    this.idleTimeoutEnd = Boolean(detail.idleTimeoutEnd)
    this.averageCurrent = detail.averageCurrent as number
    this.cccEventCount = detail.cccEventCount as number
  }
}
