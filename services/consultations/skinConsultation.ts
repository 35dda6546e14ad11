import { create } from 'zustand'

/** The profile consultation, as far as other screens read it. Nothing is known until it exists. */
export const useSkinConsultation = (): ProfileConsultation => profileConsultation

/**
 * The older skin consultation, likewise. It tells here what it knows as soon as it has loaded, so that
 * nobody loads it only to ask.
 */
export const useSkinFeature = create<SkinFeature>(() => ({ state: { skinProfileData: {} } }))

type ProfileConsultation = {
  /** Per cent of the whole; 0 until the person's profile has been loaded */
  consultationProgress: number
}
type SkinFeature = {
  /** Empty until the person's profile has been loaded */
  state: { skinProfileData: { overallPercentageProgress?: number } }
}

const profileConsultation: ProfileConsultation = { consultationProgress: 0 }
