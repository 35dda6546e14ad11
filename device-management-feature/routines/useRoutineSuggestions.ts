import type { Routine } from '@qv/device-records/routines/Routine'
import type { CorvessaRoutineProductSet } from '@qv/device-records/routines/referenceRecords'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'

const none: CorvessaRoutineProductSet['products'] = []

/** What the shop has for a kind of routine: products to use with it, and others to consider */
export function useRoutineSuggestions({ type }: Pick<Routine, 'type'>) {
  const of = (sets: CorvessaRoutineProductSet[]) =>
    sets.find(({ routineType }) => routineType === type)?.products ?? none
  return {
    products: useOrvantaCorvessaRoutineStore(s => of(s.orvantaRoutineProductSets)),
    considered: useOrvantaCorvessaRoutineStore(s => of(s.orvantaRoutineConsiderationSets)),
  }
}
