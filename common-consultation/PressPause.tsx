import { useEffect, useState } from 'react'
import { View, type ViewProps } from 'react-native'

/** In milliseconds: the second press of a double one comes sooner. */
const pause = 300

/**
 * A part of a page that has taken the place of another. At first it takes no press: the second one of
 * a double press would answer the new page, or lead past it, unseen. Each page takes a new one: give
 * it another React key.
 */
export function PressPause({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  const [isPausing, setIsPausing] = useState(true)
  useEffect(() => {
    const timer = setTimeout(setIsPausing, pause, false)
    return () => clearTimeout(timer)
  }, [])
  return (
    <View pointerEvents={isPausing ? 'box-only' : 'auto'} style={style}>
      {children}
    </View>
  )
}
