import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { inTime } from '@qv/services/inTime'
import { currentSession } from '@qv/services/signIn/session'
import { lastWrite } from '@qv/services/storedState'
import { activeChallengeIdsOf, useAchievementsStore } from '../achievementsStore'
import { awardsOf } from '../awards/awardFacts'
import type { Award, AwardCategory } from '../records/Award'

export type ChallengeRow =
  { spacerHeight: number } | { headerText: string } | { award: Award; isActiveChallenge: boolean }

const spacer = { spacerHeight: 15 }

/** Every award that a person can work on, below the names of their groups. */
export const challengeRows = (
  categories: AwardCategory[],
  activeIds: readonly string[],
): ChallengeRow[] => [
  ...categories
    .flatMap(({ groups }) => groups)
    .flatMap(({ name, awards }, index) => [
      ...(index > 0 ? [spacer] : []),
      { headerText: name },
      ...awards.map(award => ({ award, isActiveChallenge: activeIds.includes(award.id) })),
    ]),
  spacer,
]

/** The awards of these ids, in their order. One that the service no longer knows is left out. */
export function awardsWithIds(categories: AwardCategory[], ids: readonly string[]): Award[] {
  const awards = awardsOf(categories)
  return ids.flatMap(id => awards.find(award => award.id === id) ?? [])
}

export const isSameOrder = (one: readonly string[], other: readonly string[]) =>
  one.length === other.length && one.every((id, index) => id === other[index])

/** The write is done at once, so the busy panel stays this long to be seen. */
const savingMs = 1000

/**
 * Saves the challenges on the phone as `getIds` gives them after `savingMs`, or not at all if the
 * person has signed out meanwhile. If the write fails, the former ones are back.
 */
export async function saveChallenges(type: DeviceType, getIds: () => string[]): Promise<void> {
  const { isCurrent } = currentSession()
  await new Promise(resolve => setTimeout(resolve, savingMs))
  if (!isCurrent()) return
  const state = useAchievementsStore.getState()
  const before = activeChallengeIdsOf(type, state)
  try {
    state.setActiveChallengeIds(type, getIds())
    await inTime(lastWrite('achievements-storage'))
  } catch (error) {
    state.setActiveChallengeIds(type, before)
    throw error
  }
}
