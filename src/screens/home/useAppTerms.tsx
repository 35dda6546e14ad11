import { createOverlay, PeltoAgreement, useOverlayStore } from '@qv/mobile-ui'
import { usePrivacyCenterStore } from '@qv/services/agreements/privacyCenterStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'

/** Keeps the app's own terms in front of the page until they are accepted. */
export function useAppTerms() {
  const isOpen = usePrivacyCenterStore(s => s.showPeltoAgreement)
  const sheet = useRef<string>(undefined)

  useFocusEffect(
    useCallback(() => {
      const { overlays, pushOverlay } = useOverlayStore.getState()
      // The sheet may have been closed, or taken away with all other overlays.
      const isShown = overlays.some(({ id }) => id === sheet.current)
      if (!isOpen || isShown || !useFeatureFlagStore.getState().isEnabled(toggles.appTerms)) return
      const overlay = createOverlay(<PeltoAgreement />)
      sheet.current = overlay.id
      pushOverlay(overlay)
    }, [isOpen]),
  )

  // By its id: another overlay, such as a sign-in prompt, may lie on top by now.
  useEffect(() => {
    if (!isOpen && sheet.current) useOverlayStore.getState().removeOverlay(sheet.current)
  }, [isOpen])
}
