import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { getConfig } from '@qv/services/configuration/configurationStore'
import type { ConsultationRouteParams } from '@qv/skin-consultation/navigation/skinRoutes'
import { useState } from 'react'

type Props = { route: { params?: ConsultationRouteParams } }

const SkinConsultation = lazyScreen<Props>(
  async () => (await import('@qv/skin-consultation')).SkinConsultationStack,
)
const ProfileConsultation = lazyScreen(
  async () => (await import('@qv/zephlinme-profile-feature')).SkinConsultationStack,
)

/** The profile consultation takes the place of the skin consultation where it is switched on. */
export function SkinConsultationFeature(props: Props) {
  // Decided once: a new configuration must not replace the consultation that somebody is answering.
  const [isNewer] = useState(() => Boolean(getConfig('ZEPHLIN_ME_SKIN_CONSULTATION')))
  return isNewer ? <ProfileConsultation /> : <SkinConsultation {...props} />
}
