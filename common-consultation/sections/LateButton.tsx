import { type ReactNode, useEffect, useState } from 'react'
import { View } from 'react-native'

/** In milliseconds: the second press of a double one comes sooner. */
const pause = 300

/**
 * The button of a page that has taken the place of another, where it cannot be pressed at once: a
 * double press would lead past the new page unseen. Each page takes a new one: give it another React
 * key.
 */
export function LateButton({ children }: { children: ReactNode }) {
  const [isLate, setIsLate] = useState(true)
  useEffect(() => {
    const timer = setTimeout(setIsLate, pause, false)
    return () => clearTimeout(timer)
  }, [])
  return <View pointerEvents={isLate ? 'box-only' : 'auto'}>{children}</View>
}
