import { useContext, useEffect } from 'react'
import { colors } from '../tokens/colors'
import { DialogContext } from './dialog'
import { Loader } from './Loader'
import { createOverlay, OverlayStyle, useOverlayStore } from './overlayStore'

/** Its dialog has no heading that could name it. */
const NamingLoader = () => (
  <Loader id={useContext(DialogContext)?.titleId} color={colors.accentB700} />
)

/** Keeps the whole app's busy indicator up for as long as it is drawn itself. */
export function ActivityIndicatorOverlay() {
  useEffect(() => {
    const { pushOverlay, removeOverlay } = useOverlayStore.getState()
    const busy = createOverlay(<NamingLoader />, OverlayStyle.Transparent)
    pushOverlay(busy)
    return () => removeOverlay(busy.id)
  }, [])
  return null
}
