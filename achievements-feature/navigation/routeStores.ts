import { createParamsStore, createRouteStore } from '@qv/services/navigation/createRouteStore'

declare global {
  /** The award that was opened last, for whoever asks in this process. */
  var __awardRouteParams: object | undefined
}
globalThis.__awardRouteParams ??= {}

export const getGlobalAwardParams = (): object => globalThis.__awardRouteParams ?? {}

export const useAchievementsRouteStore = createParamsStore()

export const useAwardRouteStore = createParamsStore(params => {
  globalThis.__awardRouteParams = params
})

export const useActiveChallengeRouteStore = createRouteStore<
  'ACTIVE_CHALLENGE_MANAGEMENT' | 'ACTIVE_CHALLENGE_EDIT'
>('ACTIVE_CHALLENGE_MANAGEMENT')
