/*
 * Makes the press handler of a banner, which has three ways to go. A signed-in person goes to the
 * route that the content names, a visitor may be asked to sign in first and then goes there too,
 * and other visitors are led to a fixed tab by the kind of banner. Whichever way is taken, the
 * event is logged just before the route is opened.
 */
import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { Logger } from '@qv/services/logging/Logger'
import { fromLink } from '@qv/services/navigation/deepLinks'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { HOME_V2 } from '../routeNames'
import { BannerCardType } from './chooseBanners'

export type BannerTarget = {
  type?: string
  forceAuthentication?: boolean
  isAuthenticated?: boolean
  /** The route that the content names */
  buttonCTAReference?: string
}

const kind = BannerCardType
const deviceAction = 'banner-device-item-clicked'
const profileAction = 'skinConsultation-selfietimeline-banner-item-clicked'

/** Where a visitor is led, whatever the content says. */
const waysOfVisitors: Record<string, { tab: string; action: string }> = {
  [kind.GLISANE_NO_CONNECTED_DEVICE]: { tab: 'Devices', action: deviceAction },
  [kind.GLISANE_CONNECTED_DEVICE]: { tab: 'Devices', action: deviceAction },
  [kind.CORVESSA_NO_CONNECTED_DEVICE]: { tab: 'Devices', action: deviceAction },
  [kind.CORVESSA_CONNECTED_DEVICE]: { tab: 'Devices', action: deviceAction },
  [kind.SKIN_CONSULTATION]: { tab: 'MyProfile', action: profileAction },
  [kind.SELFIE_TIMELINE_NO_SELFIE]: { tab: 'MyProfile', action: profileAction },
  [kind.SELFIE_TIMELINE_WITH_SELFIE]: { tab: 'MyProfile', action: profileAction },
}

export function useOpenBanner(banner: BannerTarget) {
  const { type = '', forceAuthentication, isAuthenticated, buttonCTAReference: route } = banner
  const openRoute = useOpenRoute()

  const open = (screen: string | undefined, action: string) => {
    Logger.event('homepage_banner_navigate', 'Banner', { screen }, action)
    // A banner names a device. The tab may have been left on a page of another one.
    const params = screen === 'Devices' ? fromLink() : undefined
    // Spreading undefined adds nothing, so screens other than 'Devices' get the origin alone. It
    // comes last and wins over a param of the same name.
    openRoute(screen, { ...params, originPath: HOME_V2 })
  }
  const openReference = () => open(route, `banner-item-${route}-click`)

  // The order decides: a forced sign-in means nothing to someone who is signed in, and it goes
  // before the visitor's fixed tab.
  return () => {
    if (isAuthenticated) return openReference()
    if (forceAuthentication)
      return askToSignIn({ label: 'home v2 profile section', onSignedIn: openReference })
    // A kind without an entry finds no way, and the press then neither logs nor opens anything.
    const way = waysOfVisitors[type]
    if (way) open(way.tab, way.action)
  }
}
