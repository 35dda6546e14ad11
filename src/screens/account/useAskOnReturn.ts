import { isAsking, type PageState } from '@qv/services/content/PageState'
import { useReturns } from '@qv/services/useReturns'
import { useEffect, useEffectEvent, useState } from 'react'

/**
 * Asks again for what people may have changed on another phone, when they come back to the app, also
 * while another page lay over this one.
 */
export function useAskOnReturn(answers: PageState<unknown>[]) {
  const [isOutdated, setOutdated] = useState(false)
  useReturns(() => setOutdated(true))
  const isReading = answers.some(isAsking)
  const ask = useEffectEvent(() => {
    for (const answer of answers) if (answer.status !== 'loading') answer.refresh()
  })
  useEffect(() => {
    // An answer that was on its way may be older.
    if (!isOutdated || isReading) return
    setOutdated(false)
    ask()
  }, [isOutdated, isReading])
}
