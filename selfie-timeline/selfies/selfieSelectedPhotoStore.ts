import { forgetWithPerson } from '@qv/services/signIn/session'
import { create } from 'zustand'
import type { Selfie } from './Selfie'

type SelfieSelectedPhotoStore = {
  /** In the order in which they were picked */
  selectedSelfies: Selfie[]
  /** A press on a selfie picks it. */
  selectionStateActive: boolean
  addSelfie: (selfie: Selfie) => void
  removeSelfie: (selfie: Pick<Selfie, 'id'>) => void
  clearCache: () => void
  updateSelectionState: (isActive: boolean) => void
}

/** The selfies that are to be compared, for as long as the app runs and its person is there */
export const useSelfieSelectedPhotoStore = create<SelfieSelectedPhotoStore>()(set => ({
  selectedSelfies: [],
  selectionStateActive: false,
  addSelfie: selfie =>
    set(({ selectedSelfies }) => ({ selectedSelfies: [...selectedSelfies, selfie] })),
  removeSelfie: ({ id }) =>
    set(({ selectedSelfies }) => ({ selectedSelfies: selectedSelfies.filter(it => it.id !== id) })),
  clearCache: () => set({ selectedSelfies: [] }),
  updateSelectionState: selectionStateActive => set({ selectionStateActive }),
}))

forgetWithPerson(() => {
  const { clearCache, updateSelectionState } = useSelfieSelectedPhotoStore.getState()
  clearCache()
  updateSelectionState(false)
})
