import { type ComponentRef, useContext, useEffect, useEffectEvent, useRef } from 'react'
import type { View } from 'react-native'
import { ShowContext } from './FormScroll'

/** For a part of a form that comes into view whenever it has other `news`, wherever the person is. */
export function useShown(news: unknown) {
  const place = useRef<ComponentRef<typeof View>>(null)
  const show = useContext(ShowContext)
  const showPlace = useEffectEvent(() => show(place.current))
  useEffect(() => {
    if (news) showPlace()
  }, [news])
  return place
}
