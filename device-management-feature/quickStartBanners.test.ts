/*
 * Checks which banner the hook picks for the states of the two stores, the session going before
 * the treatment.
 */
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { renderHook } from '@testing-library/react'
import { CorvessaLumbraBanner, GlisaneLumbraBanner, useQuickStartBanner } from './quickStartBanners'

const rests = { isAtWork: false, isDismissed: false }
const works = { isAtWork: true, isDismissed: false }
const dismissed = { isAtWork: true, isDismissed: true }

test.each([
  ['nothing while both devices rest', rests, rests, undefined],
  ['the session before the treatment', works, works, CorvessaLumbraBanner],
  ['the treatment once the session’s banner is closed', dismissed, works, GlisaneLumbraBanner],
  ['nothing once both are closed', dismissed, dismissed, undefined],
])('shows %s', (_, session, treatment, banner) => {
  // Both flags of both stores are set for each row, so nothing carries over from the row before.
  useActiveSessionsStateStore.setState({
    hasActiveSession: session.isAtWork,
    lumbraBannerDismissed: session.isDismissed,
  })
  useActiveTreatmentsStateStore.setState({
    hasActiveTreatment: treatment.isAtWork,
    lumbraBannerDismissed: treatment.isDismissed,
  })
  // `toBe` compares the lazy component itself, so no banner has to be loaded or rendered.
  expect(renderHook(useQuickStartBanner).result.current).toBe(banner)
})
