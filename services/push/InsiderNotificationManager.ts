import { inAppMessages } from '@qv/platform/inAppMessages'
import type { InAppMessageData } from '@qv/platform/inAppMessages/contract'
import { phone } from '@qv/platform/phone'

/** The service's events by the number that it gives them; 6, a started session, is of no use. */
const eventNames = [
  'NOTIFICATION_OPEN',
  'INAPP_BUTTON_CLICK',
  'TEMP_STORE_PURCHASE',
  'TEMP_STORE_ADDED_TO_CART',
  'TEMP_STORE_CUSTOM_ACTION',
  'INAPP_SEEN',
] as const

type EventName = (typeof eventNames)[number]
type Callback = (data: InAppMessageData) => void

const listeners: Partial<Record<EventName, Callback>> = {}
const setter = (name: EventName) => (callback: Callback) => {
  listeners[name] = callback
}

/** The in-app marketing service. Each event has one listener: the one that was set last. */
export const InsiderNotificationManager = {
  init(partnerName: string, appGroup: string) {
    inAppMessages.start(partnerName, appGroup, (type, data) => {
      const name = eventNames[type]
      if (name) listeners[name]?.(data)
    })
    inAppMessages.registerWithQuietPermission(false)
    inAppMessages.setForegroundPushView(true)
  },
  loginUser(id: string, callback?: (insiderId: string) => void) {
    inAppMessages.login({ primary_id: id }, callback)
  },

  onNotificationOpen: setter('NOTIFICATION_OPEN'),
  onInAppButtonClick: setter('INAPP_BUTTON_CLICK'),
  onTempStorePurchase: setter('TEMP_STORE_PURCHASE'),
  onTempStoreAddToCart: setter('TEMP_STORE_ADDED_TO_CART'),
  onTempStoreCustomAction: setter('TEMP_STORE_CUSTOM_ACTION'),
  onInAppSeen: setter('INAPP_SEEN'),
  clearListeners() {
    for (const name of eventNames) delete listeners[name]
  },

  /** Android's own module tells of the same events; only their links matter. */
  setupAndroidEventListeners(callback: (deepLink: string) => void) {
    if (phone.platform !== 'android') return
    const notifications = inAppMessages.androidNotifications()
    if (!notifications) {
      console.warn('The notification handler module was not found')
      return
    }
    for (const name of eventNames) {
      notifications.on(name, ({ data }) => {
        if (data?.ins_dl_url_scheme) callback(data.ins_dl_url_scheme)
      })
    }
  },

  reinitWithPartnerName(partnerName: string) {
    inAppMessages.restart(partnerName)
  },
  logoutUser() {
    inAppMessages.logout()
  },
}
