export { InsiderNotificationManager } from './InsiderNotificationManager'
export { PushNotificationActions } from './PushNotificationActions'
