import { appState } from '@qv/platform/appState'
import { useMemo, useRef } from 'react'
import { isRecord } from '../isRecord'
import { useOpenRoute } from './useOpenRoute'

export const DeepLinkKeys = {
  MYPROFILE: 'myProfile',
  SELFIE: 'selfieTimeline',
  DEVICES: 'devices',
  SKINCONSULTATION: 'skinConsultation',
  PRODUCT: 'product',
  PROMOTION: 'promotion',
} as const
export type DeepLinkKeys = (typeof DeepLinkKeys)[keyof typeof DeepLinkKeys]

type Target = { route: string; needsSignIn?: boolean; params?: (identifier: string) => object }

/** Each link has its own, by which a tab knows that it was opened by one: see `useLinkedTab`. */
export const fromLink = () => ({ source: 'deeplink' })

export const isFromLink = (params: unknown): params is object =>
  isRecord(params) && params.source === 'deeplink'

const targets: Record<DeepLinkKeys, Target> = {
  myProfile: { route: 'MyProfile' },
  selfieTimeline: { route: 'Selfie Timeline', needsSignIn: true },
  devices: { route: 'Devices' },
  skinConsultation: { route: 'SkinConsultationFeature', needsSignIn: true },
  product: { route: 'Product Detail', params: identifier => ({ initialSku: identifier }) },
  promotion: {
    route: 'Products',
    // Above the tab's first screen, so that back leads there.
    params: identifier => ({
      screen: 'PromotionalProducts',
      initial: false,
      params: { identifier },
    }),
  },
}

/** What mail programs and campaigns add behind a link is for them. */
const withoutAddition = (link: string) => link.split(/[?#]/)[0] ?? ''

/** The path of a link, which may come encoded as a whole. */
function pathOf(link: string) {
  const path = withoutAddition(link)
  try {
    return withoutAddition(decodeURIComponent(path)).split('://').at(-1) ?? ''
  } catch {
    return path.split('://').at(-1) ?? ''
  }
}

/**
 * Where the link of a push or an in-app message leads, such as "pelto://product/01001234", also of one
 * that starts the app. Those of the link service (`platform/deepLinks`) are for people who aren't signed
 * in: the splash alone follows them, by another `linkTarget` in `src/screens/firstRun/splash/`.
 */
export function linkTarget(link: string, isAuthenticated: boolean) {
  const path = pathOf(link)
  const [key = '', identifier = ''] = path.split('/')
  const target: Target = Object.hasOwn(targets, key)
    ? targets[key as DeepLinkKeys]
    : { route: 'Home' }
  if (target.needsSignIn && !isAuthenticated) return { route: 'MyProfile', params: fromLink() }
  return { route: target.route, params: (target.params ?? fromLink)(identifier) }
}

const backgroundDelayMs = 2000

export function useDeepLinkNavigation(isAuthenticated: boolean) {
  // Links are judged when they are followed, not when the listener was set up.
  const openRoute = useOpenRoute()
  const latest = useRef({ openRoute, isAuthenticated })
  latest.current = { openRoute, isAuthenticated }

  return useMemo(() => {
    const follow = (link: string) => {
      const { route, params } = linkTarget(link, latest.current.isAuthenticated)
      // One product may lie over another. Of all else there is one, where people may be halfway through.
      latest.current.openRoute(route, params, { pop: isFromLink(params) })
    }
    return {
      navigateToDeepLink(link: string) {
        if (appState.current === 'active') follow(link)
        else setTimeout(() => follow(link), backgroundDelayMs)
      },
    }
  }, [])
}
