/** The profile consultation, as far as other screens read it. Nothing is known until it exists. */
export const useSkinConsultation = (): ProfileConsultation => profileConsultation

/** The older skin consultation, likewise. */
export const useSkinFeature = (): SkinFeature => skinFeature

type ProfileConsultation = {
  /** Per cent of the whole; 0 until the person's profile has been loaded */
  consultationProgress: number
}
type SkinFeature = {
  /** Empty until the person's profile has been loaded */
  state: { skinProfileData: { overallPercentageProgress?: number } }
}

const profileConsultation: ProfileConsultation = { consultationProgress: 0 }
const skinFeature: SkinFeature = { state: { skinProfileData: {} } }
