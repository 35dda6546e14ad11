import type { ComponentRef, RefObject } from 'react'
import type { View } from 'react-native'

/**
 * Keeps the keyboard within a dialog while that is in view, and afterwards leads back to where it
 * was. What slides in for so long (`slideMs`) is hidden from phones' screen readers until then.
 */
export type UseHeldFocus = (
  dialog: RefObject<ComponentRef<typeof View> | null>,
  isInView: boolean,
  slideMs?: number,
) => void
