import type { SkinFeatureState } from '../state/skinState'

/**
 * What somebody has chosen to care about, by its keys. Answers that are not saved count only while
 * nothing is: the products follow what is saved, too.
 */
export function chosenAreas({ skinFocusAreas, skinGoalsData }: SkinFeatureState): string[] {
  const [areas] = skinFocusAreas.questions ?? skinGoalsData.questions ?? []
  return areas?.answers ?? []
}
