import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { OverlayStyle, type OverlayType, useOverlayStore } from '../overlay/overlayStore'
import { showOverlay } from '../overlay/showOverlay'
import { Agreement } from './Agreement'

/**
 * Asks for the consents that a feature needs, and goes on at once for who has given them. The sheet
 * goes when the person leaves the screen. Each call says whether it has put the sheet up.
 */
export function useAgreementSheet() {
  const sheet = useRef<{ overlay?: OverlayType; close: () => void }>(undefined)
  useFocusEffect(useCallback(() => () => sheet.current?.close(), []))

  return function ask(identifier: string, goOn: () => void): boolean {
    const { overlays } = useOverlayStore.getState()
    // A touch beside the sheet reaches the screen again.
    if (overlays.some(it => it === sheet.current?.overlay)) return false
    const close = showOverlay(
      answer => <Agreement identifier={identifier} onCancel={answer()} onContinue={answer(goOn)} />,
      OverlayStyle.BottomFullWidth,
    )
    sheet.current = { close, overlay: useOverlayStore.getState().overlays.at(-1) }
    return true
  }
}
