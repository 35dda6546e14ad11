/*
 * Fits the wellness pages into the shared consultation navigator, handing it their screens, the
 * pages open to everyone and the side menu.
 */
import { ConsultationNavigator } from '@qv/common-consultation/drawer/ConsultationNavigator'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { WellnessDrawer } from './WellnessDrawer'
import { type WellnessRoutes, wellnessScreens } from './wellnessRoutes'

/**
 * Built once for the module, so every render passes the same screens.
 */
const screens = stackScreens(wellnessScreens)

/** A visitor may sign in on the second. */
const forAll: readonly (keyof WellnessRoutes)[] = ['WellnessConsultation', 'Wellness MainList']

export const WellnessConsultationNavigator = () => (
  <ConsultationNavigator
    name="Wellness Consult"
    screens={screens}
    forAll={forAll}
    menu={drawer => <WellnessDrawer {...drawer} />}
  />
)
