import { useEffect, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { useIsScreenInView } from '../navigation'

/** In milliseconds: the second press of a double one comes sooner. */
const pause = 300

/** Whether something has come into view only just now, or is not in view. */
export function usePressPause(isInView: boolean, ms = pause) {
  const [isPausing, setIsPausing] = useState(true)
  if (!isInView && !isPausing) setIsPausing(true)
  useEffect(() => {
    if (!isInView) return
    let hasGone = false
    let timer: ReturnType<typeof setTimeout>
    // A slow phone needs a while to draw what has come, and nobody has seen it before.
    requestAnimationFrame(() => {
      if (!hasGone) timer = setTimeout(setIsPausing, ms, false)
    })
    return () => {
      hasGone = true
      clearTimeout(timer)
    }
  }, [isInView, ms])
  return isPausing
}

/**
 * A part of a page that has taken the place of another. It takes no press at first, nor when its
 * screen comes back into view: the second one of a double press would answer the new page, or lead
 * past it, unseen. What changes within a screen takes a new one: give it another React key, or say with
 * `isInView` from when on it counts.
 */
export function PressPause({ isInView = true, ...props }: ViewProps & { isInView?: boolean }) {
  const isPausing = usePressPause(useIsScreenInView() && isInView)
  return <View {...props} pointerEvents={isPausing ? 'box-only' : 'auto'} />
}
