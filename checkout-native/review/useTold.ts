import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { ShowContext } from '@qv/mobile-ui/form/FormScroll'
import { type ComponentRef, useContext, useEffect, useEffectEvent, useRef } from 'react'
import type { View } from 'react-native'

/**
 * For a part of the page that has something to tell: it comes into view, wherever the press was that has
 * led to it, and screen readers say it.
 */
export function useTold(text: string | undefined) {
  const place = useRef<ComponentRef<typeof View>>(null)
  const show = useContext(ShowContext)
  const showPlace = useEffectEvent(() => show(place.current))
  useAnnounced(text)
  useEffect(() => {
    if (text) showPlace()
  }, [text])
  return place
}
