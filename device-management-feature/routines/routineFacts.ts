/*
 * Answers small questions about a routine from its own fields and from the routine stores. The
 * stores are read at the moment of the call and not subscribed to, so a component that calls these
 * functions does not render again when a store changes.
 */
import { formatMinutes } from '@qv/device-records/formats/duration'
import type { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import {
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'

const reference = () => useOrvantaCorvessaRoutineStore.getState()

export const getCorvessaArea = (type: CorvessaAreaType) =>
  reference().orvantaAreas.find(it => it.type === type)

export const getCorvessaAreaName = (type: CorvessaAreaType) => getCorvessaArea(type)?.name ?? ''

/** In seconds. */
export const getCorvessaRoutineDuration = ({ steps }: Routine) =>
  steps.reduce((sum, step) => sum + step.duration, 0)

/** A routine that was made from the weekly goal counts as one of the maker's. */
export function getCorvessaRoutineSourceName(type: CorvessaRoutineSourceType) {
  // The replacement happens before the search, so a source listed under the kexiScore type itself
  // would not be used.
  const { kexiScore, preDefined } = CorvessaRoutineSourceType
  const shown = type === kexiScore ? preDefined : type
  return reference().orvantaSources.find(it => it.type === shown)?.name ?? ''
}

/**
 * An empty id counts as no sound, and an unknown id gives undefined as well.
 */
export const getCorvessaSound = ({ soundId }: Routine) =>
  soundId ? reference().orvantaSounds.find(it => it.id === soundId) : undefined

export const isCorvessaRoutineFavourite = ({ id }: Routine) =>
  useMyRoutineStore.getState().myRoutines.some(it => it.id === id)

/**
 * The steps are summed before formatting, so no step is rounded on its own.
 */
export const getCorvessaRoutineMinutes = (routine: Routine) =>
  formatMinutes(getCorvessaRoutineDuration(routine))
