import { useRef, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/** The first row in view, and how much of it has left the view */
export type Place = { row: number; above: number }

/**
 * Finds back to where a list was left, when another one has stood there meanwhile, or when it was
 * hidden: browsers forget how far something was scrolled that they do not show.
 */
export function useListPlace(listKey: string) {
  const [places] = useState(() => new Map<string, Place>())
  const [returns, setReturns] = useState(0)
  const isHidden = useRef(false)
  return {
    /** A list with another one begins anew, at its place. */
    key: `${listKey} ${returns}`,
    place: places.get(listKey),
    keep(place: Place) {
      if (!isHidden.current) places.set(listKey, place)
    },
    /** Of what the list lies in */
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      const wasHidden = isHidden.current
      isHidden.current = nativeEvent.layout.height === 0
      if (wasHidden && !isHidden.current) setReturns(returns + 1)
    },
  }
}
