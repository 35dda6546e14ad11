import { create } from 'zustand'
import { TreatmentState } from '../protocol/enumerations'
import type { Treatment } from '../protocol/Treatment'
import { mergeEntry, withoutEntry } from './mapEntries'

/** A treatment on one device; only what its events have told so far. */
export type ActiveTreatmentState = {
  treatmentState?: TreatmentState
  /** Per cent. */
  batteryLevel?: number
  treatment?: Treatment
  slotNumber?: number
  activeZoneIndex?: number
  /** Seconds. */
  zoneTimeElapsed?: number
  treatmentTimeElapsed?: number
  treatmentActive?: boolean
}

const running: TreatmentState[] = [
  TreatmentState.Active,
  TreatmentState.Paused,
  TreatmentState.ZoneTransition,
  TreatmentState.MovementAlert,
  TreatmentState.PressureAlert,
  // It waits for the hand that holds it still, and goes on all the same.
  TreatmentState.NoMovement,
  TreatmentState.NoPressure,
  TreatmentState.NoMovementAndNoPressure,
  // A warning: the end has a state of its own.
  TreatmentState.BatteryTooLow,
]

export const isActiveTreatment = (state: TreatmentState) => running.includes(state)

type ActiveTreatmentsStore = {
  /** By Bluetooth id. */
  treatmentStates: Map<string, ActiveTreatmentState>
  hasActiveTreatment: boolean
  /** The user has closed the quick-start banner of the running treatment. */
  lumbraBannerDismissed: boolean
  setActiveTreatmentState(id: string, state: ActiveTreatmentState): void
  clearActiveTreatmentState(id: string): void
  setLumbraBannerDismissed(dismissed: boolean): void
}

export const useActiveTreatmentsStateStore = create<ActiveTreatmentsStore>()((set, get) => {
  function replace(treatmentStates: Map<string, ActiveTreatmentState>) {
    const hasActiveTreatment = [...treatmentStates.values()].some(it => it.treatmentActive)
    const lumbraBannerDismissed = hasActiveTreatment && get().lumbraBannerDismissed
    set({ treatmentStates, hasActiveTreatment, lumbraBannerDismissed })
  }

  return {
    treatmentStates: new Map(),
    hasActiveTreatment: false,
    lumbraBannerDismissed: false,
    setActiveTreatmentState: (id, state) => replace(mergeEntry(get().treatmentStates, id, state)),
    clearActiveTreatmentState: id => replace(withoutEntry(get().treatmentStates, id)),
    setLumbraBannerDismissed: lumbraBannerDismissed => set({ lumbraBannerDismissed }),
  }
})
