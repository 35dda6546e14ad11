import type { Award } from '@qv/achievements-feature/records/Award'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import type { WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import type { ConnectionState } from '@qv/qde-engine/stores/connectionsStore'
import type { OnTop } from '../../run/onTop'
import type { Place, RunZone } from './treatmentLog'

/** How the run stands for the person, which is not what the device reports. */
export const TreatmentRunState = {
  Idle: 0,
  Running: 1,
  Pausing: 2,
  Paused: 3,
  Resuming: 4,
  /** The person wants to leave: the device is asked to pause, and then they are asked. */
  Stopping: 5,
  Stopped: 6,
  Complete: 7,
  Error: 8,
} as const
export type TreatmentRunState = (typeof TreatmentRunState)[keyof typeof TreatmentRunState]

/** What the engine knows of the device */
export type RunSnapshot = Place & {
  device?: { id: string; serialNumber?: string; headId?: string; wakeStatus?: WakeStatus }
  connectionState?: ConnectionState
  /** It runs a treatment, whoever has started that. */
  isAtWork: boolean
  /** Of what it runs or has run last; not every device tells it. */
  treatmentId?: string
}

type RunResult = { log: TreatmentLog; award?: Award }

export type RunAlertKind =
  | 'disconnected'
  | 'chargerCheckFailed'
  | 'charging'
  | 'wrongHead'
  | 'atWork'
  | 'startFailed'
  | 'pauseFailed'
  | 'resumeFailed'
  | 'paused'
  | 'stopped'
  | 'deviceError'
  | 'accountError'

export type RunView = OnTop<RunAlertKind> & {
  runState: TreatmentRunState
  isPaused: boolean
  hasPressureAlert: boolean
  hasMovementAlert: boolean
  /** Of the active zone, in per cent */
  progress: number
  isReconnecting: boolean
  isScoring: boolean
  /** Where the device was last; the engine forgets it with the run, and with a lost link. */
  place: Place
}

/** What a failed command was refused for */
export type CommandFailure = 'not connected' | 'wrong head' | 'no account' | 'other'

/** What a run does with the world around it */
type Ports = {
  read: () => RunSnapshot
  commands: {
    forgetRun: (id: string) => void
    isOnCharger: (id: string) => Promise<boolean>
    start: (serialNumber: string) => Promise<void>
    pause: (id: string) => Promise<unknown>
    resume: (id: string) => Promise<unknown>
    stop: (id: string) => Promise<void>
  }
  isAccentHead: (headId: string) => boolean
  failureOf: (error: unknown) => CommandFailure
  /** Has stored results expire, since there is a new run */
  expireResults: (headId: string | undefined) => void
  /** What the run has earned; fails only for the score. */
  fetchResult: (headId: string, log: TreatmentLog) => Promise<RunResult>
  /** Leaves for the page that tells what the run was worth. */
  finish: (result: RunResult & { hasFailed: boolean }) => void
  /** Leaves for the run of what the device does instead. */
  follow: () => void
  /** Closes the run without a result. */
  leave: () => void
  logError: (message: string, error: unknown) => void
  logInfo: (message: string) => void
  logWarning: (message: string) => void
}

export type TreatmentRunOptions = {
  treatment: { id: string; name: string }
  zones: readonly RunZone[]
  /** The device runs the treatment already. */
  isLumbra: boolean
  /** How often the ring moves */
  tickMs: number
  ports: Ports
}
