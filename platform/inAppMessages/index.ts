import { createEvents, extendBench, record } from '../bench/hub'
import type { InAppMessageData, InAppMessages } from './contract'

export type { InAppMessageData, InAppMessages } from './contract'

const opened = createEvents<InAppMessageData>()
let callback: ((type: number, data: InAppMessageData) => void) | undefined
const notificationOpen = 0

extendBench({
  /** A tap on an in-app message, or another event of the service by its `type`. */
  inAppMessage({ type = notificationOpen, ...data }: InAppMessageData & { type?: number }) {
    callback?.(type, data)
    if (type === notificationOpen) opened.emit(data)
  },
})

/** Stands in for the marketing service's SDK, which needs its account and a native build. */
export const inAppMessages: InAppMessages = {
  start(partnerName, appGroup, listener) {
    record('inAppMessages', 'start', partnerName, appGroup)
    callback = listener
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
  onNotificationOpen: opened.on,
  androidNotifications: () => undefined,
}
