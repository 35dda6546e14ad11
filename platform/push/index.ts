import { createEvents, extendBench, record } from '../bench/hub'
import type { Push, PushEvent, PushEvents } from './contract'

export type { Push, PushEvent, PushEvents, TakeOffSettings } from './contract'

const events = {
  optInStatus: createEvents<PushEvents['optInStatus']>(),
  pushReceived: createEvents<PushEvent>(),
  notificationResponse: createEvents<PushEvent>(),
  deepLink: createEvents<PushEvents['deepLink']>(),
}
let namedUser: string | null = null

type Message = { title?: string; alert?: string; extras?: Record<string, string> }
const pushEvent = ({ alert = '', extras = {}, title }: Message): PushEvent => ({
  pushPayload: { alert, extras, ...(title !== undefined && { title }) },
})

extendBench({
  push: (message: Message) => events.pushReceived.emit(pushEvent(message)),
  tapPush(message: Message) {
    events.notificationResponse.emit(pushEvent(message))
    const link = message.extras?.['^d']
    if (link) events.deepLink.emit({ deepLink: link })
  },
})

/** Stands in for the push service's SDK, which needs its account and a native build. */
export const push: Push = {
  async takeOff({ site, urlAllowList }) {
    record('push', 'takeOff', { site, urlAllowList })
    return true
  },
  async setUserNotificationsEnabled(enabled) {
    record('push', 'setUserNotificationsEnabled', enabled)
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
  on: (event, listener) => events[event].on(listener as never),
}
