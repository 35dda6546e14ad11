import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'

type Pages = {
  page: number
  count: number
  /** Milliseconds on each page; undefined stands still */
  period: number | undefined
  turnTo: (page: number) => void
}

/** Turns the pages of a carousel while its screen is in view, and after the last starts again. */
export function useAutoTurn({ page, count, period, turnTo }: Pages) {
  const isInView = useIsFocused()
  useEffect(() => {
    if (period === undefined || count < 2 || !isInView) return
    // Counts anew from each page, so that nobody who swipes is hurried on.
    const timer = setTimeout(turnTo, period, (page + 1) % count)
    return () => clearTimeout(timer)
  }, [page, count, period, isInView, turnTo])
}
