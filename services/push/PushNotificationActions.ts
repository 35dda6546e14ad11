import { phone } from '@qv/platform/phone'
import { push } from '@qv/platform/push'
import type { PushEvent, PushEvents } from '@qv/platform/push/contract'
import type { Removable } from '@qv/platform/removable'
import { describeError } from '../logging/describeError'

/**
 * Prints that an event came, as the only trace of it. What a push says may name a person, and its link
 * hold what lets them in.
 */
function listen<E extends keyof PushEvents>(
  event: E,
  label: string,
  callback: (event: PushEvents[E]) => void,
): Removable {
  return push.on(event, received => {
    console.log(label)
    callback(received)
  })
}

function reported(call: Promise<void>) {
  call.catch((error: unknown) => console.warn('The push service refused', describeError(error)))
}

/** The push service. Every listener runs until its registration is removed. */
export const PushNotificationActions = {
  /** Resolves to false when push cannot be started; the app then goes on without it. */
  async init(appSecret: string, appKey: string): Promise<boolean> {
    try {
      const started = await push.takeOff({
        default: { appSecret, appKey },
        site: 'us',
        urlAllowList: ['*'],
      })
      if (phone.platform === 'ios') {
        push.setAutobadgeEnabled(true)
        // No system banner: the app shows its own.
        push.setForegroundPresentationOptions(['list', 'badge', 'sound'])
      }
      await push.setUserNotificationsEnabled(true)
      return started
    } catch (error) {
      console.warn('UrbanAirship initialization failed:', describeError(error))
      return false
    }
  },

  onNotificationOptInStatus: (callback: (status: PushEvents['optInStatus']) => void) =>
    listen('optInStatus', 'NotificationOptInStatus', callback),
  onPushReceived: (callback: (event: PushEvent) => void) =>
    listen('pushReceived', 'PushReceived', callback),
  onNotificationResponse: (callback: (event: PushEvent) => void) =>
    listen('notificationResponse', 'NotificationResponse', callback),
  onDeepLinkReceived: (callback: (deepLink: string) => void): Removable =>
    listen('deepLink', 'onDeepLinkReceived', ({ deepLink }) => callback(deepLink)),

  setUserId(id: string) {
    reported(push.identify(id))
  },
  getUserId: async (): Promise<string> => (await push.getNamedUserId()) ?? '',
  clearUserId() {
    reported(push.resetContact())
  },
  resetBadge() {
    if (phone.platform === 'ios') reported(push.setBadgeNumber(0))
  },
}
