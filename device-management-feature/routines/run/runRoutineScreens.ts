/*
 * Ties each route name of a routine run to a loader that imports its screen's module only when
 * `load` is called, so none of the four is loaded with this table. The score routes are spread in
 * last, which completes the set that `RunRoutineRoutes` requires.
 */
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { scoreScreens } from '../../scores/scoreScreens'
import type { RunRoutineRoutes } from './runRoutineRoutes'

export const runRoutineScreens = stackScreens<RunRoutineRoutes>({
  SAMPLE_ROUTINE: {
    load: async () => (await import('../sample/SampleRoutineScreen')).SampleRoutineScreen,
  },
  ROUTINE_RUN: {
    // It is left through its own button, which asks first.
    options: { gestureEnabled: false },
    load: async () => (await import('./RoutineRunScreen')).RoutineRunScreen,
  },
  EARNED_AWARD: {
    load: async () => (await import('../../results/EarnedAwardScreen')).EarnedAwardScreen,
  },
  ROUTINE_COMPLETE: {
    load: async () => (await import('../complete/RoutineCompleteScreen')).RoutineCompleteScreen,
  },
  ...scoreScreens,
})
