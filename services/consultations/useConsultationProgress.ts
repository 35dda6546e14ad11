/*
 * Four effects report to the one reducer `nextProgress`: a change of account, the service's map,
 * the percentages of the two consultations and the focus. Callers get the reducer's map and never
 * the service's answer itself, which arrives by way of a dispatch.
 */
import { useEffect, useEffectEvent, useReducer } from 'react'
import { useService } from '../http/useService'
import { useAuthStore } from '../signIn/authStore'
import { useReturns } from '../useReturns'
import { loadProgress } from './loadProgress'
import { nextProgress, noProgress } from './progress'
import { useSkinConsultation, useSkinFeature } from './skinConsultation'

/**
 * How far the signed-in person has come in each consultation; nothing until the service has told it.
 * `component` names the screen in the logs.
 */
export function useConsultationProgress(component: string, isFocused: boolean) {
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  const { consultationProgress: profileConsultation } = useSkinConsultation()
  const { overallPercentageProgress: skinConsultation } = useSkinFeature().state.skinProfileData
  const [progress, dispatch] = useReducer(nextProgress, noProgress)
  const answer = useService(
    'consultation progress',
    accountNumber ? () => loadProgress(accountNumber, component) : undefined,
    { isLogged: true },
  )
  const map = answer.page
  const reload = () => {
    // A reload during loading is dropped, not queued.
    if (answer.status !== 'loading') answer.refresh()
  }
  // They may have finished a section meanwhile.
  const comeBack = useEffectEvent(reload)

  // Effects run in the order they are written, so when account and map change in one render the
  // reducer hears of the person before the answer.
  useEffect(() => dispatch({ kind: 'person', accountNumber }), [accountNumber])
  useEffect(() => {
    if (accountNumber && map) dispatch({ kind: 'answer', accountNumber, map })
  }, [accountNumber, map])
  useEffect(() => {
    dispatch({ kind: 'consultations', latest: { profileConsultation, skinConsultation } })
  }, [profileConsultation, skinConsultation])
  // `comeBack` is an effect event, so it sees the latest answer without being a dependency; with
  // `reload` as one, this would run after each render.
  useEffect(() => {
    dispatch({ kind: 'focus', isFocused })
    if (isFocused) comeBack()
  }, [isFocused])
  useReturns(() => isFocused && reload())

  return { progress: progress.map, reload }
}
