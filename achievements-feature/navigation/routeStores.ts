/*
 * Holds what each stack of the achievements is opened with, for its navigator to read. The award's
 * parameters are also mirrored on `globalThis`, which AwardNavigator reads when its own store is
 * empty.
 */
import { createParamsStore, createRouteStore } from '@qv/services/navigation/createRouteStore'
import type { AchievementsRoutes } from './achievementsRoutes'

declare global {
  /** The award that was opened last, for whoever asks in this process. */
  var __awardRouteParams: object | undefined
}
// Keeps what another instance of this module has already written.
globalThis.__awardRouteParams ??= {}

export const getGlobalAwardParams = (): object => globalThis.__awardRouteParams ?? {}

export const useAchievementsRouteStore =
  createParamsStore<AchievementsRoutes['SUMMARY']>('ACHIEVEMENTS_STACK')

export const useAwardRouteStore =
  createParamsStore<AchievementsRoutes['AWARD_DETAILS']>('AWARD_STACK')
// Runs at each change of the store, so emptying it empties the global too.
useAwardRouteStore.subscribe(({ initialParams }) => {
  globalThis.__awardRouteParams = initialParams
})

export const useActiveChallengeRouteStore = createRouteStore<
  Pick<AchievementsRoutes, 'ACTIVE_CHALLENGE_MANAGEMENT' | 'ACTIVE_CHALLENGE_EDIT'>
>('ACTIVE_CHALLENGE_STACK', 'ACTIVE_CHALLENGE_MANAGEMENT')
