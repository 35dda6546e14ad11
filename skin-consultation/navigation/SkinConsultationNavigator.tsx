/*
 * Sets up the pages and the side menu of the skin consultation, and tells everything inside where
 * closing it leads. That origin comes from the route's parameters, or else from the surrounding
 * context.
 */
import { ConsultationNavigator } from '@qv/common-consultation/drawer/ConsultationNavigator'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { useContext, useState } from 'react'
import { OriginRoute } from './OriginRoute'
import { SkinDrawer } from './SkinDrawer'
import { type ConsultationRouteParams, type SkinRoutes, skinScreens } from './skinRoutes'

const screens = stackScreens(skinScreens)

/** A visitor can sign in on it. */
const forAll: readonly (keyof SkinRoutes)[] = ['SkinConsultation']

type Props = { route: { params?: ConsultationRouteParams } }

export function SkinConsultationNavigator({ route }: Props) {
  // Read outside the provider below, so it is the outer value. `||` makes an empty `originPath`
  // fall back to it too.
  const usual = useContext(OriginRoute)
  // A link that leads back to the open consultation brings other parameters.
  const [origin] = useState(route.params?.originPath || usual)
  return (
    <OriginRoute value={origin}>
      <ConsultationNavigator
        name="Skin Consult"
        screens={screens}
        forAll={forAll}
        menu={drawer => <SkinDrawer {...drawer} />}
      />
    </OriginRoute>
  )
}
