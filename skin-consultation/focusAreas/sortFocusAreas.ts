import type { FocusArea } from '../content/skinPages'
import type { SkinFeatureState } from '../state/skinState'

/** `points` put the areas that matter most before the others. */
export type ListedArea = FocusArea & { points: number }

/**
 * What somebody has chosen to care about, by its keys. Answers that are not saved count only while
 * nothing is: the products follow what is saved, too.
 */
export function chosenAreas({ skinFocusAreas, skinGoalsData }: SkinFeatureState): string[] {
  const [areas] = skinFocusAreas.questions ?? skinGoalsData.questions ?? []
  return areas?.answers ?? []
}

/**
 * The areas that a consultation works on, and the others. Who has chosen none works on the concerns,
 * which matter most by what is known of their skin.
 */
export function sortFocusAreas(
  areas: FocusArea[],
  chosen: readonly string[],
  concerns: readonly string[],
) {
  const keys = chosen.length > 0 ? chosen : concerns
  const isListed = ({ key = '' }: FocusArea) => keys.includes(key)
  const listed: ListedArea[] = areas
    .filter(isListed)
    .map(area => ({ ...area, points: concerns.includes(area.key ?? '') ? 10 : 0 }))
    .sort((one, other) => other.points - one.points)
  return { listed, others: areas.filter(area => !isListed(area)) }
}
