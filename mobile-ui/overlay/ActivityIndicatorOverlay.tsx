import { useEffect } from 'react'
import { colors } from '../tokens/colors'
import { Loader } from './Loader'
import { createOverlay, OverlayStyle, useOverlayStore } from './overlayStore'

/** Keeps the whole app's busy indicator up for as long as it is drawn itself. */
export function ActivityIndicatorOverlay() {
  useEffect(() => {
    const { pushOverlay, removeOverlay } = useOverlayStore.getState()
    const busy = createOverlay(<Loader color={colors.accentB700} />, OverlayStyle.Transparent)
    pushOverlay(busy)
    return () => removeOverlay(busy.id)
  }, [])
  return null
}
