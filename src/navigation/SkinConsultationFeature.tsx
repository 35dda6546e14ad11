import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { NotBuiltYetScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
import { getConfig } from '@qv/services/configuration/configurationStore'
import type { ConsultationRouteParams } from '@qv/skin-consultation/navigation/skinRoutes'
import { useState } from 'react'

const SkinConsultation = lazyScreen<{ route: { params?: ConsultationRouteParams } }>(
  async () => (await import('@qv/skin-consultation')).SkinConsultationStack,
)

/** The newer consultation about the skin takes the place of the older one where it is switched on. */
export function SkinConsultationFeature(props: Parameters<typeof SkinConsultation>[0]) {
  // Nobody's answers should go because the configuration comes anew.
  const [isNewer] = useState(() => Boolean(getConfig('ZEPHLIN_ME_SKIN_CONSULTATION')))
  return isNewer ? <NotBuiltYetScreen /> : <SkinConsultation {...props} />
}
