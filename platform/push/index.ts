/*
 * Plays the push service for the bench: its calls are written down, and its events come from
 * `outside` or from the calls themselves. Opt-in changes, taps and deep links have emitters here,
 * while received pushes come straight from `outside.push`. The named user is kept in the module.
 */
import { record } from '../bench/hub'
import { outside } from '../bench/outside'
import { createEvents, type Events } from '../createEvents'
import type { Push, PushEvent, PushEvents } from './contract'

export type { Push, PushEvent, PushEvents, TakeOffSettings } from './contract'

const optInStatus = createEvents<PushEvents['optInStatus']>()
const tap = createEvents<PushEvent>({ waits: true })
const deepLink = createEvents<PushEvents['deepLink']>({ waits: true })
let namedUser: string | null = null

// One tap gives up to two events: the tap itself, then the link under "^d". An empty link counts
// as none.
outside.tappedPush.on(event => {
  tap.emit(event)
  const link = event.pushPayload.extras['^d']
  if (link) deepLink.emit({ deepLink: link })
})

/**
 * Typed by event, so a name added to `PushEvents` does not compile until it has a source here.
 */
const subscribe: { [E in keyof PushEvents]: Events<PushEvents[E]>['on'] } = {
  optInStatus: optInStatus.on,
  pushReceived: outside.push.on,
  notificationResponse: tap.on,
  deepLink: deepLink.on,
}

/** Stands in for the push service's SDK, which needs its account and a native build. */
export const push: Push = {
  // Only these two settings are written down; the key and the secret in `default` stay out of the
  // record.
  async takeOff({ site, urlAllowList }) {
    record('push', 'takeOff', { site, urlAllowList })
    return true
  },
  async setUserNotificationsEnabled(enabled) {
    record('push', 'setUserNotificationsEnabled', enabled)
    optInStatus.emit({ userNotificationsEnabled: enabled, optedIn: enabled })
  },
  setAutobadgeEnabled: enabled => record('push', 'setAutobadgeEnabled', enabled),
  setForegroundPresentationOptions: options =>
    record('push', 'setForegroundPresentationOptions', options),
  async setBadgeNumber(count) {
    record('push', 'setBadgeNumber', count)
  },
  async identify(user) {
    record('push', 'identify', user)
    namedUser = user
  },
  getNamedUserId: async () => namedUser,
  async resetContact() {
    record('push', 'resetContact')
    namedUser = null
  },
  on: (event, listener) => subscribe[event](listener),
}
