/*
 * Builds and completes the log of a routine run as plain values; each function returns a new
 * object and leaves its arguments as they were. A log begins without sessions, and sessions take
 * their place by position: the session at an index belongs to the step at that index. That is why
 * steps left out must be filled in by withoutGaps before a later session is added.
 */
import { createCorvessaSessionLogFromBLESessionLog } from '@qv/achievements-feature/records/routineLogData'
import type { Routine, RoutineStep } from '@qv/device-records/routines/Routine'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import type { CorvessaSessionLog } from '@qv/qde-engine/protocol/CorvessaSession'
import type { VanticData } from '@qv/qde-engine/stores/vanticStore'
import { EMPTY_VANTIC_METRICS_DATA, type VanticMetricsData } from '../../results/resultRoutes'

const sum = (numbers: number[]) => numbers.reduce((total, it) => total + it, 0)

/**
 * The programmed time covers all steps, also those left out later: steps of 180, 60 and 60 s give
 * 300.
 */
export const createRoutineLog = ({ id, type, name, steps }: Routine): RoutineLog => ({
  id,
  type,
  name,
  date: Date.now(),
  programmedDuration: sum(steps.map(it => it.duration)),
  sessions: [],
})

/**
 * The area stands after the spread, so the step's own area wins over one from the device's log.
 */
export const sessionOf = (step: RoutineStep, log: CorvessaSessionLog): SessionLog => ({
  ...createCorvessaSessionLogFromBLESessionLog(log),
  area: step.areaType,
})

/** A session that the device has sent no log of */
export const unloggedSession = ({ areaType, duration }: RoutineStep, seconds = 0): SessionLog => ({
  area: areaType,
  programmedDuration: duration,
  duration: seconds,
  movementAlertCount: 0,
  idleTimeoutEnd: false,
})

/** The steps of a routine that were left out have a session of no length. */
export const withoutGaps = (
  log: RoutineLog,
  steps: readonly RoutineStep[],
  count = steps.length,
): RoutineLog => ({
  ...log,
  sessions: [
    ...log.sessions,
    ...steps.slice(log.sessions.length, count).map(step => unloggedSession(step)),
  ],
})

export const timeOf = ({ sessions }: RoutineLog) => sum(sessions.map(it => it.duration))

/** What the live data of one more session add. The device counts anew in each session. */
export const addMetrics = (
  metrics: VanticMetricsData = EMPTY_VANTIC_METRICS_DATA,
  live: Pick<VanticData, 'uAAdjustmentCount' | 'serumWarningCount' | 'polarityChangeCount'>,
): VanticMetricsData => ({
  ...metrics,
  totalMicrocurrentAdjustments: metrics.totalMicrocurrentAdjustments + live.uAAdjustmentCount,
  totalSerumWarnings: metrics.totalSerumWarnings + live.serumWarningCount,
  totalPolarityChanges: metrics.totalPolarityChanges + live.polarityChangeCount,
})

/**
 * The total is counted anew from all sessions and replaces the old one, so a second call does not
 * double it. A session without a count adds 0.
 */
export const withComfortEvents = (
  metrics: VanticMetricsData,
  sessions: readonly SessionLog[],
): VanticMetricsData => ({
  ...metrics,
  totalComfortEvents: sum(sessions.map(it => it.ccEventCount ?? 0)),
})
