/*
 * Translates the state of a run into the name of the page to show, and that name into the colour
 * of the band below it.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { RoutineRunState as Guided, ManualRoutineRunState as Manual } from './runStates'

/** What the page shows of a run */
export type RunPageName =
  | 'starting'
  | 'preparation'
  | 'step'
  | 'paused'
  | 'stepComplete'
  | 'idle'
  | 'waiting'
  | 'alreadyRunning'
  | 'nothing'

/**
 * As a `Record` over the enumeration, this fails to compile when a state is added without a page.
 */
const guidedPages: Record<Guided, RunPageName> = {
  [Guided.Preparing]: 'starting',
  [Guided.StartingInitialSession]: 'preparation',
  [Guided.RunningSession]: 'step',
  [Guided.SessionPaused]: 'paused',
  [Guided.CompletingSession]: 'stepComplete',
  [Guided.StartingNextSession]: 'preparation',
  [Guided.IdleSessionTermination]: 'idle',
  [Guided.Complete]: 'nothing',
}

/**
 * A delayed pause still shows the step; only `SessionPaused` changes the page.
 */
const manualPages: Record<Manual, RunPageName> = {
  [Manual.PreExistingSessionRunning]: 'alreadyRunning',
  [Manual.WaitingForSessionStart]: 'waiting',
  [Manual.RunningSession]: 'step',
  [Manual.SessionDelayedPause]: 'step',
  [Manual.SessionPaused]: 'paused',
  [Manual.IdleSessionTermination]: 'idle',
  [Manual.Complete]: 'nothing',
}

type States = { runState: Guided; manualRunState: Manual }

/**
 * The run's view holds both states at once, and the one for the other mode is ignored. At the
 * start, `Preparing` and `WaitingForSessionStart` give 'starting' for a guided run but 'waiting'
 * for a manual one.
 */
export const runPageOf = (isManual: boolean, { runState, manualRunState }: States) =>
  isManual ? manualPages[manualRunState] : guidedPages[runState]

/** Below the page, down to the phone's lower edge */
export function lowerBand(page: RunPageName, isManual: boolean, look: DeviceColors) {
  // Decided first, since a step's band depends on the mode and not on the device's colours in
  // `look`.
  if (page === 'step') return isManual ? colors.neutral30 : colors.primaryWhite
  const hasControls = page === 'paused' || page === 'preparation' || page === 'waiting'
  return hasControls ? look.controlsBackground : look.background
}
