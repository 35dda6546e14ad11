/*
 * Holds the state about body routines in three stores: the person's own routines, the maker's
 * routines with their reference lists, and the id of a routine that was just created. The first
 * two are created as stored stores under their own keys, the third lives in memory only. Setters
 * replace whole lists, and changes to single routines build a new array, so that selectors notice
 * them. Only a full replacement of the person's routines renews their expiry.
 */
import { createStoredStore, type Setters } from '@qv/services/storedStore'
import { create } from 'zustand'
import { sameId } from '../sameId'
import type { Routine } from './Routine'
import type {
  CorvessaArea,
  CorvessaAreaCategory,
  CorvessaRoutineProductSet,
  CorvessaRoutineSource,
  CorvessaSound,
} from './referenceRecords'

/** How long a list from the service counts as fresh, in milliseconds. */
const freshFor = 600_000

/**
 * The list and its expiry are stored together, so after a restart the age of the list is still
 * known.
 */
type MyRoutineStore = {
  /** The person's favourites and the ones that they have made */
  myRoutines: Routine[]
  /** Milliseconds since 1970; 0 makes the next reader ask the service again */
  myRoutinesCacheExpiry: number
  setMyRoutines: (routines: Routine[]) => void
  addMyRoutine: (routine: Routine) => void
  removeMyRoutine: (routine: Routine) => void
  updateMyRoutine: (routine: Routine) => void
  setMyRoutinesCacheExpiry: (expiry: number) => void
}

export const useMyRoutineStore = createStoredStore<MyRoutineStore>(
  'my-routine-storage',
  ['myRoutines', 'myRoutinesCacheExpiry'],
  set => ({
    myRoutines: [],
    myRoutinesCacheExpiry: 0,
    // List and expiry change in one step, so no reader sees a new list with an old expiry. A list
    // set at 1,000,000 counts as fresh until 1,600,000.
    setMyRoutines: myRoutines => set({ myRoutines, myRoutinesCacheExpiry: Date.now() + freshFor }),
    // Appends without looking for the same id, and leaves the expiry alone, since a local change
    // does not make the rest of the list any fresher.
    addMyRoutine: routine => set(({ myRoutines }) => ({ myRoutines: [...myRoutines, routine] })),
    removeMyRoutine: ({ id }) =>
      set(({ myRoutines }) => ({ myRoutines: myRoutines.filter(it => it.id !== id) })),
    // Replaces the routine at its place in the list. If no id matches, nothing is added.
    updateMyRoutine: routine =>
      set(({ myRoutines }) => ({
        myRoutines: myRoutines.map(it => (sameId(it.id, routine.id) ? routine : it)),
      })),
    // Setting 0 keeps the routines on show while marking them as due for a new request.
    setMyRoutinesCacheExpiry: myRoutinesCacheExpiry => set({ myRoutinesCacheExpiry }),
  }),
)

type OrvantaRoutines = {
  /** The maker's own routines */
  orvantaRoutines: Routine[]
  orvantaAreas: CorvessaArea[]
  orvantaAreaCategories: CorvessaAreaCategory[]
  orvantaSources: CorvessaRoutineSource[]
  orvantaSounds: CorvessaSound[]
  /** The pictures that a routine of one's own can take */
  orvantaRoutineImageUrls: (string | undefined)[]
  /**
   * Here showCart is what the editors chose for each product.
   */
  orvantaRoutineProductSets: CorvessaRoutineProductSet[]
  /**
   * Same record type as the product sets, but showCart is true for each product that the reference
   * load stores here.
   */
  orvantaRoutineConsiderationSets: CorvessaRoutineProductSet[]
}

/**
 * A new list has to be added in several places: the type, the names below, the empty start value
 * and the setter.
 */
export const useOrvantaCorvessaRoutineStore = createStoredStore<
  OrvantaRoutines & Setters<OrvantaRoutines>
>(
  'corvessa-routine-storage',
  [
    'orvantaRoutines',
    'orvantaAreas',
    'orvantaAreaCategories',
    'orvantaSources',
    'orvantaSounds',
    'orvantaRoutineImageUrls',
    'orvantaRoutineProductSets',
    'orvantaRoutineConsiderationSets',
  ],
  set => ({
    orvantaRoutines: [],
    orvantaAreas: [],
    orvantaAreaCategories: [],
    orvantaSources: [],
    orvantaSounds: [],
    orvantaRoutineImageUrls: [],
    orvantaRoutineProductSets: [],
    orvantaRoutineConsiderationSets: [],
    setOrvantaRoutines: orvantaRoutines => set({ orvantaRoutines }),
    setOrvantaAreas: orvantaAreas => set({ orvantaAreas }),
    setOrvantaAreaCategories: orvantaAreaCategories => set({ orvantaAreaCategories }),
    setOrvantaSources: orvantaSources => set({ orvantaSources }),
    setOrvantaSounds: orvantaSounds => set({ orvantaSounds }),
    setOrvantaRoutineImageUrls: orvantaRoutineImageUrls => set({ orvantaRoutineImageUrls }),
    setOrvantaRoutineProductSets: orvantaRoutineProductSets => set({ orvantaRoutineProductSets }),
    setOrvantaRoutineConsiderationSets: orvantaRoutineConsiderationSets =>
      set({ orvantaRoutineConsiderationSets }),
  }),
)

/**
 * The id is undefined at each start of the app, and setting undefined clears it again.
 */
type JustCreatedStore = {
  justCreatedRoutineId: string | undefined
  setJustCreatedRoutineId: (id: string | undefined) => void
}

/** Lets the page of a routine go over to the copy that was made of it. */
export const useCorvessaCustomRoutineJustCreatedStore = create<JustCreatedStore>()(set => ({
  justCreatedRoutineId: undefined,
  setJustCreatedRoutineId: justCreatedRoutineId => set({ justCreatedRoutineId }),
}))
