import { inOrder } from '../awards/awardFacts'
import type { Award, AwardCategory } from '../records/Award'

/** Categories, their groups and the awards in those, each in the order that they ask for */
export const sortAwardCategories = (categories: AwardCategory[]): AwardCategory[] =>
  inOrder(categories).map(category => ({
    ...category,
    groups: inOrder(category.groups).map(group => ({ ...group, awards: inOrder(group.awards) })),
  }))

/** What is worth working on: the promoted awards, then one of each group that the person has begun. */
export function awardsToEarn(sorted: AwardCategory[]): Award[] {
  const groups = sorted
    .flatMap(({ groups }) => groups)
    .map(({ awards }) => awards.filter(it => !it.lastAwarded))
  const promoted = groups.flat().filter(it => it.promoted)
  const begun = groups.flatMap(
    awards => awards.find(it => !it.promoted && it.progressCount > 0) ?? [],
  )
  return [...promoted, ...begun]
}
