/** How a run stands in which the phone starts and ends each step */
export const RoutineRunState = {
  Preparing: 0,
  StartingInitialSession: 1,
  RunningSession: 2,
  SessionPaused: 3,
  CompletingSession: 4,
  StartingNextSession: 5,
  IdleSessionTermination: 6,
  Complete: 7,
} as const
export type RoutineRunState = (typeof RoutineRunState)[keyof typeof RoutineRunState]

/** How a run stands in which the person starts each step on the device */
export const ManualRoutineRunState = {
  PreExistingSessionRunning: 0,
  WaitingForSessionStart: 1,
  RunningSession: 2,
  /** The device has been lifted for a moment; the page does not show that. */
  SessionDelayedPause: 3,
  SessionPaused: 4,
  IdleSessionTermination: 5,
  Complete: 6,
} as const
export type ManualRoutineRunState =
  (typeof ManualRoutineRunState)[keyof typeof ManualRoutineRunState]

/** Alerts that ask for something on the device, and go by themselves */
export const TimedAlertType = { Skip: 0, WrongDuration: 1, EndRoutine: 2 } as const
export type TimedAlertType = (typeof TimedAlertType)[keyof typeof TimedAlertType]
