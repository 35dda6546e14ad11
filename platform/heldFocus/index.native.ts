import { useEffect } from 'react'
import { leadTo } from '../leadTo'
import { phone } from '../phone'
import type { UseHeldFocus } from './contract'

/**
 * Phones hold the screen reader in what is marked as modal, but an iPhone's has to be led there. Only
 * the next frame knows what has just been drawn.
 */
export const useHeldFocus: UseHeldFocus = (dialog, isInView, slideMs = 0) => {
  useEffect(() => {
    if (!isInView || phone.platform !== 'ios') return
    let frame = 0
    const timer = setTimeout(() => {
      frame = requestAnimationFrame(() => leadTo(dialog.current))
    }, slideMs)
    return () => {
      clearTimeout(timer)
      cancelAnimationFrame(frame)
    }
  }, [dialog, isInView, slideMs])
}
