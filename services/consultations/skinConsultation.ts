import { create } from 'zustand'

/**
 * What other screens read of the profile consultation. It writes here once its code has loaded, so that
 * they need not load that.
 */
export const useSkinConsultation = create<ProfileConsultation>(() => ({ consultationProgress: 0 }))

/** The same of the older skin consultation */
export const useSkinFeature = create<SkinFeature>(() => ({ state: { skinProfileData: {} } }))

type ProfileConsultation = {
  /** Per cent of the whole; 0 until the person's profile has been loaded */
  consultationProgress: number
}
type SkinFeature = {
  /** Empty until the person's profile has been loaded */
  state: { skinProfileData: { overallPercentageProgress?: number } }
}
