/*
 * Hands events, screens, logins and user properties straight to `analytics`, without state, filter
 * or catch.
 */
import { analytics } from '@qv/platform/analytics'
import type { Params } from './createLogger'

/**
 * One name serves as both screen name and class.
 */
const screenView = ({ name }: { name: string }) =>
  analytics.logScreenView({ screen_name: name, screen_class: name })

/** Analytics without the rest of the log. */
export const FirebaseActions = {
  logEvent: ({ name, params }: { name: string; params?: Params }) =>
    analytics.logEvent(name, params),
  trackScreenView: screenView,
  logScreenView: screenView,
  logLogin: (method: string) => analytics.logLogin(method),
  // The second argument keeps its place for callers but is dropped.
  trackEvent: (name: string, _type: unknown, params?: Params) => analytics.logEvent(name, params),
  setUser: (properties: Params) => analytics.setUserProperties(properties),
  removeUser: () => analytics.setUserId(null),
}
