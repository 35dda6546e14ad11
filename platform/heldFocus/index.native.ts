import { useEffect } from 'react'
import { leadTo } from '../leadTo'
import { phone } from '../phone'
import type { UseHeldFocus } from './contract'

/**
 * Phones hold the screen reader in what is marked as modal, but an iPhone's has to be led there. Only
 * the next frame knows what has just been drawn.
 */
export const useHeldFocus: UseHeldFocus = (dialog, isInView) => {
  useEffect(() => {
    if (!isInView || phone.platform !== 'ios') return
    const frame = requestAnimationFrame(() => leadTo(dialog.current))
    return () => cancelAnimationFrame(frame)
  }, [dialog, isInView])
}
