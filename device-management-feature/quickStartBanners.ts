import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'

const Nothing = () => null

/** Leads back to the body device's running session. */
export const CorvessaLumbraBanner = lazyScreen(
  async () => (await import('./quickStart/CorvessaLumbraBanner')).CorvessaLumbraBanner,
  Nothing,
)

/** Leads back to the facial device's running treatment. */
export const GlisaneLumbraBanner = lazyScreen(
  async () => (await import('./quickStart/GlisaneLumbraBanner')).GlisaneLumbraBanner,
  Nothing,
)

/** The banner of the device that is at work, unless the person has closed it. */
export function useQuickStartBanner() {
  const hasSession = useActiveSessionsStateStore(
    s => s.hasActiveSession && !s.lumbraBannerDismissed,
  )
  const hasTreatment = useActiveTreatmentsStateStore(
    s => s.hasActiveTreatment && !s.lumbraBannerDismissed,
  )
  if (hasSession) return CorvessaLumbraBanner
  return hasTreatment ? GlisaneLumbraBanner : undefined
}
