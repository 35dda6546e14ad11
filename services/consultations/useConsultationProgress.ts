import { useCallback, useEffect, useReducer, useRef } from 'react'
import { describeError } from '../logging/describeError'
import { Logger } from '../logging/Logger'
import { useAuthStore } from '../signIn/authStore'
import { HttpService, type ProgressMap } from './HttpService'
import { nextProgress, noProgress, skinProfile } from './progress'
import { useSkinConsultation, useSkinFeature } from './skinConsultation'

/** Nothing when it failed. */
export async function loadProgress(
  sapId: string,
  component: string,
): Promise<ProgressMap | undefined> {
  const warn = (error: string) =>
    Logger.warn('Failed to get profile consultation information due to error', {
      error,
      userId: sapId,
      component,
    })
  try {
    const answer = await HttpService.invokeRESTApi({
      apiName: 'getUserProfile',
      urlParam: { sapId },
    })
    if ('isServiceError' in answer) throw new Error(answer.errorMsg)
    const map = answer.profilePercentageProgress ?? {}
    if (!map[skinProfile]) warn(`The answer has no "${skinProfile}"`)
    return map
  } catch (error) {
    warn(describeError(error).message)
    return undefined
  }
}

/**
 * How far the signed-in person has come in each consultation; nothing until that is known.
 * `component` names the screen in the logs.
 */
export function useConsultationProgress(component: string, isFocused: boolean) {
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  const { consultationProgress: profileConsultation } = useSkinConsultation()
  const { overallPercentageProgress: skinConsultation } = useSkinFeature().state.skinProfileData
  const [progress, dispatch] = useReducer(nextProgress, noProgress)

  const hasFailed = useRef(false)
  const reload = useCallback(async () => {
    hasFailed.current = false
    if (!accountNumber) return
    const map = await loadProgress(accountNumber, component)
    hasFailed.current = !map
    dispatch({ kind: 'answer', accountNumber, map: map ?? {} })
  }, [accountNumber, component])

  useEffect(() => {
    dispatch({ kind: 'person', accountNumber })
    void reload()
  }, [accountNumber, reload])
  useEffect(() => {
    dispatch({ kind: 'consultations', latest: { profileConsultation, skinConsultation } })
  }, [profileConsultation, skinConsultation])
  useEffect(() => {
    dispatch({ kind: 'focus', isFocused })
    if (isFocused && hasFailed.current) void reload()
  }, [isFocused, reload])

  return { progress: progress.map, reload }
}
