import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import type { ScrollViewInstance } from 'react-native'

type Pages = {
  page: number
  pageCount: number
  width: number
  /** Milliseconds on each page; undefined stands still */
  period: number | undefined
}

/** Turns the pages of a carousel while its screen is in view, and after the last starts again. */
export function useAutoScroll({ page, pageCount, width, period }: Pages) {
  const scroller = useRef<ScrollViewInstance>(null)
  const isInView = useIsFocused()
  useEffect(() => {
    if (period === undefined || pageCount < 2 || !isInView) return
    // Counts anew from each page, so that nobody who swipes is hurried on.
    const timer = setTimeout(
      () => scroller.current?.scrollTo({ x: ((page + 1) % pageCount) * width, animated: true }),
      period,
    )
    return () => clearTimeout(timer)
  }, [page, pageCount, width, period, isInView])
  return scroller
}
