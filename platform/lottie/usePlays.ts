import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Whether an animation may move: not before it is known whether the person wants less motion. */
export function usePlays(isEssential: boolean) {
  const [isAllowed, setAllowed] = useState(false)
  useEffect(() => {
    let isThere = true
    AccessibilityInfo.isReduceMotionEnabled().then(
      isReduced => isThere && setAllowed(!isReduced),
      () => isThere && setAllowed(true),
    )
    return () => {
      isThere = false
    }
  }, [])
  return isEssential || isAllowed
}
