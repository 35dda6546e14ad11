import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'

/** Leads back to the body device's running session. Empty until there is a screen to lead to. */
export const CorvessaLumbraBanner = () => null

/** Leads back to the facial device's running treatment, likewise. */
export const GlisaneLumbraBanner = () => null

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
