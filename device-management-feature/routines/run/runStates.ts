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

/** What the run has made of the device's session so far */
export const RunSessionState = {
  Idle: 0,
  Started: 1,
  Running: 2,
  Paused: 3,
  Stopped: 4,
  MovementAlert: 5,
  Complete: 6,
  CompleteWithLog: 7,
  Error: 8,
} as const
export type RunSessionState = (typeof RunSessionState)[keyof typeof RunSessionState]

/** Alerts that ask for something on the device, and go by themselves */
export const TimedAlertType = { Skip: 0, WrongDuration: 1, EndRoutine: 2 } as const
export type TimedAlertType = (typeof TimedAlertType)[keyof typeof TimedAlertType]
