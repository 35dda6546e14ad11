import type { Award } from '@qv/achievements-feature/records/Award'
import type { Routine, RoutineStep } from '@qv/device-records/routines/Routine'
import type { RoutineLog } from '@qv/device-records/routines/RoutineLog'
import type { WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import type { VanticData } from '@qv/qde-engine/stores/vanticStore'
import type { VanticMetricsData } from '../../results/resultRoutes'
import type { OnTop } from '../../run/onTop'
import type { ManualRoutineRunState, RoutineRunState, TimedAlertType } from './runStates'

/** What the engine knows of the device */
export type RoutineSnapshot = {
  device?: { id: string; wakeStatus?: WakeStatus }
  /** It takes commands. */
  isConnected: boolean
  session?: ActiveSessionState
  live?: VanticData
}

export type RoutineAlertKind =
  | 'disconnected'
  | 'charging'
  | 'chargerCheckFailed'
  | 'startFailed'
  | 'stopFailed'
  | 'endRoutine'
  | 'skipStep'
  | 'skipFailed'
  | 'accountError'

export type RoutineRunView = OnTop<RoutineAlertKind> & {
  runState: RoutineRunState
  manualRunState: ManualRoutineRunState
  /** Among the steps that have a duration */
  activeStepIndex: number
  /** Between two steps: 3, 2, 1, and how much of the wait is left in per cent */
  countdownValue: number
  countdownProgress: number
  /** Each comfort event has its number; 0 while there is none to be seen. */
  comfortEvent: number
  /** `minutes` are those that the device is set to. */
  timedAlert?: { type: TimedAlertType; minutes: number; dismiss: () => void }
  /** For so many seconds a lost device is waited for. */
  reconnectSeconds?: number
  isScoring: boolean
}

export type RoutineResult = {
  log: RoutineLog
  metrics: VanticMetricsData
  award?: Award
  /** There is no score, though it was to be asked for. */
  hasFailed: boolean
}

/** What a run does with the world around it */
type Ports = {
  read: () => RoutineSnapshot
  commands: {
    isOnCharger: (id: string) => Promise<boolean>
    start: (id: string, step: RoutineStep, index: number, count: number) => Promise<unknown>
    stop: (id: string) => Promise<unknown>
    /** Says afterwards what the person's own session was. */
    describe: (startTime: number, step: RoutineStep, index: number, count: number) => void
    changeLiveData: (id: string, changes: Partial<VanticData>) => void
  }
  /** Whether the CMS describes the step's area, so that it can be shown */
  hasArea: (step: RoutineStep) => boolean
  knowsAreas: () => boolean
  isNotConnected: (error: unknown) => boolean
  isAccountError: (error: unknown) => boolean
  asksBeforeSkip: () => Promise<boolean>
  /** Has stored results expire, since there is a new run */
  expireResults: () => void
  /** False in demo mode, when the service is not asked what the run was worth */
  counts: () => boolean
  /** There is a goal that a score can be measured by. */
  asksForScore: () => boolean
  /** What the run has earned; fails only for the score. */
  fetchResult: (log: RoutineLog) => Promise<Award | undefined>
  tellStepStarted: (index: number) => void
  /** Leaves for the page that tells what the run was worth. */
  finish: (result: RoutineResult) => void
  /** Closes the run without a result. */
  leave: () => void
  logError: (message: string, error: unknown) => void
  logWarning: (message: string) => void
}

export type RoutineRunOptions = {
  routine: Routine
  /** The person starts and ends each step on the device. */
  isManual: boolean
  ports: Ports
}
