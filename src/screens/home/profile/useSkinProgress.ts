import { loadProgress } from '@qv/services/consultations/loadProgress'
import { skinProfile } from '@qv/services/consultations/progress'
import { useSkinConsultation, useSkinFeature } from '@qv/services/consultations/skinConsultation'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useReturns } from '@qv/services/useReturns'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'

/**
 * How far the signed-in person has come with their skin, in per cent; nothing until that is known.
 * The service and both skin consultations tell it; the latest figure counts.
 */
export function useSkinProgress() {
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  const { consultationProgress } = useSkinConsultation()
  const { overallPercentageProgress } = useSkinFeature().state.skinProfileData
  const [percentage, setPercentage] = useState<number>()

  const hasFailed = useRef(false)
  const reload = useCallback(async () => {
    hasFailed.current = false
    if (!accountNumber) return
    const progress = await loadProgress(accountNumber, 'HomePageV2').catch(() => undefined)
    // By now it may be somebody else's page.
    if (knownAccountNumber() !== accountNumber) return
    hasFailed.current = !progress
    if (progress) setPercentage(progress[skinProfile]?.percentageProgress ?? 0)
  }, [accountNumber])

  useEffect(() => {
    setPercentage(undefined)
    void reload()
  }, [reload])
  useEffect(() => {
    if (!accountNumber) return
    // It also says 0 while it knows nothing of the person.
    setPercentage(known =>
      known === undefined && !consultationProgress ? known : consultationProgress,
    )
  }, [accountNumber, consultationProgress])
  useEffect(() => {
    if (accountNumber && overallPercentageProgress !== undefined)
      setPercentage(overallPercentageProgress)
  }, [accountNumber, overallPercentageProgress])
  useFocusEffect(
    useCallback(() => {
      if (hasFailed.current) void reload()
    }, [reload]),
  )
  // They may have finished a section on another phone.
  useReturns(reload)

  return { percentage, reload }
}
