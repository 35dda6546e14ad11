import { create } from 'zustand'

/**
 * The profile consultation, as far as other screens read it. It tells here what it knows as soon as it
 * has loaded, so that nobody loads it only to ask.
 */
export const useSkinConsultation = create<ProfileConsultation>(() => ({ consultationProgress: 0 }))

/** The older skin consultation, likewise */
export const useSkinFeature = create<SkinFeature>(() => ({ state: { skinProfileData: {} } }))

type ProfileConsultation = {
  /** Per cent of the whole; 0 until the person's profile has been loaded */
  consultationProgress: number
}
type SkinFeature = {
  /** Empty until the person's profile has been loaded */
  state: { skinProfileData: { overallPercentageProgress?: number } }
}
