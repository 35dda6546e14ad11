/*
 * Records the calls that the app makes to the marketing SDK and passes on the messages that the
 * bench plays through `outside.inAppMessage`. `start` holds one subscription at a time, which the
 * next `start` or a reset of the bench ends, while those of `onNotificationOpen` are for their
 * callers to remove.
 */
import { onReset, record } from '../bench/hub'
import { outside } from '../bench/outside'
import type { InAppMessages } from './contract'

export type { InAppMessageData, InAppMessages } from './contract'

let removeCallback = () => {}
// Wrapped in a function, because `start` replaces `removeCallback`; handed over directly, the
// empty first one would be called for good.
onReset(() => removeCallback())

/** Stands in for the marketing service's SDK, which needs its account and a native build. */
export const inAppMessages: InAppMessages = {
  start(partnerName, appGroup, callback) {
    record('inAppMessages', 'start', partnerName, appGroup)
    removeCallback()
    removeCallback = outside.inAppMessage.on(({ type, data }) => callback(type, data)).remove
  },
  restart: partnerName => record('inAppMessages', 'restart', partnerName),
  registerWithQuietPermission: quiet =>
    record('inAppMessages', 'registerWithQuietPermission', quiet),
  setForegroundPushView: shown => record('inAppMessages', 'setForegroundPushView', shown),
  login(identifiers, done) {
    record('inAppMessages', 'login', identifiers)
    done?.('')
  },
  logout: () => record('inAppMessages', 'logout'),
  onNotificationOpen: listener =>
    outside.inAppMessage.on(({ type, data }) => {
      // The callback given to `start` gets messages of every type, this listener only those of
      // type 0.
      if (type === 0) listener(data)
    }),
  androidNotifications: () => undefined,
}
