import { create } from 'zustand'

/** What the editors call things throughout the consultation, by key */
export type CommonStrings = Partial<Record<string, string>>

export const useConsultationStore = create<{ commonStrings: CommonStrings }>(() => ({
  commonStrings: {},
}))
