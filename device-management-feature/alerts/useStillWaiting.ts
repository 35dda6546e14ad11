import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { useState } from 'react'

/** After a longer wait the person may do something else, and the device lie anywhere. */
const patienceMs = 60_000

const topOverlay = () => useOverlayStore.getState().overlays.at(-1)?.id

/**
 * For an alert that goes on by itself once something is there. What it was for may start a treatment,
 * which must not begin when nobody expects it: this tells whether somebody still waits for it.
 */
export function useStillWaiting(): () => boolean {
  const [opened] = useState(() => ({ at: Date.now(), overlay: topOverlay() }))
  return () => topOverlay() === opened.overlay && Date.now() - opened.at < patienceMs
}
