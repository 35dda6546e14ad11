import type { Award, AwardCategory } from '../records/Award'

export const isInProgress = ({ progressCount, targetCount }: Award) =>
  progressCount > 0 && progressCount < targetCount

const earnedAt = ({ lastAwarded = '' }: Award) => Date.parse(lastAwarded) || 0

export const awardsOf = (categories: AwardCategory[]): Award[] =>
  categories.flatMap(({ groups }) => groups).flatMap(({ awards }) => awards)

/** Those that the person has earned, the latest first. */
export const earnedAwards = (awards: Award[]): Award[] =>
  awards.filter(it => it.lastAwarded).sort((one, other) => earnedAt(other) - earnedAt(one))

export const inOrder = <Item extends { order: number }>(items: Item[]): Item[] =>
  items.toSorted((one, other) => one.order - other.order)

/**
 * The two awards that stand for a group: one that the person has earned and one that they have
 * begun, or else the next best. Of two earned or two begun ones the better one comes last.
 */
export function summaryAwards(awards: Award[]): Award[] {
  const earned = earnedAwards(awards)
  const isBegun = (award: Award) => !award.lastAwarded && award.progressCount > 0
  const share = ({ progressCount, targetCount }: Award) => progressCount / targetCount
  const begun = awards.filter(isBegun).sort((one, other) => share(other) - share(one))
  const others = inOrder(awards.filter(it => !it.lastAwarded && !isBegun(it)))
  return [
    ...(begun.length === 0 ? earned.slice(1, 2) : []),
    ...earned.slice(0, 1),
    ...(earned.length === 0 ? begun.slice(1, 2) : []),
    ...begun.slice(0, 1),
    ...others,
  ].slice(0, 2)
}

/** The colour behind a badge; white unless the service sends one of six digits. */
export function tileColor({ backgroundColor }: { backgroundColor?: string | null }): string {
  const given = backgroundColor ?? ''
  const color = given.length === 6 ? `#${given}` : given
  return /^#[\da-f]{6}$/i.test(color) ? color : '#FFFFFF'
}

/** What the person works on now: the first of their challenges that they can still earn. */
export function currentChallenge(categories: AwardCategory[], activeIds: readonly string[]) {
  const awards = awardsOf(categories)
  return activeIds
    .map(id => awards.findLast(award => award.id === id))
    .find(award => award && (award.awardedCount === 0 || award.multiple))
}
