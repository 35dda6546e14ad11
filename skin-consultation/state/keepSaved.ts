import { ActionKind, type SkinProfile } from './skinState'
import { skinDispatch, useSkinStore } from './skinStore'

/**
 * Puts a section that was just saved into the profile. The service tells the whole of it, which may
 * lack what another section has saved meanwhile.
 */
export function keepSaved<Section extends keyof SkinProfile>(
  section: Section,
  saved: SkinProfile[Section],
  answer: SkinProfile,
) {
  const { skinProfileData } = useSkinStore.getState()
  const { overallPercentageProgress = skinProfileData.overallPercentageProgress } = answer
  skinDispatch({
    type: ActionKind.skinProfileData,
    payload: {
      ...answer,
      ...skinProfileData,
      overallPercentageProgress,
      [section]: answer[section] ?? saved,
    },
  })
}
