/*
 * Keeps the person's own treatments, the maker's treatments with their reference lists, and the
 * treatment being edited, in three separate stores. The first two are made by `createStoredStore`
 * with a storage name and the names of their data fields; the third is a plain zustand store. Only
 * the person's list carries a time of expiry, which is set with each new list and can be moved on
 * its own.
 */
import { createStoredStore, type Setters } from '@qv/services/storedStore'
import { create } from 'zustand'
import { sameId } from '../sameId'
import { defaultAccentTreatment, defaultTreatment } from './defaultTreatments'
import type { GlisaneTreatment } from './GlisaneTreatment'
import type {
  TreatmentHeadSet,
  TreatmentSource,
  TreatmentZoneArea,
  TreatmentZoneSubArea,
} from './referenceRecords'

/** How long a list from the service counts as fresh, in milliseconds. */
const freshFor = 600_000

type MyTreatmentStore = {
  /** The person's favourites and the ones that they have made */
  myTreatments: GlisaneTreatment[]
  /** Milliseconds since 1970; 0 makes the next reader ask the service again */
  myTreatmentsCacheExpiry: number
  setMyTreatments: (treatments: GlisaneTreatment[]) => void
  addMyTreatment: (treatment: GlisaneTreatment) => void
  removeMyTreatment: (treatment: GlisaneTreatment) => void
  updateMyTreatment: (treatment: GlisaneTreatment) => void
  setMyTreatmentsCacheExpiry: (expiry: number) => void
}

/**
 * The second argument names the data fields and leaves out the setters. The expiry is listed along
 * with the treatments, so the two belong together: a list without its expiry could not be told
 * fresh from stale.
 */
export const useMyTreatmentStore = createStoredStore<MyTreatmentStore>(
  'my-treatment-storage',
  ['myTreatments', 'myTreatmentsCacheExpiry'],
  set => ({
    myTreatments: [],
    myTreatmentsCacheExpiry: 0,
    // Replaces the whole list and starts its time anew: one set at 1,000,000 expires at 1,600,000.
    // The setters that add, remove or update a treatment leave the expiry as it is, so a local
    // change does not make the list count as fresh for longer.
    setMyTreatments: myTreatments =>
      set({ myTreatments, myTreatmentsCacheExpiry: Date.now() + freshFor }),
    // Puts the treatment last in a new array and does not look for one with the same id.
    addMyTreatment: treatment =>
      set(({ myTreatments }) => ({ myTreatments: [...myTreatments, treatment] })),
    removeMyTreatment: ({ id }) =>
      set(({ myTreatments }) => ({ myTreatments: myTreatments.filter(it => it.id !== id) })),
    // Keeps the place in the list and takes over the whole new record, with its spelling of the
    // id: "AB1" replaces "ab1". Without a match the treatments stay as they were; nothing is
    // added.
    updateMyTreatment: treatment =>
      set(({ myTreatments }) => ({
        myTreatments: myTreatments.map(it => (sameId(it.id, treatment.id) ? treatment : it)),
      })),
    // Leaves the treatments in place, so they can still be shown while a new list is on its way.
    // `setMyTreatments` sets an expiry of its own, so a call to it afterwards overrides this one.
    setMyTreatmentsCacheExpiry: myTreatmentsCacheExpiry => set({ myTreatmentsCacheExpiry }),
  }),
)

/** Whether it is a favourite or the person's own; for event handlers, which need no updates. */
export const isMyTreatment = (id: string) =>
  useMyTreatmentStore.getState().myTreatments.some(it => sameId(it.id, id))

type OrvantaTreatments = {
  /** The maker's own treatments */
  orvantaTreatments: GlisaneTreatment[]
  orvantaTreatmentSources: TreatmentSource[]
  orvantaTreatmentHeadSets: TreatmentHeadSet[]
  orvantaTreatmentZoneSubAreas: TreatmentZoneSubArea[]
  orvantaTreatmentZoneAreas: TreatmentZoneArea[]
  /** The pictures that a treatment of one's own can take */
  orvantaTreatmentImageUrls: (string | undefined)[]
  /**
   * Present from the start, unlike the lists, so readers need no check for `undefined`.
   */
  orvantaDefaultTreatment: GlisaneTreatment
  orvantaDefaultAccentTreatment: GlisaneTreatment
}

/**
 * A new field needs four things here: its type above, its name in the list of fields, a first
 * value and a setter.
 */
export const useOrvantaTreatmentStore = createStoredStore<
  OrvantaTreatments & Setters<OrvantaTreatments>
>(
  'orvanta-treatment-storage',
  [
    'orvantaTreatments',
    'orvantaTreatmentSources',
    'orvantaTreatmentHeadSets',
    'orvantaTreatmentZoneSubAreas',
    'orvantaTreatmentZoneAreas',
    'orvantaTreatmentImageUrls',
    'orvantaDefaultTreatment',
    'orvantaDefaultAccentTreatment',
  ],
  set => ({
    orvantaTreatments: [],
    orvantaTreatmentSources: [],
    orvantaTreatmentHeadSets: [],
    orvantaTreatmentZoneSubAreas: [],
    orvantaTreatmentZoneAreas: [],
    orvantaTreatmentImageUrls: [],
    orvantaDefaultTreatment: defaultTreatment,
    orvantaDefaultAccentTreatment: defaultAccentTreatment,
    // Like the setters after it, this replaces its one field whole and records no time.
    setOrvantaTreatments: orvantaTreatments => set({ orvantaTreatments }),
    setOrvantaTreatmentSources: orvantaTreatmentSources => set({ orvantaTreatmentSources }),
    setOrvantaTreatmentHeadSets: orvantaTreatmentHeadSets => set({ orvantaTreatmentHeadSets }),
    setOrvantaTreatmentZoneSubAreas: orvantaTreatmentZoneSubAreas =>
      set({ orvantaTreatmentZoneSubAreas }),
    setOrvantaTreatmentZoneAreas: orvantaTreatmentZoneAreas => set({ orvantaTreatmentZoneAreas }),
    setOrvantaTreatmentImageUrls: orvantaTreatmentImageUrls => set({ orvantaTreatmentImageUrls }),
    setOrvantaDefaultTreatment: orvantaDefaultTreatment => set({ orvantaDefaultTreatment }),
    setOrvantaDefaultAccentTreatment: orvantaDefaultAccentTreatment =>
      set({ orvantaDefaultAccentTreatment }),
  }),
)

/**
 * Nothing is written to storage, so the treatment is gone when the app starts again. The setter
 * does not take `undefined`: a treatment stays here until another replaces it.
 */
type EditTreatmentStore = {
  treatment: GlisaneTreatment | undefined
  setTreatment: (treatment: GlisaneTreatment) => void
}

/** The treatment that is being made or changed. */
export const useEditTreatmentStore = create<EditTreatmentStore>()(set => ({
  treatment: undefined,
  // Holds the given object itself, not a copy. A component that selects it updates only when it
  // gets a new object, so change a copy and set that.
  setTreatment: treatment => set({ treatment }),
}))
