import { useOpenPage } from '@qv/common-consultation/drawer/useOpenPage'
import { useIsAgreed } from '@qv/mobile-ui/agreements/useIsAgreed'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { useFocusEffect } from '@react-navigation/native'
import { type ReactNode, useCallback, useEffectEvent } from 'react'

/**
 * What is meant for people who have agreed to the consultation. The others are led to its beginning,
 * where they are asked to.
 */
export function ForAgreed({ children }: { children: ReactNode }) {
  const agreement = useIsAgreed('wellness-consultation')
  const openPage = useOpenPage()
  const isAgreed = agreement.page?.isAgreed
  const isRefused = agreement.status !== 'loading' && !isAgreed
  const leave = useEffectEvent(() => openPage('WellnessConsultation'))
  useFocusEffect(
    useCallback(() => {
      if (isRefused) leave()
    }, [isRefused]),
  )
  return isAgreed ? children : <Spinner size="xl" />
}
