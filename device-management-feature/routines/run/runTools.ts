import type { Routine, RoutineStep } from '@qv/device-records/routines/Routine'
import type { Scope } from '../../run/scope'
import type { RoutineRunOptions, RoutineRunView } from './routineRunPorts'
import type { RunPanels } from './runPanels'

/** What every step of a run works with */
export type RunTools = {
  routine: Routine
  steps: RoutineStep[]
  isManual: boolean
  ports: RoutineRunOptions['ports']
  panels: RunPanels
  /** Until the last step has ended */
  run: Scope
  show: (changes: Partial<RoutineRunView>) => void
  /** These end the run and never resolve, so that what awaits them does not go on. */
  leave: () => Promise<never>
  complete: () => Promise<never>
}
