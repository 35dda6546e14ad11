import type { Device } from '@qv/device-records/devices/Device'
import type { Routine } from '@qv/device-records/routines/Routine'
import type { EarnedAwardParams, RoutineCompleteParams } from '../../results/resultRoutes'
import type { ScoreRoutes } from '../../scores/scoreScreens'

/** From the start of a routine to what it was worth */
export type RunRoutineRoutes = {
  SAMPLE_ROUTINE: { device: Device }
  ROUTINE_RUN: {
    device: Device
    routine: Routine
    /** The person starts each step on the device. */
    manual: boolean
    isInitialRoute?: boolean
    /** The one that a new owner tries first */
    isSampleRoutine?: boolean
  }
  EARNED_AWARD: EarnedAwardParams
  ROUTINE_COMPLETE: RoutineCompleteParams
} & ScoreRoutes
